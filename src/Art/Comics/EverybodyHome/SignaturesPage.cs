/*
 * Paints a tabletop seen from above, with a letter, a cup, window light and frost laid over one
 * another in that order. Letter draws the paper and its writing around the sheet's middle, and
 * then calls Wide, Narrow and Pudding, so these share its slight tilt. The cup, the light and the
 * frost are outside that call and stay straight. Handwriting and frost each use a Random with a
 * fixed seed, so the page looks the same each time it is drawn.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.EverybodyHome;

/// <summary>A page of a story: the two kings' signatures at the end of a letter that is nine years old. So is the pudding on it.</summary>
internal static class SignaturesPage
{
    /// <summary>
    /// The signatures use ink, the lines of the letter faded. Callbacks of Inked call their
    /// parameter p in this class, since one named ink would hide this colour.
    /// </summary>
    private static readonly SKColor ink = SKColor.Parse("#3A2C5A"),
        faded = SKColor.Parse("#8A7896");

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(0, 0),
            new(1400, 600),
            SKColor.Parse("#7C8CB4"),
            SKColor.Parse("#4E4A78"),
            SKColor.Parse("#33285A")
        );
        // The three heights grow by 96, 98 and 94 for each line, so the lines aren't quite
        // parallel: the first runs through 40, 24 and 52, the last through 616, 612 and 616.
        for (int i = 0; i < 7; i++)
            pen.Strokes(5, SKColor.Parse("#332A56").Faded(.5f), $"-20,{40 + i * 96} 500,{24 + i * 98} 1420,{52 + i * 94}");
        pen.Placed(700, 300, () => Letter(pen), 1, -2.4f);
        Cup(pen);
        Window(pen);
        Frost(pen);
    }

    private static void Letter(Pen pen)
    {
        pen.Soft("-520,-300! 540,-300! 560,300! -520,310!", SKColor.Parse("#1C1440"), .6f, 16);
        // The top edge is at -360 from an origin at y 300, so it lies above the page, and only the
        // end of the letter is seen.
        pen.Surface(
            "-540,-360! 520,-360! 530,262 516,276 300,270 60,282 -200,270 -420,280 -534,268 -546,250",
            "#F1E8DC",
            0,
            0,
            3.4f,
            inside: () =>
            {
                pen.Glow(-560, 300, 420, 300, SKColor.Parse("#C8B49A"), .6f);
                pen.Fill("-540,-122! 530,-128! 530,-119! -540,-113!", SKColor.Parse("#B9AECA"), .5f); // where it was folded
                Random chance = new(14);
                // Three full lines of 860 stand above the fold at about -120. The one at -88 is
                // below it and stops at 360, as a last line does. All four draw on the same
                // Random, so their order matters.
                foreach (float y in (float[])[-262, -216, -170, -88])
                    pen.Handwriting(chance, -430, y, y > -100 ? 360 : 860, 12, faded);
            }
        );
        Wide(pen);
        Narrow(pen);
        // The pudding has to come after the signatures, as it touches them: Odo's last stroke ends
        // at -222 + .9 * 300 = 48, and the pudding begins at 136 - 1.12 * 84, about 42.
        Pudding(pen);
    }

    /// <summary>Odo's signature, which takes all the room there is.</summary>
    private static void Wide(Pen pen) =>
        pen.Placed(
            -222,
            104,
            () =>
            {
                // With strokes of 11 to 17 and a scale of .9, this signature is about 441 wide;
                // the other has strokes of 5 to 7 and is about 178 wide.
                pen.Brush("60,-70 -40,-96 -150,-50 -160,26 -60,66 50,30 62,-40 -10,-86 -60,-60", 17, ink, .3f, .2f, .35f);
                pen.Brush("70,44 100,-8 130,-10 134,30 104,50 96,16 150,-96 156,-30 160,46", 13, ink, .3f, .4f);
                pen.Brush("168,40 176,0 216,-6 226,28 196,54 172,30 210,-6 250,4 300,-20", 13, ink, .4f, .05f);
                pen.Brush("-190,92 -40,108 160,84 300,96", 11, ink, .05f, .05f);
            },
            .9f
        );

    /// <summary>Bertram's signature, which needs little room and has a dot behind it.</summary>
    private static void Narrow(Pen pen) =>
        pen.Placed(
            316,
            104,
            () =>
            {
                pen.Brush("-50,66 -44,-30 -40,-118", 7, ink, .6f, .5f);
                pen.Brush("-42,-112 -14,-118 -10,-70 -42,-36 -6,-30 -4,20 -46,44", 7, ink, .4f, .3f);
                // Six equal strokes, 15 apart, make one joined line: each ends at 19 + i * 15,
                // which is where the next begins, both at y 40.
                for (int i = 0; i < 6; i++)
                    pen.Brush($"{4 + i * 15},40 {8 + i * 15},-8 {12 + i * 15},-12 {14 + i * 15},36 {19 + i * 15},40", 5, ink, .5f, .4f);
                pen.Brush("46,40 50,-90", 6, ink, .4f, .4f);
                pen.Dot(112, 42, 5.5f, ink);
            },
            1.1f
        );

    private static void Pudding(Pen pen) =>
        pen.Placed(
            136,
            118,
            () =>
            {
                Tone custard = new("#E2B04E", "#A0683E", "#FFE49A", "#7E4A38");
                pen.Soft("-90,18 0,48 100,24 60,60 -60,56", SKColor.Parse("#8A5A5A"), .5f, 8);
                // The flat stain is larger than the pudding and only partly opaque. It goes
                // underneath, so that it shows as a ring around it.
                pen.Fill(
                    "-112,6 -84,-44 -36,-50 -10,-78 40,-66 70,-36 112,-14 100,30 52,52 -6,44 -60,58 -100,38",
                    SKColor.Parse("#D9BC8C"),
                    .7f
                );
                pen.Inked(
                    p =>
                    {
                        p.Surface(
                            "-84,4 -66,-32 -28,-38 0,-60 36,-48 54,-22 86,-6 76,24 36,38 -8,32 -48,42 -78,26",
                            custard,
                            15,
                            6,
                            0,
                            inside: () =>
                                p.Strokes(3, custard.Fold, "-50,-8 -20,-2 -4,16 10,28", "-20,-2 14,-20 30,-40", "14,-20 50,-4 70,-6")
                        );
                    },
                    3.4f
                );
                foreach ((float x, float y) in ((float, float)[])[(-44, 12), (24, 8), (2, -32)])
                    pen.Stud(x, y, 7, SKColor.Parse("#5A2C40"));
            },
            1.12f
        );

    private static void Cup(Pen pen) => pen.Placed(1196, 150, () =>
        {
            Tone tin = new("#7FA3C2", "#4A5A92", "#DCEFF6", "#3A4678");
            pen.Soft(Shapes.Oval(30, 24, 130, 112), SKColor.Parse("#1C1440"), .6f, 14);
            pen.Inked(
                p =>
                {
                    // The handle's ends lie about 98 from the middle, inside the cup's radius of
                    // 112, so the round body drawn next covers them.
                    p.Surface(Shapes.Tube("96,-20 164,-30 168,44 88,44", 22, 20, 22), tin, 7, 3, 0);
                    p.Surface(Shapes.Oval(0, 0, 112), tin, 16, 7, 0);
                },
                4.4f
            );
            pen.Surface(Shapes.Oval(0, 0, 88), "#6E3A34", 18, 0, 3, inside: () =>
                pen.Crescent(Shapes.Oval(0, 0, 84), -8, -9, SKColor.Parse("#A8603F"))
            );
            pen.Glow(-20, -20, 70, 40, SKColor.Parse("#FFD9A0"), .6f);
            pen.Steam(-10, 20, 2.1f, .62f);
        });

    /// <summary>Winter light from a window that isn't in the picture.</summary>
    private static void Window(Pen pen)
    {
        // Four slanted panes. Each leans 90 to the right over its height of 220, and the lower
        // pair is shifted by the same 90, which keeps the slant running through the gap of 30
        // between the rows.
        foreach ((float x, float y) in ((float, float)[])[(60, -40), (330, -40), (150, 210), (420, 210)])
            pen.Fill(
                Shapes.Angular(new(x, y), new(x + 230, y), new(x + 320, y + 220), new(x + 90, y + 220)),
                SKColor.Parse("#DDF0FF"),
                .2f
            );
    }

    private static void Frost(Pen pen)
    {
        // Each fern takes its angle from this Random first and then its length. The roots are on
        // the left edge or near the bottom, and as y grows downwards, an angle of -90 points
        // straight up.
        Random chance = new(6);
        // csharpier-ignore
        foreach (
            (float x, float y, float from) in ((float, float, float)[])
                [
                    (0, 620, -90), (0, 620, -60), (0, 620, -25), (0, 330, -70), (0, 330, -10), (0, 330, 50),
                    (230, 620, -110), (230, 620, -60), (430, 620, -80), (0, 60, 20), (0, 60, 70),
                ]
        )
            Fern(pen, x, y, from + chance.Between(-8, 8), chance.Between(90, 170), 3);
    }

    /// <summary>
    /// Draws one line and then, at four places along it, a smaller fern to each side. Depth 3 makes
    /// 1 + 8 + 64 + 512 = 585 lines, and one level more would make about eight times as many. Depth
    /// must not start below 0, since only 0 ends the recursion. Lines get thinner with depth, from
    /// 3.8 down to .8.
    /// </summary>
    private static void Fern(Pen pen, float x, float y, float degrees, float length, int depth)
    {
        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        pen.Line(Shapes.Angular(new(x, y), new(x + cos * length, y + sin * length)), .8f + depth, SKColor.Parse("#EAF7FF").Faded(.62f));
        if (depth == 0)
            return;
        // Twigs get shorter towards the tip: on a line of 100, the first pair is about 37 long and
        // the last about 25.
        foreach (float share in (float[])[.3f, .5f, .7f, .86f])
        foreach (float side in (float[])[-52, 52])
            Fern(pen, x + cos * length * share, y + sin * length * share, degrees + side, length * .36f * (1.2f - share * .6f), depth - 1);
    }
}
