/*
 * Draws the guild's trunk in the pieces that Chest puts together, with the middle of the rim at
 * 0,0 for all but the latch. Box and lid are separate drawings that must meet when shut, so their
 * straps share the same places and width. Within each piece the order of drawing decides what lies
 * on top: canvas, then ribs, then fittings and straps.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chests;

/// <summary>A trunk that somebody left in a cloakroom, ribs, straps and all. Whoever packed it forgot a glove.</summary>
internal sealed class GuildChest : Chest
{
    private static readonly Tone canvas = "#3F7A5C",
        rib = "#C08A54",
        leather = "#8A5236",
        glove = "#F6EEDF";
    private static readonly Shape box = "-118,0! 118,0! 116,110! -116,110!",
        lid = "M-125,7 L-125,-22 C-118,-56 -70,-68 0,-68 C70,-68 118,-56 125,-22 L125,7 Z";

    public override string name => "guild";
    protected override SKColor light => SKColor.Parse("#FFE9B0");
    public override SKPoint latchPlace => new(0, 2);

    public override void DrawBox(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(box, canvas, 13, 4, 0, inside: () =>
                {
                    ink.Strokes(2.2f, canvas.Fold.Faded(.6f), "-46,24 -30,27 -16,24", "20,52 36,55 48,52", "-40,78 -24,80 -14,78");
                    foreach (float y in (float[])[36, 88])
                        ink.Surface(Shapes.Box(-120, y, 240, 12), rib, 3, 1.6f, 2.4f, alone: false);
                    ink.Fill(Shapes.Box(-120, 0, 240, 9), Palette.Ink, .28f);
                });
                // The corner fittings go out to 120 and down to 112, a little past the box at 116
                // and 110, so that they seem to wrap around its corners.
                foreach (int side in (int[])[-1, 1])
                {
                    ink.Surface(((Shape)"90,112! 90,92 98,84 120,84! 120,112!").Scaled(side, 1), Gold, 5, 2.4f, 2.4f);
                    Rivet(ink, side * 106, 98, Gold, 4);
                }
                // With 0 nails Strap draws only the band. The places at 62 and the width of 20
                // match the straps in DrawLid, so that they run on as one when the trunk is shut.
                foreach (float x in (float[])[-62, 62])
                    Strap(ink, box, x, 20, 0, 110, leather, 0);
                // The glove begins 3 units above the rim. DrawClosed draws the lid afterwards,
                // down to 7, which covers the glove's upper end, so that it looks pinched in the
                // trunk.
                ink.Surface(
                    "M74,-3 L104,-3 L105,16 C108,22 108,34 104,40 C101,44 97,42 97,37 C97,46 94,52 90,52 C86,52 84,47 84,42 C82,48 77,48 76,43 C74,36 75,24 74,14 Z",
                    glove,
                    5,
                    1.6f,
                    2.4f
                );
                foreach (string seam in (string[])["84,42 85,34 85,26", "97,37 96,30 95,25"])
                    ink.Line(seam, 1.8f, glove.Fold);
            },
            Ink
        );

    public override void DrawLid(Pen pen)
    {
        pen.Inked(ink => ink.Surface(lid, canvas, 11, 4, 0, inside: () =>
                {
                    foreach (
                        string strip in (string[])
                            [
                                "M-128,-22 C-60,-30 60,-30 128,-22 L128,-11 C60,-19 -60,-19 -128,-11 Z",
                                "M-112,-48 C-50,-57 50,-57 112,-48 L116,-38 C54,-47 -54,-47 -116,-38 Z",
                            ]
                    )
                        ink.Surface(strip, rib, 3, 1.6f, 2.4f, alone: false);
                    ink.Brush("-40,-61 -20,-63 2,-63", 3.4f, canvas.Light);
                }), Ink);
        foreach (float x in (float[])[-62, 62])
        {
            // The band is given the lid's height, from -66 to 7, and Strap clips it to the lid, so
            // its upper end follows the vault.
            Strap(pen, lid, x, 20, -66, 7, leather, 0);
            // The same frame is drawn twice, so 1.4 units of ink remain on each side of the gold.
            // At 24 wide, it stands out 2 units on each side of the strap.
            pen.Line(Shapes.Box(x - 12, -10, 24, 15, 3), 5.6f, Palette.Ink, closed: true);
            pen.Line(Shapes.Box(x - 12, -10, 24, 15, 3), 2.8f, Gold.Colour, closed: true);
        }
    }

    /// <summary>The latch is the cloakroom's tag, the first that was ever given out.</summary>
    public override void DrawLatch(Pen pen)
    {
        // The ring comes before the tag, whose upper edge covers the ring's lowest part, so that
        // the tag seems to hang from it.
        pen.Line(Shapes.Oval(0, -14, 8), 6.4f, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(0, -14, 8), 3, Gold.Light, closed: true);
        pen.Inked(
            ink =>
                ink.Surface(
                    "M-15,-8 L15,-8 C26,-8 32,0 32,12 C32,26 26,34 15,34 L-15,34 C-26,34 -32,26 -32,12 C-32,0 -26,-8 -15,-8 Z",
                    Gold,
                    6,
                    2.4f,
                    0
                ),
            3
        );
        pen.Line("-7,7! 2,0! 2,26!", 5.4f, Palette.Ink);
        pen.Line("-7,26! 10,26!", 4.4f, Palette.Ink);
    }

    protected override void DrawLining(Pen pen) =>
        pen.Inked(
            ink => ink.Surface("M-118,4 L-125,-50 C-122,-92 -80,-106 0,-106 C80,-106 122,-92 125,-50 L118,4 Z", rib, 8, 2, 0, inside: () =>
                {
                    Shape lining = "M-102,10 L-109,-46 C-104,-78 -70,-91 0,-91 C70,-91 104,-78 109,-46 L102,10 Z";
                    ink.Surface(lining, leather.Towards(Palette.Ink, .3f), 8, 0, 2.4f, alone: false, inside: () =>
                    {
                        // Eleven seams stand 22 units apart at the bottom and 20 at the top, so
                        // they lean together: the outermost goes from 110 in to 100.
                        for (int i = -5; i <= 5; i++)
                            ink.Line($"{i * 22},12! {i * 20},-96!", 2.2f, leather.Fold);
                        // The glow comes last, so that it lights the seams as well as the leather.
                        ink.Glow(0, 10, 112, 90, light, .75f);
                    });
                }),
            Ink
        );
}
