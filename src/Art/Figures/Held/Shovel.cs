/*
 * Draws a shovel as shaft, handle and blade; it slams like a Heavy thing but is carried at rest
 * like a Pole.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A shovel, for planting and digging up.</summary>
public sealed class Shovel : HeldThing
{
    private static readonly Tone wood = "#8E6A4A";

    public override Grip Grip => Grip.Heavy with { MainArm = Grip.Pole.MainArm };
    public override Vector2 Tip => new(-168, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("112,10! 112,19! -96,18! -96,10!", wood, 3, 2);
        // The handle's opening is not cut out but painted in ink over the wood.
        pen.Surface("104,-8! 122,-8! 122,36! 104,36!", wood, 3, 2, inside: () => pen.Fill("108,4! 116,4! 116,24! 108,24!", Palette.Ink));
        // Begins at x -88 and so covers the last 8 units of the shaft, which ends at -96.
        pen.Surface("-88,8! -94,-14! -140,-14 -172,14! -140,42 -94,42! -88,20!", dyes.Steel, 8, 3, inside: () =>
        {
            pen.Brush("-92,14 -120,14 -146,14", 3, dyes.Steel.Fold);
            // Colours the end of the blade. The fill reaches -180, past the point at -172, so that
            // no steel shows beyond it.
            pen.Fill("-150,-20! -180,0! -180,30! -150,48! -158,28 -152,14 -160,2", SKColor.Parse("#7A5542"));
        });
    }
}
