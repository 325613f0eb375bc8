/*
 * Lines up cells whose widths are settled before their heights. Divide compares the wished widths
 * with the room, writes the final ones into the list and returns the width that no cell took.
 * MeasureHeight and Place both begin with it, because a cell's height can depend on its final
 * width.
 */
using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>Arranges its children side by side, from the left. Where the room is too small, all texts and layouts give way alike.</summary>
public sealed class Row : Layout
{
    /// <summary>The width of each child; none when their widths differ.</summary>
    public float? WidthOfEach()
    {
        // These are the widths asked for, before Divide stretches or shrinks them.
        List<Cell> cells = Cells();
        for (int i = 1; i < cells.Count; i++)
            if (cells[i].width != cells[0].width)
                return null;
        return cells.Count == 0 ? null : cells[0].width;
    }

    private protected override bool SharesWidth => true;

    private protected override float MeasureWidth(List<Cell> cells)
    {
        float sum = gap * Math.Max(0, cells.Count - 1);
        foreach (Cell cell in cells)
            sum += cell.width;
        return sum;
    }

    private protected override float MeasureHeight(List<Cell> cells, float width)
    {
        Divide(cells, width);
        float highest = 0;
        foreach (Cell cell in cells)
            highest = MathF.Max(highest, cell.HeightAt(cell.width));
        return highest;
    }

    private protected override void Place(List<Cell> cells, Rectangle room)
    {
        // Divide must run before the loop, which reads the widths it writes. Its result is 0 once
        // the cells have taken up the difference, so alignment.X then has no effect.
        float x = room.Left + Divide(cells, room.Width) * alignment.X;
        foreach (Cell cell in cells)
        {
            float height = fillsAcross ? room.Height : cell.HeightAt(cell.width);
            cell.Put(new(x, room.Bottom + (room.Height - height) * alignment.Y), new(cell.width, height));
            x += cell.width + gap;
        }
    }

    // Gives the cells their widths and tells what is left over.
    private float Divide(List<Cell> cells, float width)
    {
        float left = width - MeasureWidth(cells),
            shares = 0,
            yielding = 0;
        foreach (Cell cell in cells)
        {
            shares += cell.share;
            if (cell.canShrink)
                yielding += cell.width;
        }
        // Nobody can take the spare width or give the missing one, so the widths stay; a negative
        // rest moves the row's start left of the room unless alignment.X is 0.
        if (left > 0 && shares == 0 || left < 0 && yielding == 0)
            return left;
        // Shrinking is in proportion to width: if 200 is missing, cells of 100 and 300 become 50
        // and 150. They stop at 0 when more is missing than they have.
        foreach (ref Cell cell in CollectionsMarshal.AsSpan(cells))
            if (left > 0)
                cell.width += left * cell.share / shares;
            else if (cell.canShrink)
                cell.width = MathF.Max(0, cell.width + left * cell.width / yielding);
        return 0;
    }
}
