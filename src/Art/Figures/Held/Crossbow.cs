/*
 * Paints a drawn crossbow pointing towards negative x, from the string at the back to the bolt on
 * top.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A crossbow, held level.</summary>
public sealed class Crossbow : HeldThing
{
    private static readonly Tone wood = "#8A5A3C";

    public override Grip Grip => Grip.Gun;
    public override Vector2 Tip => new(-128, 8);

    public override void Draw(Pen pen, Dyes dyes)
    {
        // The string is ink with a thinner light line over it. It goes first so that the bow
        // covers its ends and the stock covers its middle, where it is pulled back to x = -26,
        // just behind the bolt.
        pen.Line("-84,-50! -26,6! -84,66!", 5, Palette.Ink);
        pen.Line("-84,-50! -26,6! -84,66!", 2.4f, dyes.Linen.Colour);
        pen.Surface(Shapes.Tube("-82,-54 -104,-28 -110,8 -104,44 -82,70", 5, 12, 15, 12, 5), dyes.Steel, 5, 3);
        pen.Surface("56,0! 70,6 66,26! 44,24 10,20 -112,16! -112,2! 10,2", wood, 5, 3, inside: () =>
            pen.Brush("50,12 0,12 -90,9", 2.2f, wood.Fold)
        );
        pen.Surface("-20,1! -120,0! -136,6! -120,11! -20,10!", dyes.Leather, 2, line: 2.2f);
        pen.Surface("-118,-3! -140,6! -118,14!", dyes.Steel, 2, line: 2.4f);
    }
}
