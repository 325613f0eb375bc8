/*
 * Paints a long row of stalls that shrinks towards the right, with a horse's neck over each. The
 * lamplit dark and the roof beams go first, then the stalls from the farthest to the nearest, then
 * the floor with its straw, boots and brush. The lantern and its cord come late, and the sheet of
 * paper last, so nothing covers it.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending, in the stable of Theo, a groom of fourteen: forty horses lift their heads.</summary>
internal static class StablePage
{
    /// <summary>
    /// Coats and manes are paired here and dealt out by stall number, starting again after the last
    /// pair. A new pair therefore changes the colours of many stalls.
    /// </summary>
    private static readonly (string Coat, string Mane)[] herd =
    [
        ("#8E5E44", "#3E2A34"),
        ("#D8CFC8", "#F4EEE6"),
        ("#4A3A42", "#2A2030"),
        ("#C08A56", "#F0DCB4"),
        ("#9A8E94", "#5E5464"),
        ("#6E4638", "#2E2028"),
    ];

    public static void Draw(Pen pen, FighterBook cast)
    {
        Tone wood = new("#8A5E4A", "#45304A", "#E0A468", "#3A2A42");
        pen.Gradient(
            Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height),
            new(600, 0),
            new(1400, 600),
            SKColor.Parse("#4A3650"),
            SKColor.Parse("#2A2044"),
            SKColor.Parse("#161434")
        );
        // The glow is centred just under the lantern, which hangs at 560,96 further down. Move one
        // and the other must follow.
        pen.Glow(560, 130, 720, 480, SKColor.Parse("#FFB860"), .6f);
        // The beams stand 190 apart at the top and 120 apart at their far ends, and thin from 16
        // to 8, which gives the roof its depth.
        for (int i = 0; i < 9; i++)
            pen.Line(Shapes.Angular(new(i * 190 - 60, -20), new(i * 120 + 320, 110)), 16 - i, wood.Fold);
        // Counting down paints the farthest stall first, so nearer ones overlap it.
        for (int stall = 15; stall >= 0; stall--)
        {
            // The stalls run into the distance on the right.
            float near = MathF.Pow(.83f, stall),
                x = 1330 - 800 * near - 40,
                y = 190 + 400 * near,
                size = 1.12f * near;
            (string coat, string mane) = herd[stall % herd.Length];
            // The neck goes before the boards, which hide where it ends. The last term turns it by
            // -18, -25 or -32 in rotation, so neighbours don't hold their heads alike.
            pen.Placed(
                x - 30 * size,
                y - 160 * size,
                () => pen.Inked(ink => Steed.Neck(ink, coat, mane, 1, -18 - stall % 3 * 7), 3.6f),
                size * 1.36f,
                0,
                mirrored: true
            );
            pen.Placed(
                x,
                y,
                () =>
                    pen.Inked(
                        ink =>
                        {
                            ink.Surface("-120,-190! 190,-190! 190,0! -120,0!", wood, 14, 5, 0, inside: () =>
                            {
                                foreach (float plank in (float[])[-64, -8, 48, 104, 160])
                                    ink.Line(Shapes.Angular(new(plank, -186), new(plank, 0)), 4, wood.Fold);
                                ink.Surface(
                                    "-120,-176! 190,-30! 190,-4! -120,-150!",
                                    wood.Towards(SKColors.White, .1f),
                                    5,
                                    3,
                                    2.4f,
                                    alone: false
                                );
                            });
                            // The post and the top rail come after the boards, so they cover the
                            // edges of the front.
                            ink.Surface("-146,-330! -116,-330! -116,10! -146,10!", wood.Towards(SKColors.White, .08f), 9, 4, 0);
                            ink.Surface("-128,-206! 196,-206! 196,-184! -128,-184!", wood.Towards(SKColors.White, .16f), 4, 4, 0);
                        },
                        4
                    ),
                size
            );
        }
        pen.Gradient(
            "-20,600! 600,590 1420,240! 1420,660! -20,660!",
            new(500, 600),
            new(1300, 400),
            SKColor.Parse("#8A6648"),
            SKColor.Parse("#2A2044")
        );
        Random chance = new(8);
        for (int i = 0; i < 90; i++)
        {
            float x = chance.Between(300, 1300),
                y = chance.Between(560, 620);
            // The far end of a straw lies from 10 above its start to 6 below it, so the straws
            // point in slightly different ways.
            pen.Brush(
                Shapes.Through(new(x, y), new(x + chance.Between(10, 30), y - chance.Between(-6, 10))),
                3,
                SKColor.Parse("#E8BC6A").Faded(.7f)
            );
        }
        pen.Boots(1000, 600, .66f);
        pen.Placed(1080, 596, () => pen.Inked(ink => ink.Surface("-40,0! -44,-13! 44,-13! 40,0!", "#A8703F", 4, 2, 0), 3));
        // Seventeen bristles start 4.4 apart under the brush's back and end 5 apart, so they
        // spread a little.
        for (int i = -8; i <= 8; i++)
            pen.Line(Shapes.Angular(new(1080 + i * 4.4f, 596), new(1080 + i * 5, 612)), 2, SKColor.Parse("#E8CF9A"));
        pen.Placed(560, 96, () => pen.StormLantern(), .9f);
        pen.Line("560,-20! 560,38!", 4, Palette.Ink);
        ListSheet.Paper(pen, 6);
    }
}
