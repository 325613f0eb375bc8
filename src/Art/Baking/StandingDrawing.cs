using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

/// <summary>
/// Something that stands on its foot at 0,0. How far it reaches is found out by drawing it small, so nobody has to say it.
/// </summary>
public sealed class StandingDrawing(string name, Action<Pen> draw) : Artwork(name)
{
    private const int Reach = 400;
    private const float Sketched = 1 / 5f;

    /// <summary>
    /// How many units of the place where the picture is shown make one unit of paper, if things are drawn in another measure than they are
    /// placed.
    /// </summary>
    public float UnitsPerPaper { get; init; } = 1;

    public override unsafe SKRectI Measure(float pixelsPerUnit)
    {
        const int Side = (int)(Reach * 2 * Sketched),
            Middle = Side / 2;
        using SKBitmap sketch = new(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (SKCanvas canvas = new(sketch))
        {
            canvas.Translate(Middle, Middle);
            canvas.Scale(Sketched);
            DrawOnPaper(canvas);
        }
        SKRectI box = new(Side, Side, 0, 0);
        for (int y = 0; y < Side; y++)
        for (int x = 0; x < Side; x++)
            if (((byte*)sketch.GetPixels())[y * sketch.RowBytes + x * 4 + 3] > 0)
                box = new(Math.Min(box.Left, x), Math.Min(box.Top, y), Math.Max(box.Right, x + 1), Math.Max(box.Bottom, y + 1));
        if (box.Width <= 0)
            throw new InvalidOperationException($"The drawing '{Name}' is empty.");
        if (box.Left == 0 || box.Top == 0 || box.Right == Side || box.Bottom == Side)
            throw new InvalidOperationException($"The drawing '{Name}' reaches farther than {Reach} from its foot.");
        float scale = pixelsPerUnit * UnitsPerPaper / Sketched;
        return SKRectI.Ceiling(
            new(
                (box.Left - Middle) * scale - 1,
                (box.Top - Middle) * scale - 1,
                (box.Right - Middle) * scale + 1,
                (box.Bottom - Middle) * scale + 1
            ),
            outwards: true
        );
    }

    public override void Draw(SKCanvas canvas)
    {
        canvas.Scale(UnitsPerPaper);
        DrawOnPaper(canvas);
    }

    public override Picture Describe(PixelArea cell, SKRectI measured, float pixelsPerUnit) =>
        new(Name, cell, new(-measured.Left / (float)cell.Width, measured.Bottom / (float)cell.Height), pixelsPerUnit);

    private void DrawOnPaper(SKCanvas canvas)
    {
        using Pen pen = new(canvas);
        draw(pen);
    }
}
