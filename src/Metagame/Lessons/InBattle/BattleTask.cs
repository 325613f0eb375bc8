using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Status;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>Something that a lesson does or waits for in a battle.</summary>
public abstract class BattleTask(IGameServicesProvider services) : TutorialTask
{
    protected BattleLogicStatusProvider battleLogicStatusProvider { get; } = services.Require<BattleLogicStatusProvider>();
    protected static SceneManager scene => SceneManager.Running;

    /// <summary>Tells that the player has begun the task, so that the speaker falls silent.</summary>
    protected void TellBegun() => battleLogicStatusProvider.TaskEvent?.Invoke();

    /// <summary>Splits the parameters at colons. Cells may be written 2.3 or 2,3.</summary>
    protected static string[] Split(string parameters) =>
        parameters.Replace(" ", "", StringComparison.Ordinal).Replace('.', ',').Split(':');

    protected static List<IntVector2> ParseCells(IEnumerable<string> pieces) => [.. pieces.Select(IntVector2.ParseShortString)];

    protected static bool IsOn(string piece) => piece == "1";
}

/// <summary>A task that takes some time. Once it has begun, it isn't started a second time.</summary>
public abstract class LastingBattleTask(IGameServicesProvider services) : BattleTask(services)
{
    private bool started;

    public override void HandleUserActions()
    {
        if (started)
            return;
        started = true;
        battleLogicStatusProvider.StartCoroutine(Run());
        Begin();
    }

    /// <summary>Called at once when the task begins. The task's own action waits until it is somebody's turn.</summary>
    protected virtual void Begin() { }

    protected abstract IEnumerator Act();

    private IEnumerator Run()
    {
        while (battleLogicStatusProvider.GetActivePlayer() is null)
            yield return null;
        yield return Act();
        Complete();
    }
}
