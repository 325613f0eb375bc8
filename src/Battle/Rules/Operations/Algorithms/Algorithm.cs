using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Operations.Algorithms;

/// <summary>Turns the number of an operation into the change of a stat. One object of each kind serves all spells and threads.</summary>
public abstract class Algorithm : ObjectUnderProfiler
{
    /// <summary>The factor by which the distance between caster and target changes the number.</summary>
    public abstract float Calc(SpellContext context);

    public virtual float CalculateLogicChange(float change, Operation operation, SpellContext context) =>
        context.caster.might * change * operation.mod;

    public virtual int CalculateFinalChange(float change, Operation operation, SpellContext context)
    {
        float scaled = CalculateLogicChange(change, operation, context);
        if (context.casterLuck && operation.casterLuck)
            scaled *= GameService.gameConfig.luckBonus;
        return (scaled * Calc(context)).ToFixed();
    }

    /// <summary>
    /// The distance between caster and target. None for a spell without a target, on the caster itself, or from a book, which has no cell.
    /// </summary>
    protected static int? FindDistance(SpellContext context) =>
        context is { caster: { cell: not null } caster, target: { } target } && target != caster
            ? (caster.pos - target.pos).IsoLength()
            : null;
}
