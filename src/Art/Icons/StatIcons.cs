/*
 * Draws the symbols of the heroes' stats around the centre 0,0, from back to front, with shared
 * tones for metal and cloth. The table lists them by name, but several drawings are also called
 * directly: RuleSigns puts them on wood, and PlaceIcons uses the shield for its duel. Compound
 * pictures are put together from simpler ones, such as the armor from the shield and a star, or
 * the attack from two swords of ThingIcons.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using static Viruzurive.Art.Icons.IconPen;

namespace Viruzurive.Art.Icons;

/// <summary>Icons of the heroes' stats.</summary>
internal static class StatIcons
{
    public static readonly Icon[] All =
    [
        new("vitality", DrawVitality),
        new("might", DrawMight),
        new("regeneration", DrawRegeneration),
        new("intelligence", DrawIntelligence),
        new("luck", DrawLuck),
        new("dexterity", DrawDexterity),
        new("speed", DrawSpeed),
        new("armor", DrawArmor),
        new("attack", DrawAttack),
        new("range", DrawRange),
        new("experience", DrawExperience),
        new("level up", DrawLevelUp),
    ];

    private static void DrawVitality(Pen pen)
    {
        pen.Placed(0, .6f, () => ElementIcons.Health(pen), .88f);
        // One closed outline makes the cross, with arms 5.2 wide and 16 long, so that the fill
        // shows no seams.
        Shape cross = "M-2.6,-8 L2.6,-8 L2.6,-2.6 L8,-2.6 L8,2.6 L2.6,2.6 L2.6,8 L-2.6,8 L-2.6,2.6 L-8,2.6 L-8,-2.6 L-2.6,-2.6 Z";
        pen.Fill(cross, Palette.Cream);
    }

    /// <summary>Might: a bent arm with its fist up.</summary>
    public static void DrawMight(Pen pen)
    {
        Tone skin = SKColor.Parse("#E8A873");
        // The upper arm comes first and the fist second, so the fist overlaps the forearm. The
        // strokes after them mark the muscle and the gaps between fingers.
        pen.Pieces(
            ("-15,5 -14,-6 -9,-10! -2,-9! -2,-2 3,-4 10,-3 16,3! 16,14! 4,15 -9,14", skin),
            ("-12,-8 -12,-14 -7,-17 0,-16 2,-12 0,-8 -6,-6", skin)
        );
        pen.Brush("-3,2 4,-1 11,3", 2, skin.Fold, .2f, .1f);
        pen.Line("-7,-16.5! -7,-12!", 1.3f, skin.Fold);
        pen.Line("-3,-16.5! -3,-12!", 1.3f, skin.Fold);
    }

    public static void DrawRegeneration(Pen pen)
    {
        // An outer arc of radius 14.2 runs one way, the arrowhead follows, and an inner arc of
        // radius 9 runs back the other way. That leaves a band 5.2 wide and an open middle for the
        // small health sign.
        Shape arrow = "M-12.6,6.6 A14.2,14.2 0 1 1 8.6,11.4 L12,15.6 L1,16.4 L2.4,5 L5.4,8.2 A9,9 0 1 0 -8,4 Z";
        pen.Pieces((arrow, Green));
        pen.Placed(0, 0, () => ElementIcons.Health(pen), .36f);
    }

    /// <summary>Intelligence: a hat of the wise.</summary>
    public static void DrawIntelligence(Pen pen)
    {
        Tone cloth = SKColor.Parse("#4A6FD0");
        // The brim lies over the foot of the cone, and the golden band after it covers the line
        // where they join.
        pen.Pieces(("-10,8! -4,-8 2,-15 11,-16! 7,-9 9,0 10,8!", cloth), ("-17,9 -8,5 0,8 9,5 17,8 10,14 0,15.6 -11,14", cloth));
        pen.Brush("-9.4,6 0,8.4 9.6,5.4", 3.4f, SKColor.Parse("#F2CB6B"), .9f, .9f);
        pen.Fill(Shapes.Star(2, -2.4f, 5, 4.6f, 2), SKColor.Parse("#FFF0BE"));
    }

    public static void DrawLuck(Pen pen)
    {
        Shape leaf = "0,0! -7,-4 -8,-11 -3,-13.6 0,-10.6! 3,-13.6 8,-11 7,-4";
        Tone green = SKColor.Parse("#4FA34C");
        Shape stem = Shapes.Tube("0,2 3,9 9,15", 2.4f, 3.2f, 3.6f);
        // The leaf has its base at 0,0, so turning by 45, 135, 225 and 315 degrees keeps the four
        // bases together. The move to 0,-2 has to come after the turn, or the bases would drift
        // apart.
        Shape[] leaves = [.. Enumerable.Range(0, 4).Select(i => leaf.Turned(45 + i * 90).Moved(0, -2))];
        // The ink for the stem and leaves goes down in one step before any colour. Inking leaf by
        // leaf would lay the dark edge of one over the green of its neighbour.
        pen.Silhouette(Ink, [stem, .. leaves]);
        pen.Piece(stem, green);
        foreach (Shape one in leaves)
            pen.Piece(one, green, 1.3f);
        // The dot lies on the point where the leaves meet and covers the joint.
        pen.Dot(0, -2, 2, SKColor.Parse("#D4F0A8"));
    }

    /// <summary>A feather: what is light is hard to hit.</summary>
    public static void DrawDexterity(Pen pen)
    {
        Tone plume = new("#F4F0E4", "#A9B8D0", "#FFFFFF", "#7C88A4");
        // The quill runs up to 4,-6, well inside the plume, which comes second and leaves the
        // lower end bare.
        pen.Pieces(
            (Shapes.Tube("-15,16! -8,7! 4,-6!", 2, 2.4f, 2), Leather),
            ("-9,8! -12,0 -6,-10 5,-16 15,-16! 15,-6 9,4! 5,4! 4,8 -2,10", plume)
        );
        pen.Brush("-12,12 -2,0 11,-12", 2, SKColor.Parse("#7C88A4"), .9f, .1f, .2f);
        pen.Line("6,4! 1,1!", 1.4f, SKColor.Parse("#7C88A4"));
        pen.Line("-9,-4! -5,1!", 1.4f, SKColor.Parse("#7C88A4"));
    }

    public static void DrawSpeed(Pen pen) => pen.Pieces(("3,-17! -11,3! -2,3! -6,17! 11,-5! 2,-5! 8,-17!", SKColor.Parse("#FFD23E")));

    public static void DrawArmor(Pen pen)
    {
        DrawShield(pen, Blue.Colour);
        pen.Fill(Shapes.Star(0, -1, 4, 7, 2.6f), Palette.Cream);
    }

    public static void DrawShield(Pen pen, SKColor colour)
    {
        // The field is the outline at .68, so the steel rim keeps the same form: the corner at x
        // 14 comes in to 9.5. The field's ink line is drawn after its colour to stay on top.
        Shape outline = "M-14,-13 Q0,-18 14,-13 C16,2 11,12 0,17 C-11,12 -16,2 -14,-13 Z",
            field = outline.Scaled(.68f);
        pen.Pieces((outline, Steel));
        pen.Piece(field, colour);
        pen.Line(field, 1.4f, Palette.Ink);
    }

    public static void DrawAttack(Pen pen)
    {
        // Equal and opposite angles cross the swords at the centre, and the second lies on top.
        ThingIcons.DrawSword(pen, -45, .84f);
        ThingIcons.DrawSword(pen, 45, .84f);
    }

    public static void DrawRange(Pen pen)
    {
        pen.Pieces((Shapes.Oval(-1, 1, 14.5f), Palette.Cream));
        pen.Line(Shapes.Oval(-1, 1, 10.4f), 3.6f, Red.Colour);
        pen.Dot(-1, 1, 4, Red.Colour);
        // The shaft is drawn in two passes with the feathers in between: wide ink first, then the
        // narrow wood over both. This leaves 1.5 units of ink on either side, and the wood runs on
        // across the feathers.
        pen.Line("-1,1! 11,-11!", 5.4f, Palette.Ink);
        pen.Pieces(("9,-9! 9,-14! 14,-18! 14,-14! 18,-14! 14,-9!", Blue));
        pen.Line("-1,1! 11,-11!", 2.4f, SKColor.Parse("#E8B06A"));
    }

    private static void DrawExperience(Pen pen) => pen.Pieces((Shapes.Star(0, .8f, 5, 16.4f, 7.8f), Gold));

    private static void DrawLevelUp(Pen pen) => pen.Pieces(("0,-16! 14,-2! 6.4,-2! 6.4,15! -6.4,15! -6.4,-2! -14,-2!", Green));
}
