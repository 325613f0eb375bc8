/*
 * Bakes the window parts and looks at single pixels of the sheet to find drawings that would look
 * wrong in a window. One test walks through the stretched zones of each picture and compares every
 * pixel with the first one of its row or column. The other looks for icons that touch the edge of
 * their cell. Both read pixels through At, and collect their findings by picture name, so that a
 * failure lists them together.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Windows;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tests.Art.Windows;

public sealed class WindowPartsTests
{
    /// <summary>
    /// Whatever lies between the cuts is stretched to hundreds of pixels: one stray line there would run across the whole window.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.07f)]
    [InlineData(2)]
    public void NothingButPlainColourIsStretched(float scale)
    {
        using Atlas atlas = Baker.Bake("windows", WindowParts.All.Where(part => part is BoxDrawing { Edges.Stretches: true }), scale);
        List<string> faults = [];
        foreach (Picture picture in atlas.Pictures)
        {
            (PixelArea area, Cut cut) = (picture.Area, picture.Cut);
            // The number of columns to check from the left cut on. With grain, the width without
            // cuts and three grains is divided by four, and the first quarter is checked: a width
            // of 100 with cuts of 10 and a grain of 4 gives (100 - 20 - 12) / 4 = 17. Without a
            // left cut it is 0, which skips the loop.
            int plain =
                cut.Left == 0 ? 0
                : cut.Grain > 0 ? (area.Width - cut.Left - cut.Right - 3 * cut.Grain) / 4
                : area.Width - cut.Left - cut.Right;
            // Rows in the bleed around the area are checked too. Each pixel is compared with the
            // first of its own row, so colours may change from top to bottom here.
            for (int y = -picture.Bleed; y < area.Height + picture.Bleed; y++)
            for (int x = 1; x < plain; x++)
                if (!Near(At(atlas, area.X + cut.Left, area.Y + y), At(atlas, area.X + cut.Left + x, area.Y + y)))
                    faults.Add($"{picture.Name}: column {x}, row {y}");
            if (cut.Top == 0)
                continue;
            plain = cut.Grain > 0 ? (area.Height - cut.Top - cut.Bottom - 3 * cut.Grain) / 4 : area.Height - cut.Top - cut.Bottom;
            for (int x = -picture.Bleed; x < area.Width + picture.Bleed; x++)
            for (int y = 1; y < plain; y++)
                if (!Near(At(atlas, area.X + x, area.Y + cut.Top), At(atlas, area.X + x, area.Y + cut.Top + y)))
                    faults.Add($"{picture.Name}: row {y}, column {x}");
        }
        // Keeps the first fault of each picture, whose name stands before the colon, since one
        // stray line can give hundreds.
        Assert.True(faults.Count == 0, string.Join(", ", faults.DistinctBy(fault => fault[..fault.IndexOf(':')])));
    }

    [Fact]
    public void NoIconEndsInAStraightCut()
    {
        const int Opaque = 128;
        using Atlas atlas = Baker.Bake("icons", WindowParts.All.Where(part => part.Name.StartsWith("icon/", StringComparison.Ordinal)), 2);
        Assert.NotEmpty(atlas.Pictures);
        // Counts the pixels more than half opaque in the outermost rows and columns of each cell.
        // Corners are counted twice, which doesn't matter because any count above 0 is a fault.
        Assert.Empty(
            from picture in atlas.Pictures
            let cell = picture.Cell
            let cut = Enumerable
                .Range(0, cell.Width)
                .SelectMany(x => ((int, int)[])[(cell.X + x, cell.Y), (cell.X + x, cell.Y + cell.Height - 1)])
                .Concat(
                    Enumerable
                        .Range(0, cell.Height)
                        .SelectMany(y => ((int, int)[])[(cell.X, cell.Y + y), (cell.X + cell.Width - 1, cell.Y + y)])
                )
                .Count(at => At(atlas, at.Item1, at.Item2)[3] > Opaque)
            where cut > 0
            select $"{picture.Name}: {cut} pixels"
        );
    }

    private static ReadOnlySpan<byte> At(Atlas atlas, int x, int y) =>
        atlas.Sheet.Bytes.Slice(y * atlas.Sheet.Stride + x * PixelSheet.BytesPerPixel, PixelSheet.BytesPerPixel);

    // Compares colours as they look on any background. The tolerance is needed because blurred shadows end slightly before the cut.
    private static bool Near(ReadOnlySpan<byte> a, ReadOnlySpan<byte> b)
    {
        // Multiplying by alpha makes the colour of fully transparent pixels irrelevant. Between
        // opaque pixels the limit allows 4 steps: 200 and 203 differ by 765 and pass, 200 and 205
        // differ by 1275, above 1020, and don't.
        for (int i = 0; i < 3; i++)
            if (Math.Abs(a[i] * a[3] - b[i] * b[3]) > 4 * 255)
                return false;
        return Math.Abs(a[3] - b[3]) <= 4;
    }
}
