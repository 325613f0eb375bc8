/*
 * Runs one step of a lesson: it shows the highlight and the description, starts the task after an
 * optional delay, and raises OnCompleted when the task is done. Completion and early release both
 * pass through Interrupt, which stops the task and hides everything. The step can be run again,
 * but its task stays done until Revert.
 */
using Viruzurive.Core.Device;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons;

public interface ITutorialScenarioStep : IReleasable
{
    event Action OnCompleted;

    string id { get; }
    bool shouldBeSaved { get; }
    void Run();
    void Revert();
}

/// <summary>What a step says and shows.</summary>
public interface ITutorialStepDescription
{
    void Show(float startDelay);
    void Hide();
}

/// <summary>Says something, may darken all but a few things, and waits until one task is done.</summary>
public sealed class TutorialScenarioStep(
    ITutorialStepTask task,
    ITutorialStepDescription description,
    ITutorialHighlight highlight,
    ICoroutineStarter coroutineStarter
) : ObjectUnderProfiler, ITutorialScenarioStep
{
    private bool stepActive;

    /// <summary>Counts the step's runs, so that a delay from an earlier run is ignored when it ends.</summary>
    private int runs;

    public event Action? OnCompleted;

    public required string id { get; init; }
    public bool shouldBeSaved { get; init; }
    public float startDelay { get; init; }
    public required ITutorialHighlightSettings highlightSettings { get; init; }

    public void Run()
    {
        stepActive = true;
        int run = ++runs;
        if (highlightSettings.showHighlight)
            highlight.MakeVisible(highlightSettings, startDelay);
        description.Show(startDelay);
        if (startDelay <= 0)
        {
            StartTask();
            return;
        }
        coroutineStarter.StartCoroutine(Delay(), () =>
        {
            // If the step is left and run again during the delay, runs goes from 1 to 2, and the
            // first delay ends without effect.
            if (stepActive && run == runs)
                StartTask();
        });
    }

    public void Revert() => task.Revert();

    public void Release()
    {
        if (stepActive)
            Interrupt();
    }

    private IEnumerator Delay()
    {
        yield return Wait.Seconds(startDelay);
    }

    private void StartTask()
    {
        task.OnCompleted += CheckForCompletion;
        task.HandleUserActions();
        // A task still done from an earlier run may raise no event, so its state is checked too.
        // If it completed within the call, stepActive is already false and this does nothing.
        CheckForCompletion();
    }

    private void CheckForCompletion()
    {
        if (!task.completed || !stepActive)
            return;
        // The step is closed first, because a listener may start the next step within OnCompleted.
        Interrupt();
        OnCompleted?.Invoke();
    }

    /// <summary>
    /// Also runs during the delay, so a task must bear IgnoreUserActions without a preceding
    /// HandleUserActions.
    /// </summary>
    private void Interrupt()
    {
        task.IgnoreUserActions();
        description.Hide();
        highlight.MakeInvisible();
        task.OnCompleted -= CheckForCompletion;
        stepActive = false;
    }
}
