using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Can the unit pay for all its spells together? They count at their plain cost, whatever the hero has to pay.</summary>
public sealed class HasResourcesAll : ConditionNode
{
    protected override bool Holds(Unit caster)
    {
        (int fire, int air, int earth, int water) = (0, 0, 0, 0);
        foreach (Spell spell in caster.spellsForUse)
        {
            if (caster.IsSpellUsed(spell))
                return false;
            (fire, air, earth, water) = (fire + spell.fireStat, air + spell.airStat, earth + spell.earthStat, water + spell.waterStat);
        }
        return caster.fire >= fire && caster.air >= air && caster.earth >= earth && caster.water >= water;
    }

    protected override void AddLog(Unit caster)
    {
        foreach (Spell spell in caster.spellsForUse)
            AddLine(
                spell.id,
                caster.CanUseSpell(spell),
                GetRequirements(caster, spell.fireStat, spell.airStat, spell.earthStat, spell.waterStat)
            );
    }
}
