/*
 * Paints a dagger pointing towards negative x: handle, blade, then the guard over the place where
 * they meet.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A dagger, for those who cut ropes, purses and corners.</summary>
public sealed class Dagger : HeldThing
{
    public override Grip Grip => Grip.Blade;
    public override Vector2 Tip => new(-84, 10);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("4,9 26,9 32,14 26,20 4,20", dyes.Leather, 3);
        pen.Surface("4,5! -40,2 -88,8! -50,24 4,25!", dyes.Steel, 0, line: 3, inside: () =>
        {
            // Both shapes share the ridge through -40,14 and differ in the side they fill. Light
            // from above shades the half with the larger y, since y grows downwards.
            pen.Fill(pen.LitFromAbove ? "10,15! -40,14 -88,8! -50,34 10,34!" : "10,15! -40,14 -88,8! -50,-6 10,-6!", dyes.Steel.Shadow);
            pen.Brush("0,14 -30,13 -64,11", 2.4f, dyes.Steel.Fold);
        });
        pen.Surface("-12,-2! -4,-6 2,2 2,28 -4,36 -12,32! -8,14", dyes.Gold, 3);
    }
}
