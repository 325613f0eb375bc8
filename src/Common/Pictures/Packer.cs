namespace Viruzurive.Common.Pictures;

/// <summary>
/// Packs cells onto a sheet, each as high up as it fits below those that are there. It wastes little when the tall cells come first.
/// </summary>
public sealed class Packer(int width)
{
    private const int Padding = 2; // smooth filtering looks one pixel beyond a cell

    /// <summary>The places below which the sheet is free. Each covers the columns up to the next one.</summary>
    private readonly List<(int X, int Free)> steps = [(Padding, Padding)];

    public int Width => width;
    public int Height { get; private set; } = Padding;

    /// <summary>Creates a packer whose sheet is wide enough for the widest cell and nearly square.</summary>
    /// <param name="share">The share of the cells' area that will be needed.</param>
    public static Packer For(IReadOnlyCollection<(int Width, int Height)> cells, float share = 1)
    {
        const int Step = 64;
        double area = cells.Sum(cell => (cell.Width + Padding) * (double)(cell.Height + Padding));
        int least = cells.Max(cell => cell.Width) + 2 * Padding;
        return new((Math.Max(least, (int)Math.Sqrt(area * share)) + Step - 1) / Step * Step);
    }

    public PixelArea Place(int cellWidth, int cellHeight)
    {
        int across = cellWidth + Padding,
            first = 0,
            highest = int.MaxValue;
        for (int i = 0; i < steps.Count && steps[i].X + across <= width; i++)
        {
            int free = steps[i].Free;
            for (int j = i + 1; j < steps.Count && steps[j].X < steps[i].X + across; j++)
                free = Math.Max(free, steps[j].Free);
            if (free < highest)
                (first, highest) = (i, free);
        }
        PixelArea place = new(steps[first].X, highest, cellWidth, cellHeight);
        Cover(first, place.X + across, highest + cellHeight + Padding);
        return place;
    }

    private void Cover(int first, int end, int free)
    {
        int next = first;
        while (next < steps.Count && steps[next].X < end)
            next++;
        // Columns beyond the new cell stay as free as they were.
        (int X, int Free) rest = (end, steps[next - 1].Free);
        bool isCut = end < (next < steps.Count ? steps[next].X : width);
        steps[first] = (steps[first].X, free);
        steps.RemoveRange(first + 1, next - first - 1);
        if (isCut)
            steps.Insert(first + 1, rest);
        Height = Math.Max(Height, free);
    }
}
