/*
 * Draws the wooden chest from a few flat boards: a body in one tone, a fill in the other for the
 * neighbouring board, then seams, grain and shade over both. Box and lid repeat this scheme, and
 * their straps sit at the same x, so they read as one strap when the chest is shut. The class sets
 * neither light nor latchPlace and takes both from Chest.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chests;

/// <summary>The wooden chest, nailed together from the remains of a fence. One board hasn't noticed yet, and sprouts.</summary>
internal sealed class WoodenChest : Chest
{
    private static readonly Tone board = "#B97E4A",
        paleBoard = "#CB9259",
        leather = "#7C4A36",
        leaf = "#7FB04E";
    /// <summary>
    /// No side is quite straight or level. The fills and seams below follow these slants with
    /// numbers of their own, so a change to an outline has to be carried into them.
    /// </summary>
    private static readonly Shape box = "-112,-2! 114,0! 107,112! -105,110!",
        lid = "-122,5! -121,-38 -96,-66 -42,-74 40,-75 98,-64 122,-36 123,6!";

    public override string name => "wood";

    public override void DrawBox(Pen pen) =>
        pen.Inked(
            ink =>
            {
                foreach (int side in (int[])[-1, 1])
                    ink.Surface(Shapes.Box(side * 84 - 15, 100, 30, 19, 4), board.Towards(Palette.Ink, .25f), 5, 0, 2.4f);
                ink.Surface(box, board, 12, 0, 0, inside: () =>
                {
                    // The pale middle board is this one fill. Its edges run from 34 to 37 and from
                    // 72 to 76, and the two seams that follow cover them, so board and seams must
                    // move together.
                    ink.Fill("-116,34! 118,37! 116,76! -116,72!", paleBoard.Colour);
                    foreach (
                        (string seam, float width) in ((string, float)[])
                            [("-114,34! 0,36! 116,37!", 3.4f), ("-112,72! 10,75! 114,77!", 3.4f)]
                    )
                        ink.Line(seam, width, board.Fold.Mix(Palette.Ink, .4f));
                    // Two strokes of grain for each of the three boards, kept clear of the seams:
                    // y 13 to 23, 50 to 60 and 90 to 97.
                    ink.Strokes(
                        2.2f,
                        board.Fold,
                        "-60,14 -30,18 6,13",
                        "30,22 52,19 78,23",
                        "-66,56 -20,50 -8,56",
                        "18,60 50,54 66,60",
                        "-50,94 -20,90 8,96",
                        "26,92 44,97 60,92"
                    );
                    ink.Line(Shapes.Oval(42, 55, 7, 4), 2, board.Fold);
                    // Shade on the right and under the lid goes over boards, seams and grain
                    // alike. The straps come after it and keep their full colour.
                    ink.Fill("100,0! 130,0! 126,120! 94,114!", board.Shadow, .75f);
                    ink.Fill("-116,-4! 118,-2! 118,9! -116,7!", Palette.Ink, .28f);
                });
                foreach (float x in (float[])[-78, 80])
                    Strap(ink, box, x, 22, 0, 112, leather);
            },
            Ink
        );

    public override void DrawLid(Pen pen)
    {
        // The sprout is drawn before the lid, so that it seems to grow out from behind: its stem
        // starts at 92,-50, well inside the lid's outline, and ends above it at 106,-80.
        pen.Placed(92, -58, () => pen.Inked(
                ink =>
                {
                    ink.Brush("0,8! 4,-8 14,-22", 5, leaf.Shadow, .9f, .5f, .2f);
                    ink.Leaf(26, 20, 205, 12, -20, leaf, 4, 2);
                    ink.Leaf(20, 16, 110, 8, -12, leaf, 4, 2);
                },
                2.8f
            ));
        pen.Inked(
            ink =>
            {
                ink.Surface(lid, paleBoard, 13, 4, 0, inside: () =>
                {
                    // The lid starts out pale and its lower part is painted over in the darker
                    // tone. The seam after it runs along the same edge, through 0,-37, and hides
                    // the joint.
                    ink.Fill("-130,-32! 0,-37! 130,-31! 130,10! -130,10!", board.Colour);
                    ink.Line("-126,-32! 0,-37! 126,-31!", 3.4f, board.Fold.Mix(Palette.Ink, .4f));
                    ink.Strokes(
                        2.2f,
                        board.Fold,
                        "-52,-56 -20,-60 14,-55",
                        "22,-50 44,-54 62,-49",
                        "-58,-14 -24,-20 -12,-14",
                        "14,-12 40,-18 60,-11"
                    );
                    ink.Fill("104,-80! 134,-60! 134,10! 106,10!", board.Shadow, .7f);
                });
            },
            Ink
        );
        foreach (float x in (float[])[-78, 80])
            Strap(pen, lid, x, 22, -70, 6, leather, 1);
    }

    public override void DrawLatch(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("-16,-24! 16,-24! 15,12 0,22 -15,12", leather, 5, 2.4f, 2.4f);
                // The peg is 48 wide and the leather tab 32, so it sticks out by 8 at either side
                // and seems to hold the tab.
                ink.Surface(Shapes.Box(-24, -8, 48, 12, 6), paleBoard.Towards(SKColors.White, .2f), 4, 2, 2.4f);
            },
            3
        );

    protected override void DrawLining(Pen pen) =>
        pen.Inked(
            ink =>
                ink.Surface(
                    "-113,4! -119,-40 -118,-80 -80,-108 0,-114 80,-108 118,-80 119,-40 113,4!",
                    board.Towards(Palette.Ink, .16f),
                    8,
                    0,
                    0,
                    inside: () =>
                    {
                        ink.Fill("-99,10! -104,-70 -70,-92 0,-98 70,-92 104,-70 99,10!", board.Fold);
                        // The joints fan out a little towards the top, as the lid's sides do: the
                        // one at 60 ends at 61.8, while the middle ones hardly lean.
                        foreach (float x in (float[])[-60, -20, 20, 60])
                            ink.Line($"{x},6! {x * 1.03f},-98!", 3, board.Fold.Mix(Palette.Ink, .5f));
                        ink.Glow(0, 10, 112, 92, light, .75f);
                    }
                ),
            Ink
        );
}
