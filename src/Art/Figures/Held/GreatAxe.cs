/*
 * Paints a two-bladed axe lying along x, with the handle first, a blade on either side of it, and
 * a gold block last over the blades' roots.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A great axe: two crescents of steel on a handle for two hands. A warlord swings it with one.</summary>
public sealed class GreatAxe : HeldThing
{
    private static readonly Tone wood = "#6E4632";

    public override Grip Grip => Grip.Heavy;
    public override Vector2 Tip => new(-150, 70);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("76,8! 84,14 76,21! -160,20! -160,8!", wood, 3, 2, inside: () =>
        {
            // Five slanted wraps, at x = 20, 32, 44, 56 and 68.
            for (int x = 20; x < 70; x += 12)
                pen.Line($"{x},4! {x + 6},24!", 3, wood.Fold);
        });
        Blade(pen, dyes, mirrored: false);
        Blade(pen, dyes, mirrored: true);
        pen.Surface("-92,3! -92,25! -148,26! -148,2!", dyes.Gold, 4, 3, inside: () => pen.Stud(-120, 14, 6, dyes.Cloth.Colour));
    }

    private static void Blade(Pen pen, Dyes dyes, bool mirrored)
    {
        int side = mirrored ? -1 : 1;
        // Points are measured from the handle's middle line, y = 14, so flipping must come before
        // moving. The corner -76,62 lands at -76,76, or at -76,-48 when mirrored. The light and
        // fold lines go through At too, which keeps them on their blade.
        Shape At(string points) => ((Shape)points).Scaled(1, side).Moved(0, 14);
        pen.Surface(At("-100,8! -98,30 -76,62! -100,78 -128,82 -158,74 -176,54! -148,32 -142,8!"), dyes.Steel, 8, 4, inside: () =>
        {
            pen.Line(At("-78,54 -104,66 -130,70 -172,50"), 5, dyes.Steel.Light);
            pen.Brush(At("-108,20 -110,40 -104,58"), 2.4f, dyes.Steel.Fold);
            pen.Brush(At("-134,20 -138,40 -146,54"), 2.4f, dyes.Steel.Fold);
        });
    }
}
