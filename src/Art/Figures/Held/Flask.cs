/*
 * Paints a flask and the hand beneath it. The flask is drawn in a frame of its own, moved to
 * -12,4, while the fingers and palm use the outer frame. The hand comes after the flask, so it
 * wraps over the foot of the glass.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;

namespace Viruzurive.Art.Figures.Held;

/// <summary>A healing draught that stands on the palm, whatever the arm does.</summary>
public sealed class Flask : HeldThing
{
    private static readonly Tone glass = "#E6F0E6",
        cork = "#B98555";

    public override Grip Grip => Grip.Palm;
    public override bool HasHand => true;
    /// <summary>
    /// In the flask's own frame this is 0,-100, a point on the cork. Moving the flask means moving
    /// the tip as well.
    /// </summary>
    public override Vector2 Tip => new(-12, -96);

    public override void Draw(Pen pen, Dyes dyes)
    {
        pen.Placed(-12, 4, () =>
        {
            pen.Surface(
                "-9,-92! 9,-92! 9,-68 14,-58 34,-42 40,-16 26,6 0,12 -26,6 -40,-16 -34,-42 -14,-58 -9,-68",
                glass,
                0,
                line: 3.2f,
                inside: () =>
                {
                    // The draught is drawn from x = -48 to 52, wider than the glass at -40 to 40,
                    // and leaves it to the outline to trim the sides.
                    pen.Fill("-48,-30! -22,-24 0,-30 24,-36 52,-28! 52,26! -48,26!", Palette.Health);
                    pen.Fill("22,-34! 46,-34! 46,26! -28,26! -18,4 12,2 28,-14", Palette.Health.Shaded());
                    foreach ((int x, int y, float radius) in ((int, int, float)[])[(-18, -18, 4), (-4, -16, 2.6f), (-10, -40, 3)])
                        pen.Dot(x, y, radius, Palette.Health.Mix(SKColors.White, .4f));
                    pen.Brush("-30,-20 -28,-38 -16,-50", 6, SKColors.White, .3f, .3f, .5f);
                }
            );
            pen.Surface("-11,-90! -11,-104! 11,-106! 11,-90!", cork, 4);
            pen.Surface("-14,-88! 14,-88! 14,-80! -14,-80!", dyes.Gold, 3, line: 2.6f);
        });
        foreach (
            Shape finger in (Shape[])
                ["-4,-2 -34,-9 -45,-6 -43,1 -32,4 -2,10", "-6,6 -34,2 -46,4 -45,11 -34,13 -4,19", "-8,14 -28,12 -39,14 -38,21 -28,23 -6,27"]
        )
            pen.Surface(finger, dyes.Skin, 4, line: 2.4f);
        // The palm comes last to hide the roots of the three fingers.
        pen.Surface("14,-14 2,-8 -14,2 -26,14 -18,25 0,26 14,18 20,4", dyes.Skin, 7);
    }
}
