/*
 * Draws a handle, a two-toned blade and a guard, in that order, so that the guard covers the root
 * of the blade. The blade's darker half and its white glint change sides with the pen's light.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A blade shaped like a willow leaf, in two tones either side of its rib.</summary>
public sealed class LeafBlade : HeldThing
{
    private static readonly Tone edge = "#F3ECDA";
    private static readonly SKColor flat = SKColor.Parse("#B3A3B4");

    public override Grip Grip => Grip.Blade;
    public override Vector2 Tip => new(-138, 30);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("4,10 26,10 30,5 36,9 36,21 30,25 26,20 4,20", dyes.Leather, 3);
        pen.Surface("4,9! -14,1 -46,-5 -86,0 -138,30! -98,38 -56,36 -18,28 4,20!", edge, 0, line: 3, inside: () =>
        {
            // The flat tone goes to the half away from the light: the larger y when lit from
            // above, otherwise the smaller. It runs past the blade's point, to -142 against -138,
            // so that no edge tone shows there.
            pen.Fill(
                pen.LitFromAbove
                    ? "10,15! -50,14 -96,18 -142,31! -96,48 -46,46 10,34!"
                    : "10,15! -50,14 -96,18 -142,31! -96,-10 -46,-14 10,0!",
                flat
            );
            pen.Brush("6,15 -50,13 -112,24", 5, dyes.Cloth.Colour, .9f, .1f, .1f);
            // The glint takes the opposite half to the flat tone, so the two conditions have to
            // change together.
            pen.Brush(pen.LitFromAbove ? "-24,-1 -62,-2 -104,12" : "-24,25 -62,31 -104,32", 2.4f, SKColors.White, .2f, .2f, .4f);
        });
        pen.Surface("-16,8! -9,-8 -2,-10! 2,4 2,24 -2,38! -10,34 -16,20!", dyes.Gold, 3);
    }
}
