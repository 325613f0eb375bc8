using Viruzurive.Battle.Rules.Steps;

namespace Viruzurive.BattleScene.Steps;

/// <summary>
/// Shows what the steps of the rules have done, one event after the other. The battle is decided by then: a view that fails or hangs costs
/// its own picture and nothing else.
/// </summary>
public sealed class StepPlayback(SceneManager scene) : ObjectUnderProfiler
{
    /// <summary>After this time an animation is given up. The longest one takes a third of it.</summary>
    private const float PatienceSeconds = 30;

    private readonly List<IStepView> views = [];
    private int running;

    public ICastView? castView { get; set; }

    /// <summary>Whether something is still being shown in the background.</summary>
    public bool isShowing => running > 0;

    public void Add(IStepView view) => views.Add(view);

    public void Remove(IStepView view) => views.Remove(view);

    /// <summary>Shows a step in the background while the battle goes on.</summary>
    public void Start(StepRecord record)
    {
        if (record.events.Count > 0)
            scene.StartRoutine(PlayAside(record.events));
    }

    public IEnumerator Play(StepRecord record) => Play(record.events);

    public IEnumerator Play(IReadOnlyList<StepEvent> events)
    {
        for (int i = 0; i < events.Count; i++)
            if (events[i] is StepEvent.SpellCast cast)
            {
                int end = EndOfCast(events, i);
                StepEvent[] changes = [.. events.Skip(i + 1).Take(end - i - 1)];
                yield return castView is { } casts ? casts.ShowCast(cast.action, changes) : Play(changes);
                i = end;
            }
            else
                yield return Play(events[i]);
    }

    public IEnumerator Play(StepEvent happened)
    {
        for (int i = 0; i < views.Count; i++)
            if (Begin(views[i], happened) is { } show)
                yield return Watch(show);
    }

    private static int EndOfCast(IReadOnlyList<StepEvent> events, int cast)
    {
        int end = cast + 1;
        while (end < events.Count && events[end] is not StepEvent.CastEnded)
            end++;
        return end;
    }

    private static IEnumerator? Begin(IStepView view, StepEvent happened)
    {
        try
        {
            return view.Show(happened);
        }
        catch (Exception fault)
        {
            Log.Error($"StepPlayback.Play ~ [{view.GetType().Name}] can't show [{happened}]", fault);
            return null;
        }
    }

    private IEnumerator PlayAside(IReadOnlyList<StepEvent> events)
    {
        running++;
        yield return Play(events);
        running--;
    }

    /// <summary>
    /// Runs an animation and gives it up when it fails or takes too long. The time doesn't count while the battle is held.
    /// </summary>
    public IEnumerator Watch(IEnumerator show)
    {
        Routine routine = scene.StartRoutine(show);
        for (
            float left = PatienceSeconds;
            !routine.ended && left > 0;
            left -= scene.status.IsBattleLogicLocked ? 0 : scene.world.time.delta
        )
            yield return null;
        if (routine.ended)
            yield break;
        routine.Stop();
        Log.Error($"StepPlayback.Play ~ the battle no longer waits for [{show}]");
    }
}
