using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Routines;

namespace Viruzurive.Battle.Simulation;

/// <summary>
/// Takes one match after the other and lets bots play it to its end, unseen. Everything that a match needs belongs to this job alone.
/// </summary>
public sealed class MatchSimulatorJob : ThreadedJob
{
    private readonly AiServiceSimulator _aiService = new();
    private Func<Match?> _getNextMatch = static () => null;
    private Action<MatchSimulatorStatistic>? _registerSimulationResult;
    private GameService? services;

    /// <param name="getNextMatch">
    /// Gives the next match, which belongs to the job from then on; none ends the job. Called on the job's thread.
    /// </param>
    /// <param name="registerSimulationResult">Receives the statistics of each match. Called on the job's thread.</param>
    public void Start(Func<Match?> getNextMatch, Action<MatchSimulatorStatistic>? registerSimulationResult)
    {
        (_getNextMatch, _registerSimulationResult, services) = (getNextMatch, registerSimulationResult, GameService.Get);
        Start();
    }

    protected override void ThreadFunction()
    {
        GameService.Get = services;
        CurrentBattle.SetInjection(new WarmodeSimulatorInjection());
        while (!isAborted && _getNextMatch() is { } match)
        {
            try
            {
                MatchSimulatorStatistic statistic = Play(match);
                if (!isAborted)
                    _registerSimulationResult?.Invoke(statistic);
            }
            finally
            {
                match.Release();
            }
        }
    }

    private MatchSimulatorStatistic Play(Match match)
    {
        Context context = new() { isSimulated = true };
        context.Init(match);
        MatchSimulatorStatistic statistic = new(match);
        _aiService.InitWithStatistic(statistic).InitWithContext(context);
        GameService.MapGenerator.GenerateTokens(match, placeNow: true);
        GameService.GameControl.GameStartShort(context);
        GameStartSequence(context);
        while (!isAborted && context.activeUnit is { } unit)
        {
            if (unit.isBot)
                ControlAi(unit);
            NextRound(context);
            // A match that reaches the round of the draw ends there, even if a team has won at that very moment.
            if (unit.team.round >= BotBattle.RoundOfDraw)
            {
                statistic.draw = true;
                break;
            }
            if (context.winner is not { } winner)
                continue;
            statistic.SetWinner(winner);
            break;
        }
        statistic.Finish();
        return statistic;
    }

    private static void GameStartSequence(Context context)
    {
        context.activeUnit?.DoRegenerateHp();
        context.activeUnit?.DoResourcesGeneration();
    }

    private void ControlAi(Unit unit)
    {
        AiTurn turn = new(unit, _aiService);
        while (turn.goesOn && !isAborted)
            turn.Step().RunCoroutineWithoutYields();
        turn.Release();
        _aiService.CheckDeath(unit);
    }

    private void NextRound(Context context)
    {
        GameControl control = GameService.GameControl;
        context.deadUnits.Clear();
        control.RemoveGraves(context.match);
        Unit? ended = context.activeUnit;
        control.SetNextTurnUnit(context);
        if (ended is not null)
            control.RestoreUnitStats(ended);
        control.DoNextTurnAction(context, (caster, spell) => _aiService.ShowSpell(spell, null, 0, caster).RunCoroutineWithoutYields());
        if (context.activeUnit is not { alive: true } next)
            return;
        next.DoRegenerateHp();
        next.DoResourcesGeneration();
    }
}
