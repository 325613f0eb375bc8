using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Actions;

/// <summary>
/// The result of one operation on one target. The rules run ahead of the screen, so the code that shows it takes all numbers and places
/// from here, and uses the units only to find their views.
/// </summary>
public class SpellOperationAction(Unit caster, Unit? target) : ObjectUnderProfiler
{
    public Unit caster { get; } = caster;
    public Unit? target { get; } = target;
    public GroundCell? cell;
    public bool targetStatsChanged;
    public bool targetDeath;
    public IntVector2 targetDir;
    public FxEffectType effect;

    /// <summary>The events of this operation in the step's record, in order. Empty where no record is kept.</summary>
    public IReadOnlyList<StepEvent> changes = [];
}
