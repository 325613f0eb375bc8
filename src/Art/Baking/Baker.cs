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
        Packer packer = Packer.For([.. boxes.Select(box => (box.Width, box.Height))]);
        PixelArea[] cells = new PixelArea[wanted.Length];
        foreach (int i in Enumerable.Range(0, wanted.Length).OrderByDescending(i => boxes[i].Height)) cells[i] = packer.Place(boxes[i].Width, boxes[i].Height);
        PixelSheet sheet = new(packer.Width, packer.Height);
        Parallel.For(0, wanted.Length, i => new SheetCell(sheet, cells[i]).Draw(canvas =>
        {
            canvas.Translate(-boxes[i].Left, -boxes[i].Top);
            canvas.Scale(pixelsPerUnit);
            wanted[i].Draw(canvas);
        }));
        return new(name, sheet, wanted.Select((drawing, i) => drawing.Describe(cells[i], boxes[i], pixelsPerUnit)));
    }

    /// <summary>One large picture, such as the floor of a map: recorded once, then each core replays it on its own bands.</summary>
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
}
