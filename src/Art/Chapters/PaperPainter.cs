/*
 * Paints the sheet in one pass of Draw, from the bottom up: plain paper, blotches, what is
 * rumoured of each province, two compass roses, and the folds across all of it. The scene supplies
 * the provinces, their borders and the feet of their landmarks, and is only read. Landmarks have
 * no second drawing for the sheet: their usual one goes through a colour filter that turns it into
 * ink and wash. Blotches, ink and folds take their colours from the paper's, so a new paper colour
 * carries over to them.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Art.Chapters.Landmarks;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters;

/// <summary>The sheet that covers unknown land: paper with pale pen drawings, calmer and lighter than the land.</summary>
internal sealed class PaperPainter(LandScene scene)
{
    /// <summary>
    /// Static fields get their values in the order written, so paper has to stand before ink, which
    /// is mixed from it.
    /// </summary>
    private static readonly SKColor paper = Parse("#E3D2AC"),
        ink = paper.Mix(Parse("#6B4A3E"), .34f);

    /// <summary>
    /// The seed is constant, so the blotches fall alike each time; one more call to chance would
    /// shift those after it.
    /// </summary>
    public void Draw(Pen pen)
    {
        Random chance = new(3);
        // Reaches 9 past the land on all four sides.
        pen.Fill(Shapes.Box(-9, -9, ChapterLand.Width + 18, ChapterLand.Height + 18), paper);
        // Blotches take turns, 60 lighter and 60 browner than the paper.
        for (int i = 0; i < 120; i++)
            pen.Fill(
                Shapes.Patch(
                    chance,
                    chance.Between(0, ChapterLand.Width),
                    chance.Between(0, ChapterLand.Height),
                    chance.Between(90, 260),
                    chance.Between(50, 150)
                ),
                i % 2 == 0 ? paper.Lit(.3f) : paper.Mix(Parse("#B98A5C"), .08f),
                .5f
            );
        foreach (ProvinceShape province in scene.Plan.Provinces)
            DrawHearsay(pen, province);
        // Places on the map written as numbers; they do not follow a change of the land's size.
        foreach ((float x, float y) in ((float, float)[])[(560, 420), (3900, 1560)])
            DrawRose(pen, x, y);
        // The paper has folds, since the map was carried about.
        for (float x = 740; x < ChapterLand.Width; x += 740)
        {
            // A dark line with a light one 6 to its right reads as a crease. Both lean by 6 from
            // top to bottom.
            pen.Line(Shapes.Angular(new(x, -9), new(x + 6, ChapterLand.Height)), 7, paper.Mix(Parse("#8C6A4C"), .12f));
            pen.Line(Shapes.Angular(new(x + 6, -9), new(x + 12, ChapterLand.Height)), 5, paper.Lit(.5f).Faded(.6f));
        }
    }

    private void DrawHearsay(Pen pen, ProvinceShape province)
    {
        // A negative Neighbour is no province's number, so only outer borders are drawn, and those
        // between provinces stay unknown.
        foreach (ProvinceBorder border in province.Borders.Where(border => border.Neighbour < 0))
        {
            pen.Line(Shapes.Angular(border.Line), 7, ink.Faded(.85f));
            pen.Line(Shapes.Angular(border.Line).Moved(13, 13), 4, ink.Faded(.45f));
        }
        DrawRumour(pen, province.Id);
    }

    /// <summary>
    /// What travellers say stands there: the landmark itself as a pale pen drawing. So the empty sheet promises something, and what burns open
    /// is recognised.
    /// </summary>
    private void DrawRumour(Pen pen, int province)
    {
        // A province whose number has no site, or whose landmark is not found, keeps its borders
        // but gets no drawing.
        if (scene.Plan.Land.provinces.ElementAtOrDefault(province) is not { } site || Landmark.Find(site.landmark) is not { } landmark)
            return;
        using SKPaint sketch = new() { ColorFilter = PenAndWash };
        // The filter works on the finished layer at Restore, not on single strokes, so landmarks
        // need to know nothing of it.
        pen.Canvas.SaveLayer(sketch);
        Vector2 foot = scene.FootOf(province);
        pen.Placed(foot.X, foot.Y, () => landmark.Draw(pen), ChapterPictures.LandmarkSize);
        pen.Canvas.Restore();
    }

    /// <summary>Dark lines become the paper's ink, and all else a thin wash on the paper.</summary>
    private static SKColorFilter PenAndWash
    {
        get
        {
            // Opacity scales the alpha: 255 becomes 158. Blank is a share of full light, so grey
            // levels from 159 up become plain paper.
            const float Opacity = .62f,
                Blank = .62f; // what is lighter than that stays paper
            SKColor dark = paper.Mix(Parse("#6B4A3E"), .7f);
            // Alpha 0 stays 0, so the sheet around a landmark is left as it was.
            byte[] seen = [.. Enumerable.Range(0, 256).Select(alpha => (byte)(alpha * Opacity))];
            using SKColorFilter grey = SKColorFilter.CreateColorMatrix([
                .. (float[])[.3f, .59f, .11f, 0, 0],
                .. (float[])[.3f, .59f, .11f, 0, 0],
                .. (float[])[.3f, .59f, .11f, 0, 0],
                .. (float[])[0, 0, 0, 1, 0],
            ]);
            using SKColorFilter inked = SKColorFilter.CreateTable(
                seen,
                Steps(dark.Red, paper.Red),
                Steps(dark.Green, paper.Green),
                Steps(dark.Blue, paper.Blue)
            );
            // The second argument is applied first: grey, then the tables. The tables need equal
            // red, green and blue, or each channel would be looked up at a different lightness.
            return SKColorFilter.CreateCompose(inked, grey);

            // Goes evenly from one colour to the other, then stays there. From 100 to 200, light 0
            // gives 100, light 79 gives 149, and 159 or more gives 200.
            static byte[] Steps(byte from, byte to) =>
                [.. Enumerable.Range(0, 256).Select(light => (byte)(from + (to - from) * MathF.Min(1, light / 255f / Blank)))];
        }
    }

    private static void DrawRose(Pen pen, float x, float y)
    {
        foreach (float radius in (float[])[170, 156, 90])
            pen.Line(Shapes.Oval(x, y, radius), 5, ink.Faded(.7f));
        // The short slanting points come first, so the long ones lie over them. Tips are at 1.3
        // times reach: 122 stays inside the circles, 195 passes the outermost at 170.
        foreach ((float reach, int turn) in ((float, int)[])[(94, 45), (150, 0)])
            for (int i = 0; i < 4; i++)
            {
                // The left half of a point is filled and the right half only outlined, which makes
                // it look folded. Turning must precede moving, or the point would swing about the
                // map's 0,0.
                pen.Fill(
                    Shapes.Angular(new(0, 0), new(-reach * .17f, -reach * .17f), new(0, -reach * 1.3f)).Turned(turn + i * 90).Moved(x, y),
                    ink,
                    .8f
                );
                pen.Line(
                    Shapes.Angular(new(0, 0), new(reach * .17f, -reach * .17f), new(0, -reach * 1.3f)).Turned(turn + i * 90).Moved(x, y),
                    4,
                    ink.Faded(.8f)
                );
            }
    }
}
