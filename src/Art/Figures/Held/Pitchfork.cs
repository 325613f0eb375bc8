/*
 * Draws a pitchfork as a shaft, three tapering tines and a collar, and takes its Thrust from the
 * Pole grip.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A pitchfork that has turned more hay than enemies.</summary>
public sealed class Pitchfork : HeldThing
{
    private static readonly Tone wood = "#A8784A";

    public override Grip Grip => Grip.Pole;
    public override Vector2 Tip => new(-196, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("148,10! 152,14 148,19! -122,18! -122,10!", wood, 3, 1.5f);
        // The cast gives the list its element type, so that each string becomes a Shape. All tines
        // start at -120,14, where the collar, drawn last, hides their joint.
        foreach (Shape tine in (Shape[])["-120,14 -134,-6 -152,-14 -196,-12", "-120,14 -150,14 -200,14", "-120,14 -134,34 -152,42 -196,40"])
            pen.Surface(Shapes.Tube(tine, 9, 8, 7, 2), dyes.Steel, 2, 1.5f, 2.4f);
        pen.Surface("-108,6! -108,22! -126,23! -126,5!", dyes.Steel, 3);
    }
}
