/*
 * Paints a glaive lying along x with its blade towards negative x: shaft, tassel, blade, then a
 * gold collar. The tassel takes the cloth dye.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A long blade on a longer shaft, with a tassel in the owner's colour.</summary>
public sealed class Glaive : HeldThing
{
    private static readonly Tone wood = "#8A5A3C";

    public override Grip Grip => Grip.Pole;
    public override Vector2 Tip => new(-214, 6);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("140,9! 150,14! 140,20! -118,19! -118,9!", wood, 3, 1.5f, inside: () => pen.Brush("120,15 20,16 -90,14", 2, wood.Fold));
        pen.Surface("-104,16 -98,30 -86,52! -96,44 -100,58! -108,42 -116,50! -116,28 -114,16", dyes.Cloth, 5, 2, 2.4f);
        pen.Surface("-112,4! -134,-8 -172,-12 -218,8! -184,16 -150,26 -112,24!", dyes.Steel, 0, 3, 3, inside: () =>
        {
            // The shaded half changes sides with the light; both shapes share the line from
            // -100,14 to the point at -218,8, so move that line in both.
            pen.Fill(
                pen.LitFromAbove ? "-100,14! -160,10 -218,8! -180,40 -100,40!" : "-100,14! -160,10 -218,8! -180,-20 -100,-10!",
                dyes.Steel.Shadow
            );
            pen.Brush("-120,12 -160,8 -200,8", 2.2f, dyes.Steel.Fold);
        });
        // Painted last, since it covers the end of the shaft, the top of the tassel and the root
        // of the blade.
        pen.Surface("-96,5! -96,23! -114,23! -114,5!", dyes.Gold, 3, 2);
    }
}
