/*
 * Draws a shield with two faces: Draw paints the two-coloured front with its emblem, and
 * DrawInside the leather back. Both lay the steel edge first and the smaller field over it, so the
 * rim is what stays uncovered.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

public sealed class KiteShield : HeldThing
{
    private static readonly Shape edge = "-52,-62! -26,-72 2,-76! 30,-72 56,-62! 60,-10 46,46 4,92! -40,46 -54,-8";
    /// <summary>
    /// Built from edge, which has to stay declared above it, because static fields are initialised
    /// in textual order.
    /// </summary>
    private static readonly Shape field = edge.Scaled(.82f).Moved(.3f, 2);

    public override bool CoversHand => true;
    public override Grip Grip => Grip.Shield;
    public override Vector2 Tip => new(-52, -62);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface(edge, dyes.Steel, 6, 4);
        pen.Surface(field, dyes.Cloth, 10, inside: () =>
        {
            // Linen covers the field only to the right of its middle. The emblem comes afterwards
            // so that it lies over both colours.
            pen.Within("2,-90! 70,-90! 70,100! 4,100!", () => pen.Surface(field, dyes.Linen, 10, alone: false));
            pen.Emblem(dyes.Emblem, 2, -2, 1.25f, dyes.Gold.Colour);
        });
    }

    public override void DrawInside(Pen pen, Dyes dyes)
    {
        pen.Surface(edge, dyes.Steel, 6, 3);
        pen.Surface(field, dyes.Leather, 12, inside: () =>
        {
            pen.Brush("-20,-60 -22,0 -6,60", 2.4f, dyes.Leather.Fold);
            pen.Brush("14,-60 16,0 12,64", 2.4f, dyes.Leather.Fold);
        });
    }
}
