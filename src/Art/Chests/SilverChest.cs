/*
 * Draws the silver casket: box, lid, moon latch and lining, each a silver body with blue enamel
 * set into it. The enamel is a second surface drawn from within the first one's inside callback,
 * and its ornaments sit one level deeper still, so the nesting follows the layers of the
 * metalwork. Swirls and feet are written for the right half and mirrored by a scale of -1, while
 * the large outlines spell out both halves.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chests;

/// <summary>A casket on four feet that somebody has polished for years, by moonlight.</summary>
internal sealed class SilverChest : Chest
{
    private static readonly Tone enamel = "#3F6FB8",
        silver = new("#D9E1EA", "#97A6C2", "#FFFFFF", "#65749A");
    /// <summary>
    /// Left and right are written out by hand: 116,34 on the way down answers to -116,34 on the way
    /// up. A point moved on one side needs its partner moved too, here and in the lid.
    /// </summary>
    private static readonly Shape box =
        "M-114,0 L114,0 C116,34 98,52 96,74 C95,88 102,96 106,104 L-106,104 C-102,96 -95,88 -96,74 C-98,52 -116,34 -114,0 Z";
    private static readonly Shape lid =
        "M-124,6 C-124,-14 -112,-22 -92,-28 C-58,-38 -58,-70 0,-72 C58,-70 58,-38 92,-28 C112,-22 124,-14 124,6 Z";

    public override string name => "silver";
    protected override SKColor light => SKColor.Parse("#BFE6FF");

    public override void DrawBox(Pen pen) =>
        pen.Inked(
            ink =>
            {
                // One foot is given, for the right. Side -1 turns its 64 to 116 into -64 to -116.
                // Feet come before the box, which covers their tops down to 104.
                foreach (int side in (int[])[-1, 1])
                    ink.Surface(((Shape)"64,92! 104,96! 116,108 110,121 92,121 86,110 74,112 60,104").Scaled(side, 1), silver, 5, 3, 2.4f);
                ink.Surface(box, silver, 12, 4, 0, inside: () =>
                {
                    ink.Surface(
                        "M-90,18 L90,18 C88,40 78,52 76,86 L-76,86 C-78,52 -88,40 -90,18 Z",
                        enamel,
                        8,
                        0,
                        2.6f,
                        alone: false,
                        inside: () =>
                        {
                            // Three swirls times two sides make six strokes. They start at x 14,
                            // so a strip of 28 stays free in the middle, and the stars come
                            // afterwards to lie on top.
                            foreach (int side in (int[])[-1, 1])
                            foreach (
                                string swirl in (string[])
                                    ["14,74 34,76 52,66 56,46 44,36 34,44 40,52", "54,72 66,66 72,52", "20,62 30,56 28,44"]
                            )
                                ink.Brush(((Shape)swirl).Scaled(side, 1), 4.4f, silver.Light);
                            foreach ((float x, float y) in ((float, float)[])[(-66, 30), (66, 30), (-20, 32), (20, 32)])
                                ink.Fill(Shapes.Star(x, y, 4, 6, 2.2f), SKColors.White);
                        }
                    );
                    ink.Fill(Shapes.Box(-116, 0, 232, 8), Palette.Ink, .22f);
                });
            },
            Ink
        );

    public override void DrawLid(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                // The knob spans y -95 to -65 and the lid peaks at -72, so the lid, drawn next,
                // hides its foot.
                ink.Surface(Shapes.Oval(0, -80, 15), silver, 5, 3, 2.4f);
                ink.Surface(lid, silver, 10, 4, 0, inside: () =>
                {
                    ink.Surface("M-78,-20 C-48,-32 -44,-58 0,-60 C44,-58 48,-32 78,-20 Z", enamel, 7, 0, 2.4f, alone: false, inside: () =>
                    {
                        foreach (
                            (float x, float y, float size) in ((float, float, float)[])
                                [(-36, -30, 6), (-12, -44, 5), (16, -34, 7), (40, -28, 5)]
                        )
                            ink.Fill(Shapes.Star(x, y, 4, size, size * .36f), SKColors.White);
                    });
                    ink.Line("M-122,-8 C-90,-14 90,-14 122,-8", 2.6f, silver.Fold);
                    ink.Brush("-100,-18 -84,-23 -70,-28", 4, SKColors.White);
                });
            },
            Ink
        );
    }

    /// <summary>The latch is a moon.</summary>
    public override void DrawLatch(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(Shapes.Oval(0, 0, 25), enamel.Towards(Palette.Ink, .3f), 5, 0, 2.4f);
                // Two arcs between the same two points make the crescent: the outer one has a
                // radius of 20 round nearly 0,0, which leaves a rim of 5 on the disc of 25, and
                // the inner one comes back with 15.
                ink.Surface("M6,-19 A20,20 0 1,0 18,9 A15,15 0 1,1 6,-19 Z", Gold.Towards(SKColors.White, .5f), 3, 2, 0);
            },
            3
        );

    protected override void DrawLining(Pen pen) =>
        pen.Inked(
            ink =>
                ink.Surface(
                    "M-114,4 C-124,-30 -120,-58 -98,-70 C-66,-84 -54,-114 0,-116 C54,-114 66,-84 98,-70 C120,-58 124,-30 114,4 Z",
                    silver,
                    8,
                    3,
                    0,
                    inside: () =>
                    {
                        Shape cushion =
                            "M-98,10 C-108,-28 -104,-48 -86,-58 C-58,-72 -48,-98 0,-100 C48,-98 58,-72 86,-58 C104,-48 108,-28 98,10 Z";
                        ink.Surface(cushion, enamel.Towards(Palette.Ink, .25f), 8, 0, 2.4f, alone: false, inside: () =>
                        {
                            // Nine starting points, 32 apart from -128 to 128, send one line to
                            // either side, and the crossings make the diamonds of a quilt. From 32
                            // the lines climb to 142 and -78. Many end outside the cushion, so
                            // they belong in its inside callback.
                            for (int i = -4; i <= 4; i++)
                                foreach (int side in (int[])[-1, 1])
                                    ink.Line($"{i * 32},12! {i * 32 + side * 110},-100!", 2, enamel.Fold);
                            // The light comes after the seams so that it falls on them as well as
                            // on the cloth.
                            ink.Glow(0, 10, 112, 90, light, .75f);
                        });
                    }
                ),
            Ink
        );
}
