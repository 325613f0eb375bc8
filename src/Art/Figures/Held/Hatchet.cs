/*
 * Draws a hatchet along x in two surfaces, haft first, and takes its carriage and its Swing from
 * the Blade grip.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A woodsman's axe that has been asked for other work.</summary>
public sealed class Hatchet : HeldThing
{
    private static readonly Tone wood = "#9A6B45";

    public override Grip Grip => Grip.Blade;
    public override Vector2 Tip => new(-118, 50);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("40,8! 50,10 46,24 36,20! -106,19! -106,9!", wood, 3, 2);
        // Drawn after the haft, because the head spans x -62 to -122 and has to cover the haft's
        // end at -106.
        pen.Surface("-72,4! -78,30 -62,56! -92,64 -122,52! -112,28 -112,2! -92,-4", dyes.Steel, 7, 4, inside: () =>
        {
            pen.Line("-64,50 -92,56 -118,46", 5, dyes.Steel.Light);
            pen.Brush("-86,8 -90,26 -88,44", 2.4f, dyes.Steel.Fold);
        });
    }
}
