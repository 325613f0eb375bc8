/*
 * Draws equipment, keepsakes and other belongings around the centre 0,0, each method painting from
 * back to front so that later parts hide the joints of earlier ones. The table gives them names,
 * and its delegates do their work when a caller supplies a pen. Thin curved parts such as handles
 * and chains are stroked twice, wide in ink and then narrow in colour, which gives them an
 * outline. The public drawings are open to the other icon classes, and the sword, the helmet, the
 * hourglass, the horseshoe and the spellbook are reused there.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Icons;

/// <summary>Icons of what heroes wear and hold, and of other things that a player can own.</summary>
internal static class ThingIcons
{
    /// <summary>
    /// The sword needs a lambda for its angle and size; the other entries are methods that take the
    /// pen alone.
    /// </summary>
    public static readonly Icon[] All =
    [
        new("hat", DrawHelmet),
        new("mail", DrawMail),
        new("weapon", pen => DrawSword(pen, 45, 1)),
        new("second weapon", DrawDagger),
        new("amulet", DrawAmulet),
        new("belt", DrawBelt),
        new("ring", DrawRing),
        new("scroll", DrawScroll),
        new("spellbook", DrawSpellbook),
        new("gift", DrawGift),
        new("bag", DrawBag),
        new("hourglass", DrawHourglass),
        new("cup", DrawCup),
        new("flag", DrawFlag),
        new("map", DrawMap),
        new("letter", DrawLetter),
        new("bell", DrawBell),
        new("note", DrawNote),
        new("potion", DrawPotion),
        new("pawn", DrawPawn),
        new("jar", DrawJar),
        new("tag", DrawTag),
        new("horseshoe", DrawHorseshoe),
    ];

    /// <summary>
    /// Parts are laid out upright and then turned together. The size is multiplied by .92 because
    /// the blade and the pommel reach 21 units from the centre: at size 1 that becomes 19.3.
    /// </summary>
    public static void DrawSword(Pen pen, float degrees, float size) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                // The guard spans y 5 to 10 and follows the blade, which ends at 6, and the grip,
                // which starts at 9, so it covers both ends.
                pen.Pieces(
                    ("-4,6! -4,-15! 0,-21! 4,-15! 4,6!", Steel),
                    (Shapes.Box(-2.2f, 9, 4.4f, 9), Leather),
                    (Shapes.Box(-10, 5, 20, 5, 2), Gold),
                    (Shapes.Oval(0, 18, 3), Gold)
                );
                // The bright half of the blade depends on the sign of the angle: left for a
                // positive turn, right for zero or less. Two swords crossed at -45 and 45 are
                // therefore lit as mirror images. The highlight stops at y 5, the upper edge of
                // the guard, because it is painted after it.
                pen.Fill(degrees > 0 ? "-4,5! -4,-15! 0,-21! 0,5!" : "4,5! 4,-15! 0,-21! 0,5!", SKColor.Parse("#F4F7FA"));
            },
            size * .92f,
            degrees
        );

    /// <summary>A horseshoe hangs with its ends up, or the luck runs out.</summary>
    public static void DrawHorseshoe(Pen pen) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                // The outline goes down the outer edge from left to right and returns along the
                // inner edge, so iron and opening come from one closed shape.
                Shape iron =
                    "-8,-17! -16,-17! -18,-6 -16,6 -9,15 0,17.5 9,15 16,6 18,-6 16,-17! 8,-17! 9.4,-6 8,3 4.6,7 0,8.4 -4.6,7 -8,3 -9.4,-6";
                pen.Pieces((iron, Steel));
                pen.Brush("-14,-12 -14.4,-4 -12,5 -6,12", 2.2f, SKColors.White, .3f, .1f);
                // The nail holes are listed in mirrored pairs, three on each arm, and must follow
                // the steel and the shine to stay visible.
                foreach (
                    (float x, float y) in ((float, float)[])[(-12.6f, -9), (-12.2f, 0), (-7.4f, 9), (7.4f, 9), (12.2f, 0), (12.6f, -9)]
                )
                    pen.Dot(x, y, 1.7f, Palette.Ink);
            },
            degrees: 8
        );

    private static void DrawDagger(Pen pen) =>
        pen.Placed(
            1,
            -1,
            () =>
            {
                pen.Pieces(
                    ("-4.6,3! -5,-9! 0,-17! 5,-9! 4.6,3!", Steel),
                    (Shapes.Box(-2.6f, 6, 5.2f, 8), Violet),
                    ("-11,2 -8,7! 8,7! 11,2 0,4", Gold),
                    (Shapes.Oval(0, 15, 3.4f), Gold)
                );
                // The angle is fixed here, so one bright half is enough, unlike in DrawSword. It
                // ends at y 3, just above the middle of the guard at 4.
                pen.Fill("-5,-9! 0,-17! 0,3! -4.6,3!", SKColor.Parse("#F4F7FA"));
            },
            degrees: -40
        );

    public static void DrawHelmet(Pen pen)
    {
        // The plume comes first so that the steel hides its root. The steel's outline has a notch
        // between x 0 and 4, from y 6 down to its lower edge.
        pen.Pieces(
            ("M3,-10 C3,-18 -5,-21 -12,-16 C-17,-12 -17,-3 -13,2 C-13,-4 -9,-9 -2,-8 Z", Red),
            ("M-9,1 C-10,-9 -5,-13 2,-13 C9,-13 13,-9 13,1 L12,11 C8,15 5,16 4,15 L4,6 L0,6 L0,15 C-3,16 -6,14 -9,10 Z", Steel)
        );
        // The dark slit ends at 4,6 and 0,6, the upper corners of that notch, so eye slit and
        // notch read as one opening.
        pen.Fill("M-7,1 Q2,-2 11,1 L10,5 L4,6 L0,6 L-6,5 Z", Palette.Ink);
        // The same curve is stroked 4.4 wide in ink and 2.4 wide in gold, leaving one unit of
        // outline above and below.
        pen.Line("M-9,-2 Q2,-6 13,-2", 4.4f, Palette.Ink);
        pen.Line("M-9,-2 Q2,-6 13,-2", 2.4f, Gold.Colour);
    }

    private static void DrawMail(Pen pen)
    {
        Shape body = "M-8,-14 L-15,-9 L-16,1 L-9,1 L-9,15 Q0,18 9,15 L9,1 L16,1 L15,-9 L8,-14 Q0,-6 -8,-14 Z";
        pen.Pieces((body, Steel));
        // These folds start at the armpits, 9 units from the middle, where the outline turns from
        // sleeve to side.
        pen.Line("-9,1! -8,-6!", 1.6f, Steel.Fold);
        pen.Line("9,1! 8,-6!", 1.6f, Steel.Fold);
        pen.Fill("M0,-5 L6,-1 L4,6 L0,9 L-4,6 L-6,-1 Z", Red.Colour);
        // The emblem's outline repeats the path of its fill, so both have to be edited together.
        // The path ends in Z and thus closes itself.
        pen.Line("M0,-5 L6,-1 L4,6 L0,9 L-4,6 L-6,-1 Z", 1.2f, Palette.Ink);
    }

    private static void DrawAmulet(Pen pen)
    {
        Shape chain = Shapes.Oval(0, -5.6f, 10.4f, 9.6f);
        // The ink is shifted by .4 and .6 against the chain, so the outline is heavier at the
        // lower right: about 2.8 units below the gold and 1.6 above it at the bottom of the loop.
        pen.Line(chain.Moved(.4f, .6f), 7, Palette.Ink);
        pen.Line(chain, 2.6f, Gold.Colour);
        // The pendant starts at y -3 and covers the lowest part of the chain, which reaches down
        // to 4.
        pen.Pieces(("0,-3! 9,5! 0,17! -9,5!", Gold));
        pen.Piece("0,1! 5,5.6! 0,12! -5,5.6!", "#3FB5A0", 1.2f);
        pen.Dot(-1.4f, 5, 1.3f, SKColors.White);
    }

    private static void DrawBelt(Pen pen)
    {
        pen.Pieces(("M-17,-5 Q0,1 17,-5 L17,5 Q0,12 -17,5 Z", Leather), (Shapes.Box(-7, -7, 14, 15, 3), Gold));
        // Shadow and ink line share one rectangle and stand for the hole in the buckle. They
        // follow the gold because nothing is really cut out.
        pen.Fill(Shapes.Box(-3.4f, -3, 6.8f, 7.4f, 1), Leather.Shadow);
        pen.Line(Shapes.Box(-3.4f, -3, 6.8f, 7.4f, 1), 1.3f, Palette.Ink);
        // The prong starts in the middle of the hole and ends at x 6, beyond the hole's edge at
        // 3.4, so that it rests on the frame. It has to come after the edge it crosses.
        pen.Line("0,.6! 6,.6!", 2, Gold.Light);
        pen.Dot(-12, 1, 1.3f, Palette.Ink);
        pen.Dot(12, 1, 1.3f, Palette.Ink);
    }

    private static void DrawRing(Pen pen)
    {
        // Ink 10 wide lies under gold 4.6 wide, with the same slight shift as the amulet's chain.
        // The stone is drawn later and hides the top of the band.
        pen.Line(Shapes.Oval(.4f, 6.6f, 8.6f), 10, Palette.Ink);
        pen.Line(Shapes.Oval(0, 6, 8.6f), 4.6f, Gold.Colour);
        pen.Line("-8,3 -5,-1 0,-2.6", 1.6f, Gold.Light);
        pen.Pieces(("-7,-11! -4,-16! 4,-16! 7,-11! 0,-2!", Red));
        pen.Fill("-4,-16! 4,-16! 2,-11! -2,-11!", SKColor.Parse("#FFB8B4"));
    }

    private static void DrawScroll(Pen pen)
    {
        Tone roll = SKColor.Parse("#E0BF86");
        // The sheet runs from y -14 to 12, and the rolls cover it down to -10 and from 9 on, so
        // its ends seem to wind into them.
        pen.Pieces(
            (Shapes.Box(-10, -14, 20, 26), Sheet),
            (Shapes.Box(-14, -17, 28, 7, 3.5f), roll),
            (Shapes.Box(-14, 9, 28, 7, 3.5f), roll)
        );
        // The first two lines of writing end at x 6 and the last one, the only one with y above 4,
        // at 2, like the short end of a paragraph.
        foreach (float y in (float[])[-5.5f, -.5f, 4.5f])
            pen.Line(Shapes.Angular(new(-6, y), new(y > 4 ? 2 : 6, y)), 2, SKColor.Parse("#8E5E48"));
    }

    public static void DrawSpellbook(Pen pen)
    {
        Tone cover = SKColor.Parse("#7A4AA8");
        // The pages reach x 14 and y 15, the cover 12 and 13. The two units left over at the right
        // and the bottom show as the edge of the paper.
        pen.Pieces((Shapes.Box(-12, -15, 26, 30, 2), Sheet), (Shapes.Box(-14, -16, 26, 29, 3), cover));
        pen.Line("-9,-15! -9,12!", 2, cover.Fold);
        pen.Piece(Shapes.Star(2, -2, 5, 7.4f, 3.2f), Gold, 1);
    }

    private static void DrawGift(Pen pen)
    {
        // The loops of the bow meet at 0,-7, one unit below the top of the lid at -8, so the lid,
        // drawn last, hides the point where they join.
        pen.Pieces(
            ("0,-7! -5,-16 -12,-14 -9,-8", Gold),
            ("0,-7! 5,-16 12,-14 9,-8", Gold),
            (Shapes.Box(-12, -2, 24, 18, 1), Red),
            (Shapes.Box(-15, -8, 30, 8, 2), Red)
        );
        // The ribbon runs from the top of the lid at y -8 to the foot of the box at 16, and so has
        // to follow both.
        pen.Fill(Shapes.Box(-3, -8, 6, 24), Gold.Colour);
        pen.Line("-3,-8! -3,16!", 1, Gold.Fold);
        pen.Line("3,-8! 3,16!", 1, Gold.Fold);
    }

    private static void DrawBag(Pen pen)
    {
        Shape handle = "M-6,-6 L-6,-11 Q-6,-15 -2,-15 L2,-15 Q6,-15 6,-11 L6,-6";
        // The handle's ends reach y -6 while the bag begins at -8, and the bag drawn after it
        // covers them. Ink of 7.4 under leather of 2.8 leaves 2.3 units on either side.
        pen.Line(handle, 7.4f, Palette.Ink);
        pen.Line(handle, 2.8f, Leather.Shadow);
        pen.Pieces(
            (Shapes.Box(-15, -8, 30, 22, 4), Leather),
            ("M-15,-6 Q-15,-8 -12,-8 L12,-8 Q15,-8 15,-6 L15,0 Q0,7 -15,0 Z", "#CF8E50"),
            (Shapes.Box(-3, -1, 6, 7, 1.4f), Gold)
        );
    }

    public static void DrawHourglass(Pen pen)
    {
        // The glass narrows from 9 units either side of the middle to 3 at y 0. The same shape
        // serves as the clip for the sand below.
        Shape glass = "M-9,-13 L9,-13 C9,-5 3,-3 3,0 C3,3 9,5 9,13 L-9,13 C-9,5 -3,3 -3,0 C-3,-3 -9,-5 -9,-13 Z";
        pen.Pieces((glass, "#DDF0F2"), (Shapes.Box(-13, -17, 26, 5.4f, 2), Wood), (Shapes.Box(-13, 11.6f, 26, 5.4f, 2), Wood));
        // The sand is one polygon: a filling above, a trickle 2 units wide and a heap that starts
        // at y 7. It reaches x 10, beyond the glass, and the clip trims its sides to the curve.
        pen.Within(glass, () => pen.Fill("M-10,-7 L10,-7 L1,2 L1,7 L10,12 L-10,12 L-1,7 L-1,2 Z", SKColor.Parse("#F2C04A")));
    }

    private static void DrawCup(Pen pen)
    {
        // The ears come first because their ends lie at the edge of the bowl, which must cover
        // them. The left one is the right one mirrored.
        foreach (int side in (int[])[-1, 1])
        {
            Shape ear = ((Shape)"9,-11 16,-11 15,-2 7,1").Scaled(side, 1);
            pen.Line(ear, 7, Palette.Ink);
            pen.Line(ear, 2.6f, Gold.Colour);
        }
        // The stem is drawn before foot and bowl, which hide its two ends: the foot starts at y
        // 10, above the stem's end at 12, and the bowl reaches down to 7, past its start at 5.
        pen.Pieces(
            ("-2.4,5! 2.4,5! 3,12! -3,12!", Gold),
            (Shapes.Box(-8, 10, 16, 6, 1.6f), Wood),
            ("-11,-15! 11,-15! 9,-2 0,7 -9,-2", Gold)
        );
        pen.Fill(Shapes.Star(0, -7, 5, 5, 2.2f), Gold.Light);
    }

    public static void DrawFlag(Pen pen)
    {
        // The cloth starts at x -9, exactly at the right edge of the pole, so moving the pole
        // means moving the path too.
        pen.Pieces(
            (Shapes.Box(-13, -16, 4, 33, 1.5f), Leather),
            ("M-9,-15 C-2,-18 5,-11 14,-14 L10,-6 L14,3 C5,6 -2,-1 -9,2 Z", "#3E8C8A")
        );
        pen.Fill(Shapes.Star(0, -6, 4, 5.4f, 2), SKColor.Parse("#F2CB6B"));
    }

    private static void DrawMap(Pen pen)
    {
        // The three panels share their edges at x -5 and 6, and the corners rise and fall in turn,
        // which makes the folds. The middle one has its own tone to set it apart.
        pen.Pieces(
            ("-16,-10! -5,-14! -5,11! -16,14!", Sheet),
            ("-5,-14! 6,-10! 6,14! -5,11!", "#E6CD98"),
            ("6,-10! 16,-14! 16,11! 6,14!", Sheet)
        );
        // Three dashes lead up to the red cross on the right panel. The cast turns each string
        // into a shape.
        foreach (Shape dash in (Shape[])["-12,7! -9,4!", "-7,2! -3,2!", "0,3! 3,0!"])
            pen.Line(dash, 2.2f, Palette.Ink);
        pen.Line("8,-7! 13,-1!", 2.8f, Red.Colour);
        pen.Line("13,-8! 8,0!", 2.8f, Red.Colour);
    }

    public static void DrawLetter(Pen pen)
    {
        pen.Pieces((Shapes.Box(-16, -10, 32, 22, 2), Sheet));
        pen.Line("-15,-9! 0,4! 15,-9!", 1.8f, SKColor.Parse("#9A6E54"));
        // The seal is a separate call because it has to cover the flap's point at 0,4, which is
        // drawn after the sheet.
        pen.Pieces((Shapes.Oval(0, 3.6f, 4.6f), Red));
    }

    public static void DrawBell(Pen pen)
    {
        // The clapper spans y 8 to 16 and the bell ends at 10, so drawing the bell second leaves
        // the lower 6 units in sight.
        pen.Pieces(
            (Shapes.Oval(0, 12, 4), Palette.BrassDark),
            ("M0,-16 C8,-16 9,-8 10,0 C11,5 13,7 15,10 L-15,10 C-13,7 -11,5 -10,0 C-9,-8 -8,-16 0,-16 Z", Gold)
        );
        pen.Brush("-6,-1 -5,-7 -2,-11", 2.6f, Gold.Light);
    }

    private static void DrawNote(Pen pen) =>
        pen.Pieces(
            ("M-5,9 L-5,-13 L12,-16 L12,6 L8,6 L8,-7 L-1,-5 L-1,9 Z", Violet),
            (Shapes.Oval(-6, 10, 5.6f, 4.6f), Violet),
            (Shapes.Oval(7, 7, 5.6f, 4.6f), Violet)
        );

    public static void DrawPotion(Pen pen)
    {
        Shape flask = "M-3.6,-13 L3.6,-13 L3.6,-6 C11,-3 13,3 12,9 Q10,16 0,16 Q-10,16 -12,9 C-13,3 -11,-3 -3.6,-6 Z";
        pen.Pieces((flask, "#F6DADA"), (Shapes.Box(-5.6f, -17, 11.2f, 6, 1.6f), Leather));
        // The clip is the flask at .86, moved down a little, which leaves a strip of glass between
        // liquid and outline. The liquid's path runs out to x 18 and y 20, and its wavy top is the
        // part that shapes the picture.
        pen.Within(flask.Scaled(.86f).Moved(0, .7f), () => pen.Fill("M-18,0 Q-6,4 2,0 Q10,-3 18,1 L18,20 L-18,20 Z", Palette.Health));
        pen.Dot(-5, 6, 2, SKColors.White.Faded(.8f), 3);
    }

    /// <summary>A pawn carved from wood, with a helmet.</summary>
    public static void DrawPawn(Pen pen)
    {
        // Parts are stacked from the foot up, and each of the upper ones covers the join beneath
        // it: the head reaches down to y -2.4, over the collar that starts at -5. The helmet ends
        // at -9, above the eyes at -6.6.
        pen.Pieces(
            (Shapes.Box(-12, 11, 24, 6.4f, 2.4f), Wood),
            ("M-4,-3 L4,-3 C4,4 6,8 9,12 L-9,12 C-6,8 -4,4 -4,-3 Z", Wood),
            (Shapes.Box(-7.4f, -5, 14.8f, 4.4f, 2), Wood),
            (Shapes.Oval(0, -9, 6.6f), SKColor.Parse("#C08A5C")),
            ("M-8.6,-9 C-8.6,-19 8.6,-19 8.6,-9 Z", Steel)
        );
        pen.Dot(-2.4f, -6.6f, 1, Palette.Ink);
        pen.Dot(2.4f, -6.6f, 1, Palette.Ink);
        pen.Line("-5,-12 -3,-15 0,-16", 1.5f, SKColors.White);
    }

    /// <summary>An empty jar with its cloth tied on.</summary>
    public static void DrawJar(Pen pen)
    {
        pen.Pieces(
            (
                "M-10,-6 C-13,-3 -13,0 -13,3 L-13,12 C-13,16 -11,17 -8,17 L8,17 C11,17 13,16 13,12 L13,3 C13,0 13,-3 10,-6 Z",
                SKColor.Parse("#CFE6E4")
            ),
            ("M-11,-9 C-9,-16 9,-16 11,-9 L14,-3 L9,-4.6 L5,-2 L0,-4.4 L-5,-2 L-9,-4.6 L-14,-3 Z", Red)
        );
        // The pale cord follows the cloth because it lies across it, at the height where the cloth
        // narrows before it flares out over the jar.
        pen.Line("-10.4,-8.4 0,-6.6 10.4,-8.4", 2, Sheet.Colour);
        pen.Line("-10,2 -10,11", 2, SKColors.White);
        pen.Piece(Shapes.Box(-6, 2, 12, 9.6f, 1.4f), Sheet, 1.2f);
        // The five points draw a capital M, which fits on the label between y 2 and 11.6.
        pen.Line("-3,9.4! -3,4.4! 0,7.4! 3,4.4! 3,9.4!", 1.4f, Palette.Ink);
    }

    /// <summary>The tag of a cloakroom.</summary>
    private static void DrawTag(Pen pen)
    {
        // The ring comes before the tag: it reaches down to y -8.4, and the tag's upper edge at -9
        // covers its lowest part, so the tag seems to hang from it.
        pen.Line(Shapes.Oval(0, -13, 4.6f), 5.4f, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(0, -13, 4.6f), 2, Gold.Light, closed: true);
        pen.Pieces(("M-8,-9 L8,-9 C14,-9 17,-4 17,4 C17,12 14,17 8,17 L-8,17 C-14,17 -17,12 -17,4 C-17,-4 -14,-9 -8,-9 Z", Gold));
        // This single stroke writes the figure 2: an arch, a slant to the lower left and a flat
        // foot.
        pen.Line("M-5,0 C-5,-6 5,-6 5,0 C5,4 -2,7 -5,11 L6,11", 3.4f, Palette.Ink);
    }
}
