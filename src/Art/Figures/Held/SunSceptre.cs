/*
 * Draws a banded rod with a sun at its head: eight rays first, then the disc and its glowing
 * centre over them.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A temple's sun on a short rod: what it looks at grows warm.</summary>
public sealed class SunSceptre : HeldThing
{
    /// <summary>
    /// Raises the hand's share of a movement from the Staff's .14 to .5: a turn of 40 becomes 20
    /// instead of 5.6.
    /// </summary>
    public override Grip Grip => Grip.Staff with { MainArm = new(34, 98, 84), HandSway = .5f };
    public override Vector2 Tip => new(-122, 14);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("60,8! 68,14 60,21! -78,20! -78,9!", dyes.Gold, 3, 2, inside: () =>
        {
            for (int x = -60; x < 60; x += 16)
                pen.Line($"{x},4! {x + 4},26!", 3, dyes.Lining.Colour);
        });
        // The half step of 22.5 keeps the rays off the rod's own line. Their feet are 28 from the
        // centre, under the disc's radius of 33, so the disc has to come later.
        for (int i = 0; i < 8; i++)
            pen.Placed(-118, 14, () => pen.Surface("-9,-28! 0,-54! 9,-28!", dyes.Gold, 3, 2, 2.6f), degrees: i * 45 + 22.5f);
        pen.Surface(Shapes.Oval(-118, 14, 33), dyes.Gold, 7, 4);
        pen.Surface(Shapes.Oval(-118, 14, 20), dyes.Glow, 4, 3, alone: false, inside: () => pen.Dot(-124, 8, 6, Palette.Cream));
    }
}
