using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Steps;

/// <summary>
/// The steps of a battle besides casts. Each is complete when it returns: values, deaths, graves and victory. Whoever shows it plays the
/// record back and then asks for the next one.
/// </summary>
public sealed class BattleSteps(Context context) : ObjectUnderProfiler
{
    private const string RoundStartSpell = "MOD_EVERY_ROUND_HIT";
    private const int Regenerated = 1;
    private const int ElementsGiven = 2;
    private const int RoundBonusGiven = 3;

    private readonly Match match = context.match;

    /// <summary>Applies the effects of the first turn. A battle that was saved in the middle of them gets only the rest.</summary>
    public StepRecord Start() => StepRecorder.Record(match, () =>
        {
            if (context.activeUnit is not { } player)
                return;
            if (context.startSequenceIndex == 0)
                match.lastShownRound = 0;
            match.recorder?.Add(new StepEvent.RoundBegun(match.team1.round + 1));
            if (context.startSequenceIndex < Regenerated)
                Regenerate(player);
            if (context.startSequenceIndex < ElementsGiven)
                GenerateElements(player);
            if (context.startSequenceIndex < RoundBonusGiven)
                ApplyNewRoundBonus();
            context.startSequenceIndex = RoundBonusGiven;
            GameService.GameControl.RegisterDeaths(context, killer: null);
            Activate(player);
        });

    /// <summary>One step of a walk. It costs a move point even where the way turns out to be closed.</summary>
    public StepRecord EnterCell(Unit unit, GroundCell cell) => StepRecorder.Record(match, () =>
        {
            if (unit.dead || unit.move < 1)
                return;
            using (match.recorder?.Because(StatCause.Step))
                unit.move--;
            unit.SetDir(cell.pos - unit.pos);
            GameService.GameControl.MovePlayerLogic(cell, unit, pickupToken: true);
            GameService.GameControl.RegisterDeaths(context, killer: null);
        });

    /// <summary>Ends a walk. Luck may then give the move points back, once a turn.</summary>
    public StepRecord EndMove(Unit unit) => StepRecorder.Record(match, () =>
        {
            if (unit.dead || unit.canMove || unit.luckRefilled || !unit.DoRefillCheck())
                return;
            unit.luckRefilled = true;
            using (match.recorder?.Because(StatCause.Refill))
                unit.RestoreMovePoints();
        });

    /// <summary>
    /// Passes the turn on. At the limit of rounds it ends there, and the code that started the battle decides what that means.
    /// </summary>
    public StepRecord ChangeTurn() => StepRecorder.Record(match, () =>
        {
            GameControl control = GameService.GameControl;
            context.deadUnits.Clear();
            control.RemoveGraves(match);
            Unit? ended = context.activeUnit;
            control.SetNextTurnUnit(context);
            if (ended is not null)
                control.RestoreUnitStats(ended);
            if (context.activeUnit is not { } player)
                return;
            match.recorder?.Add(new StepEvent.TurnPassed(player.id));
            if (match.roundOfLoss >= 1 && player.team.round >= match.roundOfLoss)
            {
                match.recorder?.Add(new StepEvent.RoundsLimitReached(player.team.id));
                return;
            }
            if (match.NeedNewRoundShow())
                BeginRound(player.team);
            control.DoNextTurnAction(context, (caster, spell) => CastStep.Take(context, caster, spell, cell: null));
            if (player.alive)
            {
                Regenerate(player);
                GenerateElements(player);
            }
            Activate(player);
        });

    private void Activate(Unit player) => match.recorder?.Add(new StepEvent.UnitActivated(player.id, player.team.id, context.turn));

    private static void Regenerate(Unit player)
    {
        using (player.team.match.recorder?.Because(StatCause.Regeneration))
            player.DoRegenerateHp();
    }

    private static void GenerateElements(Unit player)
    {
        using (player.team.match.recorder?.Because(StatCause.Intelligence))
            player.DoResourcesGeneration();
    }

    private void BeginRound(Team team)
    {
        match.team1.spellBook?.ResetUsedSpells();
        match.team2.spellBook?.ResetUsedSpells();
        ApplyNewRoundBonus();
        match.recorder?.Add(new StepEvent.RoundBegun(team.round + 1));
    }

    /// <summary>
    /// Heals or hurts at the start of a round in battles that have such a bonus, by a spell that the first team's book casts.
    /// </summary>
    private void ApplyNewRoundBonus()
    {
        if (match.roundStartHpBonus == 0 || match.team1.spellBook is not { } book)
            return;
        if (GameService.SpellManager.GetById(RoundStartSpell)?.Clone() is not { } spell)
            return;
        foreach (Operation operation in spell.operations)
            if (operation.stat == Stat.Hp)
                operation.SetValue(match.roundStartHpBonus, match.roundStartHpBonus);
        CastStep.TakeFromBook(context, book, spell, cell: null);
        book.ResetUsedSpells(); // the player's own spell of the round is still to come
    }
}
