/*
 * Draws the scenery of the frozen land: a fir, ice, snow drifts and a mammoth's skull. Methods
 * keep no state and paint back to front around 0,0, with y growing downwards, so what stands
 * nearer is drawn later. Tier builds one layer of the fir. Crystal is the shared part: it works
 * out the corners of one crystal from foot, size and lean and fills its faces, for the blue ice
 * here and for the obsidian in FireThings, which brings its own three colours.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

internal static class FrostThings
{
    /// <summary>
    /// Snow is shared by the fir, the drift and the cap on the mammoth, so that they look like the
    /// same snow.
    /// </summary>
    private static readonly Tone snow = new("#F6FAFC", "#B4C6DE", "#FFFFFF", "#8AA0C0"),
        needles = new("#4C7F7C", "#33575F", "#7CAFA0", "#284650");

    /// <summary>A fir that bends under its snow.</summary>
    public static void Fir(Pen pen, LandPalette land)
    {
        pen.Inked(ink =>
        {
            ink.Surface("-8,26 -7,-4! 7,-4! 8,26 0,29", "#7E5A4E", 4, 2, 1.6f);
            // The tiers go from the bottom up, and each overlaps the one below: the first has its
            // tip at y -54, while the second hangs down to about -19.
            foreach ((float y, float size) in ((float, float)[])[(8, 1), (-32, .8f), (-68, .58f)])
                Tier(ink, y, size);
        });
        Plants.Seat(pen, land, 4, .9f, (-20, 26), (14, 29));
    }

    /// <summary>Crystals of blue ice.</summary>
    public static void Crystals(Pen pen, LandPalette land)
    {
        (SKColor lit, SKColor middle, SKColor dark) = (SKColor.Parse("#E4F8FC"), SKColor.Parse("#9AD4E8"), SKColor.Parse("#5A93C4"));
        // Feet are listed with y rising from -8 to 24, from the farthest to the nearest, so short
        // crystals stand in front of the tall one.
        foreach (
            (float x, float y, float width, float height, float lean) in ((float, float, float, float, float)[])
                [
                    (-20, -8, 15, 64, -14),
                    (22, -6, 14, 56, 16),
                    (2, 2, 20, 100, 2),
                    (-32, 16, 12, 36, -20),
                    (26, 18, 13, 40, 18),
                    (-4, 24, 11, 28, -4),
                ]
        )
            Crystal(pen, x, y, width, height, lean, lit, middle, dark);
        Plants.Seat(pen, land, 2, .9f, (-44, 24), (-12, 34), (34, 30));
    }

    public static void SnowDrift(Pen pen, LandPalette land)
    {
        pen.Inked(
            ink => ink.Surface("-58,14 -48,-8 -26,-24 -4,-38 20,-32 34,-16 54,-4 58,16 30,32 -6,36 -38,30", snow, 13, 3, 1.6f, inside: () =>
                {
                    ink.Brush("-40,6 -14,-8 16,-4 40,10", 3, snow.Shadow, .1f, .1f);
                    ink.Brush("-20,-18 -2,-28 12,-24", 3, SKColors.White, .2f, .2f);
                    ink.Brush("-30,22 0,16 30,22", 2.6f, snow.Shadow, .1f, .1f);
                }),
            2.4f
        );
        // The stars are drawn outside the drift's group because some hang in the air: the one at
        // (46,-40) is above its highest point.
        foreach ((float x, float y) in ((float, float)[])[(-18, -30), (30, -22), (46, -40)])
            pen.Fill(Shapes.Star(x, y, 4, 6, 1.5f), SKColors.White);
    }

    /// <summary>Low waves of snow that the wind has left.</summary>
    public static void Drift(Pen pen, LandPalette land)
    {
        foreach ((float x, float y, float length) in ((float, float, float)[])[(-4, -8, 44), (12, 3, 56)])
        {
            // The crest sits left of the middle, which gives a short steep side and a long flat
            // one. For the first wave the points are (-48,-6), (-12.8,-13) and (40,-7).
            Shape wave = Shapes.Through(new(x - length, y + 2), new(x - length * .2f, y - 5), new(x + length, y + 1));
            // The shaded copy goes first, lower and wider, so that it shows beneath the lit line.
            // Both colours come from the land's ground.
            pen.Brush(wave.Moved(2, 3.4f), 5.4f, land.GroundShady.Faded(.8f), .05f, .05f);
            pen.Brush(wave, 4, land.GroundLit.Mix(SKColors.White, .5f), .05f, .05f);
        }
    }

    /// <summary>The skull of a mammoth, with its tusks.</summary>
    public static void Mammoth(Pen pen, LandPalette land)
    {
        Tone bone = new("#EFE6D6", "#A9A0B4", "#FFFFFF", "#6E6480");
        // The far tusk precedes the skull, which hides its root. The near tusk is drawn after the
        // skull because it grows out of the front of it.
        DesertThings.Bone(pen, "16,-2 44,8 64,-6 66,-34 54,-52", 13);
        pen.Inked(ink => ink.Surface("-34,10 -40,-24 -30,-58 -6,-70 20,-62 32,-34 26,-2 18,24 -2,32 -22,28", bone, 11, 4, 2, inside: () =>
            {
                ink.Fill("-26,-26 -17,-34 -8,-26 -12,-14 -22,-14", Palette.Ink);
                ink.Fill("10,-28 18,-34 26,-26 20,-14 12,-16", Palette.Ink);
                ink.Fill("-4,-12 2,-16 8,-8 4,4 -4,2", Palette.Ink);
                foreach (Shape line in (Shape[])["-8,8 -8,18 -4,28", "4,8 5,18 4,28", "-18,-52 -6,-56 6,-54"])
                    ink.Brush(line, 2.6f, bone.Fold, .5f, .2f);
            }));
        DesertThings.Bone(pen, "-20,16 -46,28 -68,14 -72,-16 -60,-36", 14);
        // The snow cap comes after the bone and rises to y -78, above the skull's top at -70, so
        // it lies on the head and not within it.
        pen.Inked(ink => ink.Surface("-36,-52 -24,-70 -4,-78 18,-72 32,-54! 20,-58 8,-52 -6,-60 -20,-52", snow, 5, 0, 1.4f), 2.2f);
        Plants.Seat(pen, land, 3, .9f, (-40, 32), (0, 36), (28, 26));
    }

    /// <summary>A crystal whose foot is at x, y; one side is lit, one dark, and the tip leans.</summary>
    public static void Crystal(Pen pen, float x, float y, float width, float height, float lean, SKColor lit, SKColor middle, SKColor dark)
    {
        // The lowest point is .45 of the width below y, and the sides are a little above it. With
        // x 2, y 2, width 20, height 100 and lean 2 the corners are left (-18,-2), low (4,11),
        // right (22,-3) and tip (4,-98).
        Vector2 left = new(x - width, y - width * .2f),
            low = new(x + width * .1f, y + width * .45f),
            right = new(x + width, y - width * .25f),
            tip = new(x + lean, y - height);
        // The shoulders lie on the way from a side to the tip and are pushed out by .3 of the
        // width. In the same example they are at about (-9,-67) and (17,-62), and the ridge, where
        // the faces meet, at (4,-57). The unequal .68 and .62 keep the shoulders from being level.
        Vector2 shoulderLeft = Vector2.Lerp(left, tip, .68f) - new Vector2(width * .3f, 0),
            shoulderRight = Vector2.Lerp(right, tip, .62f) + new Vector2(width * .3f, 0),
            ridge = Vector2.Lerp(low, tip, .62f);
        pen.Inked(
            ink =>
                ink.Surface(
                    Shapes.Angular(left, shoulderLeft, tip, shoulderRight, right, low),
                    new Tone(middle, middle, middle, dark),
                    0,
                    line: 1.8f,
                    inside: () =>
                    {
                        // Three of the four faces are painted over the middle colour. The fourth,
                        // between ridge, tip and right shoulder, is left as it is, so a change to
                        // the corners must keep these three from covering it.
                        ink.Fill(Shapes.Angular(left, shoulderLeft, ridge, low), lit);
                        ink.Fill(Shapes.Angular(low, ridge, shoulderRight, right), dark);
                        ink.Fill(Shapes.Angular(shoulderLeft, tip, ridge), lit.Mix(SKColors.White, .6f));
                        // Runs up the lit face, from 40 parts in 100 along its lower edge to 35
                        // along its upper one, and so stays between its sides whatever the lean.
                        ink.Brush(
                            Shapes.Through(Vector2.Lerp(left, low, .4f), Vector2.Lerp(shoulderLeft, ridge, .35f)),
                            2.6f,
                            SKColors.White.Faded(.8f)
                        );
                    }
                ),
            2.4f
        );
    }

    /// <summary>
    /// Scaling comes before moving, so y is not scaled with the shape: at y -68 and size .58 the
    /// tip is at -68 - 62 * .58, about -104. The snow must get the same two steps to stay on its
    /// branches. Shading shrinks with the size, but the line keeps its width.
    /// </summary>
    private static void Tier(Pen pen, float y, float size)
    {
        pen.Surface(
            ((Shape)"-46,6! -38,-14 -18,-34 0,-62! 18,-34 38,-14 48,8! 34,4 26,14! 12,6 0,16! -12,6 -26,14! -32,4")
                .Scaled(size)
                .Moved(0, y),
            needles,
            12 * size,
            line: 1.8f,
            inside: () =>
                pen.Fill(
                    ((Shape)"-44,2! -36,-16 -16,-36 0,-64! 15,-38 27,-20! 18,-24 12,-12! 4,-22 -4,-8! -14,-18 -20,-2! -30,-10")
                        .Scaled(size)
                        .Moved(0, y),
                    snow.Colour
                )
        );
    }
}
