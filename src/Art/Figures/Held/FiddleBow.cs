/*
 * Paints a fiddle bow pointing towards negative x, with the hair first, so that the steel point
 * and the block at the grip cover its two ends.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>The bow of a fiddle. Its point is sharper than it needs to be.</summary>
public sealed class FiddleBow : HeldThing
{
    private static readonly Tone wood = "#6E3A2E";

    public override Grip Grip => Grip.Blade;
    public override Vector2 Tip => new(-170, 8);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Line("10,22! -156,20!", 6, Palette.Ink);
        pen.Line("10,22! -156,20!", 3, dyes.Linen.Colour);
        // Five widths for five points, narrowing from 8 to 2 at the far end.
        pen.Surface(Shapes.Tube("28,13 -30,10 -90,6 -150,8 -176,12", 8, 8, 7, 6, 2), wood, 2, 1.5f);
        pen.Surface("-150,5! -166,8! -160,24! -152,24!", dyes.Steel, 2, 1.5f, 2.4f);
        pen.Surface("4,8! 20,8! 20,26! 6,26!", dyes.Lining, 2, line: 2.4f);
    }
}
