/*
 * Paints a fiddle standing along y, neck upwards, with the body over the foot of the neck and the
 * strings last, across both.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A fiddle, held under the arm.</summary>
public sealed class Fiddle : HeldThing
{
    private static readonly Tone wood = "#B4613A";

    /// <summary>
    /// The with expression makes a copy of the shield's grip with two values changed, so
    /// Grip.Shield itself stays as it is.
    /// </summary>
    public override Grip Grip => Grip.Shield with { OffArm = new(-22, 26, 34), Dropped = 20 };
    public override bool CoversHand => true;
    public override Vector2 Tip => new(0, -96);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Surface("-5,-40! -4,-104! 6,-104! 7,-40!", dyes.Lining, 2, 1.5f);
        pen.Surface("-9,-102! -12,-114 -2,-124 10,-118 11,-102!", wood, 3, 2);
        pen.Surface(
            "0,-46 18,-46 30,-32 26,-16 20,-6 30,8 36,28 26,50 1,56 -24,50 -34,28 -28,8 -18,-6 -24,-16 -28,-32 -16,-46",
            wood,
            9,
            4,
            inside: () =>
            {
                pen.Brush("-16,-4 -12,8 -16,20", 3, Palette.Ink);
                pen.Brush("18,-4 14,8 18,20", 3, Palette.Ink);
                pen.Fill("-10,22! 12,22! 10,28! -8,28!", dyes.Linen.Colour);
            }
        );
        // The strings fan out towards the body: x is multiplied by 1.4 at the lower end, so -3, 1
        // and 5 become -4.2, 1.4 and 7.
        foreach (int x in (int[])[-3, 1, 5])
            pen.Line($"{x},-100! {x * 1.4f},46!", 1.4f, dyes.Linen.Colour);
    }
}
