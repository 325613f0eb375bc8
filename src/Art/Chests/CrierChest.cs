/*
 * Draws the crier's crate as the separate pieces that Chest asks for: box, lid, latch and lining.
 * Box, lid and lining share the middle of the rim as 0,0, and the lid reaches down to 6, so it
 * hides the seam when DrawClosed lays it over the box. The latch is drawn about its own middle and
 * put in place last, by latchPlace.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chests;

/// <summary>The crate that a crier stands on, with his bill nailed to it. He talked himself right out of his shoes.</summary>
internal sealed class CrierChest : Chest
{
    private static readonly Tone pine = "#E0B679",
        paleBoard = "#EDCB96",
        shoe = "#7A4433",
        bill = "#FBF1DA";
    private static readonly SKColor print = SKColor.Parse("#B8473C");
    private static readonly Shape box = "-114,0! 114,0! 112,110! -112,110!",
        lid = "-125,6! -124,-22 -118,-26 118,-26 124,-22 125,6!";

    public override string name => "crier";
    /// <summary>
    /// At 26 the bill reaches from 8 above the rim to 65 below it. Its nail, 29 above the bill's
    /// middle, therefore sits in the lid while the paper hangs down over the box.
    /// </summary>
    public override SKPoint latchPlace => new(0, 26);

    public override void DrawBox(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(box, pine, 12, 4, 0, inside: () =>
                {
                    // One paler board across the pine makes the front look like three boards. The
                    // two gaps drawn next repeat its upper and lower edge, so change them
                    // together.
                    ink.Fill("-116,37! 116,39! 116,74! -116,75!", paleBoard.Colour);
                    foreach (string gap in (string[])["-116,37! 116,39!", "-116,75! 116,74!"])
                        ink.Line(gap, 4.4f, pine.Fold.Mix(Palette.Ink, .6f));
                    ink.Strokes(
                        2.2f,
                        pine.Fold,
                        "-84,17 -60,21 -38,16",
                        "44,22 62,18 84,23",
                        "-80,56 -62,52 -44,57",
                        "48,55 66,60 82,55",
                        "-60,93 -30,97 -4,92",
                        "26,95 52,91 78,96"
                    );
                    ink.Fill("92,0! 130,0! 130,120! 88,114!", pine.Shadow, .6f);
                    // Drawn after the boards and their grain, so that the shadow under the rim
                    // darkens them too.
                    ink.Fill(Shapes.Box(-120, 0, 240, 9), Palette.Ink, .28f);
                });
                // Strap sets each nail in the middle of its share of the length: three over 110
                // units stand at about 18, 55 and 92.
                foreach (float x in (float[])[-98, 98])
                    Strap(ink, box, x, 22, 0, 110, paleBoard, 3);
            },
            Ink
        );

    public override void DrawLid(Pen pen)
    {
        // The shoes come before the lid because their soles reach down to about -22, while the
        // lid's top is at -26. The lid covers that last part, and the shoes seem to stand on it.
        pen.Placed(-40, -24, () => DrawShoe(pen), 1, -4);
        pen.Placed(40, -24, () => DrawShoe(pen), 1, 3, mirrored: true);
        pen.Inked(ink => ink.Surface(lid, paleBoard, 8, 3, 0, inside: () =>
                {
                    ink.Line("-126,-9! 126,-8!", 3.2f, pine.Fold.Mix(Palette.Ink, .5f));
                    ink.Strokes(2.2f, pine.Fold, "-90,-17 -60,-15 -34,-18", "30,-16 58,-18 84,-15", "-60,1 -34,-2 -8,1", "24,0 50,2 76,-1");
                }), Ink);
        foreach (float x in (float[])[-108, 108])
            Rivet(pen, x, -9, Iron);
    }

    /// <summary>The crier's bill, which keeps the crate shut. Nobody has read to the end of it.</summary>
    public override void DrawLatch(Pen pen)
    {
        pen.Inked(ink => ink.Surface("-34,-32! 33,-34! 35,34! 22,39 4,34 -14,38 -35,35!", bill, 5, 2, 0, inside: () =>
                {
                    ink.Fill(Shapes.Star(0, -12, 9, 13, 7.5f), print);
                    foreach (string line in (string[])["-22,9! 22,8!", "-22,17! 16,16!", "-22,25! 20,24!"])
                        ink.Line(line, 3, bill.Fold.Mix(Palette.Ink, .4f));
                }), 3);
        Rivet(pen, 0, -29, Iron, 3.4f);
    }

    protected override void DrawLining(Pen pen) =>
        pen.Inked(ink => ink.Surface("-118,4! -123,-84! 123,-84! 118,4!", paleBoard.Towards(Palette.Ink, .16f), 8, 2, 0, inside: () =>
                {
                    // The dark back leaves a frame of 15 to 16 units at the top and sides.
                    ink.Fill("-102,10! -107,-69! 107,-69! 102,10!", pine.Fold);
                    foreach (float y in (float[])[-48, -22])
                        ink.Line($"-108,{y}! 108,{y}!", 3, pine.Fold.Mix(Palette.Ink, .5f));
                    ink.Glow(0, 10, 112, 80, light, .75f);
                }), Ink);

    /// <summary>A shoe from the side, its toe to the left.</summary>
    private static void DrawShoe(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface(
                    "M-36,0 C-38,-12 -30,-18 -16,-20 C-6,-22 -2,-28 -2,-42 L24,-44 C27,-30 28,-14 27,0 Z",
                    shoe,
                    6,
                    2.4f,
                    2.4f,
                    inside: () => ink.Brush("-28,-10 -18,-14 -8,-15", 3, shoe.Light)
                );
                // The sole is laid over the bottom of the upper. Its lower edge steps from 2 up to
                // -1 in front of the heel, which leaves an arch.
                ink.Surface("M-37,-5 L29,-5 L29,2 L10,2 L8,-1 L-36,2 Z", shoe.Towards(Palette.Ink, .45f), 2, 0, 2);
                ink.Line("-12,-22! 0,-17!", 2.6f, bill.Colour);
                ink.Line("-7,-27! 4,-22!", 2.6f, bill.Colour);
            },
            3
        );
}
