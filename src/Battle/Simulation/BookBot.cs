using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Simulation;

/// <summary>
/// Casts from the player's spell book as somebody without much thought would: the dearest spell that hits or heals, as soon as it can be
/// paid.
/// </summary>
public static class BookBot
{
    private const float Hurt = .65f;

    public static void Cast(Context context)
    {
        if (
            context.activeUnit is not { alive: true } unit
            || !unit.team.isPlayers
            || unit.team.spellBook is not { } book
            || !CurrentBattle.injection.IsSpellBookAvailable()
        )
            return;
        Spell? chosen = null;
        GroundCell? aim = null;
        foreach (Spell spell in book.spellBookSpells)
            if (
                !book.IsSpellUsed(spell)
                && book.CanUseSpell(spell)
                && (chosen is null || CostOf(spell) > CostOf(chosen))
                && Aim(unit, book, spell) is { } cell
            )
                (chosen, aim) = (spell, cell);
        if (chosen is not null)
            CastStep.TakeFromBook(context, book, chosen, aim);
    }

    /// <returns>The cell at which to aim; none when the spell would be wasted.</returns>
    private static GroundCell? Aim(Unit unit, SpellBookUnit book, Spell spell)
    {
        // Spells that move other units need more thought than this bot has.
        if (spell.main.targetRule.id == "all" || spell.Has<TeleportAlly>() || spell.Has<TeleportEnemy>() || spell.Has<SwapAny>())
            return null;
        if (spell.hasHealEffect && !unit.team.aliveUnits.Any(IsHurt))
            return null;
        if (spell.inputRule.isZone)
            return spell.inputRule.Get(unit, spell).FirstOrDefault();
        IEnumerable<GroundCell> cells = spell.inputRule.needTargetSelection
            ? spell.inputRule.Get(unit.team, spell)
            : spell.main.targetRule.Get(book, book.cell, spell.main, spell);
        return cells.MinBy(static cell => cell.unit?.hp ?? int.MaxValue);
    }

    private static bool IsHurt(Unit unit) => unit.hp < unit.maxhp * Hurt;

    private static int CostOf(Spell spell) => spell.fireStat + spell.airStat + spell.earthStat + spell.waterStat;
}
