using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Routines;

namespace Viruzurive.Battle.Simulation;

/// <summary>A battle by the live steps of the rules, as a player would see it, in which bots choose for both sides.</summary>
public sealed class BotBattle : ObjectUnderProfiler, IReleasable
{
    /// <summary>The round at which a battle without a winner ends in a draw.</summary>
    public const int RoundOfDraw = 21;

    private readonly BattleSteps steps;

    /// <param name="randomGenerator">The source of all chance: a generator in the same state gives the same battle.</param>
    /// <param name="injection">Receives what happens in the battle; none when nobody needs to know.</param>
    /// <param name="save">The battle to go on with, where it was left.</param>
    /// <param name="prepared">Called when everybody stands on the field, and nothing has happened yet.</param>
    public BotBattle(
        LevelConfig level,
        GroundJson map,
        RandomGenerator randomGenerator,
        IBattleInjection? injection = null,
        MatchSave? save = null,
        Action? prepared = null
    )
    {
        CurrentBattle.SetInjection(injection ?? new WarmodeSimulatorInjection());
        context = new();
        match = GameService.GameControl.CreateMatch(context, level, map, save, randomGenerator);
        if (save is null)
            GameService.GameControl.GameStartShort(context);
        else
            CurrentBattle.injection.SetActiveTeam(context.activeTeam);
        prepared?.Invoke();
        steps = new(context);
        steps.Start();
    }

    /// <summary>Plays a match that is ready to start, such as that of a next wave.</summary>
    public BotBattle(Context context)
    {
        (this.context, match, steps) = (context, context.match, new(context));
        steps.Start();
    }

    public Context context { get; }
    public Match match { get; }
    public bool isOver => context.winner is not null || context.activeUnit is not { } unit || unit.team.round >= RoundOfDraw;

    /// <summary>Plays the turn of the unit at turn, and passes the turn on.</summary>
    public void PlayTurn()
    {
        PlayUnit(context);
        PassTurn();
    }

    public void PassTurn()
    {
        if (context.winner is null)
            steps.ChangeTurn();
    }

    /// <summary>Makes all choices of the unit at turn, up to the end of its turn.</summary>
    public static void PlayUnit(Context context)
    {
        if (context.activeUnit is not { } unit)
            return;
        AiTurn turn = new(unit, new AiService().InitWithContext(context));
        turn.Play().RunCoroutineWithoutYields();
        turn.Release();
    }

    public void Release()
    {
        match.Release();
        CurrentBattle.SetMatch(null);
        CurrentBattle.SetInjection(null);
    }
}
