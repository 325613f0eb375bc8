/*
 * Draws a sword from handle and pommel to blade and guard, shading the blade in two halves that
 * follow the pen's light.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A straight sword, slightly too long.</summary>
public sealed class LongSword : HeldThing
{
    public override Grip Grip => Grip.Blade;
    public override Vector2 Tip => new(-166, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("4,9! 34,9! 34,20! 4,20!", dyes.Leather, 3);
        // Reaches x 48, further than the handle's 34, so this is the end on which a Keepsake
        // stands the sword.
        pen.Surface(Shapes.Oval(40, 14.5f, 8), dyes.Gold, 3, 2);
        pen.Surface("2,4! -140,5! -170,14! -140,24! 2,25!", dyes.Steel, 0, line: 3, inside: () =>
        {
            // The two fills meet at y 14 and swap tones when the light comes from the other side.
            // The brush stroke along y 14 then covers their seam.
            pen.Fill("10,0! -180,0! -180,14! 10,14!", pen.LitFromAbove ? dyes.Steel.Light : dyes.Steel.Shadow);
            pen.Fill("10,14! -180,14! -180,30! 10,30!", pen.LitFromAbove ? dyes.Steel.Shadow : dyes.Steel.Light);
            pen.Brush("0,14 -60,14 -124,14", 4, dyes.Steel.Fold, .9f, .1f, .1f);
        });
        pen.Surface("6,-20! 10,-14 8,42 4,50! -6,46 -4,14 -8,-16", dyes.Gold, 4, 2);
    }
}
