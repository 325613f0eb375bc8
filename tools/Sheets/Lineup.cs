using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Tools.Sheets;

/// <summary>Fighters side by side, front and back, on the colour of grass.</summary>
internal static class Lineup
{
    private const int WidestRow = 2000;

    public static SKBitmap Draw(IReadOnlyList<FighterDesign> fighters, int pixelsHigh)
    {
        float scale = pixelsHigh / 420f;
        int width = (int)(330 * scale), high = (int)(520 * scale), columns = Math.Clamp(WidestRow / (width * 2), 1, fighters.Count);
        SKBitmap picture = new(columns * width * 2, (fighters.Count + columns - 1) / columns * high);
        using SKCanvas canvas = new(picture);
        canvas.Clear(Palette.Grass);
        for (int i = 0; i < fighters.Count * 2; i++)
        {
            (FighterDesign fighter, FigureSide side) = (fighters[i / 2], (FigureSide)(i % 2));
            canvas.Save();
            canvas.Translate((i % (columns * 2) + .5f) * width, (i / (columns * 2) + .93f) * high);
            canvas.Scale(scale);
            new StillFigure(fighter, side) { Mirrored = side == FigureSide.Back, Ink = pixelsHigh < 130 ? 5 : 3.6f }.Draw(canvas, fighter.Clips[0].At(0));
            canvas.Restore();
        }
        return picture;
    }
}
