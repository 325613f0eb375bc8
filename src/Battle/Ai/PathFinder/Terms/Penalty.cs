using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>The worth of cells that hurt.</summary>
public sealed class Penalty : HealthTerm
{
    protected override int GetChange(GroundCell cell, in UnitStats effect) => -(cell.landscapeObject?.penalty ?? 0);
}
