/*
 * Holds drawings of hats, hair and other headgear that go over a finished head. The public methods
 * share the signature that DressedHead takes for its dress, so they can be handed to it directly
 * and must keep that shape. They hold no state: what they draw depends on the dyes and on fixed
 * colours and points. The wheel comes as a back and a front half, and the porter's cap has a
 * version for the view from behind, while Weave and Candle are helpers for the others.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>Things that heroes wear on their heads when they are not at work.</summary>
internal static class HeadDresses
{
    private static readonly Tone petals = "#F4A6BE",
        straw = "#E5C168";

    /// <summary>
    /// Draws nothing, for a DressedHead that needs no new thing on top. Its dress is called without
    /// a null check, so something has to be passed.
    /// </summary>
    public static void Nothing(Pen pen, Dyes dyes) { }

    /// <summary>A sun hat for the beach, as wide as its owner.</summary>
    public static void SunHat(Pen pen, Dyes dyes)
    {
        // The brim goes first and the crown stands on it, hiding the brim's upper edge.
        pen.Surface("-122,-76! -96,-96 -40,-112 10,-116 66,-112 112,-94 132,-70! 70,-84 6,-90 -60,-86", straw, 9, 4, inside: () =>
            Weave(pen, -120, 130, -118, -70)
        );
        pen.Surface("-46,-104! -42,-140 -16,-160 10,-162 38,-156 56,-136 60,-102! 20,-110 -12,-110", straw, 13, 4, inside: () =>
        {
            // The ribbon follows the weave, or the straw would show through it.
            Weave(pen, -50, 64, -166, -100);
            pen.Line("-54,-116 4,-120 66,-114", 14, dyes.Cloth.Colour);
        });
    }

    /// <summary>A cook's hat, puffed up with steam.</summary>
    public static void Toque(Pen pen, Dyes dyes)
    {
        pen.Surface(
            "-50,-136 -80,-158 -70,-196 -36,-200 -16,-226 22,-212 52,-220 82,-188 74,-156 50,-134! 0,-128",
            dyes.Linen,
            16,
            5,
            inside: () => pen.Strokes(3, dyes.Linen.Fold, "-34,-138 -40,-168 -34,-190", "0,-134 -4,-174 2,-202", "34,-138 44,-170 40,-196")
        );
        // The band covers the lower end of the puffed part, which reaches down to about y -128.
        pen.Surface("-54,-104! -54,-142! 0,-132 54,-142! 54,-104! 2,-96", dyes.Linen, 8, 3);
    }

    /// <summary>Plaits that stand out to both sides, as if their wearer had just had a good idea.</summary>
    public static void Plaits(Pen pen, Dyes dyes)
    {
        // One plait is drawn, pointing to positive x, and used twice. Side 1 puts it at x 48; side
        // -1 puts it at -40 and mirrors it, so the two stand evenly about x 4.
        foreach (int side in (int[])[-1, 1])
            pen.Placed(
                4 + side * 44,
                -78,
                () =>
                {
                    pen.Surface("62,-26! 96,-44! 90,-22! 100,-4! 66,-10!", dyes.Hair, 5, line: 2.6f);
                    // The knots run from the tip inwards and grow, so each lies over the one
                    // further out. The ribbon comes last and hides where the tuft meets the first
                    // knot.
                    foreach ((float x, float y, float size) in ((float, float, float)[])[(50, -16, 14), (34, -10, 17), (14, -4, 19)])
                        pen.Surface(Shapes.Oval(x, y, size, size * .82f), dyes.Hair, 6, 2, 2.6f);
                    pen.Surface("56,-32! 68,-30! 68,-6! 56,-4!", dyes.Cloth, 3, line: 2.4f);
                },
                mirrored: side < 0
            );
    }

    /// <summary>
    /// Draws one flower at each place in the list, scaled by the third number. The first six and
    /// the next six are mirror images about x 3 (-84 pairs with 90, -36 with 42), so change them in
    /// pairs. The last three lie across the top.
    /// </summary>
    public static void Blossoms(Pen pen, Dyes dyes)
    {
        foreach (
            (float x, float y, float size) in ((float, float, float)[])
                [
                    (-84, -164, 1),
                    (-90, -208, .9f),
                    (-62, -232, 1.1f),
                    (-36, -222, .9f),
                    (-56, -186, 1.2f),
                    (-46, -152, .8f),
                    (90, -164, 1),
                    (96, -208, .9f),
                    (68, -232, 1.1f),
                    (42, -222, .9f),
                    (62, -186, 1.2f),
                    (52, -152, .8f),
                    (-30, -128, 1),
                    (4, -136, 1.1f),
                    (38, -126, .9f),
                ]
        )
            pen.Placed(
                x,
                y,
                () =>
                {
                    // Five petals stand 72 degrees apart, starting straight up: the first is at
                    // 0,-9.4 and the second at about 8.9,-2.9. They overlap near the middle, which
                    // the yellow dot then covers.
                    for (int i = 0; i < 5; i++)
                    {
                        (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 5);
                        pen.Surface(Shapes.Oval(sin * 9.4f, -cos * 9.4f, 8.4f), petals, 3, 2, 1.6f);
                    }
                    pen.Dot(0, 0, 5, SKColor.Parse("#F2C53D"));
                },
                size
            );
    }

    /// <summary>Hair piled up into a tower. It took four hours and a ladder.</summary>
    public static void TowerOfHair(Pen pen, Dyes dyes)
    {
        Tone hair = dyes.Hair;
        pen.Surface(
            "-66,-66! -78,-104 -58,-146 -66,-190 -40,-236 4,-248 52,-236 76,-192 64,-148 84,-106 74,-62! 40,-86 4,-94 -34,-86",
            hair,
            18,
            5,
            inside: () =>
                pen.Strokes(
                    3.4f,
                    hair.Fold,
                    "-60,-88 0,-118 70,-92",
                    "-56,-128 2,-152 62,-130",
                    "-56,-172 4,-192 62,-172",
                    "-36,-216 8,-226 46,-214"
                )
        );
        // Two curls hang below the right corner of the tower, each with a smaller oval drawn
        // inside it as its coil.
        foreach ((float x, float y) in ((float, float)[])[(70, -48), (74, -22)])
            pen.Surface(Shapes.Oval(x, y, 15, 16), hair, 6, 2, 2.6f, inside: () => pen.Line(Shapes.Oval(x, y, 6), 2.4f, hair.Fold));
        pen.Surface("-2,-168! -44,-192 -48,-150! -4,-160! 34,-142 38,-186!", dyes.Cloth, 6, 3, 2.6f);
        // The gold knot sits where the two halves of the bow meet, so it has to come after them.
        pen.Surface(Shapes.Oval(-2, -166, 9), dyes.Gold, 3, 2, 2.4f);
    }

    /// <summary>A lighthouse's lamp, worn as a hat.</summary>
    public static void Lamp(Pen pen, Dyes dyes)
    {
        // The glow goes first so that the lamp stands in front of it.
        pen.Glow(4, -180, 90, 70, SKColor.Parse("#FFE27A"), .55f);
        pen.Surface("-34,-200! 42,-200! 36,-146! -28,-146!", "#FFE88A", 8, 5, inside: () =>
        {
            pen.Dot(4, -174, 13, SKColors.White);
            foreach (int x in (int[])[-12, 20])
                pen.Line($"{x},-204! {x},-140!", 4, dyes.Lining.Colour);
        });
        // The roof and the base overlap the glass by 4 at each end and hide its edges, so they
        // come after it.
        pen.Surface("-46,-196! -24,-218 4,-238 32,-218 54,-196!", dyes.Cloth, 8, 4);
        pen.Surface(Shapes.Oval(4, -240, 8), dyes.Gold, 3, 2);
        pen.Surface("-50,-150! 58,-150! 52,-134! -44,-134!", dyes.Lining, 5, 3);
    }

    /// <summary>A knitted cap with ear flaps.</summary>
    public static void EarFlaps(Pen pen, Dyes dyes)
    {
        Tone wool = dyes.Lining;
        // The flaps go on before the cap, which covers their tops; the linen band then covers the
        // edge of the cap.
        foreach (int side in (int[])[-1, 1])
            pen.Surface(side < 0 ? "-62,-96! -34,-96! -34,-46 -46,-22 -62,-44" : "42,-96! 70,-96! 70,-44 56,-22 42,-46", wool, 7, 3);
        pen.Surface("-64,-84! -62,-122 -34,-150 4,-156 42,-150 70,-122 72,-84! 4,-96", wool, 14, 4, inside: () =>
        {
            // Five rows of knitting, 13 apart from y -150 to -98, each a zigzag 8 deep.
            for (int y = -150; y < -96; y += 13)
                pen.Line($"-64,{y}! -46,{y + 8}! -28,{y}! -10,{y + 8}! 8,{y}! 26,{y + 8}! 44,{y}! 62,{y + 8}! 74,{y}!", 2.6f, wool.Fold);
        });
        pen.Surface("-66,-100! 4,-112 74,-100! 74,-78! 4,-90 -66,-78!", dyes.Linen, 6, 3);
        pen.Surface(Shapes.Oval(4, -168, 21, 20), dyes.Linen, 8, 4);
    }

    /// <summary>A high hat that has seen better heads.</summary>
    public static void PatchedHat(Pen pen, Dyes dyes)
    {
        pen.Surface("-42,-92! -40,-140 -54,-204! -20,-214 34,-212 72,-198! 56,-140 58,-100! 10,-90", dyes.Cloth, 16, 5, inside: () =>
        {
            // The patch and its stitching use the same four points, so change both. The line has
            // to be closed, or the last side would stay unstitched.
            pen.Fill("-34,-170! 0,-176! 4,-142! -30,-138!", dyes.Lining.Colour);
            pen.Line("-34,-170! 0,-176! 4,-142! -30,-138!", 2.6f, dyes.Linen.Colour, closed: true);
            pen.Line("-50,-108 6,-104 66,-114", 15, dyes.Lining.Colour);
        });
        pen.Surface("24,-200! 40,-226! 52,-220! 48,-196!", dyes.Linen, 4, 2, 2.6f); // the lid is open
    }

    /// <summary>A yellow folding rule.</summary>
    public static void FoldingRule(Pen pen, Dyes dyes)
    {
        Tone wood = "#F2C53D";
        (int X, int Y)[] joints = [(34, -92), (62, -190), (86, -120), (118, -206)];
        // Starts at 1 because each piece of the rule joins a joint to the one before it: four
        // joints make three pieces.
        for (int i = 1; i < joints.Length; i++)
        {
            ((int x1, int y1), (int x2, int y2)) = (joints[i - 1], joints[i]);
            pen.Surface(Shapes.Tube($"{x1},{y1}! {x2},{y2}!", 13, 13), wood, 4, 2, inside: () =>
            {
                // Seven marks per piece, at .1, .23 and so on up to .88 of the way, whatever its
                // length. On the first piece the first mark is at about 32.8,-101.8. The 4 taken
                // from x shifts the marks off the centre line.
                for (float at = .1f; at < 1; at += .13f)
                    pen.Dot(x1 + (x2 - x1) * at - 4, y1 + (y2 - y1) * at, 1.9f, Palette.Ink);
            });
        }
        // The rivets wait until all the pieces are drawn, since a later piece would cover the
        // rivet on the end of an earlier one.
        foreach ((int x, int y) in joints)
            pen.Stud(x, y, 4, dyes.Steel.Colour);
    }

    /// <summary>The back half of the wheel with candles that hung over Jost's tables.</summary>
    public static void WheelBehind(Pen pen, Dyes dyes)
    {
        // Ends close to where the front half begins, so that the two read as one ring. Given to
        // DressedHead as behind, it is painted under the head in front, and from behind over the
        // head but still before the front half. Its candles are shorter, 22 against 26, as they
        // are further off.
        pen.Surface("-96,-122! -70,-142 6,-152 82,-142 108,-122! 80,-128 6,-136 -68,-128", dyes.Leather, 4, 2);
        foreach ((int x, int y) in ((int, int)[])[(-56, -142), (68, -142)])
            Candle(pen, dyes, x, y, 22);
    }

    /// <summary>The front half of the wheel, with fresh candles.</summary>
    public static void Wheel(Pen pen, Dyes dyes)
    {
        pen.Surface("-100,-126! -70,-108 6,-98 82,-108 112,-126! 110,-106 80,-88 6,-78 -68,-88 -98,-106", dyes.Leather, 8, 3, inside: () =>
            pen.Strokes(2.6f, dyes.Leather.Fold, "-92,-112 -60,-98 6,-88", "30,-88 70,-96 104,-112")
        );
        foreach ((int x, int y) in ((int, int)[])[(-64, -98), (6, -88), (76, -98)])
            pen.Stud(x, y, 4.4f, dyes.Steel.Colour);
        // These candles come after the rim so that they stand in front of it.
        foreach ((int x, int y) in ((int, int)[])[(-92, -120), (104, -120), (-34, -106), (46, -106)])
            Candle(pen, dyes, x, y, 26);
    }

    /// <summary>
    /// Draws a candle with its foot at x, y. Wax and flame are measured from high, so the flame
    /// rides on top: at 26 the wax ends at -26 and the flame reaches from -28 to -60.
    /// </summary>
    private static void Candle(Pen pen, Dyes dyes, int x, int y, int high) => pen.Placed(x, y, () =>
        {
            pen.Surface($"-8,4! -7,{-high}! 7,{-high}! 8,4!", dyes.Linen, 4, line: 2.4f);
            pen.Surface(
                $"0,{-high - 2} 8,{-high - 12} 2,{-high - 24} 2,{-high - 34}! -8,{-high - 20} -7,{-high - 8}",
                dyes.Glow,
                0,
                line: 2.2f
            );
            pen.Fill($"0,{-high - 4} 3,{-high - 11} 0,{-high - 18} -3,{-high - 11}", SKColors.White);
        });

    /// <summary>A fisherman's hat against rain from all sides.</summary>
    public static void RainHat(Pen pen, Dyes dyes)
    {
        Tone oilskin = dyes.Cloth;
        pen.Surface("-58,-84! -56,-124 -32,-156 6,-166 46,-156 72,-122 74,-84! 8,-70", oilskin, 16, 5, inside: () =>
            pen.Strokes(3, oilskin.Fold, "6,-164 -16,-120 -20,-78", "6,-164 34,-120 38,-78")
        );
        // The brim follows the crown here, unlike on the sun hat, because it slopes down over the
        // crown's lower edge.
        pen.Surface("-60,-98! 8,-84 76,-98! 126,-66 118,-56 70,-66 8,-70 -54,-68 -100,-58 -108,-70", oilskin, 10, 4);
        // The button hides the point where the folds run together.
        pen.Surface(Shapes.Oval(6, -166, 8, 6), oilskin, 3, 2, 2.4f);
    }

    /// <summary>A porter's cap.</summary>
    public static void PorterCap(Pen pen, Dyes dyes)
    {
        // Starts from the view from behind, then adds the peak and the badge, so a change to the
        // crown or the gold band shows on both sides.
        PorterCapFromBehind(pen, dyes);
        pen.Surface("-56,-90! 4,-102 62,-90! 50,-74 4,-82 -56,-66", Palette.Ink, 5, 2);
        pen.Surface(Shapes.Oval(4, -136, 10, 11), dyes.Gold, 4, 2, 2.4f);
    }

    public static void PorterCapFromBehind(Pen pen, Dyes dyes)
    {
        pen.Surface("-52,-104! -72,-138 -44,-160 4,-168 54,-160 80,-138 60,-104! 4,-116", dyes.Lining, 14, 4, inside: () =>
            pen.Brush("-62,-134 4,-150 70,-134", 3, dyes.Lining.Fold)
        );
        pen.Surface("-54,-110! 4,-122 62,-110! 62,-88! 4,-100 -54,-88!", dyes.Gold, 6, 3);
    }

    /// <summary>
    /// Draws upright strands of straw 13 apart, from left up to but not including right. Each bends
    /// 5 to the right at half height, which is y -94 for the brim of the sun hat. The strands pay
    /// no heed to the outline of the hat, so call this from within a surface's inside.
    /// </summary>
    private static void Weave(Pen pen, int left, int right, int top, int bottom)
    {
        for (int x = left; x < right; x += 13)
            pen.Brush($"{x},{top} {x + 5},{(top + bottom) / 2} {x - 2},{bottom}", 2, straw.Fold, .5f, .5f);
    }
}
