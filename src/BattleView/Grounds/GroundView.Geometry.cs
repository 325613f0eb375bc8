using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.BattleView.Grounds;

/// <summary>
/// Where cells lie in the world, and in which order they are drawn. Columns run to the lower right, rows to the upper right.
/// </summary>
public sealed partial class GroundView
{
    public const int CellWidth = 286;
    public const int CellHeight = 186;

    public const int BaseSortingIndex = 100;
    public const int UnderUnitsSortingIndex = 10000;
    public const int OverUnitsSortingIndex = 30000;

    private const int CellStep = 10;
    private const int MarksStep = 4;

    private bool _needSorting = true;

    /// <summary>
    /// The place in the drawing order of shadows that fall on the ground: above all that lies there, and below every mark.
    /// </summary>
    public int shadowSortingIndex { get; private set; } = BaseSortingIndex;

    /// <summary>The cell's left corner.</summary>
    /// <param name="height">How much lower than the others the cell lies.</param>
    public static Vector3 CellToWorld(IntVector2 cell, float height) =>
        new((CellWidth * cell.x + CellWidth * cell.y + CellWidth) / 2f, (CellHeight * cell.y - CellHeight * cell.x) / 2f - height, 0);

    public static Vector3 CellToWorldCenter(IntVector2 cell, float height) =>
        (CellToWorld(cell, height) + CellToWorld(cell + IntVector2.One, height)) / 2;

    public static IntVector2 WorldToCell(Vector3 pos, float height)
    {
        float a = pos.Y * -2 / CellHeight,
            b = (pos.X + pos.X) / -CellWidth;
        float u = (a + b + 1) * -.5f,
            v = a + u;
        return new((int)v, (int)u);
    }

    /// <summary>Asks for a new drawing order in the next frame. Call it when something new stands on the cells.</summary>
    public void NeedSorting() => _needSorting = true;

    /// <param name="lite">Only what stands on the cells; the ground keeps its order.</param>
    public void DoSorting(bool lite)
    {
        _needSorting = false;
        GroundSorting sorter = match.ground.sorter!;
        if (lite)
        {
            foreach (GroundCell cell in sorter.drawingQueueObjects)
                GetCellView(cell)?.ApplyStaticObjectSortingIndex();
            return;
        }
        match.ground.DoSorting();
        int order = BaseSortingIndex;
        foreach (GroundCell cell in sorter.drawingQueueGround)
        {
            _posToCells[cell.pos].ApplyGroundSortingIndex(order);
            order += CellStep;
        }
        foreach (GroundCell cell in sorter.drawingQueueGroundTop)
        {
            _posToCells[cell.pos].ApplyGroundTopSortingIndex(order);
            order += CellStep;
        }
        shadowSortingIndex = order - 1;
        foreach (GroundCellView view in views)
        {
            if (!view.cell.IsInsidePassableArea())
                continue;
            view.ApplyUserInputSortingIndex(order);
            order += MarksStep;
        }
        order = UnderUnitsSortingIndex;
        foreach (GroundCell cell in sorter.drawingQueueObjects)
            _posToCells[cell.pos].ApplyObjectSortingIndex(order += CellStep);
    }
}
