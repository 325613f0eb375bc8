/*
 * Draws the larger, more detailed pictures that mark out one spell from another, as named pieces
 * run through their delegates with the caller's pen. Most are stacked by hand from back to front:
 * glow or tail, inked body, then lights and small details. The group of mushrooms draws the single
 * mushroom at four sizes, and the bell comes from ThingIcons, enlarged 2.1 times and moved up by
 * 34. For what stands, y is 0 at the foot and negative above it.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Fields.Effects;

/// <summary>
/// The effects that belong to a single spell, and by which players know it. Those that fly are drawn flying to the right; the rest stand on
/// their foot.
/// </summary>
internal static class SignEffects
{
    private static readonly SKColor iron = SKColor.Parse("#A9B4C8"),
        gold = SKColor.Parse("#FFD25A"),
        pale = SKColor.Parse("#FFF8DC");

    public static readonly EffectPiece[] All =
    [
        new("comet", Comet),
        new("meteor", Meteor),
        new("acorn", Acorn),
        new("anchor", Anchor),
        new("mushrooms", Mushrooms),
        new("air bubble", AirBubble),
        new("bell", pen => pen.Placed(0, -34, () => ThingIcons.DrawBell(pen), 2.1f)),
        new("banner", Banner),
    ];

    public static void Mushroom(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("-7,-22! 7,-22! 9,0! -9,0!", "#F3E6C8", 3, 0, 0);
                // The cap follows the stem and hides its top: the stem reaches up to -22, while
                // the underside of the cap lies between -20 and -14.
                ink.Surface("-25,-20! -20,-38 0,-46 20,-38 25,-20! 0,-14", "#D4532F", 5, 3, 0);
            },
            2.4f
        );
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-10, -32, 4), (4, -38, 3.4f), (13, -27, 4), (-1, -24, 3)])
            pen.Dot(x, y, size, SKColor.Parse("#FFF3DC"));
    }

    private static void Comet(Pen pen)
    {
        pen.Glow(0, 0, 62, 62, gold, .75f, .2f);
        // Three tails run from the left to x = 0 and draw together towards their far ends, as y is
        // halved there. The first goes from -84,-8.5 through -42,-13.6 to 0,-17.
        foreach ((float y, float length, float width) in ((float, float, float)[])[(-17, 84, 9), (0, 124, 15), (17, 92, 9)])
            pen.Streak($"{-length},{y * .5f} {-length * .5f},{y * .8f} 0,{y}", width, SKColor.Parse("#F0A030").Faded(.9f), pale, 1, .1f);
        // The star has to follow the tails, because it hides their blunt ends at x = 0.
        pen.Body(((Shape)Shapes.Star(0, 0, 5, 37, 17.5f)).Turned(14), gold, SKColor.Parse("#D08A2A"), 7, 2.6f);
        pen.Brush("-13,-5 -7,-13 0,-18", 5, pale);
    }

    private static void Meteor(Pen pen)
    {
        pen.Glow(0, 0, 88, 74, SKColor.Parse("#FF9A3A"), .75f, .2f);
        pen.Body(
            "-130,-6! -84,-22 -96,-40! -40,-40 0,-44 36,-24 44,4 30,34 -4,44 -44,38 -104,36! -80,18 -128,14! -92,4",
            Palette.Fire,
            SKColor.Parse("#C23A22"),
            8,
            2.6f
        );
        pen.Fill("-84,-8! -44,-16 -56,-28! -10,-34 26,-20 34,4 22,26 -6,34 -58,26! -36,12", SKColor.Parse("#FFC93F"));
        // The rock sits at the right end of the fire, from -26 to 34, with flames trailing back to
        // -130. It is drawn over both layers of fire.
        pen.Body("-22,-10 -12,-26 8,-30 26,-20 34,2 24,22 4,30 -14,24 -26,8", SKColor.Parse("#6E4A52"), SKColor.Parse("#452C42"), 8, 2);
        pen.Line("-12,-8! 0,-2! 4,-18!", 3.4f, SKColor.Parse("#FFB040"));
        // This crack starts at 0,-2, the bend of the one before, so the two read as one forked
        // crack.
        pen.Line("0,-2! 8,12! 22,8!", 3.4f, SKColor.Parse("#FFB040"));
    }

    private static void Acorn(Pen pen)
    {
        pen.Body("-2,-21 18,-18 36,-6! 44,0! 36,6! 18,18 -2,21", SKColor.Parse("#C98A45"), SKColor.Parse("#8E5530"), 6, 2.4f);
        pen.Brush("6,-11 18,-10 28,-5", 4, SKColor.Parse("#F0C88A"));
        // The cap covers the back of the nut, and at 26 against 21 from the middle it juts out
        // over it on both sides.
        pen.Body(
            "2,-26 -14,-24 -26,-10 -30,-4! -40,-6! -40,4! -30,5! -26,12 -14,24 2,26! 6,0",
            SKColor.Parse("#7A5234"),
            SKColor.Parse("#53341F"),
            6,
            2.4f
        );
        foreach ((float x, float y) in ((float, float)[])[(-6, -14), (-16, -6), (-5, 0), (-16, 8), (-6, 14)])
            pen.Dot(x, y, 2.4f, SKColor.Parse("#B08050"));
    }

    /// <summary>An anchor whose arms are in the ground already.</summary>
    private static void Anchor(Pen pen)
    {
        pen.Inked(
            ink =>
            {
                ink.Surface("-6,-112! 6,-112! 7,-8! -7,-8!", iron, 4, 0, 0);
                ink.Surface("-28,-96! 28,-96! 28,-85! -28,-85!", iron, 3, 0, 0);
                // The arms come last in the group, so they cover the lower end of the shank at -8
                // and run into one piece with it.
                ink.Surface(
                    "-58,-50! -34,-40! -40,-34! -24,-14 0,-8! 24,-14 40,-34! 34,-40! 58,-50! 58,-20 32,6 0,14! -32,6 -58,-20",
                    iron,
                    7,
                    3,
                    0
                );
            },
            2.8f
        );
        // The ring has radius 12 about -124, so its middle line meets the top of the shank at
        // -112. It is outside the Inked call and brings its own ink: 12 wide under 6.5 leaves 2.75
        // on either side, close to the 2.8 of the rest.
        pen.Line(Shapes.Oval(0, -124, 12), 12, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(0, -124, 12), 6.5f, SKColor.Parse("#C9D2E0"), closed: true);
    }

    private static void Mushrooms(Pen pen)
    {
        // The list runs from the highest foot to the lowest, -16 to 10, and the sizes grow with
        // it. Nearer mushrooms are thus larger and drawn over those behind; keep that order when
        // adding one.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-14, -16, .7f), (40, -9, .85f), (-42, -2, 1), (10, 10, 1.2f)])
            pen.Placed(x, y, () => Mushroom(pen), size);
    }

    private static void Banner(Pen pen)
    {
        pen.Body("-5,-148! 5,-148! 5,0! -5,0!", Palette.WoodLight, Palette.Wood, 3, 2.4f);
        // The cloth begins at 5, the right edge of the pole, and its free end is notched back to
        // 80.
        pen.Body(
            "5,-142! 34,-148 62,-138 92,-144! 80,-112 92,-82! 62,-76 34,-86 5,-80!",
            SKColor.Parse("#F6ECDA"),
            SKColor.Parse("#C9B8B4"),
            8,
            2.4f
        );
        pen.Fill("26,-98! 22,-126! 33,-116! 42,-132! 51,-116! 62,-126! 58,-98!", SKColor.Parse("#D9A441"));
        // The knob goes on last and overlaps the pole's top at -148 by 4.
        pen.Body("0,-170! 9,-156 0,-144! -9,-156", gold, SKColor.Parse("#D08A2A"), 3, 2.2f);
    }

    /// <summary>An air bubble with room for one fighter.</summary>
    private static void AirBubble(Pen pen)
    {
        // The middle is 74 above the foot and the half height 84, so the bubble spans -158 to 10
        // and closes a little below the feet.
        Shape skin = Shapes.Oval(0, -74, 70, 84);
        pen.Fill(skin, SKColor.Parse("#7FD8F0"), .34f);
        // Blue 6 wide under pale 2.8 leaves a rim of 1.6 on each side, which keeps the thin bubble
        // visible on light ground.
        pen.Line(skin, 6, SKColor.Parse("#2F7FD1").Faded(.9f), closed: true);
        pen.Line(skin, 2.8f, SKColor.Parse("#E4FAFF"), closed: true);
        pen.Brush("-52,-92 -44,-122 -18,-144", 9, SKColors.White.Faded(.85f), .1f, .1f);
        pen.Dot(-54, -72, 4.6f, SKColors.White.Faded(.8f));
        pen.Brush("54,-52 44,-26 24,-8", 5, SKColor.Parse("#BFF0FF").Faded(.8f), .1f, .1f);
    }
}
