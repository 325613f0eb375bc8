/*
 * Draws a bearded head in a pointed helmet, from the front in Face and from behind in Nape. Each
 * paints hair and face first and the helmet over them, so the steel covers the hairline. Bands
 * trims the helmet in both views, with an offset for the lower rim at the back. Only Nape uses
 * Plait; in Face the outline of the beard itself ends in two tails.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a pointed helmet with an iron nose, and a beard in two plaits: it keeps out of the soup.</summary>
public sealed class NasalHelmHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Broad,
        Mouth = Mouth.Hidden,
        Iris = SKColor.Parse("#5A9FC0"),
        Frowns = true,
        BrowWidth = 9,
        Low = .14f,
        Shaded = -70,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Tone hair = dyes.Hair;
        pen.Surface("22,-90 56,-80 64,-40 60,4! 44,10 34,-8 30,-50", hair, 8, inside: () =>
            pen.Brush("46,-70 54,-36 50,0", 2.8f, hair.Fold)
        );
        face.Draw(pen, dyes, mood);
        pen.Surface(
            "-52,-40 -34,-30 -16,-32 6,-34 40,-50! 50,-20 42,10 26,22! 28,40 18,66! 4,58 2,34! -8,18 -16,20! -18,44 -30,60! -42,48 -40,22! -54,0 -56,-20",
            hair,
            10,
            3,
            inside: () =>
            {
                // The face is set up with a hidden mouth, so this ink stroke in the beard is the
                // mouth: 13 wide in a mood that opens it, otherwise 5.
                pen.Brush("-30,-16 -18,-12 -4,-18", mood.OpensMouth() ? 13 : 5, Palette.Ink, .3f, .3f);
                pen.Strokes(2.8f, hair.Fold, "-42,-8 -38,10", "24,-26 26,-2 18,14", "-2,-4 -4,12", "-38,34 -20,36", "6,40 24,42");
            }
        );
        foreach ((int x, int y) in ((int, int)[])[(-30, 46), (14, 50)])
            pen.Surface($"{x - 10},{y - 5}! {x + 10},{y - 4}! {x + 9},{y + 5}! {x - 9},{y + 4}!", dyes.Gold, 2, line: 2.2f);
        pen.Surface("-56,-70! -56,-100 -40,-132 -12,-160 4,-186! 22,-160 48,-134 62,-102 62,-68! 4,-78", dyes.Steel, 14, 5, inside: () =>
            Bands(pen, dyes, 0)
        );
        // The nose guard comes after the helmet because it starts at y = -82, above the rim, and
        // has to lie over the gold band.
        pen.Surface("-30,-82! -12,-82! -14,-50 -20,-34! -30,-38! -28,-56", dyes.Gold, 4, 2, 2.6f);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        Tone hair = dyes.Hair;
        pen.Surface("-44,-84 -58,-46 -54,0! -34,8 -18,0! 0,10 20,0! 36,8 58,0! 62,-46 48,-84", hair, 12, inside: () =>
            pen.Strokes(2.8f, hair.Fold, "0,-56 2,-30 0,0", "26,-60 34,-36 28,-4", "44,-60 50,-36 46,-6")
        );
        SideFace.Draw(pen, dyes, isBearded: true);
        Plait(pen, dyes, 18, -26);
        pen.Surface("-58,-62! -60,-100 -42,-132 -14,-160 2,-186! 20,-160 48,-134 62,-102 62,-54! 4,-46", dyes.Steel, 16, 5, inside: () =>
            Bands(pen, dyes, 16)
        );
    }

    private static void Plait(Pen pen, Dyes dyes, float x, float y)
    {
        // Four ovals step down by 18, sway by 3 to either side and narrow from 14 to 11. From
        // 18,-26 their centres are 15,-26, then 21,-8, then 15,10 and 21,28.
        for (int i = 0; i < 4; i++)
            pen.Surface(Shapes.Oval(x + (i % 2 == 0 ? -3 : 3), y + i * 18, 14 - i, 13), dyes.Hair, 5, 2, 2.6f);
        // The clasp and the tuft below it meet at 7 under the same shifted origin, so both must
        // move by the same amount.
        pen.Surface(((Shape)"-11,-5! 11,-5! 9,7! -9,7!").Moved(x, y + 66), dyes.Gold, 2, line: 2.4f);
        pen.Surface(((Shape)"-8,7! 8,7! 12,26! 2,20 -8,28!").Moved(x, y + 66), dyes.Hair, 3, line: 2.4f);
    }

    /// <summary>
    /// The offset moves the band round the rim and its ink line, but not the upright band. In the
    /// middle, 0 puts the rim band at y = -87 and 16 puts it at -71.
    /// </summary>
    private static void Bands(Pen pen, Dyes dyes, float lower)
    {
        pen.Line("4,-190 -6,-130 -14,-70", 9, dyes.Gold.Colour);
        pen.Line($"-62,{-78 + lower} 4,{-87 + lower} 68,{-76 + lower}", 12, dyes.Gold.Colour);
        pen.Brush($"-62,{-86 + lower} 4,{-95 + lower} 68,{-84 + lower}", 2.4f, Palette.Ink, .8f, .8f);
    }
}
