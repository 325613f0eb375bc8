/*
 * Paints a banner lying along x, with the lance's point at negative x and the cloth hanging
 * towards positive y; the cloth goes first, then the lance and its gold fittings.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A banner: a side's colours on a lance.</summary>
public sealed class Banner : HeldThing
{
    private static readonly Tone wood = "#8A5A3C";

    public override Grip Grip => Grip.Staff;
    public override Vector2 Tip => new(-214, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface(
            "-176,20! -178,64 -170,104 -180,142! -150,130 -128,148! -104,128 -84,140! -90,100 -82,60 -88,20!",
            dyes.Cloth,
            12,
            4,
            inside: () =>
            {
                pen.Line("-168,16! -168,66 -160,104 -166,150!", 6, dyes.Gold.Colour);
                pen.Line("-98,16! -94,64 -100,104 -94,150!", 6, dyes.Gold.Colour);
                // The quarter turn makes the emblem's top face the lance's point, so it is upright
                // once the staff stands. Its x of -132 is the middle of the cloth, which spans
                // -180 to -84.
                pen.Placed(-132, 76, () => pen.Emblem(dyes.Emblem, 0, 0, 1.15f, dyes.Gold.Colour), degrees: -90);
                pen.Brush("-150,24 -146,60 -150,120", 2.8f, dyes.Cloth.Fold);
            }
        );
        pen.Surface("150,10! 154,14 150,19! -186,18! -186,10!", wood, 3, 2);
        pen.Surface("-182,4! -200,0 -218,14! -200,28 -182,24!", dyes.Gold, 4, 3);
        pen.Surface("-74,6! -74,22! -84,22! -84,6!", dyes.Gold, 2);
    }
}
