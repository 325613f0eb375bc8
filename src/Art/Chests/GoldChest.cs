/*
 * Draws the golden chest in the pieces that Chest puts together, with the middle of the rim at 0,0
 * for all but the latch. Ornaments that come in pairs are written for the right side and mirrored
 * by a scale of -1, so both halves stay alike. The panels and gems are placed by hand to suit the
 * sloping box and the vaulted lid, so a new outline means going through their numbers too.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chests;

/// <summary>The golden chest, as everybody imagines a chest: a high lid, rubies and a crown.</summary>
internal sealed class GoldChest : Chest
{
    private static readonly Tone enamel = "#B0304A",
        ruby = "#E2445C",
        sapphire = "#3F7FC4";
    private static readonly Shape box = "-116,0! 116,0! 106,110! -106,110!",
        lid = "M-125,7 L-125,-8 C-126,-74 -84,-94 0,-94 C84,-94 126,-74 125,-8 L125,7 Z";

    public override string name => "gold";
    protected override SKColor light => SKColor.Parse("#FFE36E");
    /// <summary>
    /// The latch reaches from 34 above the rim to 46 below it, and so lies over both lid and box.
    /// </summary>
    public override SKPoint latchPlace => new(0, 6);

    public override void DrawBox(Pen pen) =>
        pen.Inked(
            ink =>
            {
                // The feet come before the box, which covers their tops from 98 to 110. They end
                // at 122, and as ChestBook sets the rim 8 down in a picture 136 high, only 6 units
                // remain below them.
                foreach (int side in (int[])[-1, 1])
                    ink.Surface(
                        ((Shape)"62,98! 112,98! 120,112 112,122 100,116 92,122 80,116 70,122 60,112").Scaled(side, 1),
                        Gold,
                        5,
                        3,
                        2.4f
                    );
                ink.Surface(box, Gold, 13, 4, 0, inside: () =>
                {
                    foreach (int side in (int[])[-1, 1])
                        ink.Surface(((Shape)"34,22! 90,22! 84,90! 34,90!").Scaled(side, 1), enamel, 7, 0, 2.6f, alone: false, inside: () =>
                        {
                            ink.Line(((Shape)"42,30! 82,30! 77,82! 42,82!").Scaled(side, 1), 2, Gold.Colour, closed: true);
                            // The panel runs from 34 to 90 at its top and to 84 at its bottom, so
                            // its middle shifts from 62 to 59. The star stands between, at 61.
                            ink.Fill(Shapes.Star(side * 61, 56, 4, 17, 6.4f), Gold.Colour);
                        });
                    ink.Fill(Shapes.Box(-118, 0, 236, 9), Palette.Ink, .25f);
                });
                foreach (float x in (float[])[-101, 101])
                foreach (float y in (float[])[24, 90])
                    ink.Stud(x * (1 - y / 1300), y, 5.4f, sapphire.Colour);
            },
            Ink
        );

    public override void DrawLid(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(lid, Gold, 12, 4, 0, inside: () =>
                {
                    foreach (int side in (int[])[-1, 1])
                        ink.Surface(
                            ((Shape)"M32,-14 L32,-80 C74,-78 98,-60 102,-14 Z").Scaled(side, 1),
                            enamel,
                            8,
                            0,
                            2.6f,
                            alone: false,
                            inside: () =>
                            {
                                ink.Brush(((Shape)"44,-70 64,-66 80,-54").Scaled(side, 1), 5, ruby.Light);
                                ink.Line(((Shape)"40,-22! 40,-72 72,-68 90,-48 93,-22!").Scaled(side, 1), 2, Gold.Colour);
                            }
                        );
                    ink.Line("-126,-10! 126,-10!", 2.8f, Gold.Fold);
                    ink.Brush("-18,-86 -4,-88 12,-86", 5, SKColors.White);
                });
                foreach (float x in (float[])[-114, -58, 58, 114])
                    Rivet(ink, x, -2, Gold, 4);
                // The panels begin 32 units from the middle, which leaves a gold band 64 wide for
                // the three gems.
                ink.Stud(0, -52, 12, ruby.Colour);
                foreach (float y in (float[])[-76, -30])
                    ink.Stud(0, y, 5, sapphire.Colour);
            },
            Ink
        );

    /// <summary>The latch is a crown over a keyhole.</summary>
    public override void DrawLatch(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("-24,-10! 24,-10! 23,18 12,34 0,40 -12,34 -23,18", Gold, 7, 3, 2.4f);
                // The crown comes after the plate and overlaps it from -10 to -6, so that no gap
                // opens between them.
                ink.Surface("-28,-6! -33,-32! -16,-21! 0,-40! 16,-21! 33,-32! 28,-6!", Gold.Towards(SKColors.White, .25f), 5, 3, 2.4f);
                ink.Stud(0, -17, 4.6f, ruby.Colour);
                ink.Fill("M0,9 m-5.4,0 a5.4,5.4 0 1,1 10.8,0 L3.6,15 L5.4,26 L-5.4,26 L-3.6,15 Z", Palette.Ink);
            },
            3.2f
        );

    protected override void DrawLining(Pen pen) =>
        pen.Inked(
            ink =>
                ink.Surface("M-116,4 L-124,-56 C-124,-104 -84,-124 0,-124 C84,-124 124,-104 124,-56 L116,4 Z", Gold, 8, 4, 0, inside: () =>
                {
                    Shape cushion = "M-99,10 L-107,-54 C-106,-90 -74,-107 0,-107 C74,-107 106,-90 107,-54 L99,10 Z";
                    ink.Surface(cushion, enamel.Towards(Palette.Ink, .2f), 8, 0, 2.4f, alone: false, inside: () =>
                    {
                        foreach (float x in (float[])[-62, -22, 22, 62])
                            ink.Line($"{x},10! {x * 1.08f},-60 {x * .8f},-108!", 2.4f, enamel.Fold);
                        ink.Glow(0, 10, 116, 100, light, .85f);
                    });
                }),
            Ink
        );
}
