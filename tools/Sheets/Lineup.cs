using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws fighters side by side, from the front and from behind, each with the name of its recipe.</summary>
internal static class Lineup
{
    private const int WidestRow = 2000;

    public static SKBitmap Draw(IReadOnlyList<FighterDesign> fighters, int pixelsHigh)
    {
        float scale = pixelsHigh / 420f,
            caption = MathF.Max(13, 36 * scale);
        int width = (int)(330 * scale),
            high = (int)(520 * scale + caption),
            columns = Math.Clamp(WidestRow / (width * 2), 1, fighters.Count);
        SKBitmap picture = new(columns * width * 2, (fighters.Count + columns - 1) / columns * high);
        using SKCanvas canvas = new(picture);
        canvas.Clear(Palette.Grass);
        for (int i = 0; i < fighters.Count * 2; i++)
        {
            (FighterDesign fighter, FigureSide side) = (fighters[i / 2], (FigureSide)(i % 2));
            canvas.Save();
            canvas.Translate((i % (columns * 2) + .5f) * width, i / (columns * 2) * high + 484 * scale);
            // Each layer of a figure is as large as the clip. Without a clip, it would be as large as the whole sheet.
            canvas.ClipRect(new(-width, -high, width, high / 4f));
            canvas.Scale(scale);
            new StillFigure(fighter, side) { Mirrored = side == FigureSide.Back, Ink = pixelsHigh < 130 ? 5 : 3.6f }.Draw(
                canvas,
                fighter.Clips[0].At(0)
            );
            canvas.Restore();
        }
        using SKTypeface face = SKTypeface.FromFile(ContentFolder.Find().PathOf("fonts/Lato-Heavy.ttf"));
        using SKFont font = new(face, caption);
        using SKPaint ink = new() { Color = Palette.Ink, IsAntialias = true };
        for (int i = 0; i < fighters.Count; i++)
            canvas.DrawText(
                fighters[i].Name,
                (i % columns * 2 + 1) * width,
                (i / columns + 1) * high - caption / 3,
                SKTextAlign.Center,
                font,
                ink
            );
        return picture;
    }
}
