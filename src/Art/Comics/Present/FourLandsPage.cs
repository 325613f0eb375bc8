/*
 * Paints four strips of country that narrow towards a city in the middle of the page. Draw lays
 * down the sky, then calls Land once per strip with an outline, two colours and a method that
 * covers the ground, and sets the city and the near ridge on top. Barley, Dunes, Snow and Embers
 * take their places from Scattered, which pulls points towards x 700, y 300 and shrinks them as
 * they go. The outlines, the city and Scattered must agree on that meeting point.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Present;

/// <summary>A page of a story: barley, sand, snow and embers meet before one city.</summary>
internal static class FourLandsPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 320),
            new(0, 0),
            new(0, 300),
            SKColor.Parse("#20245A"),
            SKColor.Parse("#5A4A8A"),
            SKColor.Parse("#C8788A"),
            SKColor.Parse("#F6B08A")
        );
        Random chance = new(6);
        for (int i = 0; i < 70; i++)
            pen.Dot(
                chance.Between(0, 1400),
                chance.Between(0, 120),
                chance.Between(.7f, 2),
                SKColors.White.Faded(chance.Between(.3f, .8f))
            );
        foreach ((float x, float y, float wide) in ((float, float, float)[])[(220, 150, 230), (1120, 180, 260), (860, 110, 180)])
            pen.Soft(
                $"{x - wide},{y} {x - wide * .3f},{y - 12} {x + wide * .4f},{y - 8} {x + wide},{y + 3} {x},{y + 9}",
                SKColor.Parse("#FFC0A8"),
                .5f,
                6
            );
        pen.Distance("plain", (0, 236), (1, 262));
        pen.Gradient(
            Shapes.Box(0, 150, StoryPages.Width, 200),
            new(0, 150),
            new(0, 260),
            SKColor.Parse("#6A4A86").Faded(0),
            SKColor.Parse("#6A4A86").Faded(.6f)
        );
        // Neighbouring strips share their border points, listed in opposite directions: this one
        // goes down from 640,340 to 190,680 and the next comes up the same way. A border moved in
        // one outline only leaves a gap or an overlap.
        Land(
            pen,
            "-20,230! 380,248! 690,286! 700,300! 640,340 610,380 500,420 480,470 380,520 350,580 210,620 190,680! -20,660!",
            "#C9A04E",
            "#8E7A4A",
            Barley
        );
        Land(
            pen,
            "190,680! 210,620 350,580 380,520 480,470 500,420 610,380 640,340 700,300! 722,300! 726,350 706,400 734,450 700,510 742,570 720,660!",
            "#EBC07E",
            "#B98258",
            Dunes
        );
        Land(
            pen,
            "720,660! 742,570 700,510 734,450 706,400 726,350 722,300! 740,300! 790,342 830,360 900,420 960,440 1030,520 1130,560 1180,610 1270,660!",
            "#E4ECF6",
            "#8E9CC8",
            Snow
        );
        Land(
            pen,
            "1270,660! 1180,610 1130,560 1030,520 960,440 900,420 830,360 790,342 740,300! 760,286! 1060,248! 1420,230! 1420,660!",
            "#5A4258",
            "#3A2844",
            Embers
        );
        // This soft shadow covers the narrow tips of the strips near y 300 and gives the city a
        // dark base, so it goes between the two.
        pen.Soft("356,316! 1044,316! 1000,330! 400,330!", SKColor.Parse("#2A1F48"), .55f, 5);
        pen.Placed(700, 318, () => Capital.Skyline(pen, SKColor.Parse("#6A5A86"), SKColor.Parse("#4A4474")), 1.25f);
        Ridge(pen);
        pen.Glow(-40, -40, 700, 420, SKColor.Parse("#1A1A48"), .5f);
    }

    /// <summary>
    /// The outline clips both the gradient and the cover, so the cover may scatter strokes past the
    /// border. The gradient's box is the same for the four strips, which makes them darken at the
    /// same height on the page.
    /// </summary>
    private static void Land(Pen pen, Shape wedge, string near, string far, Action<Pen> cover) => pen.Within(wedge, () =>
        {
            pen.Gradient(
                Shapes.Box(-20, 220, 1460, 440),
                new(0, 240),
                new(0, 600),
                SKColor.Parse(far).Mix(SKColor.Parse("#8A6A96"), .4f),
                SKColor.Parse(near),
                SKColor.Parse(near).Shaded(.7f)
            );
            cover(pen);
        });

    // Everything runs towards the city, and gets smaller on the way.
    private static IEnumerable<(float X, float Y, float Near)> Scattered(int seed, int count, float left, float right)
    {
        // A generator of its own for each call keeps a strip's pattern apart from the stars and
        // from the other strips.
        Random chance = new(seed);
        // Sorting by y puts far places first, so near strokes overlap them. The array fixes the
        // result: a second walk through the bare query would draw new numbers and give other
        // places.
        return Enumerable
            .Range(0, count)
            .Select(_ =>
            {
                // The power crowds the places towards the city, where near is 0. A draw of .5
                // becomes about .38, which gives y = 425, and a left bound of -700 becomes x = 700
                // - 1400 * .40, or about 141.
                float near = MathF.Pow(chance.NextSingle(), 1.4f);
                return (700 + (chance.Between(left, right) - 700) * (near + .02f), 300 + 330 * near, near);
            })
            .OrderBy(place => place.Item2)
            .ToArray();
    }

    private static void Barley(Pen pen)
    {
        // Stalks grow from 14 high at the city to almost 54 in front. The remainder of y by 3
        // picks the light colour for about a third of them: 300.6 leaves .6 and is light, 301.5
        // leaves 1.5 and is dark.
        foreach ((float x, float y, float near) in Scattered(1, 520, -700, 330))
            pen.Brush(
                Shapes.Through(new(x, y), new(x + 5 * near, y - 14 - 40 * near)),
                2 + 7 * near,
                SKColor.Parse(y % 3 < 1 ? "#F2CC72" : "#B4843C").Faded(.85f),
                .4f,
                .7f
            );
    }

    private static void Dunes(Pen pen)
    {
        // The crest and both flanks shrink with near, so far dunes close up into short marks.
        foreach ((float x, float y, float near) in Scattered(2, 34, 250, 730))
            pen.Brush(
                Shapes.Through(new(x - 70 * near, y), new(x, y - 16 * near), new(x + 90 * near, y + 4)),
                2 + 7 * near,
                SKColor.Parse("#A8693F").Faded(.5f)
            );
        foreach (
            (string thing, float x, float y, float size) in ((string, float, float, float)[])
                [("cactus", 560, 470, .55f), ("palm", 500, 540, .9f)]
        )
            pen.Growth("desert", thing, x, y, size);
    }

    private static void Snow(Pen pen)
    {
        foreach ((float x, float y, float near) in Scattered(3, 26, 760, 1180))
            pen.Brush(
                Shapes.Through(new(x - 70 * near, y), new(x, y - 12 * near), new(x + 80 * near, y + 3)),
                2 + 6 * near,
                SKColor.Parse("#8FA2D2").Faded(.5f)
            );
        // Sizes are set by hand to match the distance, from .3 at y 400 to 1 at y 560, and the
        // list runs from far to near so that near firs overlap.
        foreach (
            (float x, float y, float size) in ((float, float, float)[])[(800, 400, .3f), (846, 420, .36f), (900, 500, .7f), (966, 560, 1)]
        )
            pen.Growth("pass", "fir", x, y, size);
    }

    private static void Embers(Pen pen)
    {
        // The right bound lies far outside the page because places are drawn in towards 700: at
        // near .5, 2300 ends up at 1532. A bound at the page's edge would leave the upper right of
        // the strip bare.
        foreach ((float x, float y, float near) in Scattered(4, 40, 1260, 2300))
            pen.Brush(
                Shapes.Through(new(x - 40 * near, y), new(x, y + 9 * near), new(x + 36 * near, y - 4), new(x + 70 * near, y + 4)),
                2 + 6 * near,
                SKColor.Parse("#FF7A36").Faded(.9f)
            );
        foreach (
            (string thing, float x, float y, float size) in ((string, float, float, float)[])
                [("burnt tree", 1000, 376, .5f), ("obsidian", 1120, 430, .7f), ("burnt tree", 1230, 500, 1)]
        )
            pen.Growth("embers", thing, x, y, size);
    }

    /// <summary>The last ridge that glows, on which the viewer stands.</summary>
    private static void Ridge(Pen pen)
    {
        Tone rock = new("#35284A", "#1E1636", "#D8705A", "#180F2C");
        // The ridge comes after the strips and hides their lower ends. Its glowing seams are drawn
        // as part of the surface.
        pen.Inked(
            ink =>
                ink.Surface(
                    "-40,500! 60,540! 150,536! 260,580! 420,590! 560,612! 760,600! 900,616! 1060,592! 1180,586! 1300,540! 1440,516! 1440,680! -40,680!",
                    rock,
                    12,
                    7,
                    0,
                    inside: () =>
                    {
                        foreach (
                            Shape seam in (Shape[])
                                [
                                    "40,560 130,574 180,600 260,630",
                                    "330,606 430,616 480,640",
                                    "1010,630 1100,606 1200,612 1280,574",
                                    "690,626 780,620 840,640",
                                ]
                        )
                            ink.Brush(seam, 7, SKColor.Parse("#FF7A36"), .3f, .1f);
                    }
                ),
            4,
            SKColor.Parse("#120B22")
        );
    }
}
