/*
 * Paints a landscape cut in two by a dead straight border, with barley on one side and desert on
 * the other. Draw first paints the northern side, then the desert clipped to the southern shape,
 * so the clip makes the edge. Road runs over both sides, Barley fills the north up to the border,
 * and the white line, the travellers and the signpost follow on top. The border from the vanishing
 * point to 540,640 is written out in several places which must agree.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.OnePurse;

/// <summary>A page of a story: somebody once drew the border with a ruler, and the barley keeps to it.</summary>
internal static class StraightBorderPage
{
    /// <summary>
    /// The border starts here and ends at 540,640, so it moves left by (812 - 540) / (640 - 214) =
    /// .6385 for each unit down. Barley uses that slope as a number; change it along with either
    /// end.
    /// </summary>
    private static readonly Vector2 vanishing = new(812, 214);

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Distance("plain", (0, 150), (2, 206), (3, 250));
        // Unlike the desert sky below, this one is painted after its hills. Its colours are faded
        // so that the hills still show through.
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 250),
            new(0, 0),
            new(0, 240),
            SKColor.Parse("#8FC0CC").Faded(.8f),
            SKColor.Parse("#EAE7B8").Faded(.35f)
        );
        // The field's corner at x 820 goes a little past the vanishing point at 812, so no gap is
        // left along the border; the desert covers the surplus.
        pen.Gradient(
            "-20,262! 820,214! 540,640! -20,640!",
            new(0, 230),
            new(0, 620),
            SKColor.Parse("#E0B85C"),
            SKColor.Parse("#B98A3C"),
            SKColor.Parse("#8E6A38")
        );
        // Above the vanishing point the edge goes straight up at x 812, so the sky is divided as
        // well as the ground.
        Shape south = Shapes.Angular(new(vanishing.X, -20), vanishing, new(540, 640), new(1420, 640), new(1420, -20));
        pen.Within(south, () =>
        {
            pen.Gradient(
                Shapes.Box(0, 0, StoryPages.Width, 300),
                new(0, 0),
                new(0, 260),
                SKColor.Parse("#EBC079"),
                SKColor.Parse("#FFF0C0")
            );
            pen.Glow(1130, 56, 420, 300, SKColor.Parse("#FFFBE6"), 1, .12f);
            pen.Dot(1130, 56, 42, SKColors.White);
            pen.Distance("desert", (0, 148), (1, 184), (2, 222));
            pen.Gradient(
                Shapes.Box(0, 236, StoryPages.Width, 400),
                new(0, 236),
                new(0, 620),
                SKColor.Parse("#F7DC9C"),
                SKColor.Parse("#E3B067"),
                SKColor.Parse("#CC8F52")
            );
            Random chance = new(5);
            for (int i = 0; i < 46; i++)
            {
                // x starts at 500 at every height, so some strokes begin north of the border;
                // Within cuts them off there.
                float y = 250 + 370 * chance.NextSingle() * chance.NextSingle(),
                    near = (y - 230) / 380,
                    x = chance.Between(500, 1400);
                pen.Brush(
                    $"{x},{y} {x + 60 * near + 20},{y - 10 * near} {x + 190 * near + 40},{y}",
                    2 + 5 * near,
                    SKColor.Parse("#B9794A").Faded(.4f)
                );
            }
        });
        Road(pen);
        Barley(pen);
        pen.Line(Shapes.Angular(vanishing, new(540, 640)), 7, SKColor.Parse("#FFFDF2"));
        Travellers(pen, cast);
        Signpost(pen);
        pen.Glow(1180, 60, 900, 560, SKColor.Parse("#FFF0B4"), .5f);
        pen.Glow(-40, 660, 700, 260, SKColor.Parse("#2E4A44"), .5f);
    }

    private static void Road(Pen pen)
    {
        Shape road =
            "150,640! 430,560 720,474 960,410 1130,356 1236,312 1262,286 1250,282 1206,300 1080,336 860,384 560,448 240,528 -40,604! -40,640!";
        pen.Gradient(road, new(100, 600), new(1250, 290), SKColor.Parse("#B08C60"), SKColor.Parse("#D8B47C"), SKColor.Parse("#FBE6B4"));
        pen.Strokes(
            5,
            SKColor.Parse("#8A6648").Faded(.45f),
            "40,630 400,524 800,424 1120,346 1230,300",
            "-20,612 330,512 760,410 1100,338"
        );
    }

    /// <summary>Barley that is taller than one thinks, and cut off as with a knife.</summary>
    private static void Barley(Pen pen)
    {
        Random chance = new(12);
        SKColor[] straw = [SKColor.Parse("#C8923E"), SKColor.Parse("#E2B250"), SKColor.Parse("#F4D27C"), SKColor.Parse("#A8742F")];
        // The power of 1.5 gathers stalks towards the far end of a range from y 262 to 652.
        // Sorting puts the far ones first, so nearer stalks cover them. It also means that all 420
        // heights are taken from chance before the loop draws its own numbers from it.
        foreach (float y in Enumerable.Range(0, 420).Select(_ => 262 + 390 * MathF.Pow(chance.NextSingle(), 1.5f)).Order().ToArray())
        {
            float near = (y - 214) / 420,
                border = vanishing.X - (y - vanishing.Y) * .6385f,
                high = 30 + 190 * near,
                x = chance.Between(-60, border);
            // Nothing grows on the road, and in front of it only stubble is left.
            float behind = 596 - .25f * x - y;
            // behind is the distance up from a slanted line along the road. At x 200 that line is
            // at y 546: a stalk at y 500 has 46 and keeps its height, one at 580 has -34 and
            // vanishes, and one at 630 has -84 and becomes stubble, about 218 * .2 = 44 high.
            if (behind < 0)
                high *= behind < -70 ? .2f : 0;
            // A skipped stalk has used up its x but no lean or colour, so changing the road's
            // limits also reshuffles the stalks after it.
            if (high < 1)
                continue;
            float lean = chance.Between(-.12f, .16f) * high;
            // The 4 is the length of straw and has to change with it.
            SKColor colour = straw[chance.Next(4)];
            // A stalk that would bend over the border stands upright instead, which keeps the edge
            // of the field sharp.
            if (x + lean > border)
                lean = 0;
            pen.Brush(
                Shapes.Through(new(x, y), new(x + lean * .3f, y - high * .5f), new(x + lean, y - high * .8f)),
                2 + 3.4f * near,
                colour.Shaded(.6f),
                .9f,
                .6f
            );
            // The ear starts at .72 of the height and the stalk ends at .8, so they overlap
            // without a gap. The bristle goes on to 1.14, so a plant ends up taller than high.
            pen.Fill(
                Shapes.Through(
                    new(x + lean, y - high * .72f),
                    new(x + lean - 7 * near - 2, y - high * .86f),
                    new(x + lean * 1.1f, y - high),
                    new(x + lean + 7 * near + 2, y - high * .86f)
                ),
                colour
            );
            pen.Brush(
                Shapes.Through(new(x + lean, y - high * .9f), new(x + lean * 1.2f, y - high * 1.14f)),
                1 + 1.4f * near,
                colour.Lit(),
                .6f,
                .1f
            );
        }
    }

    private static void Travellers(Pen pen, FighterBook cast)
    {
        static Pose Walk(Pose idle) => idle with { Torso = -6, MainLeg = new(30, 10), OffLeg = new(-26, -42) };
        // The list goes from the farthest to the nearest, with size growing along with y. At y 506
        // the border is at about x 626, so even Wren at 640 has just crossed it.
        foreach (
            (string name, float x, float y, float size) in ((string, float, float, float)[])
                [("iriam", 930, 424, .42f), ("aldous", 796, 462, .5f), ("wren", 640, 506, .6f)]
        )
        {
            pen.Soft(Shapes.Oval(x + 2, y + 2, 70 * size, 13 * size), Palette.Violet, .5f, 3);
            pen.Actor(cast, name, x, y, size, FigureSide.Back, looksRight: true, pose: Walk);
        }
        // Drawn after Wren and 70 above her feet, the bag lies on her back; it has to be moved
        // whenever she is.
        pen.Placed(630, 436, () => pen.Bag(.8f), .42f, 6);
    }

    /// <summary>The signpost has given up pointing south, and points down.</summary>
    private static void Signpost(Pen pen) =>
        pen.Placed(
            1150,
            560,
            () =>
            {
                Tone wood = new("#A8703F", "#6E4248", "#EBB878", "#54344A");
                pen.Soft(Shapes.Oval(4, 6, 96, 17), Palette.Violet, .5f, 4);
                pen.Inked(
                    ink =>
                    {
                        ink.Surface(
                            "-72,12 -40,-4 -18,-6! -14,-90 -20,-180 -8,-244 20,-262 26,-246 10,-226 14,-170 18,-90 20,-6! 54,-2 88,10 40,22 -30,22",
                            wood,
                            10,
                            4,
                            0
                        );
                        // The arm comes after the post and hides its upper end. Its arrowhead ends
                        // at 124,-58, the lowest point of the arm.
                        ink.Surface(
                            "-12,-238! 40,-250 96,-240 126,-206 134,-150 138,-106! 158,-108! 124,-58! 84,-100! 104,-102! 98,-146 88,-180 60,-194 -6,-190!",
                            wood.Towards(Palette.Sunlight, .2f),
                            13,
                            5,
                            0,
                            inside: () => ink.Strokes(3, wood.Fold, "6,-226 60,-232 104,-196 118,-140", "4,-206 56,-212 92,-180 108,-124")
                        );
                    },
                    4
                );
                // These places are relative to the foot of the signpost, because this Placed runs
                // inside the outer one. The last two drops hang below the arrow's tip at y -58.
                foreach (
                    (float x, float y, float size) in ((float, float, float)[])
                        [(30, -178, 1), (58, -180, 1.4f), (124, -50, 1.2f), (122, -22, .8f)]
                )
                    pen.Placed(
                        x,
                        y,
                        () => pen.Inked(ink => ink.Surface("0,-12! 7,4 0,12 -7,4", wood.Towards(Palette.Sunlight, .3f), 3, 1, 0), 2.4f),
                        size
                    );
            },
            1.06f
        );
}
