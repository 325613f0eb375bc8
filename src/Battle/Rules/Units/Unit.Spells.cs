/*
 * Finds a unit's spells, remembers by id which ones it has used, and checks and takes their price
 * in the four elements. SpendSpellCost neither checks the price nor marks the spell as used, so a
 * caller needs CanUseSpell before it and AddUsedSpell besides.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>The part of a unit that knows what it can cast, and what it pays for that.</summary>
public partial class Unit
{
    public Spell? GetSpellById(string spellId)
    {
        foreach (Spell spell in spells)
            if (spell.id == spellId)
                return spell;
        return null;
    }

    /// <summary>
    /// Gives this unit's own spell with the same id, or null if it has none or nothing was passed.
    /// </summary>
    public Spell? GetSpellById(Spell? spell) => spell is null ? null : GetSpellById(spell.id);

    public void AddUsedSpell(Spell spell) => AddUsedSpell(spell.id);

    public void AddUsedSpell(string spellId)
    {
        if (!usedSpells.Contains(spellId))
            usedSpells.Add(spellId);
    }

    public bool IsSpellUsed(Spell spell) => IsSpellUsed(spell.id);

    public bool IsSpellUsed(string spellId) => usedSpells.Contains(spellId);

    public void ResetUsedSpells() => usedSpells.Clear();

    /// <summary>
    /// An exact amount is enough: with 3 fire, a spell that costs 3 fire passes.
    /// </summary>
    public bool CanUseSpell(Spell spell) =>
        !IsSpellUsed(spell)
        && air >= spell.air(this)
        && fire >= spell.fire(this)
        && earth >= spell.earth(this)
        && water >= spell.water(this);

    /// <summary>
    /// All four costs are worked out from the unit before any is taken, so paying one element can't
    /// alter the price of another.
    /// </summary>
    public void SpendSpellCost(Spell spell)
    {
        (int fireCost, int airCost, int earthCost, int waterCost) = (
            spell.fire(this),
            spell.air(this),
            spell.earth(this),
            spell.water(this)
        );
        // A copy of the match pays the cost too but reports no statistics.
        if (!team.match.isCopy)
            SendSpellAppliedStatistics(spell, fireCost, airCost, earthCost, waterCost);
        if (airCost >= 1)
            stat[Stat.Air].valueSilent -= airCost;
        if (spell.fireStat >= 1)
            stat[Stat.Fire].valueSilent -= fireCost;
        if (spell.earthStat >= 1)
            stat[Stat.Earth].valueSilent -= earthCost;
        if (spell.waterStat >= 1)
            stat[Stat.Water].valueSilent -= waterCost;
    }

    protected virtual void SendSpellAppliedStatistics(Spell spell, int fire, int air, int earth, int water) =>
        CurrentBattle.injection.UnitSpellAppliedWith(fire, air, earth, water);
}
