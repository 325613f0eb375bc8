using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Does an unused spell reach anybody, whether or not the unit can pay for it?</summary>
public sealed class HasTargets : ConditionNode
{
    protected override bool Holds(Unit caster) => caster.spellsForUse.Any(spell => !caster.IsSpellUsed(spell) && spell.HasTargets(caster));

    protected override void AddLog(Unit caster)
    {
        foreach (Spell spell in caster.spellsForUse)
        {
            IReadOnlyList<GroundCell> targets = spell.GetTargets(caster);
            AddLine(spell.id, targets.Count > 0, GetTargetsString(targets));
        }
    }
}
