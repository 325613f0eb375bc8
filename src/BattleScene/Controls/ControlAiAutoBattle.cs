using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Simulation;
using Viruzurive.BattleScene.Selection;

namespace Viruzurive.BattleScene.Controls;

/// <summary>Fights the rest of the battle at once and out of sight, for a player who doesn't want to watch it.</summary>
public sealed class ControlAiAutoBattle(SceneManager scene) : Control
{
    private const int EvenChance = 50;

    private MatchSimulatorJob? job;

    public override void Init() => SelectionManager.Empty();

    public override void Update()
    {
        if (job is null)
            scene.StartRoutine(Simulation(job = new()));
    }

    /// <summary>Aborts a simulation that is still running, so that its result isn't applied.</summary>
    public override void Release() => job?.Abort();

    private IEnumerator Simulation(MatchSimulatorJob job)
    {
        Match match = scene.match,
            copy = match.Clone(deep: true);
        // The seed comes from the match's own generator, so that the same battle always ends in the same way.
        copy.randomGenerator = new(match.randomGenerator.Get(0, int.MaxValue));
        Queue<Match> one = new([copy]);
        MatchSimulatorStatistic? result = null;
        job.Start(() => one.TryDequeue(out Match? next) ? next : null, statistic => result = statistic);
        yield return job.WaitFor();
        if (scene.context.control != this)
            yield break;
        scene.context.winner = Winner(match, result);
        scene.context.ActivateControl(null);
        scene.uiGameHud.TurnEndInstant();
    }

    private static Team Winner(Match match, MatchSimulatorStatistic? result)
    {
        if (result is { team1Win: true })
            return match.team1;
        if (result is { team2Win: true })
            return match.team2;
        return match.randomGenerator.Get(0, 100) <= EvenChance ? match.team2 : match.team1;
    }
}
