/*
 * Draws a horn as one widening tube with coloured bands across it, then sets the open bell over
 * the wide end; it is carried and swung like a blade.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A caravan's signal horn; the mouthpiece sticks out below the fist.</summary>
public sealed class Horn : HeldThing
{
    private static readonly Tone ivory = "#F0E2C4";

    public override Grip Grip => Grip.Blade;
    public override Vector2 Tip => new(-148, 70);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface(Shapes.Tube("36,12 0,14 -44,12 -88,18 -124,38 -148,70", 9, 14, 22, 34, 46, 64), ivory, 11, 4, inside: () =>
        {
            pen.Line("-62,-20! -58,60!", 12, dyes.Gold.Colour);
            pen.Line("-108,-20! -84,76!", 18, dyes.Lining.Colour);
            pen.Brush("-50,6 -96,24 -130,70", 2.6f, ivory.Fold);
        });
        // The bell is drawn round its own 0,0 and placed at -148,70. That is also the tube's last
        // point and Tip, so all three have to move together.
        pen.Placed(
            -148,
            70,
            () =>
            {
                pen.Surface(Shapes.Oval(0, 0, 35, 12), dyes.Gold, 0, line: 3);
                pen.Fill(Shapes.Oval(0, 0, 28, 8), dyes.Lining.Fold);
                pen.Fill("-28,0 0,-8 28,0 0,-2", Palette.Ink);
            },
            degrees: 36
        );
    }
}
