using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;

namespace Viruzurive.Battle.Rules.Spells;

/// <summary>One application of a spell: its caster, its target, the chosen cell, and whose luck has a say in it.</summary>
public sealed class SpellContext(Unit caster, Unit? target, GroundCell? cell, Spell spell)
{
    public SpellContext(Unit caster, GroundCell? cell, Spell spell)
        : this(caster, cell?.unit, cell, spell) { }

    public Unit caster { get; } = caster;
    public Unit? target { get; } = target;
    public GroundCell? cell { get; } = cell;
    public Spell spell { get; } = spell;

    /// <summary>Whether the caster strikes critically.</summary>
    public bool casterLuck { get; set; }

    /// <summary>Whether the target evades the spell.</summary>
    public bool targetLuck { get; set; }
    public bool targetStatsChanged { get; private set; }
    public FxEffectType effect;

    public RandomGenerator randomGenerator => caster.team.match.randomGenerator;

    /// <summary>
    /// Rolls whether the target evades and the caster strikes critically. Only luck that an operation asks for is rolled, and an evaded
    /// spell has no critical strike.
    /// </summary>
    public SpellContext CalculateLuck()
    {
        casterLuck = targetLuck = false;
        bool casterMayStrike = false;
        bool targetMayEvade = false;
        foreach (Operation operation in spell.operations)
        {
            casterMayStrike |= operation.casterLuck;
            targetMayEvade |= operation.targetLuck;
        }
        if (targetMayEvade && target is not null)
            targetLuck = target.DoEvadeCheck();
        if (casterMayStrike && !targetLuck)
            casterLuck = caster.DoCritCheck();
        return this;
    }

    /// <summary>The same application with the caster as its target.</summary>
    public SpellContext Clone() => new(caster, caster, cell, spell) { casterLuck = casterLuck, targetLuck = targetLuck };

    public void MarkTargetStatsChanged() => targetStatsChanged = true;

    public void ResetTargetStatsChanged() => targetStatsChanged = false;
}
