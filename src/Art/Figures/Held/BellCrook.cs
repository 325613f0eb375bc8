/*
 * Paints a crook lying along x and a cracked bell in a frame of its own, moved to -138,90. The
 * bell comes first so that the crook's hook passes over its loop.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A shepherd's crook with a cracked bell that hangs straight down while the staff stands.</summary>
public sealed class BellCrook : HeldThing
{
    private static readonly Tone wood = "#7A5542",
        bronze = "#B98F4A";

    public override Grip Grip => Grip.Staff;
    public override Vector2 Tip => new(-140, 130);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Placed(-138, 90, () =>
        {
            // The clapper goes before the bell, which hides it up to x = 72 and leaves the end,
            // out to 84, showing.
            pen.Surface("66,-8 66,8 80,10 84,0 80,-10", wood, 3, line: 2.6f);
            pen.Surface("-14,-5 -4,-6 -2,6 -14,5", wood, 2, line: 2.4f);
            pen.Surface("2,-10! 10,-18 34,-24 50,-30 62,-44! 70,-38 72,0 70,38 62,44! 50,30 34,24 10,18 2,10!", bronze, 9, 4, inside: () =>
            {
                pen.Brush("58,-46 62,0 58,46", 2.8f, Palette.Ink);
                pen.Brush("16,-22 19,0 16,22", 2.4f, Palette.Ink);
                pen.Brush("72,14 54,10 58,2 42,4 44,-4 34,-2", 4.4f, Palette.Ink, .9f, .1f, .1f);
                // The glow is thinner than the ink of the crack and stops sooner, so it keeps a
                // dark rim.
                pen.Brush("72,14 55,10 59,2 44,4", 1.8f, dyes.Glow.Colour, .9f, .1f, .1f);
            });
        });
        // Nine points need nine widths; the last ones taper the hook to 6.
        pen.Surface(
            Shapes.Tube("150,15 90,14 20,14 -60,13 -128,14 -162,32 -170,66 -146,88 -126,76", 13, 12, 12, 12, 12, 12, 12, 11, 6),
            wood,
            4,
            2,
            inside: () =>
            {
                pen.Brush("60,12 0,14 -50,12", 2, Palette.Ink);
                pen.Brush("-60,16 -110,12 -150,26", 2, Palette.Ink);
            }
        );
    }
}
