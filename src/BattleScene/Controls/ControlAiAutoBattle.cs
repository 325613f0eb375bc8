using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Simulation;
using Viruzurive.BattleScene.Selection;

namespace Viruzurive.BattleScene.Controls;

/// <summary>Fights the rest of the battle at once and out of sight, for a player who doesn't want to watch it.</summary>
public sealed class ControlAiAutoBattle(SceneManager scene) : Control
{
    private const int EvenChance = 50;

    private RestOfBattle? job;

    public override void Init() => SelectionManager.Empty();

    public override void Update()
    {
        if (job is null)
            scene.StartRoutine(Finish(job = new(scene.context)));
    }

    /// <summary>Aborts a battle that is still being fought, so that its result isn't applied.</summary>
    public override void Release() => job?.Abort();

    private IEnumerator Finish(RestOfBattle job)
    {
        job.Start();
        yield return job.WaitFor();
        if (scene.context.control != this)
            yield break;
        scene.context.winner = Winner(scene.match, job.winner);
        scene.context.ActivateControl(null);
        scene.uiGameHud.TurnEndInstant();
    }

    private static Team Winner(Match match, int? winner)
    {
        if (winner is { } id)
            return match.team1.id == id ? match.team1 : match.team2;
        return match.randomGenerator.Get(0, 100) <= EvenChance ? match.team2 : match.team1;
    }
}
