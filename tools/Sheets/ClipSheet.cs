/*
 * Lays out a fighter's clips as a grid, with a movement in each row and moments of it in the
 * columns. Clips are first grouped by name into front and back, then each cell moves the canvas to
 * its place and draws a still figure at the matching time. The caller owns the returned bitmap.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws a figure's movements, one in each row, with six phases from the front and six from behind.</summary>
internal static class ClipSheet
{
    private const int Phases = 7;

    public static SKBitmap Draw(FighterDesign fighter, int pixelsHigh, string? only)
    {
        float scale = pixelsHigh / 420f;
        int width = (int)(560 * scale),
            high = (int)(560 * scale);
        // Clips that differ only after the last underscore form one row. The row is indexed by
        // side, so a group needs its clips in the order of FigureSide.
        FigureClip[][] rows =
        [
            .. fighter
                .Clips.GroupBy(clip => clip.name[..clip.name.LastIndexOf('_')])
                .Where(both => only is null || both.Key == only)
                .Select(both => both.ToArray()),
        ];
        SKBitmap picture = new(width * Phases * 2, high * rows.Length);
        using SKCanvas canvas = new(picture);
        canvas.Clear(Palette.Grass);
        for (int row = 0; row < rows.Length; row++)
        for (int column = 0; column < Phases * 2; column++)
        {
            // Columns 0 to 6 give side 0, and 7 to 13 side 1.
            FigureSide side = (FigureSide)(column / Phases);
            FigureClip clip = rows[row][(int)side];
            canvas.Save();
            canvas.Translate((column + .5f) * width, (row + .88f) * high);
            canvas.Scale(scale);
            // A repeating clip ends where it begins, so 1.4 s is cut into 7 steps of 0.2 s and the
            // last phase shows 1.2 s. Other clips are cut into 6, to show their end too; the
            // factor .999 keeps that just inside the clip.
            new StillFigure(fighter, side) { Mirrored = side == FigureSide.Back, Ink = pixelsHigh < 130 ? 5 : 3.6f }.Draw(
                canvas,
                clip.At(clip.duration * (column % Phases) / (clip.repeats ? Phases : Phases - 1) * .999f)
            );
            canvas.Restore();
        }
        return picture;
    }
}
