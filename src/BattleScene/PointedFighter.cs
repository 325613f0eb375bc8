using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene;

/// <summary>
/// Finds the fighter that a click is meant for. Fighters are taller than their cells and cover those behind them, so the visible figure
/// counts first, then the cell, then the nearest fighter.
/// </summary>
internal static class PointedFighter
{
    /// <summary>
    /// The distance up to which a click beside a figure still counts as a click on it, in the world's units. A cell is 186 high.
    /// </summary>
    private const float Nearby = 36;
    private const int Rings = 3,
        Directions = 12;

    /// <param name="point">The point of the click, in the world's units.</param>
    /// <param name="pointed">The cell at the point of the click; none beside the field.</param>
    /// <param name="among">The cells of those who can be meant; none for everybody.</param>
    /// <returns>The cell on which the fighter stands, or the free cell that is among those; none when nobody is meant.</returns>
    public static GroundCellView? Find(GroundView ground, Vector2 point, GroundCellView? pointed, IReadOnlyList<GroundCell>? among)
    {
        // A blade that passes over somebody else's body isn't meant, one over open ground is.
        if ((FindFigure(ground, point, among, bodyOnly: true) ?? FindFigure(ground, point, among, bodyOnly: false)) is { } seen)
            return seen.GetCellView();
        if (pointed is not null && TargetRule.CorrectCell(pointed.cell) is var cell && (among?.Contains(cell) ?? cell.unit is not null))
            return ground.GetCellView(cell);
        return FindNearest(ground, point, among)?.GetCellView();
    }

    private static UnitView? FindNearest(GroundView ground, Vector2 point, IReadOnlyList<GroundCell>? among)
    {
        for (int ring = 1; ring <= Rings; ring++)
        {
            UnitView? found = null;
            for (int i = 0; i < Directions; i++)
            {
                (float up, float right) = MathF.SinCos(MathF.Tau * i / Directions);
                Vector2 beside = point + new Vector2(right, up) * (Nearby * ring / Rings);
                if (FindFigure(ground, beside, among, bodyOnly: false) is { } figure && !(figure.sortingOrder < found?.sortingOrder))
                    found = figure;
            }
            if (found is not null)
                return found;
        }
        return null;
    }

    /// <summary>Finds the foremost fighter whose figure is drawn at the point.</summary>
    private static UnitView? FindFigure(GroundView ground, Vector2 point, IReadOnlyList<GroundCell>? among, bool bodyOnly)
    {
        UnitView? foremost = null;
        foreach (UnitView figure in ground.units.Values)
            if (
                figure.unit is { alive: true, cell: { } cell }
                && among?.Contains(cell) != false
                && !(figure.sortingOrder < foremost?.sortingOrder)
                && figure.IsDrawnAt(point, bodyOnly)
            )
                foremost = figure;
        return foremost;
    }
}
