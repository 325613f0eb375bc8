using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Simulation;

/// <summary>
/// Bots play the rest of a battle on a copy of it, unseen and on another thread. They take the same steps from the same chance, so whoever
/// stops watching gets the end that he would have seen.
/// </summary>
public sealed class RestOfBattle : ThreadedJob
{
    private readonly GameService? services = GameService.Get;
    private readonly Context context;

    public RestOfBattle(Context watched)
    {
        Match copy = watched.match.Clone(deep: true);
        copy.randomGenerator.State = watched.match.randomGenerator.State;
        context = new()
        {
            match = copy,
            aiEnabled = true,
            turn = watched.turn,
            startSequenceIndex = watched.startSequenceIndex,
            activeUnit = watched.activeUnit is { } unit ? copy.GetUnitBySlotId(unit.slotId) : null,
        };
        context.activeTeam = context.activeUnit?.team;
        foreach (Unit fighter in copy.units)
            fighter.aiNode ??= ChooseBehaviour(fighter);
    }

    /// <summary>The id of the team that has won; none for a draw. Read it when the job is done.</summary>
    public int? winner { get; private set; }

    /// <summary>Whom the player has led himself has no behaviour, and would stand still.</summary>
    private static AiNode? ChooseBehaviour(Unit unit) =>
        GameService.HeroManager.GetById(unit.name) is not { } hero ? null
        : hero.aiScheme.Length > 0 ? GameService.AiSchemesManager.CreateScheme(hero.aiScheme, hero.aiVar)
        : GameService.AiSchemesManager.CreateScheme(hero.pvpAiScheme, hero.pvpAiVar);

    protected override void ThreadFunction()
    {
        GameService.Get = services;
        CurrentBattle.SetInjection(new WarmodeSimulatorInjection());
        try
        {
            BattleSteps steps = new(context);
            while (!isAborted && context is { winner: null, activeUnit: { } unit } && unit.team.round < BotBattle.RoundOfDraw)
            {
                BotBattle.PlayUnit(context);
                if (context.winner is null)
                    steps.ChangeTurn();
            }
            winner = context.winner?.id;
        }
        finally
        {
            context.match.Release();
        }
    }
}
