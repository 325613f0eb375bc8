/*
 * Draws a crooked staff with two leaves, then a lantern on its hooked end. The Staff grip gives it
 * the Cast attack and lets through little of the hand's movement, so it stays nearly upright.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A staff with a lantern: a crooked branch that lights the way for whoever is lost, or hides it.</summary>
public sealed class LanternStaff : HeldThing
{
    private static readonly Tone wood = "#7A5542";

    public override Grip Grip => Grip.Staff;
    /// <summary>
    /// Lies 40 along and 4 above the lantern's anchor at -168,66, so inside the lantern and not on
    /// the wood.
    /// </summary>
    public override Vector2 Tip => new(-128, 62);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface(
            Shapes.Tube("150,16 90,12 30,16 -40,12 -110,16 -166,24 -184,46 -172,64", 13, 12, 13, 12, 12, 11, 9, 5),
            wood,
            4,
            2,
            inside: () => pen.Brush("120,14 20,15 -100,14", 2, wood.Fold)
        );
        pen.Leaf(30, 14, 40, -120, 20, dyes.Cloth, 4);
        pen.Leaf(26, 13, -150, -90, 10, dyes.Cloth, 4);
        // The lantern has its own 0,0 near the end of the hook and extends towards +x, away from
        // the staff's head, so it hangs down when the staff is upright.
        pen.Placed(-168, 66, () =>
        {
            pen.Line("0,0! 12,0!", 5, Palette.Ink);
            pen.Surface("8,-12! 20,-20! 56,-20! 66,-10! 66,10! 56,20! 20,20! 8,12!", dyes.Gold, 5, 3);
            pen.Surface("20,-13! 54,-13! 54,13! 20,13!", dyes.Glow, 0, alone: false, inside: () =>
            {
                pen.Fill("24,0 36,-9 50,0 36,9", Palette.Cream);
                // The bar stands at the middle of the pane, (20 + 54) / 2 = 37, and is drawn last
                // to cross the flame.
                pen.Line("37,-16! 37,16!", 3, dyes.Gold.Fold);
            });
        });
    }
}
