/*
 * Paints a head with a knotted kerchief, an eye patch and an earring, from the front in Face and
 * from behind in Nape. The loose ends of the knot are kept apart from both: Hair hands out the
 * Ends method as a piece of its own, and HairJoint gives the point that belongs to it on either
 * side. Within each view the layers go from back to front, with the kerchief last.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a knotted kerchief, one eye, and a ring for the ferryman.</summary>
public sealed class KerchiefHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Broad,
        Mouth = Mouth.Grin,
        Stubbled = true,
        BrowWidth = 7,
        Low = .24f,
        Iris = SKColor.Parse("#7A5A3A"),
        Shaded = -72,
    };

    /// <summary>
    /// Ends is drawn around its own origin, so these points have to agree with the knot's place on
    /// the cloth. In front that is the right edge of the kerchief; from behind it is where the
    /// folds run together near 10,-70 and 14,-70. Move them along if the kerchief changes.
    /// </summary>
    public override Vector2 HairJoint(FigureSide side) => side == FigureSide.Front ? new(52, -84) : new(10, -74);

    /// <summary>
    /// The same drawing serves both sides; only the joint differs.
    /// </summary>
    public override DrawPiece? Hair(FigureSide side) => Ends;

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("20,-96 50,-84 56,-50 48,-28! 38,-38 32,-70", dyes.Hair, 6);
        face.Draw(pen, dyes, mood);
        pen.Surface("34,-58 46,-66 57,-58 53,-42 40,-38", dyes.Skin, 3, line: 2.6f);
        // Ink 5.4 wide under gold 2.4 wide leaves a dark rim of 1.5 on either side. Both lines
        // need the same points.
        pen.Line("50,-40 46,-32 52,-27 57,-33 54,-40", 5.4f, Palette.Ink);
        pen.Line("50,-40 46,-32 52,-27 57,-33 54,-40", 2.4f, dyes.Gold.Colour);
        // The cord goes over the face but under patch and kerchief: the patch covers the stretch
        // where they cross, and the kerchief hides the upper end at 44,-92.
        pen.Brush("-48,-74 -8,-66 44,-92", 5.5f, Palette.Ink, .8f, .8f);
        pen.Surface("-12,-64! 10,-70! 20,-62 16,-44 4,-38 -10,-46", dyes.Lining.Fold, 4, line: 2.8f, alone: false);
        pen.Surface("-50,-76! -54,-104 -34,-130 0,-140 34,-132 56,-106 58,-78! 20,-84 -20,-84", dyes.Cloth, 13, 4, inside: () =>
        {
            foreach ((int x, int y) in ((int, int)[])[(-36, -100), (-14, -116), (12, -104), (30, -118), (38, -96), (-8, -94), (4, -132)])
                pen.Dot(x, y, 4, dyes.Linen.Colour, 3.4f);
            pen.Brush("-54,-84 0,-92 60,-86", 2.8f, dyes.Cloth.Fold);
            pen.Brush("52,-88 20,-106 -10,-106", 2.6f, dyes.Cloth.Fold);
        });
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-44,-80 -54,-54 -46,-24! -30,-32 -18,-16! 0,-26 18,-16! 30,-32 48,-24! 56,-54 48,-80", dyes.Hair, 9);
        SideFace.Draw(pen, dyes);
        pen.Line("-27,-38 -32,-29 -26,-23 -20,-29 -24,-37", 5.4f, Palette.Ink);
        pen.Line("-27,-38 -32,-29 -26,-23 -20,-29 -24,-37", 2.4f, dyes.Gold.Colour);
        pen.Brush("-62,-66 -20,-58 56,-70", 5, Palette.Ink, .8f, .8f); // the patch's cord
        // Reaches down to y -50 in the middle and so hides much of the cord. The cord's end at x
        // -62 still shows past the cloth's edge at x -56.
        pen.Surface("-56,-66! -56,-104 -34,-132 2,-142 38,-132 58,-104 56,-58! 4,-50", dyes.Cloth, 15, 4, inside: () =>
        {
            foreach ((int x, int y) in ((int, int)[])[(-36, -96), (-14, -114), (14, -102), (34, -112), (-24, -76), (30, -80), (0, -130)])
                pen.Dot(x, y, 4, dyes.Linen.Colour, 3.4f);
            pen.Brush("-52,-74 0,-64 54,-70", 2.8f, dyes.Cloth.Fold);
            pen.Brush("-30,-120 0,-96 10,-70", 2.8f, dyes.Cloth.Fold);
            pen.Brush("40,-120 24,-96 14,-70", 2.8f, dyes.Cloth.Fold);
        });
    }

    /// <summary>
    /// Two tails first, then the small knot over the spot near 0,0 where they meet.
    /// </summary>
    private static void Ends(Pen pen, Dyes dyes)
    {
        pen.Surface("-4,-4 18,8 34,32 52,44! 36,52 22,46 6,26 -8,8", dyes.Cloth, 5, 2);
        pen.Surface("-4,-8 22,-8 44,6 68,8! 56,22 38,22 14,10 -6,4", dyes.Cloth, 5, 2);
        pen.Surface("-12,-8 0,-14 12,-6 8,8 -8,10", dyes.Cloth, 4, 2);
    }
}
