/*
 * Carries out a unit's arrival on a cell: the token there is taken or discarded, the unit's
 * position changes, and the landscape object of the cell acts on its stats. MovePlayerLogic and
 * MovePlayerLogicInstant run these steps in that order, and the smaller methods can also be called
 * alone. Both variants share Give for token contents and the private ApplyCellEffect for the cell,
 * so a change there reaches real play and look-ahead alike. Stat changes are labelled through the
 * match's recorder, if it has one.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Steps;

/// <summary>
/// What happens to a unit that comes to a cell. The methods whose names end in "Instant" serve copies that look ahead and matches that
/// nobody watches: they report nothing, and nothing of them is shown.
/// </summary>
public sealed partial class GameControl : ObjectUnderProfiler
{
    private const string PoisonOfCells = "TACTICAL_CELL_POISON";

    /// <summary>Whether the player wants fast turns: bots don't pause, and animations run faster.</summary>
    public bool FastMove { get; set; }

    /// <summary>
    /// A cell that can't be entered ends the call before anything changes, so the token stays and
    /// the unit keeps its place. Callers get no result that tells them so.
    /// </summary>
    public void MovePlayerLogic(GroundCell destCell, Unit unit, bool pickupToken)
    {
        if (!destCell.IsPassable(true) || destCell.graveBlocker)
            return;
        if (pickupToken)
            PickupToken(destCell, unit);
        else
            RemoveToken(destCell);
        // The token is dealt with first, so health from it is already in hp when the cell's
        // penalty is taken.
        unit.SetPos(destCell.pos);
        ApplyCellEffect(destCell, unit);
    }

    public void MovePlayerLogicInstant(GroundCell destCell, Unit unit, bool pickupToken)
    {
        if (!destCell.IsUnitPassable())
            return;
        if (pickupToken)
            PickupTokenInstant(destCell, unit);
        else
            RemoveToken(destCell);
        unit.SetPos(destCell.pos);
        ApplyCellEffectInstant(destCell, unit);
    }

    public void PickupToken(GroundCell cell, Unit player)
    {
        if (cell.token is not { } token)
            return;
        ApplyTokenProperties(player, token.tokenProperties);
        player.team.match.RemoveToken(token, player);
    }

    /// <summary>
    /// Gives the same values as PickupToken but skips ElementCollected, so the battle's listener
    /// hears nothing.
    /// </summary>
    public void PickupTokenInstant(GroundCell cell, Unit player)
    {
        if (cell.token is not { } token)
            return;
        foreach (TokenEntry entry in token.tokenProperties.resources)
            Give(player, entry);
        player.team.match.RemoveToken(token, player);
    }

    public void RemoveToken(GroundCell cell)
    {
        if (cell.token is { } token)
            token.match.RemoveToken(token);
    }

    public void ApplyTokenProperties(Unit player, TokenProperties tp)
    {
        foreach (TokenEntry entry in tp.resources)
        {
            // The listener is told before Give runs, so it still finds the unit's old values.
            CurrentBattle.ListenerOf(player.team.match).ElementCollected(entry.type, entry.power);
            Give(player, entry);
        }
    }

    public void ApplyCellEffect(GroundCell destCell, Unit unit) => ApplyCellEffect(destCell, unit, isInstant: false);

    public void ApplyCellEffectInstant(GroundCell destCell, Unit unit) => ApplyCellEffect(destCell, unit, isInstant: true);

    /// <summary>
    /// Applies the cell under the unit again without a move. Despite the name, its stat gains count
    /// too, not just the penalty.
    /// </summary>
    public void ApplyCellPenalty(Unit unit)
    {
        if (unit.team.match.ground.GetCell(unit.pos) is { } cell)
            ApplyCellEffect(cell, unit);
    }

    public void ApplyCellPenaltyInstant(Unit unit)
    {
        if (unit.team.match.ground.GetCell(unit.pos) is { } cell)
            ApplyCellEffectInstant(cell, unit);
    }

    /// <summary>Makes a poisoned cell go on hurting a unit that has left it.</summary>
    public void CreateBuffEffect(Unit unit, int tilePenalty, FxEffectType penaltyEffect, bool isInstant)
    {
        if (penaltyEffect != FxEffectType.poison || GameService.SpellManager.GetById(PoisonOfCells) is not { } spell)
            return;
        // The loss is stored negated: a penalty of 3 becomes a value of -3. The unit is its own
        // caster, and the duration comes from the spell's main operation.
        unit.RegisterBuff(
            new()
            {
                caster = unit,
                target = unit,
                spell = spell,
                operationIndex = spell.main.index,
                value = -tilePenalty,
                isInstant = isInstant,
                effect = FxEffectType.poison,
                targetRound = spell.main.durationRound,
                targetTurn = spell.main.durationTurn,
                roundOfCreation = unit.team.round,
            }
        );
    }

    private void ApplyCellEffect(GroundCell cell, Unit unit, bool isInstant)
    {
        if (cell.landscapeObject is not { } thing)
            return;
        // Without a recorder, Because isn't called and using accepts the null, so the stats change
        // all the same.
        StepRecorder? recorder = unit.team.match.recorder;
        if (thing.penalty > 0)
        {
            int before = unit.hp;
            using (recorder?.Because(StatCause.CellPenalty))
                unit.hp -= thing.penalty;
            // Real play passes on the hp that was really lost: if a penalty of 5 takes hp from 20
            // to 17, the poison gets 3, while the instant variant gets 5. This must precede
            // hpChange below, which would distort the difference.
            CreateBuffEffect(unit, isInstant ? thing.penalty : before - unit.hp, thing.penaltyEffect, isInstant);
        }
        using (recorder?.Because(StatCause.CellChange))
        {
            if (thing.fireChange != 0)
                unit.fire += thing.fireChange;
            if (thing.waterChange != 0)
                unit.water += thing.waterChange;
            if (thing.airChange != 0)
                unit.air += thing.airChange;
            if (thing.earthChange != 0)
                unit.earth += thing.earthChange;
            if (thing.moveChange != 0)
                unit.move += thing.moveChange;
            if (thing.hpChange != 0)
                unit.hp += thing.hpChange;
        }
    }

    /// <summary>Gives a unit what a token holds. Its team's spell book gets the same elements.</summary>
    private static void Give(Unit player, TokenEntry entry)
    {
        using StepRecorder.Reason? because = player.team.match.recorder?.Because(StatCause.Token);
        switch (entry.type)
        {
            case TokenTypeEnum.healthPoints:
                player.hp += entry.power;
                break;
            case TokenTypeEnum.movePoints:
                player.move += entry.power;
                break;
        }
        // Checked apart from the switch, which has no case for elements. The spell book's gain is
        // extra, not a share: a power of 3 adds 3 to the unit and 3 to the book.
        if (entry.GetStat() is not Stat.None and int element)
        {
            player.stat[element].value += entry.power;
            if (player.team.spellBook is { } book)
                book.stat[element].value += entry.power;
        }
    }
}
