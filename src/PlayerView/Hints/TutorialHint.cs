/*
 * Shows a group of objects after a delay and hides them again on request. Activate starts the
 * wait, Deactivate undoes it at any stage, and subclasses add their own effects through
 * StartActions and StopActions.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Frames;

namespace Viruzurive.PlayerView.Hints;

/// <summary>An object on a screen that is only shown during a lesson.</summary>
public class TutorialHint : ComponentUnderProfiler
{
    private Routine? pendingShowing;

    public required string id { get; init; }
    public required IReadOnlyList<SceneObject> hintObjects { get; init; }

    /// <summary>Finds a hint by its id, even on a hidden screen.</summary>
    public static TutorialHint? Find(string id) =>
        World.current.scenes.FindAll<TutorialHint>(inactiveToo: true).FirstOrDefault(hint => hint.id == id);

    public void Activate(float startDelay)
    {
        // Restarts the delay when a hint is activated twice, instead of letting two routines show
        // it.
        pendingShowing?.Stop();
        pendingShowing = StartRoutine(ShowDelayed(startDelay));
    }

    public void Deactivate()
    {
        Show(false);
        StopActions();
        pendingShowing?.Stop();
        pendingShowing = null;
    }

    protected override void Created() => Deactivate();

    /// <summary>
    /// Called when the objects are already active and the hint is the last of its siblings.
    /// </summary>
    protected virtual void StartActions() { }

    /// <summary>
    /// Also runs when the hint is created and when it is cancelled during its delay, so an override
    /// must cope with nothing having been started.
    /// </summary>
    protected virtual void StopActions() { }

    private IEnumerator ShowDelayed(float startDelay)
    {
        if (startDelay > 0)
            yield return Wait.Seconds(startDelay);
        Show(true);
        transform.SetAsLastSibling();
        StartActions();
        pendingShowing = null;
    }

    private void Show(bool seen)
    {
        foreach (SceneObject one in hintObjects)
            one.active = seen;
    }
}
