using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>
/// The game draws a random unit of one side. Every request takes one number from the match's generator, unless there is no unit to draw.
/// </summary>
public abstract class RandomUnit : InputRule
{
    public override bool needTargetSelection => true;
    public override bool isRandomTarget => true;

    public override List<GroundCell> GetCells(Unit caster, Spell spell) =>
        TargetRule.RandomCell(InRange(caster, spell), caster.team.match.randomGenerator);

    public override List<GroundCell> GetCells(Team caster, Spell spell) =>
        TargetRule.RandomCell(UnitCells.Of(SideOf(caster)), caster.match.randomGenerator);

    public override List<GroundCell> GetCandidates(Unit caster, Spell spell) => ValidateTargets(InRange(caster, spell), spell);

    protected abstract Team SideOf(Team caster);

    private List<GroundCell> InRange(Unit caster, Spell spell) => spell.shape.GetInRange(caster, UnitCells.Of(SideOf(caster.team)));
}
