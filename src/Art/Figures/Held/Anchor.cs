/*
 * Paints an iron anchor lying along x, with its chain at the positive end and its head at the
 * negative end, built up from chain to ring, shank, stock, head and weed. Shank and head are laid
 * out around y = 14.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A ship's anchor. The ship won't need it any more.</summary>
public sealed class Anchor : HeldThing
{
    private static readonly Tone weed = "#5FA05E",
        iron = "#6E7488";

    public override Grip Grip => Grip.Heavy;
    /// <summary>
    /// This is the outermost point of the head's outline in Draw, so the two must move together.
    /// </summary>
    public override Vector2 Tip => new(-168, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        foreach (int x in (int[])[58, 74])
            pen.Line(Shapes.Oval(x, 14, 10, 7), 9, Palette.Ink, closed: true);
        pen.Surface(Shapes.Oval(58, 14, 12, 9), iron, 3, alone: true);
        pen.Surface("50,7! 56,14 50,21! -128,21! -128,7!", iron, 4, 2);
        pen.Surface("8,-34! 22,-36 24,14 22,64 8,62! 12,14", iron, 4, 2);
        pen.Surface(
            "-118,6! -122,-20 -110,-48 -84,-66! -78,-84! -66,-58! -70,-30! -82,-44! -98,-28 -104,6! -104,22! -98,56 -82,72! -70,58! -66,86! -78,112! -84,94! -110,76 -122,48 -118,22! -140,34 -168,14! -140,-6",
            iron,
            9,
            4,
            inside: () =>
            {
                pen.Brush("-110,14 -112,-20 -96,-46", 2.8f, iron.Fold);
                pen.Brush("-110,14 -112,48 -96,74", 2.8f, iron.Fold);
            }
        );
        // The same path twice: ink 7 wide, then green 4 wide, which leaves a rim of 1.5 on either
        // side. Change both paths alike.
        pen.Brush("-40,4 -54,24 -66,4 -80,26 -92,8", 7, Palette.Ink, .7f, .3f);
        pen.Brush("-40,4 -54,24 -66,4 -80,26 -92,8", 4, weed.Colour, .7f, .3f);
    }
}
