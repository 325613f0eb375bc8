/*
 * Draws a banded staff, a gold clasp and a glowing star, each over the one before. The Staff grip
 * gives it the Cast attack.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A wizard's staff: a fallen star, tied to a stick before it could leave again.</summary>
public sealed class StarStaff : HeldThing
{
    private static readonly Tone wood = "#6A4A5E";

    public override Grip Grip => Grip.Staff;
    public override Vector2 Tip => new(-172, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("150,9! 156,14 150,20! -126,19! -126,9!", wood, 3, 2, inside: () =>
        {
            // Gives eight slanting bands, from x -110 to 128. They run from y 4 to 24, wider than
            // the staff, so that they cross it fully.
            for (int x = -110; x < 140; x += 34)
                pen.Line($"{x},4! {x + 12},24!", 3.4f, dyes.Gold.Colour);
        });
        pen.Surface("-112,2! -112,26! -124,30 -146,46! -140,22 -140,6 -146,-18! -124,-2", dyes.Gold, 4, 2);
        // The star is built and turned round 0,0 and only then moved, so its centre lands on
        // -170,14. The inner star repeats these steps to stay in line with it.
        pen.Surface(Shapes.Star(0, 0, 5, 40, 18).Turned(-90).Moved(-170, 14), dyes.Glow, 6, 3, 3.2f, inside: () =>
        {
            pen.Fill(Shapes.Star(0, 0, 5, 22, 10).Turned(-90).Moved(-170, 14), Palette.Cream);
            pen.Dot(-170, 14, 5, dyes.Glow.Colour);
        });
    }
}
