/*
 * Answers with canMove alone; the points left and the speed only explain the answer in the log.
 */
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Can the unit walk?</summary>
public sealed class HasMovePoints : ConditionNode
{
    protected override bool Holds(Unit caster) => caster.canMove;

    protected override void AddLog(Unit caster) => AddLine(caster.ToString(), caster.canMove, $"{caster.move} / {caster.speed}");
}
