/*
 * Paints a long laid table that runs from a small palace on the left to the front right of the
 * page, with houses, a belfry, chairs, a cat and lanterns along it. Along holds the perspective:
 * it turns a place on the table into a page point and a size, and Street, Table, Plate, Candle,
 * Chair and Lanterns use it so that things shrink together. Draw calls the parts from back to
 * front, and the ground must come between the street and the table.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Present;

/// <summary>A page of a story: a table that is laid every evening from the gate to the palace, and cleared every night.</summary>
internal static class LaidTablePage
{
    /// <summary>
    /// The cloth's top takes the whole tone, its hanging front a mix of Shadow and Colour, and its
    /// creases Fold.
    /// </summary>
    private static readonly Tone linen = new("#EFE2D6", "#A890B8", "#FFF6DE", "#8E78A6");

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 420),
            new(0, 0),
            new(0, 360),
            SKColor.Parse("#2A2E66"),
            SKColor.Parse("#6E5690"),
            SKColor.Parse("#E89A8A")
        );
        Palace(pen);
        Street(pen);
        Belfry(pen);
        // The ground's upper edge hides the feet of the houses, so it follows the street. At the
        // gate a house ends at y 397 and the edge lies at 392; near the palace both are at about
        // 346.
        pen.Gradient(
            "-20,366! 140,340! 220,340! 1440,392! 1440,660! -20,660!",
            new(0, 340),
            new(0, 620),
            SKColor.Parse("#8A7494"),
            SKColor.Parse("#5E4E78"),
            SKColor.Parse("#3A2E54")
        );
        // The seed keeps the paving the same on repeated runs. Street has its own generator, so
        // neither disturbs the other.
        Random chance = new(2);
        // Rows move apart as they come nearer, about 6 at y 352 and 27 at y 600.
        for (float y = 352; y < 640; y += 5 + (y - 340) * .085f)
        for (float x = chance.Between(-40, 0), wide = 8 + (y - 340) * .26f; x < StoryPages.Width; x += wide * 1.12f)
            pen.Line(Shapes.Oval(x, y, wide * .5f, wide * .17f), 1 + (y - 340) * .008f, SKColor.Parse("#32284E").Faded(.5f), closed: true);
        Table(pen);
        Cat(pen);
        Lanterns(pen);
        pen.Glow(StoryPages.Width + 60, 660, 760, 360, SKColor.Parse("#241A44"), .6f);
    }

    // A place on the table: t is 0 at the palace and 1 at the gate.
    private static (Vector2 At, float Size) Along(float t, float across)
    {
        // The powers squeeze the far places together. At t = 0 the size is .1 at x 210, at t = .5
        // about .45 at x 776, and at t = 1 it is 1 at x 1440. A negative t gives NaN from the
        // power, so callers keep t at 0 or more. For across, .1 and 1 are the table's long edges;
        // less lies behind it and more lies in front.
        float near = .1f + .9f * MathF.Pow(t, 1.35f);
        return (new(210 + 1230 * MathF.Pow(t, 1.12f), 346 + 120 * near + across * 118 * near), near);
    }

    private static void Palace(Pen pen)
    {
        pen.Placed(170, 356, () => Capital.Skyline(pen, SKColor.Parse("#7A6494"), SKColor.Parse("#4E4678"), lamp: 0), 1.05f);
        // The light is painted here by hand, over the skyline, which gets 0 for its lamp. It has
        // to be moved along with the palace.
        pen.Glow(196, 330, 60, 54, SKColor.Parse("#FFD27A"), .95f, .06f);
        pen.Dot(196, 330, 4, SKColor.Parse("#FFF9DC"));
    }

    private static void Street(Pen pen)
    {
        // The picks below use the literals 5 and 4, which have to match the lengths of the two
        // colour arrays.
        Random chance = new(12);
        string[] walls = ["#8E7AA0", "#A0829A", "#7E7AA6", "#9A8AA8", "#86709A"],
            roofs = ["#5A4A86", "#7A4A72", "#4A5A8E", "#6A4A7E"];
        // Starting at .16 leaves the palace free. Steps of .105 give nine houses, the last at t =
        // 1, and going from far to near lets each house overlap the one before.
        for (float t = .16f; t < 1.02f; )
        {
            (Vector2 foot, float size) = Along(t, -.5f);
            float wide = 150 * size,
                high = chance.Between(380, 520) * size;
            // The wall colour is picked once per house, and x, y is the left foot of the wall. The
            // house extends to the right from there.
            SKColor wall = SKColor.Parse(walls[chance.Next(5)]);
            (float x, float y) = (foot.X, foot.Y - 10);
            pen.Inked(
                ink =>
                {
                    ink.Surface(
                        Shapes.Angular(new(x, y), new(x, y - high), new(x + wide, y - high - 6), new(x + wide, y)),
                        wall,
                        12 * size,
                        0,
                        0
                    );
                    ink.Surface(
                        Shapes.Angular(
                            new(x - 10 * size, y - high),
                            new(x + wide * .5f, y - high - 110 * size),
                            new(x + wide + 10 * size, y - high - 6)
                        ),
                        SKColor.Parse(roofs[chance.Next(4)]),
                        14 * size,
                        4 * size,
                        0
                    );
                },
                1 + 2.6f * size,
                SKColor.Parse("#2E2450")
            );
            // Six windows, two to a row, are placed as fractions of the wall so that they shrink
            // with it. Their tops lie at .88, .6 and .32 of its height, and the lowest row ends at
            // .17, clear of the ground.
            for (int row = 0; row < 3; row++)
            for (int i = 0; i < 2; i++)
            {
                Shape window = Shapes.Box(x + wide * (.18f + i * .4f), y - high * (.88f - row * .28f), wide * .22f, high * .15f, 4 * size);
                pen.Fill(window, SKColor.Parse("#2A2248"));
                pen.Line(window, 1 + 2 * size, SKColor.Parse("#C0A8BC").Faded(.7f), closed: true);
            }
            t += .105f;
        }
    }

    /// <summary>The belfry, whose bells have been put to bed.</summary>
    private static void Belfry(Pen pen) => pen.Placed(716, 330, () =>
        {
            Tone stone = new("#9C8CAE", "#5E4E82", "#E8C0B0", "#52447A");
            pen.Inked(
                ink =>
                {
                    // Shaft, ledge, dark opening, posts and roof build on one another: the opening
                    // must lie under the posts, and the roof's edge at -278 covers the tops of the
                    // posts at -282.
                    ink.Surface("-90,20! -84,-170! 84,-170! 90,20!", stone, 16, 5, 0);
                    ink.Surface("-104,-170! -104,-186! 104,-186! 104,-170!", stone, 5, 4, 0);
                    ink.Surface("-92,-186! -92,-280! 92,-280! 92,-186!", SKColor.Parse("#2A2248"), 0, 0, 0);
                    foreach (float x in (float[])[-92, -30, 32, 94])
                        ink.Surface(Shapes.Box(x - 9, -282, 16, 98), stone, 4, 2, 0);
                    ink.Surface("-112,-278! 0,-360! 112,-278!", "#5A4A86", 14, 5, 0);
                },
                3.8f,
                SKColor.Parse("#2E2450")
            );
            // The bells come last, in front of the posts, because at 56 wide they are broader than
            // the gaps of 46 between these. They hang from just below the roof's edge and end at
            // -198, above the ledge at -186.
            foreach (float x in (float[])[-60, 2, 64])
                pen.Placed(x, -276, () => pen.Inked(
                        ink =>
                        {
                            Tone wool = StoryProps.GreyWool;
                            ink.Surface("-6,0! 6,0! 16,20 20,52 27,70! 0,78 -27,70! -20,52 -16,20", wool, 7, 3, 0, inside: () =>
                            {
                                // The knitted rows lie 9 apart and run to the bell's greatest
                                // width, so they reach its sides at any height.
                                for (int row = 0; row < 6; row++)
                                    ink.Line(Shapes.Angular(new(-28, 16 + row * 9), new(28, 16 + row * 9)), 1.4f, wool.Fold.Faded(.5f));
                            });
                            ink.Surface("-28,64! 28,64! 28,75! -28,75!", wool.Towards(SKColors.White, .2f), 2, 1, 1.6f);
                        },
                        2.6f
                    ));
        });

    /// <summary>A cat, the only guest who was on time.</summary>
    private static void Cat(Pen pen) =>
        pen.Placed(
            392,
            566,
            () =>
            {
                Tone fur = "#4A4262";
                pen.Soft("-150,10 -40,-8 50,-6 60,14 -30,20", SKColor.Parse("#1A1234"), .6f, 6);
                pen.Inked(
                    ink =>
                    {
                        // The tail goes behind the body and the head in front of it, hence this
                        // order.
                        ink.Surface(Shapes.Tube("-30,-6 -74,-2 -96,-22 -84,-46", 15, 14, 12, 8), fur, 4, 2, 0);
                        ink.Surface("-44,0 -42,-44 -22,-88 10,-98 30,-70 32,-30 36,0 0,6", fur, 12, 4, 0);
                        ink.Surface("-16,-92 -22,-118! -18,-150! 2,-134 20,-136 40,-150! 42,-116 32,-94 8,-84", fur, 8, 4, 0);
                    },
                    3.4f
                );
                foreach (float x in (float[])[2, 25])
                    pen.Dot(x, -114, 4.4f, SKColor.Parse("#FFD88A"), 5.6f);
                // The pupils sit 1 to the right of the eyes' middles, which turns the gaze along
                // the table towards the gate.
                foreach (float x in (float[])[3, 26])
                    pen.Dot(x, -114, 1.6f, Palette.Ink, 4.6f);
                pen.Fill("13,-106! 19,-106! 16,-102!", SKColor.Parse("#E090A0"));
            },
            1.1f
        );

    private static void Table(Pen pen)
    {
        // The far chairs come before the cloth, which then covers their lower parts. The near
        // chairs are left until the table is laid.
        foreach (float t in Enumerable.Range(0, 15).Select(i => .06f + i * .067f))
            Chair(pen, t, -.12f, isNear: false);
        (Vector2 farLeft, _) = Along(0, 0);
        // Eleven samples per edge follow the bend that the perspective gives the table; two end
        // points would make it straight and part it from the plates.
        Vector2[] far = [.. Enumerable.Range(0, 11).Select(i => Along(i / 10f, .1f).At)],
            near = [.. Enumerable.Range(0, 11).Select(i => Along(i / 10f, 1).At)];
        // The hem hangs 64 sizes below the near edge, which is 6.4 at the palace and 64 at the
        // gate.
        Vector2[] hem = [.. Enumerable.Range(0, 11).Select(i => Along(i / 10f, 1).At + new Vector2(0, 64 * Along(i / 10f, 1).Size))];
        pen.Inked(
            ink =>
            {
                // One edge is walked forwards and the other backwards, so the outline closes
                // without crossing itself. The front goes first and the top then covers their
                // common edge.
                ink.Surface(Shapes.Angular([.. near, .. hem.Reverse()]), linen.Shadow.Mix(linen.Colour, .45f), 0, 0, 0);
                ink.Surface(Shapes.Angular([.. far, .. near.Reverse()]), linen, 0, 4, 0);
            },
            3.6f
        );
        // The creases leave out both ends of the table and stop 62 sizes down, just inside the hem
        // at 64.
        for (int i = 1; i < 26; i++)
        {
            (Vector2 at, float size) = Along(i / 26f, 1);
            pen.Brush(
                Shapes.Through(at, at + new Vector2(3, 30) * size, at + new Vector2(-2, 62) * size),
                5 * size,
                linen.Fold.Faded(.5f),
                .5f,
                .5f
            );
        }
        foreach (float t in Enumerable.Range(0, 15).Select(i => .05f + i * .067f))
        {
            // The nearer plate is moved on by .48 * .02, about .01 of t, so the pairs stand
            // slightly aslant.
            foreach (float across in (float[])[.3f, .78f])
                Plate(pen, t + (across - .3f) * .02f, across);
            // The whole part of t * 100 runs 5, 11, 18, 25, 31, 38, 45 and so on, and only 5, 25,
            // 45, 65 and 85 leave 1 when divided by 4. So every third place gets a candle, five in
            // all. Another start or step for t changes this pattern.
            if ((int)(t * 100) % 4 == 1)
                Candle(pen, t);
        }
        // These chairs have a start and step of their own, so they don't line up with the far
        // ones. Painted last, their backs stand in front of the cloth.
        foreach (float t in Enumerable.Range(0, 14).Select(i => .08f + i * .07f))
            Chair(pen, t, 1.36f, isNear: true);
    }

    private static void Plate(Pen pen, float t, float across)
    {
        (Vector2 at, float size) = Along(t, across);
        pen.Placed(
            at.X,
            at.Y,
            () =>
            {
                pen.Dot(4, 4, 44, Palette.Violet.Faded(.3f), 14);
                // The dark disc is 3 wider and 1.6 higher than the pale one on top, and what shows
                // of it is the plate's outline.
                pen.Dot(0, 0, 43, Palette.Ink, 14);
                pen.Dot(0, 0, 40, SKColor.Parse("#E6E0EE"), 12.4f);
                pen.Line(Shapes.Oval(0, 0, 26, 8), 1.8f, SKColor.Parse("#A79CBC"), closed: true);
                pen.Line("50,-8! 58,10!", 4, SKColor.Parse("#D8D4E4"));
                pen.Dot(49, -11, 6, SKColor.Parse("#D8D4E4"), 4);
            },
            size
        );
    }

    private static void Candle(Pen pen, float t)
    {
        (Vector2 at, float size) = Along(t, .52f);
        // The foot of the candle is the origin, so it grows upwards from the cloth, 48 high at
        // size 1 and under 6 at the first place. Across .52 puts it between the two plates.
        pen.Placed(at.X, at.Y, () => pen.Inked(ink => ink.Surface("-7,0! -7,-48! 7,-48! 7,0!", "#F4EAD2", 4, 1, 0), 2.4f), size);
    }

    private static void Chair(Pen pen, float t, float across, bool isNear)
    {
        (Vector2 at, float size) = Along(t, across);
        Tone wood = isNear ? "#8A5A56" : "#6E4E66";
        pen.Placed(
            at.X,
            at.Y,
            () =>
                pen.Inked(
                    ink =>
                    {
                        // Near chairs get legs that reach 70 below the seat. For far chairs the
                        // frame ends at the seat, since the table stands in front.
                        float low = isNear ? 70 : 0;
                        // csharpier-ignore
                        ink.Surface(
                            Shapes.Angular(
                                new(-36, low), new(-40, -76), new(-28, -88), new(0, -94), new(28, -88),
                                new(40, -76), new(36, low), new(25, low), new(28, -70), new(-28, -70),
                                new(-25, low)
                            ),
                            wood,
                            5,
                            3,
                            0
                        );
                        // The slats reach 4 up into the top rail, and the seat, painted next,
                        // covers their lower ends.
                        foreach (float x in (float[])[-10, 10])
                            ink.Surface(Shapes.Box(x - 4, -74, 8, 66), wood, 2, 1, 0);
                        ink.Surface("-34,-18! 34,-18! 36,0! -36,0!", wood, 4, 2, 0);
                    },
                    3.2f
                ),
            size
        );
    }

    private static void Lanterns(Pen pen)
    {
        string[] papers = ["#FFB46A", "#F08A7A", "#FFD88A", "#E8A0B0"];
        for (int i = 0; i < 13; i++)
        {
            float t = .06f + i * .076f;
            (Vector2 at, float size) = Along(t, -.2f);
            // The sine lets the lanterns hang a little higher or lower than one another, by up to
            // 16 sizes. The cord leaves this out and keeps its own even line.
            float y = at.Y - 250 * size - 40 + 16 * MathF.Sin(i * 1.7f) * size;
            // The first lantern has none before it to be tied to, and t - .076 would be -.016
            // there, which Along can't take.
            if (i > 0)
            {
                (Vector2 before, float smaller) = Along(t - .076f, -.2f);
                Vector2 from = new(before.X, before.Y - 250 * smaller - 62),
                    to = new(at.X, at.Y - 250 * size - 62);
                // The middle point is pushed down by 16 sizes, so the cord sags more the nearer it
                // is.
                pen.Brush(Shapes.Through(from, (from + to) / 2 + new Vector2(0, 16 * size), to), 1 + 3 * size, Palette.Ink, 1, 1);
            }
            // The glow lies under the lantern and uses the same index into papers, so light and
            // paper match.
            pen.Glow(at.X, y, 110 * size, 110 * size, SKColor.Parse(papers[i % 4]), .75f);
            pen.Placed(
                at.X,
                y,
                () =>
                    pen.Inked(
                        ink =>
                            ink.Surface(
                                "-16,-30! 16,-30! 30,-8 28,14 14,30! -14,30! -28,14 -30,-8",
                                SKColor.Parse(papers[i % 4]),
                                6,
                                3,
                                0,
                                inside: () =>
                                {
                                    foreach (float rib in (float[])[-14, 0, 14])
                                        ink.Line(Shapes.Angular(new(-32, rib), new(32, rib)), 1.8f, SKColor.Parse("#B0605A").Faded(.5f));
                                }
                            ),
                        3
                    ),
                size
            );
        }
    }
}
