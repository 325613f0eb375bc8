/*
 * Draws faces for the races, tools for the classes and emblems for the kindreds, in coordinates
 * centred on 0,0 with y growing downwards and reaching roughly 18 units each way. The table pairs
 * a name with a drawing method, and nothing is painted until a caller runs that delegate with a
 * pen. Later strokes cover earlier ones, so the order of calls inside a method is part of the
 * picture. Kindred entries share one round shield and hand it their sign as a delegate, while the
 * faces share one routine for eyes. RuleSigns picks entries from this table by the start of their
 * names and also calls some of the drawings directly.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Icons;

/// <summary>Icons of races by their faces, of classes by their tools, and of peoples by their emblem on a round shield.</summary>
internal static class PeopleIcons
{
    /// <summary>
    /// The prefixes "race " and "kindred ", with their space, are a contract: RuleSigns selects by
    /// them, so an entry added or renamed under either prefix also changes the set of battle signs.
    /// The emblems need a lambda because DrawEmblem takes a colour and a sign besides the pen. Two
    /// names may share a drawing, as "race undead" and "skull" do.
    /// </summary>
    public static readonly Icon[] All =
    [
        new("race orc", DrawOrc),
        new("race human", DrawHuman),
        new("race elf", DrawElf),
        new("race undead", DrawSkull),
        new("class tank", DrawTank),
        new("class dd", DrawAxe),
        new("class support", DrawHorn),
        new("class nuker", DrawStaff),
        new("class healer", DrawHealer),
        new("kindred feat", pen => DrawEmblem(pen, Palette.Feat, DrawLeaf)),
        new("kindred nomads", pen => DrawEmblem(pen, Palette.Nomads, DrawSun)),
        new("kindred damned", pen => DrawEmblem(pen, Palette.Damned, DrawAntlers)),
        new("kindred champions", pen => DrawEmblem(pen, Palette.Champions, DrawCrown)),
        new("kindred wise", pen => DrawEmblem(pen, Palette.Wise, DrawEye)),
        new("hero", ThingIcons.DrawHelmet),
        new("heroes", DrawFamily),
        new("skull", DrawSkull),
    ];

    /// <summary>A family: an orc, an elf and a human.</summary>
    public static void DrawFamily(Pen pen)
    {
        // The orc and the elf overlap in the middle: at .56 an ear tip at 18 lands 10.1 from the
        // centre, so the orc ends near x 1.5 and the elf begins near -1.5. The human comes last
        // and larger, which covers that overlap and puts him in front.
        pen.Placed(-8.6f, -4, () => DrawOrc(pen), .56f);
        pen.Placed(8.6f, -4, () => DrawElf(pen), .56f);
        pen.Placed(0, 6, () => DrawHuman(pen), .68f);
    }

    public static void DrawOrc(Pen pen)
    {
        Tone skin = SKColor.Parse("#8DB05A");
        // Ears go before the head, because their inner ends at x 9 lie inside the face and have to
        // vanish beneath it.
        pen.Pieces(
            ("-9,-4! -18,-8! -12,4!", skin),
            ("9,-4! 18,-8! 12,4!", skin),
            ("-11,-6 -6,-15 6,-15 11,-6 12,6 7,14 -7,14 -12,6", skin)
        );
        // Each brow falls from y -5 at the temple to -2 near the nose, and this inward slope gives
        // the scowl.
        pen.Line("-9,-5! -1.6,-2!", 3, Palette.Ink);
        pen.Line("9,-5! 1.6,-2!", 3, Palette.Ink);
        DrawEyes(pen, 5.2f, 0);
        pen.Line("-6,8.4! 6,8.4!", 2, Palette.Ink);
        // The tusks are written for the right side, and a scale of -1 on x mirrors them to the
        // left. They follow the mouth line because they must cover its ends at y 8.4. The cast
        // gives the bracketed list a type, which foreach can't infer by itself.
        foreach (int side in (int[])[-1, 1])
            pen.Piece(((Shape)"4,9! 6,2! 8.6,9!").Scaled(side, 1), Bone, 1.2f);
    }

    private static void DrawHuman(Pen pen)
    {
        Tone skin = SKColor.Parse("#F0BE90"),
            hair = SKColor.Parse("#8A5430");
        // Hair is split in two around the face: the mass behind it comes first, reaching x 14
        // where the face stops at 10, and the fringe comes last so that it lies on the forehead.
        pen.Pieces(
            ("-14,-2 -12,-14 0,-17 12,-14 14,-2 12,8 -12,8", hair),
            ("-10,-5 0,-9 10,-5 10,6 5,14 -5,14 -10,6", skin),
            ("-11,-4! -9,-12 0,-14 9,-12 11,-4! 3,-7 -4,-9", hair)
        );
        DrawEyes(pen, 4.6f, 1.4f);
        pen.Brush("-3.6,8.6 0,10 3.6,8.6", 1.8f, SKColor.Parse("#9A4A44"));
    }

    private static void DrawElf(Pen pen)
    {
        Tone skin = SKColor.Parse("#F6D2AE"),
            hair = SKColor.Parse("#E8C560");
        // The order runs from back to front: ears, face, then hair, whose lower edge frames the
        // forehead.
        pen.Pieces(
            ("-8,-2! -18,-12! -12,6!", skin),
            ("8,-2! 18,-12! 12,6!", skin),
            ("-10,-5 0,-9 10,-5 9,6 0,15 -9,6", skin),
            ("-11,0! -11,-11 0,-17 11,-11 11,0! 6,-7 0,-10! -6,-7", hair)
        );
        DrawEyes(pen, 4.4f, 1);
        pen.Fill("0,-16! 4,-12! 0,-8! -4,-12!", Green.Colour);
        // The outline repeats the points of the fill above, so change both together. It has to be
        // closed, or the side from the last corner back to the first stays without ink.
        pen.Line("0,-16! 4,-12! 0,-8! -4,-12!", 1.1f, Palette.Ink, closed: true);
        pen.Brush("-2.6,9 0,10 2.6,9", 1.6f, SKColor.Parse("#A85A50"));
    }

    public static void DrawSkull(Pen pen)
    {
        // The jaw comes before the cranium, which then hides the top of the jaw and leaves its
        // lower part showing.
        pen.Pieces(("-6,7! 6,7! 6,15! -6,15!", Bone), ("-14,-3 -10,-14 0,-17 10,-14 14,-3 11,7 0,9 -11,7", Bone));
        pen.Dot(-5.4f, -1, 4, Palette.Ink, 4.4f);
        pen.Dot(5.4f, -1, 4, Palette.Ink, 4.4f);
        pen.Fill("0,3! 2.2,7! -2.2,7!", Palette.Ink);
        // Two short lines at x -2.6 and 2.6 split the jaw, 12 units wide, into three teeth of
        // roughly equal width.
        foreach (float x in (float[])[-2.6f, 2.6f])
            pen.Line(Shapes.Angular(new(x, 9), new(x, 14)), 1.5f, Palette.Ink);
    }

    private static void DrawTank(Pen pen)
    {
        // One outline serves twice: at full size for the wood and at .84 for the steel band, so
        // the band follows any change to the shape of the shield.
        Shape outline = "-13,-16! 13,-16! 14,4 8,13 0,17! -8,13 -14,4";
        pen.Pieces((outline, Wood));
        pen.Line(outline.Scaled(.84f), 3, Steel.Colour, closed: true);
        pen.Line("0,-15! 0,14!", 3.4f, Steel.Colour);
        pen.Line("-12,-2! 12,-2!", 3.4f, Steel.Colour);
        // The boss sits at 0,-2, exactly where the two steel bars cross, and is drawn last to hide
        // the crossing.
        pen.Pieces((Shapes.Oval(0, -2, 4.6f), Gold));
    }

    private static void DrawAxe(Pen pen) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                // The shaft comes first and spans x -2.4 to 2.4. The blades start at -2 and 2, so
                // they overlap it by .4 and leave no gap between wood and steel.
                pen.Pieces(
                    (Shapes.Box(-2.4f, -16, 4.8f, 34, 2), Wood),
                    ("-2,-13! -9,-16 -15,-15! -17,-6 -15,3! -9,0 -2,-2!", Steel),
                    ("2,-12! 8,-13! 8,-4! 2,-3!", Steel)
                );
                pen.Brush("-14.6,-14 -16,-6 -14.6,2", 2, SKColors.White, .6f, .6f);
            },
            .96f,
            32
        );

    public static void DrawHorn(Pen pen)
    {
        // The tube takes one width for each of its five points, from 4 at the mouthpiece to 15 at
        // the bell. The dark oval, 16 wide, is centred on the last point and so covers the open
        // end.
        Shape horn = Shapes.Tube("15,12 4,14 -6,8 -11,-2 -11,-12", 4, 6.4f, 9, 12, 15);
        pen.Pieces((horn, Bone), (Shapes.Oval(-11, -12, 8, 3.6f), "#6E4A3A"));
        pen.Line("-16,0! -7,-3!", 2.6f, Gold.Colour);
        pen.Line("2,17! 4,10!", 2.6f, Gold.Colour);
        pen.Brush("4,-10 9,-6 9,0", 2.6f, Gold.Colour);
        pen.Brush("8,-15 15,-8 15,2", 2.6f, Gold.Colour);
    }

    private static void DrawStaff(Pen pen) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                // Everything is drawn upright around x 0 and tilted as a whole by Placed, so parts
                // can be moved here without working out the angle.
                pen.Pieces(
                    (Shapes.Box(-2, -5, 4, 25, 2), Wood),
                    ("-8,-3 -4,-7! 4,-7! 8,-3 0,0", Gold),
                    (Shapes.Star(0, -11, 8, 10.6f, 5.6f), Palette.Fire)
                );
                pen.Dot(0, -11, 4, SKColor.Parse("#FFE08A"));
            },
            .96f,
            30
        );

    public static void DrawHealer(Pen pen)
    {
        // The cross is one closed outline with arms 8 wide and 22 long, so no inner edges show
        // where the arms meet.
        pen.Pieces(
            (Shapes.Oval(0, 0, 15), Palette.Paper),
            ("M-4,-11 L4,-11 L4,-4 L11,-4 L11,4 L4,4 L4,11 L-4,11 L-4,4 L-11,4 L-11,-4 L-4,-4 Z", "#4FA867")
        );
    }

    /// <summary>
    /// Radii of 15.6 and 12.6 leave a gold rim 3 units wide around the coloured field. The sign is
    /// painted last at its own size and nothing here clips it, so a sign drawn much larger would
    /// spill over the rim.
    /// </summary>
    private static void DrawEmblem(Pen pen, SKColor colour, Action<Pen> sign)
    {
        pen.Pieces((Shapes.Oval(0, 0, 15.6f), Gold));
        pen.Piece(Shapes.Oval(0, 0, 12.6f), colour, 1.4f);
        sign(pen);
    }

    private static void DrawLeaf(Pen pen)
    {
        pen.Fill("-7,8! -9,-2 -2,-8 9,-9! 8,3 1,8", Palette.Cream);
        // The vein takes a shade of the very colour that the table gives to this emblem's field,
        // as do the core in DrawSun and the iris in DrawEye. Changing the field colour of a
        // kindred in the table therefore means changing its sign too.
        pen.Line("-8,9! 5,-5!", 1.8f, Palette.Feat.Shaded());
    }

    private static void DrawSun(Pen pen)
    {
        pen.Fill(Shapes.Star(0, 0, 8, 10.6f, 5.4f), Palette.Cream);
        pen.Dot(0, 0, 3.4f, Palette.Nomads.Shaded());
    }

    private static void DrawAntlers(Pen pen)
    {
        // The beam starts at x 0, so the drawn half and its mirror image meet at 0,9 and read as
        // one pair.
        foreach (int side in (int[])[-1, 1])
        {
            pen.Line(((Shape)"0,9 4,3 8,-3 7,-10").Scaled(side, 1), 2.8f, Palette.Cream);
            pen.Line(((Shape)"4.6,2 4,-3 2.4,-7").Scaled(side, 1), 2.4f, Palette.Cream);
        }
    }

    private static void DrawCrown(Pen pen)
    {
        pen.Fill("-9,4! -9.6,-7! -4.4,-2! 0,-9.4! 4.4,-2! 9.6,-7! 9,4!", Palette.Cream);
        // The band starts at y 5.6 while the crown ends at 4, and the field shows through the gap
        // of 1.6 as a dividing line.
        pen.Fill(Shapes.Box(-9, 5.6f, 18, 3), Palette.Cream);
    }

    private static void DrawEye(Pen pen)
    {
        pen.Fill("-10.6,0! -4,-6 4,-6 10.6,0! 4,6 -4,6", Palette.Cream);
        pen.Dot(0, 0, 4, Palette.Wise.Shaded());
        pen.Dot(-1.2f, -1.4f, 1.3f, SKColors.White);
    }

    /// <summary>
    /// The distance is measured from the middle of the face to one eye, not between the eyes: 5.2
    /// puts them at x -5.2 and 5.2.
    /// </summary>
    private static void DrawEyes(Pen pen, float apart, float y)
    {
        foreach (int side in (int[])[-1, 1])
        {
            pen.Dot(apart * side, y, 2.1f, Palette.Ink, 2.7f);
            // The shift of -.7 is added after mirroring, so both glints sit at the upper left of
            // their pupils: for 5.2 they fall at x -5.9 and 4.5. Multiplying it by the side would
            // make the light come from two directions.
            pen.Dot(apart * side - .7f, y - .9f, .8f, SKColors.White);
        }
    }
}
