using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

/// <summary>Fills a sheet shelf by shelf. Whoever packs the tall cells first wastes little.</summary>
public sealed class Packer(int width)
{
    private const int Padding = 2;   // smooth filtering looks one pixel beyond a cell

    private int x = Padding, y = Padding, shelf;

    public int Width => width;
    public int Height => y + shelf + Padding;

    /// <summary>Wide enough for the widest cell, and near to a square.</summary>
    public static Packer For(IReadOnlyCollection<(int Width, int Height)> cells)
    {
        const int Step = 256;
        double area = cells.Sum(cell => (cell.Width + Padding) * (double)(cell.Height + Padding));
        int least = cells.Max(cell => cell.Width) + 2 * Padding;
        return new((Math.Max(least, (int)Math.Sqrt(area)) + Step - 1) / Step * Step);
    }

    public PixelArea Place(int cellWidth, int cellHeight)
    {
        if (x + cellWidth + Padding > width) (x, y, shelf) = (Padding, y + shelf + Padding, 0);
        PixelArea place = new(x, y, cellWidth, cellHeight);
        x += cellWidth + Padding;
        shelf = Math.Max(shelf, cellHeight);
        return place;
    }
}
