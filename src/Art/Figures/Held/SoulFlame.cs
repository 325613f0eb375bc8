/*
 * Draws a flame with a face and, below it, the open hand that it floats over, in the fighter's own
 * skin tone. The Palm grip makes its attack a Throw.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A small soul that floats over an open palm.</summary>
public sealed class SoulFlame : HeldThing
{
    public override Grip Grip => Grip.Palm;
    /// <summary>
    /// The hand is part of this drawing. Keepsake also reads this and passes over such a thing,
    /// since it can't stand alone.
    /// </summary>
    public override bool HasHand => true;
    public override Vector2 Tip => new(-8, -56);

    public override void Draw(Pen pen, Dyes dyes)
    {
        // The flame ends at y -30 and the palm begins at -4, which leaves the gap that makes it
        // float.
        pen.Surface("-10,-30 -25,-38 -28,-56 -16,-70 -18,-88! 0,-76 12,-60 10,-40 2,-31", dyes.Glow, 0, inside: () =>
        {
            pen.Fill("-8,-32 -19,-40 -18,-52 -9,-64 3,-52 3,-39", SKColors.White);
            pen.Dot(-14, -48, 2.4f, Palette.Damned, 3.6f);
            pen.Dot(-3, -48, 2.4f, Palette.Damned, 3.6f);
            pen.Dot(-8, -40, 2, Palette.Damned, 2.6f);
        });
        foreach (
            Shape finger in (Shape[])
                [
                    "-14,0 -26,-4 -36,-14 -41,-11 -34,2 -18,10",
                    "-8,-2 -20,-14 -24,-26 -30,-25 -27,-10 -14,6",
                    "0,-4 -6,-18 -6,-30 -12,-31 -15,-16 -8,2",
                    "10,0 14,-10 12,-20 18,-21 22,-8 16,6",
                ]
        )
            pen.Surface(finger, dyes.Skin, 3, line: 2.4f);
        // The palm comes last to cover the roots of the fingers, which reach down into it.
        pen.Surface("-18,4 -8,-4 12,-4 18,4 12,14 -8,16", dyes.Skin, 4);
    }
}
