/*
 * Leads through a list of steps, one at a time, once its event has been raised. The event only
 * announces the scenario through OnStarted; the owner then calls RunFromBeginning or RunFrom. Each
 * finished step calls CompleteStep, which starts the following step or the one chosen meanwhile by
 * SkipToStep or RevertToStep. After the last step OnCompleted is raised. Steps must be added
 * before the run, at least one, since Start indexes the list directly.
 */
namespace Viruzurive.Metagame.Lessons;

/// <summary>A lesson: it waits for its moment, then leads from step to step.</summary>
public sealed class TutorialScenario : ObjectUnderProfiler, ITutorialScenario
{
    /// <summary>The prefix of the first battle's step numbers in analytics. All other steps are tracked by name.</summary>
    private const string BattleStep = "b:";
    /// <summary>
    /// Equals what FindIndex returns for no match, so skipping to an unknown step simply means
    /// going on in order.
    /// </summary>
    private const int None = -1;

    private readonly List<ITutorialScenarioStep> steps = [];
    /// <summary>
    /// Runs parallel to steps: the same index belongs to the same step.
    /// </summary>
    private readonly List<string> analyticsEvents = [];
    private readonly IAnalyticsTracker analyticsSender;
    private ITutorialEvent? tutorialEvent;
    private int currentStepIndex = None;
    private int nextStepIndex = None;

    /// <param name="tutorialEvent">
    /// The moment at which the scenario begins. The scenario releases the event when it no longer needs it.
    /// </param>
    public TutorialScenario(string id, ITutorialEvent? tutorialEvent, bool repeatable, IAnalyticsTracker analyticsSender)
    {
        (this.id, this.tutorialEvent, this.repeatable, this.analyticsSender) = (id, tutorialEvent, repeatable, analyticsSender);
        if (tutorialEvent is not null)
            tutorialEvent.OnRaised += Begin;
    }

    public event Action<ITutorialScenario>? OnStarted;
    public event Action<string>? OnSaveStep;
    public event Action? OnCompleted;

    public string id { get; }
    public bool running { get; private set; }
    public bool repeatable { get; }
    public IEnumerable<string> rejectedScenarios { get; init; } = [];
    public IEnumerable<string> pendingScenarios { get; init; } = [];

    /// <param name="analyticsEvent">The name under which analytics count the finished step; empty for none.</param>
    public void AddStep(ITutorialScenarioStep step, string analyticsEvent)
    {
        steps.Add(step);
        analyticsEvents.Add(analyticsEvent);
    }

    public void SetRunning() => running = true;

    public void RunFromBeginning() => Run(0);

    /// <summary>
    /// An unknown id gives -1, which becomes 0, so the scenario begins at its first step.
    /// </summary>
    public void RunFrom(string stepId) => Run(Math.Max(0, IndexOf(stepId)));

    public void SkipToStep(string stepId) => nextStepIndex = IndexOf(stepId);

    /// <summary>
    /// Does not move at once: the step is chosen for when the current one completes. Called for
    /// several steps in turn, it resets the task of each, and the last one comes next.
    /// </summary>
    public void RevertToStep(string stepId)
    {
        SkipToStep(stepId);
        if (nextStepIndex != None)
            steps[nextStepIndex].Revert();
    }

    public void Release()
    {
        DropEvent();
        LeaveCurrentStep();
        foreach (ITutorialScenarioStep step in steps)
            step.Release();
    }

    private void Begin() => OnStarted?.Invoke(this);

    private void Run(int index)
    {
        // A scenario that runs once needs its event no more; a repeatable one keeps it for the
        // next time.
        if (!repeatable)
            DropEvent();
        LeaveCurrentStep();
        Start(index);
    }

    private void Start(int index)
    {
        currentStepIndex = index;
        ITutorialScenarioStep step = steps[index];
        step.OnCompleted += CompleteStep;
        // Saving comes before Run. A step may complete inside Run and start the next, whose saved
        // id would then be overwritten by this older one.
        if (step.shouldBeSaved)
            OnSaveStep?.Invoke(step.id);
        step.Run();
    }

    private void CompleteStep()
    {
        steps[currentStepIndex].OnCompleted -= CompleteStep;
        Track(analyticsEvents[currentStepIndex]);
        // At step 2 with no choice made, step 3 follows; with 0 chosen, step 0. The choice is then
        // cleared, or it would apply after each step.
        int next = nextStepIndex == None ? currentStepIndex + 1 : nextStepIndex;
        nextStepIndex = None;
        if (next < steps.Count)
        {
            Start(next);
            // The end is reached below with running already false, so the owner does not pick this
            // scenario again as a waiting one.
            return;
        }
        (running, currentStepIndex) = (false, None);
        // The steps are reset, or the next run would skip everything that is already done.
        if (repeatable)
            foreach (ITutorialScenarioStep step in steps)
                step.Revert();
        OnCompleted?.Invoke();
    }

    private void LeaveCurrentStep()
    {
        if (currentStepIndex == None)
            return;
        steps[currentStepIndex].OnCompleted -= CompleteStep;
        steps[currentStepIndex].Release();
        currentStepIndex = None;
    }

    private void DropEvent()
    {
        if (tutorialEvent is null)
            return;
        tutorialEvent.OnRaised -= Begin;
        tutorialEvent.Release();
        tutorialEvent = null;
    }

    private int IndexOf(string stepId) => steps.FindIndex(step => step.id == stepId);

    /// <summary>
    /// "b:7" is sent as battle step 7. "b:x" holds no number and is sent as plain text.
    /// </summary>
    private void Track(string text)
    {
        if (text.Length == 0)
            return;
        if (text.StartsWith(BattleStep, StringComparison.Ordinal) && int.TryParse(text.AsSpan(BattleStep.Length), out int number))
            analyticsSender.TrackBattleTutorialEvent(number);
        else
            analyticsSender.TrackEvent("Tutorial", new Dictionary<string, object> { ["step"] = text });
    }
}
