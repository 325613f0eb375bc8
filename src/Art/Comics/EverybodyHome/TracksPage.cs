/*
 * Paints a snowy pass from the sky to the nearest snowdrift, with later steps covering earlier
 * ones. Draw sets out the landscape and then calls Tracks, Coach, Washing and Scarecrow, each of
 * which has to come after whatever stands behind it. Coach and Scarecrow are drawn around a point
 * on the ground and placed and scaled by Draw, while Tracks and Washing use page coordinates. The
 * snow tone is shared, so that the drifts and the snow lying on things match the foreground.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.EverybodyHome;

/// <summary>A page of a story: things that two kings no longer needed on their way, and what others have made of them.</summary>
internal static class TracksPage
{
    private static readonly Tone snow = new("#F2F7FB", "#B9C9E2", "#FFFFFF", "#92A6CA");

    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, 320),
            new(0, 0),
            new(0, 300),
            SKColor.Parse("#7F9CC4"),
            SKColor.Parse("#C5D5E4"),
            SKColor.Parse("#F4E6D8")
        );
        pen.Glow(220, 90, 560, 300, SKColor.Parse("#FFF4E0"), .8f);
        pen.Distance("pass", (0, 176), (1, 232), (3, 300));
        pen.Gradient(
            "-20,322! 260,300 620,324 960,296 1420,318! 1420,640! -20,640!",
            new(0, 300),
            new(300, 620),
            SKColor.Parse("#F2F5FA"),
            SKColor.Parse("#DCE6F4"),
            SKColor.Parse("#A9BEDE")
        );
        foreach (
            (string thing, float x, float y, float size) in ((string, float, float, float)[])
                [
                    ("fir", 60, 330, .8f),
                    ("fir", 130, 340, 1),
                    ("fir", 1330, 334, 1),
                    ("fir", 1270, 326, .7f),
                    ("fir", 620, 318, .5f),
                    ("fir", 660, 322, .62f),
                ]
        )
            pen.Growth("pass", thing, x, y, size);
        Tracks(pen);
        pen.Placed(980, 430, () => Coach(pen), 1.1f);
        // The washing line comes after the coach because its right end, at 820,226, lies on the
        // coach's side.
        Washing(pen);
        // The scarecrow stands in front of the washing: its arms reach from about x 150 to 510,
        // across the first few pieces on the line.
        pen.Placed(330, 520, () => Scarecrow(pen), 1.2f);
        // The darker drift is drawn first and rises about 8 to 10 higher than the light one, so a
        // thin shaded edge remains along the top.
        pen.Fill("-20,640! -20,576 160,556 380,596 520,640!", snow.Shadow);
        pen.Fill("-20,640! -20,584 160,566 370,604 490,640!", snow.Colour);
        pen.Snowfall(11, 170);
        pen.Glow(StoryPages.Width + 40, 660, 820, 420, SKColor.Parse("#5A6AA8"), .5f);
    }

    /// <summary>The kings' tracks, a broad one and a narrow one. They never part.</summary>
    private static void Tracks(Pen pen)
    {
        for (int i = 0; i < 34; i++)
        {
            // Dividing by 33f avoids whole-number division and lets t run from 0 to exactly 1. The
            // power of 1.6 crowds the far prints together: the first step climbs about 14 on the
            // page, the last about 1. Meanwhile the size falls from 1.26 to .16, and y from 626 to
            // 326.
            float t = i / 33f,
                near = MathF.Pow(1 - t, 1.6f),
                size = .16f + 1.1f * near,
                x = 470 + 250 * t + 46 * MathF.Sin(t * 6),
                y = 326 + 300 * near;
            // Both tracks follow the same curve, and their distance is multiplied by size. They
            // are about 131 apart in front and 17 at the far end, so they draw closer but don't
            // cross.
            foreach ((float aside, float wide) in ((float, float)[])[(0, 1.5f), (104, .8f)])
            {
                // Odd prints are moved aside by 26, also scaled, which makes left and right feet
                // alternate.
                float at = x + (aside + (i % 2 * 26)) * size;
                pen.Fill(Shapes.Oval(at, y, 17 * size * wide, 8 * size), SKColor.Parse("#7F97C4"));
                // The lighter oval is smaller and sits a little lower, so the dark one shows
                // mostly at the upper edge and the print looks pressed in.
                pen.Fill(Shapes.Oval(at + 2 * size, y + 2.4f * size, 14 * size * wide, 5 * size), SKColor.Parse("#A9BDE0"));
            }
        }
    }

    private static void Coach(Pen pen)
    {
        Tone gold = new(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark),
            plum = StoryPen.Plum;
        pen.Soft("-190,4 200,-6 330,30 60,40 -170,26", SKColor.Parse("#4A5A94"), .5f, 7);
        pen.Inked(
            ink =>
            {
                // The chimney is drawn before the roof, which hides its foot.
                ink.Surface("66,-232! 66,-300! 104,-300! 104,-226!", "#8A6A6E", 8, 3, 0);
                ink.Surface("58,-312! 112,-312! 112,-296! 58,-296!", "#6E5264", 3, 2, 0);
                // The wheels come before the body. Their tops reach -74, and the body goes down to
                // between -60 and -34, so it covers them there.
                foreach (float x in (float[])[-118, 122])
                    ink.Surface(Shapes.Oval(x, -18, 56), gold, 10, 4, 0, inside: () =>
                    {
                        ink.Dot(x, -18, 40, SKColor.Parse("#5A6AA0"));
                        for (int i = 0; i < 8; i++)
                        {
                            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 4);
                            // Spokes are 46 long, more than the blue disc's 40 and less than the
                            // wheel's 56, so they end within the golden rim.
                            ink.Line(Shapes.Angular(new(x, -18), new(x + cos * 46, -18 + sin * 46)), 7, gold.Colour);
                        }
                    });
                ink.Surface("-158,-60! -176,-150 -150,-216! 150,-216! 176,-150 158,-60! 90,-34 -90,-34", plum, 20, 6, 0, inside: () =>
                {
                    ink.Line("-170,-86 0,-70 170,-86", 9, gold.Colour);
                    ink.Surface(Shapes.Box(-46, -204, 92, 160, 14), plum.Towards(SKColors.White, .12f), 8, 4, 3, alone: false);
                });
                ink.Surface("-172,-212! -120,-250 0,-262 120,-250 172,-212! 150,-200 -150,-200", gold, 8, 4, 0);
                ink.Surface(
                    "-168,-216! -124,-262 -60,-272 0,-286 54,-270 120,-264 172,-216! 130,-226 90,-214 40,-228 0,-214 -60,-228 -100,-214",
                    snow,
                    10,
                    3,
                    0
                );
            },
            4
        );
        foreach ((float x, float wide) in ((float, float)[])[(-106, 64), (0, 66), (106, 64)])
        {
            Shape window = Shapes.Box(x - wide / 2, -190, wide, 66, 12);
            // The gold line lies on a wider dark one, which leaves a dark border of 2.5 on either
            // side. The fill then covers the inner half of both.
            pen.Line(window, 11, Palette.Ink, closed: true);
            pen.Line(window, 6, gold.Colour, closed: true);
            pen.Fill(window, SKColor.Parse("#FFD68A"));
            // The hen has to be kept within the window: its body ends at about -107, while the
            // window's lower edge is at -124. The window's x also serves as the hen's seed; only
            // the right one, at 106, is mirrored.
            pen.Within(window, () => pen.Placed(x, -118, () => Hen(pen, (int)x), x == 0 ? 1.1f : .95f, mirrored: x > 50));
        }
        pen.Placed(0, -272, () => pen.Crown(-60, 0, 24, 26));
        // The puffs leave the chimney's top at about -312, and grow from 26 to 66 while they thin
        // out from .8 to .4.
        foreach (
            (float x, float y, float size, float thick) in ((float, float, float, float)[])
                [(90, -330, 26, .8f), (112, -374, 38, .7f), (150, -424, 52, .55f), (204, -476, 66, .4f)]
        )
            pen.Soft(Shapes.Oval(x, y, size, size * .8f), SKColors.White, thick, 10);
        // This drift must come after the wheels. Their middle is at -18 and its crests at -16, so
        // it buries their lower halves.
        pen.Soft("-236,30 -190,0 -130,-16 -60,6 40,8 110,-16 190,-4 244,32 120,46 -120,46", snow.Colour, 1, 4);
        pen.Brush("-190,2 -130,-15 -60,7 40,9 110,-15 190,-2", 4, SKColors.White, .2f, .2f);
    }

    /// <summary>
    /// The seed isn't used for chance. Only its sign counts: 0 gives a white hen, a negative number
    /// a brown one, and a positive one a pale yellow one.
    /// </summary>
    private static void Hen(Pen pen, int seed)
    {
        Tone feathers =
            seed == 0 ? "#F6EEE4"
            : seed < 0 ? "#C8743E"
            : "#E8C890";
        pen.Inked(
            ink =>
            {
                ink.Surface("-6,-50! -12,-62 -2,-60 2,-68 8,-58 16,-60 10,-48!", Palette.Health, 2, 0, 0);
                ink.Surface("-34,12! -30,-16 -14,-30 -16,-46 0,-54 14,-46 18,-26 34,-8 38,12!", feathers, 8, 3, 0);
                ink.Surface("-14,-42! -28,-36! -13,-32!", Palette.Moves, 1, 0, 0);
            },
            2.6f
        );
        pen.Dot(-4, -42, 3, Palette.Ink);
        pen.Fill("-12,-31 -8,-20 -4,-31", Palette.Health);
    }

    /// <summary>A washing line, held up by a sceptre.</summary>
    private static void Washing(Pen pen)
    {
        // The pieces of washing don't take their height from this line; their coordinates merely
        // follow it. It dips to 250 at x 700, for example, and the piece at 722 hangs at 250.
        // Whoever changes the line has to move them too.
        pen.Brush("-20,176 330,262 566,196 700,250 820,226", 5, Palette.Ink, .8f, .8f);
        // Kind 0 is a piece with sleeves, and any other number gives one with two legs. The two
        // kinds also tilt in opposite directions.
        foreach (
            (float x, float y, string colour, int kind) in ((float, float, string, int)[])
                [
                    (212, 236, "#E8DCCB", 0),
                    (430, 240, "#B9D2E4", 1),
                    (496, 220, "#D08A78", 0),
                    (640, 226, "#F0E6D6", 1),
                    (722, 250, "#8FB09A", 0),
                ]
        )
            pen.Placed(
                x,
                y,
                () =>
                    pen.Inked(
                        ink =>
                            ink.Surface(
                                kind == 0
                                    ? "-24,0! -46,22! -36,36! -24,26! -26,74 0,78 26,74! 24,26! 36,36! 46,22! 24,0! 0,10"
                                    : "-22,0! 22,0! 26,88! 6,90! 0,36! -6,90! -26,88!",
                                colour,
                                8,
                                3,
                                0
                            ),
                        3
                    ),
                1,
                kind == 0 ? 4 : -3
            );
        // The sceptre stands where the line has its peak, at 566,196, and is drawn over it.
        pen.Inked(
            ink =>
            {
                ink.Surface(
                    "560,196! 572,196! 584,430! 570,430!",
                    new Tone(Palette.Brass, Palette.BrassDark, Palette.BrassLight, Palette.BrassDark),
                    4,
                    2,
                    0
                );
                ink.Surface(Shapes.Oval(566, 184, 19), Palette.Champions, 6, 3, 0);
                ink.Surface(
                    "560,168! 560,158! 550,158! 550,151! 560,151! 560,140! 571,140! 571,151! 581,151! 581,158! 571,158! 571,168!",
                    Palette.Brass,
                    2,
                    1,
                    0
                );
            },
            3.4f
        );
        // A little heap of snow hides the sceptre's lower end at 430, so that it seems to be stuck
        // in the ground.
        pen.Fill("540,434 562,418 590,418 616,436", snow.Colour);
    }

    /// <summary>A scarecrow in a king's clothes.</summary>
    private static void Scarecrow(Pen pen)
    {
        Tone straw = "#E0B45A",
            robe = Palette.Champions,
            ermine = "#F8F2E8";
        pen.Soft("-30,4 60,-6 240,20 200,36 20,16", SKColor.Parse("#4A5A94"), .5f, 6);
        pen.Inked(
            ink =>
            {
                ink.Surface("-7,6! -7,-220! 7,-220! 7,6!", "#8A5D3C", 4, 2, 0);
                ink.Surface("-150,-188! 150,-200! 150,-188! -150,-176!", "#8A5D3C", 3, 2, 0);
                // Side is -1 or 1 and mirrors the straw. The five tips spread from -214 to -158,
                // while the roots stay within 16 of each other at x 124, where the robe's sleeves,
                // which reach to about 130, cover them.
                foreach (int side in (int[])[-1, 1])
                    for (int i = 0; i < 5; i++)
                        ink.Surface(
                            Shapes.Angular(new(side * 124, -196 + i * 4), new(side * 168, -214 + i * 14), new(side * 126, -186 + i * 4)),
                            straw,
                            1,
                            0,
                            0
                        );
                ink.Surface(
                    "-126,-204! -60,-214 0,-222 60,-218 128,-212! 132,-164! 70,-160! 84,-60 96,-28! 50,-40 0,-30 -50,-42 -94,-26! -80,-70 -66,-156! -130,-156!",
                    robe,
                    18,
                    5,
                    0
                );
                ink.Surface("-70,-206 0,-222 74,-212 88,-176 40,-150 0,-158 -44,-148 -86,-174", ermine, 10, 4, 0);
                ink.Surface("-98,-36 -50,-56 0,-44 50,-54 100,-38 94,-14 50,-26 0,-14 -50,-28 -92,-12", ermine, 8, 3, 0);
                ink.Surface("-36,-226 -44,-262 -24,-292 8,-298 38,-284 44,-250 32,-222 0,-212", "#E6CF9E", 11, 4, 0);
            },
            4
        );
        // The first five marks fall on the collar, the other four on the hem.
        foreach (
            (float x, float y) in ((float, float)[])
                [(-60, -184), (-26, -176), (14, -182), (50, -178), (-6, -204), (-70, -34), (-24, -38), (26, -36), (70, -34)]
        )
            pen.Brush($"{x},{y - 6} {x + 2},{y} {x},{y + 8}", 6, Palette.Ink, .3f, .8f);
        foreach (float x in (float[])[-22, 6])
            pen.Line(Shapes.Angular(new(x - 5, -264), new(x + 5, -254)), 4, Palette.Ink);
        foreach (float x in (float[])[-22, 6])
            pen.Line(Shapes.Angular(new(x + 5, -264), new(x - 5, -254)), 4, Palette.Ink);
        pen.Brush("-28,-238 -8,-230 16,-238", 4, Palette.Ink);
        pen.Inked(ink => ink.Surface("-66,-278! -40,-290 -34,-326 0,-334 38,-322 44,-288 72,-278! 0,-264", "#A97750", 10, 4, 0), 4);
        pen.Fill("-62,-284 -30,-300 -20,-334 6,-344 40,-330 50,-296 66,-284 0,-290", snow.Colour);
    }
}
