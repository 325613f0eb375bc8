/*
 * Draws a spear as shaft, steel point and leather binding, the binding last to hide where the
 * point meets the shaft.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A village guard's spear: a pole with a point.</summary>
public sealed class Spear : HeldThing
{
    private static readonly Tone wood = "#9A6B45";

    public override Grip Grip => Grip.Pole;
    /// <summary>
    /// Set 4 short of the steel's end at -200.
    /// </summary>
    public override Vector2 Tip => new(-196, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("146,10! 150,14 146,19! -134,18! -134,10!", wood, 3, 1.5f);
        pen.Surface("-128,4! -146,-6 -200,14! -146,34 -128,24!", dyes.Steel, 0, 2, inside: () =>
        {
            // Shadow falls on the half away from the light. The fill is wider than the point, 44
            // against 34, so it reaches the edge, and the stroke along y 14 covers its inner
            // border.
            pen.Fill(pen.LitFromAbove ? "-120,14! -200,14! -146,44 -120,40!" : "-120,14! -200,14! -146,-16 -120,-10!", dyes.Steel.Shadow);
            pen.Brush("-130,14 -160,14 -190,14", 2.2f, dyes.Steel.Fold);
        });
        pen.Surface("-110,7! -110,21! -130,22! -130,6!", dyes.Leather, 2);
    }
}
