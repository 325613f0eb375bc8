/*
 * Draws a mace as haft, collar and flanged head, and takes the slow Slam from the Heavy grip.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

public sealed class Mace : HeldThing
{
    public override Grip Grip => Grip.Heavy;
    public override Vector2 Tip => new(-146, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        Tone steel = dyes.Steel;
        pen.Surface("40,9! 44,6 50,14 44,22 40,19! -90,20! -90,8!", dyes.Leather, 3);
        pen.Surface("-70,4! -64,14 -70,24! -78,24! -78,4!", dyes.Gold, 3);
        // The outline is mirrored about y 14: a corner at -22 is 36 above it and its partner at 50
        // is 36 below. The haft runs on to -90, under the head's notch at -76, so no gap opens at
        // the joint.
        pen.Surface(
            "-76,14 -78,-4! -92,-12! -112,-22! -110,-4! -130,4! -146,14! -130,24! -110,32! -112,50! -92,40! -78,32!",
            steel,
            8,
            3,
            inside: () =>
            {
                pen.Brush("-80,14 -100,12 -134,14", 3, Palette.Ink);
                pen.Brush("-84,2 -100,-2 -110,-14", 2.4f, steel.Shadow);
                pen.Brush("-84,26 -100,30 -110,42", 2.4f, steel.Shadow);
            }
        );
    }
}
