/*
 * Draws a club in one large wooden surface, with grain, a knot and moss kept within it, and then
 * adds the pieces that stick out. The Heavy grip gives it the Slam.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A club made of a root, with the hill's stones still in it.</summary>
public sealed class RootClub : HeldThing
{
    private static readonly Tone wood = "#7B5440",
        moss = "#7E9E4E",
        stone = "#A9A3B0";

    public override Grip Grip => Grip.Heavy;
    public override Vector2 Tip => new(-150, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface(
            "44,8! 50,14 44,22! 4,22 -40,26 -76,38 -118,48 -154,38 -166,12 -156,-14 -122,-24 -80,-14 -40,4 4,8",
            wood,
            11,
            4,
            inside: () =>
            {
                pen.Strokes(2.8f, wood.Fold, "0,14 -50,14 -100,8 -146,12", "-60,26 -100,30 -140,24", "-70,0 -110,-6 -146,-2");
                // The smaller dot in the plain wood colour lies on the darker one, which leaves a
                // ring: a knot.
                pen.Dot(-116, 16, 8, wood.Fold, 6);
                pen.Dot(-116, 16, 4, wood.Colour, 3);
                // Starts at y -30, above the wood's highest point at -24, so that the moss reaches
                // right up to the edge.
                pen.Fill("-80,-30! -100,-14 -126,-10 -150,-16 -170,-30!", moss.Colour);
                pen.Brush("-84,-14 -104,-10 -130,-8 -154,-14", 3, moss.Fold, .6f, .6f);
            }
        );
        // The stones and the root stub are surfaces of their own because they pass the club's
        // outline: this one rises to y -44.
        pen.Surface("-130,-18 -142,-34 -128,-44 -112,-36 -112,-20", stone, 5, 3);
        pen.Surface("-150,34 -166,46 -154,58 -138,52 -136,38", stone, 5, 3);
        pen.Surface("-84,30! -78,46 -92,60! -100,46 -98,34", wood, 3);
    }
}
