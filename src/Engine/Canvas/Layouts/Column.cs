/*
 * Stacks the cells downwards in two passes over one list. MeasureHeight settles each width and
 * then the height that follows from it, writing both into the cells. Place calls it first, then
 * takes missing height from scrolling cells, or gives spare height to those with a share.
 */
using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>Arranges its children one below the other, from the top.</summary>
public sealed class Column : Layout
{
    private protected override float MeasureWidth(List<Cell> cells)
    {
        float widest = 0;
        foreach (Cell cell in cells)
            widest = MathF.Max(widest, cell.width);
        return widest;
    }

    private protected override float MeasureHeight(List<Cell> cells, float width)
    {
        float sum = gap * Math.Max(0, cells.Count - 1);
        foreach (ref Cell cell in CollectionsMarshal.AsSpan(cells))
        {
            // The width must be settled before HeightAt, as the content's height can depend on it.
            // fillsAcross widens cells too.
            if (fillsAcross || cell.canShrink && cell.width > width)
                cell.width = width;
            cell.height = cell.HeightAt(cell.width);
            sum += cell.height;
        }
        return sum;
    }

    private protected override void Place(List<Cell> cells, Rectangle room)
    {
        float left = room.Height - MeasureHeight(cells, room.Width),
            shares = 0;
        if (left < 0)
            left = GiveWay(cells, left);
        foreach (Cell cell in cells)
            shares += cell.share;
        bool shared = left > 0 && shares > 0;
        // With 30 left and shares of 1 and 2, the cells gain 10 and 20; without shares, an
        // alignment.Y of 0.5 starts the stack 15 lower.
        float y = room.Top - (shared ? 0 : left * (1 - alignment.Y));
        foreach (Cell cell in cells)
        {
            float height = cell.height + (shared ? left * cell.share / shares : 0);
            y -= height;
            cell.Put(new(room.Left + (room.Width - cell.width) * alignment.X, y), new(cell.width, height));
            y -= gap;
        }
    }

    // Takes the missing height from what scrolls, and tells what is still missing.
    private static float GiveWay(List<Cell> cells, float left)
    {
        foreach (ref Cell cell in CollectionsMarshal.AsSpan(cells))
        {
            if (!cell.scrolls)
                continue;
            // Earlier cells give first: if 50 is missing, heights of 30 and 100 become 0 and 80.
            float given = MathF.Min(cell.height, -left);
            cell.height -= given;
            left += given;
        }
        return left;
    }
}
