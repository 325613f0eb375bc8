using System.Runtime.InteropServices;
using SkiaSharp;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

/// <summary>Draws pictures on all cores, at exactly the scale at which they will be seen.</summary>
public static class Baker
{
    private const int BandHeight = 96;

    public static Atlas Bake(string name, IEnumerable<Artwork> drawings, float pixelsPerUnit)
    {
        Artwork[] wanted = [.. drawings];
        SKRectI[] boxes = [.. wanted.AsParallel().AsOrdered().Select(drawing => drawing.Measure(pixelsPerUnit))];
        (PixelSheet sheet, PixelArea[] cells) = Pack(boxes);
        Parallel.For(0, wanted.Length, i => Draw(wanted[i], new(sheet, cells[i]), boxes[i], pixelsPerUnit));
        return new(name, sheet, wanted.Select((drawing, i) => drawing.Describe(cells[i], boxes[i], pixelsPerUnit)));
    }

    /// <summary>
    /// Bakes drawings that fill little of the area that they may need: the empty space at their sides and above them takes no memory. The
    /// space below them stays, since things are ordered by their lower edge.
    /// </summary>
    public static Atlas BakeTrimmed(string name, IEnumerable<Artwork> drawings, float pixelsPerUnit)
    {
        Artwork[] wanted = [.. drawings];
        SKRectI[] boxes = new SKRectI[wanted.Length];
        PixelSheet[] parts = new PixelSheet[wanted.Length];
        Parallel.For(0, wanted.Length, i =>
        {
            SKRectI whole = wanted[i].Measure(pixelsPerUnit);
            using PixelSheet drawn = new(whole.Width, whole.Height);
            Draw(wanted[i], new(drawn, new(0, 0, whole.Width, whole.Height)), whole, pixelsPerUnit);
            PixelArea filled = Filled(drawn);
            parts[i] = new(filled.Width, filled.Height);
            parts[i].Insert(drawn, filled, 0, 0);
            boxes[i] = SKRectI.Create(whole.Left + filled.X, whole.Top + filled.Y, filled.Width, filled.Height);
        });
        (PixelSheet sheet, PixelArea[] cells) = Pack(boxes);
        for (int i = 0; i < parts.Length; i++)
        {
            sheet.Insert(parts[i], new(0, 0, parts[i].Width, parts[i].Height), cells[i].X, cells[i].Y);
            parts[i].Dispose();
        }
        return new(name, sheet, wanted.Select((drawing, i) => drawing.Describe(cells[i], boxes[i], pixelsPerUnit)));
    }

    /// <summary>
    /// Paints one large picture, such as the floor of a map. It is recorded once, then each core replays it on its own bands.
    /// </summary>
    public static PixelSheet Paint(int width, int height, Action<SKCanvas> draw)
    {
        using SKPictureRecorder recorder = new();
        draw(recorder.BeginRecording(new SKRect(0, 0, width, height), true));
        using SKPicture picture = recorder.EndRecording();
        PixelSheet sheet = new(width, height);
        Parallel.For(0, (height + BandHeight - 1) / BandHeight, band =>
        {
            int y = band * BandHeight;
            new SheetCell(sheet, new(0, y, width, Math.Min(BandHeight, height - y))).Draw(canvas =>
            {
                canvas.Translate(0, -y);
                canvas.DrawPicture(picture);
            });
        });
        return sheet;
    }

    private static (PixelSheet, PixelArea[]) Pack(SKRectI[] boxes)
    {
        Packer packer = Packer.For([.. boxes.Select(box => (box.Width, box.Height))]);
        PixelArea[] cells = new PixelArea[boxes.Length];
        foreach (int i in Enumerable.Range(0, boxes.Length).OrderByDescending(i => boxes[i].Height))
            cells[i] = packer.Place(boxes[i].Width, boxes[i].Height);
        return (new(packer.Width, packer.Height), cells);
    }

    private static void Draw(Artwork drawing, SheetCell cell, SKRectI box, float pixelsPerUnit) =>
        cell.Draw(canvas =>
        {
            canvas.Translate(-box.Left, -box.Top);
            canvas.Scale(pixelsPerUnit);
            drawing.Draw(canvas);
        });

    // The part of the sheet that has been drawn on, always down to the sheet's lower edge and at least one pixel wide.
    private static PixelArea Filled(PixelSheet sheet)
    {
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(sheet.Bytes);
        (int left, int top, int right) = (sheet.Width - 1, sheet.Height - 1, 0);
        for (int y = 0; y < sheet.Height; y++)
        {
            ReadOnlySpan<uint> row = pixels.Slice(y * sheet.Width, sheet.Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            (left, top, right) = (Math.Min(left, first), Math.Min(top, y), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
        }
        return new(left, top, Math.Max(right - left, 1), sheet.Height - top);
    }
}
