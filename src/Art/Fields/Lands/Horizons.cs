/*
 * Draws pale landmarks from flat shapes laid over each other from back to front, so the order of
 * the calls decides what hides what. Each public method first asks Tones for a middle, a light and
 * a dark tone, and later lays a lighter strip along the left of its main form. Ridges calls the
 * land's method with 0,0 at the middle of a picture 320 wide, so shapes have to stay within 160 to
 * either side.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Lands;

/// <summary>Landmarks on the horizon, one for each land. Each stands on 0,0, is about 110 high, and as pale as the distance.</summary>
internal static class Horizons
{
    /// <summary>A windmill.</summary>
    public static void Windmill(Pen pen, LandPalette land)
    {
        (SKColor body, SKColor lit, SKColor dark) = Tones(land);
        foreach ((float x, float high) in ((float, float)[])[(-74, 46), (-58, 60), (62, 52)])
            pen.Fill($"{x - 8},10! {x - 9},{-high * .5f} {x},{-high} {x + 9},{-high * .5f} {x + 8},10!", dark);
        pen.Fill("-46,12! -46,-16! -26,-34! -6,-16! -6,12!", dark);
        pen.Fill("-20,14! -13,-62! 13,-62! 20,14!", body);
        pen.Fill("-20,14! -13,-62! -3,-62! -6,14!", lit);
        pen.Fill("-17,-60! -10,-78 0,-84 10,-78 17,-60!", dark);
        // Each sail is drawn upright and turned about the hub, a quarter turn after the last. At
        // 24 degrees its spar of 46 rises 46 * cos 24 = 42 above the hub, to about -110.
        foreach (float degrees in (float[])[24, 114, 204, 294])
            pen.Placed(
                0,
                -68,
                () =>
                {
                    pen.Line("0,0! 0,-46!", 2.6f, dark);
                    pen.Fill("1,-10! 14,-12! 12,-46! 1,-46!", lit);
                    foreach (float bar in (float[])[-19, -28, -37])
                        pen.Line(Shapes.Angular(new(1, bar), new(13, bar - 1)), 1.3f, dark);
                },
                1,
                degrees
            );
        pen.Dot(0, -68, 3.4f, dark);
    }

    /// <summary>A tomb in steps, and beside it a small dome.</summary>
    public static void Pyramid(Pen pen, LandPalette land)
    {
        (SKColor body, SKColor lit, SKColor dark) = Tones(land);
        // Steps are 18 high but rise by only 17, so each overlaps the one below by 1 and no gap
        // shows. Step 0 spans 14 to -4 at a half width of 92, step 5 spans -71 to -89 at 17.
        for (int step = 0; step < 6; step++)
        {
            float half = 92 - step * 15,
                low = 14 - step * 17;
            pen.Fill(Shapes.Angular(new(-half, low), new(-half + 5, low - 18), new(half - 5, low - 18), new(half, low)), body);
            pen.Fill(Shapes.Angular(new(-half, low), new(-half + 5, low - 18), new(half * .1f, low - 18), new(half * .05f, low)), lit);
            // The next step hides most of this line, which leaves the light on the ledges at both
            // ends.
            pen.Line(Shapes.Angular(new(-half + 4, low - 17.4f), new(half - 4, low - 17.4f)), 1.6f, land.Haze.Faded(.6f));
        }
        pen.Fill("-7,-86! -7,-101! 8,-101! 8,-86!", dark);
        pen.Fill("104,14! 104,-18! 108,-40 128,-52 148,-40 152,-18! 152,14!", body);
        pen.Fill("104,14! 104,-18! 108,-40 128,-52 122,-20 120,14!", lit);
        pen.Line("128,-52! 128,-66!", 2.2f, dark);
    }

    /// <summary>A watchtower with a lamp.</summary>
    public static void Watchtower(Pen pen, LandPalette land)
    {
        (SKColor body, SKColor lit, SKColor dark) = Tones(land);
        pen.Fill("-100,16! -76,-14! -58,-8! -34,-40! 26,-42! 44,-20! 66,-26! 96,16!", body);
        pen.Fill("-76,-14! -58,-8! -34,-40! -10,-41! -30,-18! -50,4! -80,8!", SKColors.White, .5f);
        pen.Fill("-17,-36! -14,-92! 14,-92! 17,-36!", dark);
        pen.Fill("-17,-36! -14,-92! -4,-92! -6,-36!", lit);
        pen.Fill("-22,-90! -22,-100! 22,-100! 22,-90!", body);
        pen.Fill("-20,-100! 0,-124! 20,-100!", dark);
        pen.Fill("-20,-100! 0,-124! 2,-116! -8,-100!", SKColors.White, .75f);
        // Centred on the window, and drawn before it so that the window stays sharp within the
        // light.
        pen.Glow(1, -78, 34, 30, SKColor.Parse("#FFD88A"), .9f);
        pen.Fill("-3,-72! -3,-84! 5,-84! 5,-72!", SKColor.Parse("#FFF4CE"));
    }

    /// <summary>A volcano that smokes a little.</summary>
    public static void Volcano(Pen pen, LandPalette land)
    {
        (SKColor body, SKColor lit, SKColor dark) = Tones(land);
        // Smoke is drawn first, so that it rises from behind the crater's edge.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(6, -96, 9), (20, -103, 12), (42, -106, 14), (70, -105, 15)])
            pen.Soft(Shapes.Oval(x, y, size, size * .56f), dark, .4f, 6);
        pen.Fill("-150,18! -96,-16 -56,-58 -28,-92! -12,-86! 4,-90! 16,-84! 30,-92! 62,-52 100,-12 156,18!", body);
        pen.Fill("-150,18! -96,-16 -56,-58 -28,-92! -12,-86! -40,-40 -70,0 -96,18!", lit);
        pen.Glow(2, -88, 60, 34, SKColor.Parse("#FF8A3C"), .9f);
        foreach (Shape stream in (Shape[])["-10,-86 -16,-62 -4,-44 -14,-20", "14,-84 22,-64 16,-46", "4,-88 4,-70 12,-58"])
            pen.Brush(stream, 5, SKColor.Parse("#FFA14E"), .8f, .05f, .1f);
    }

    private static (SKColor Body, SKColor Lit, SKColor Dark) Tones(LandPalette land)
    {
        // Ridges mixes the top of the ridge beneath by .25 to the power of .75, about .35; at .3 a
        // landmark stays slightly closer to FarAway than its ground.
        SKColor body = land.FarAway.Mix(land.Near, .3f);
        return (body, body.Mix(land.Haze, .36f), body.Mix(land.Near, .34f));
    }
}
