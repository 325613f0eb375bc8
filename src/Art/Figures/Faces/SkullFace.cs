/*
 * Paints a skull from the front and from behind, with the bone's tone taken from the skin dye.
 * Draw lays down the shaded bone, then the ink sockets, then the lights in them, and last the
 * mouth, teeth and cracks, so the order of calls decides what stays visible. The mood changes only
 * the lights and the mouth. FromBehind takes no mood and draws no light: it shows one dark socket
 * beside the cheekbone.
 */
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Faces;

/// <summary>A bare skull with a light in each socket. Struck, the lights shrink to sparks.</summary>
internal static class SkullFace
{
    /// <summary>
    /// The x of each stroke between the teeth; Draw works out the heights from it.
    /// </summary>
    private static readonly int[] teeth = [-36, -29, -22, -14, -6];

    public static void Draw(Pen pen, Dyes dyes, Mood mood)
    {
        bool hurt = mood == Mood.Hurt,
            isOpen = mood.OpensMouth();
        // Enlarges both lights, the near one from 3.8 to 5.7. It has no effect on a hurt skull,
        // whose radii are fixed at 1.3 and 1.6 and whose lights sit 3 and 4 lower.
        float light = mood == Mood.Startled ? 1.5f : 1;
        Tone bone = dyes.Skin;
        pen.Surface(
            "-36,-100 -48,-84 -50,-68 -45,-58 -53,-46 -49,-36 -41,-30 -43,-16 -37,-4 -22,3 -6,0 4,-12 9,-26 24,-34 36,-52 38,-80 24,-104 -6,-112",
            bone,
            0,
            line: 2.6f,
            inside: () =>
            {
                pen.Fill(
                    pen.LitFromLeft
                        ? "50,-110 20,-96 24,-60 8,-42 4,-26 -4,-8 -14,8 60,10"
                        : "-70,-110 -44,-96 -44,-60 -48,-44 -40,-26 -36,-8 -20,8 -80,10",
                    bone.Shadow
                );
                pen.Fill("-60,-92! -20,-88 16,-84 50,-66! 50,-120! -60,-120!", bone.Shadow);
                pen.Fill("-46,-30 -38,-32 -30,-26 -40,-20", bone.Shadow);
                pen.Fill("-6,-30 6,-34 4,-22 -4,-20", bone.Shadow);
            }
        );
        // Both sockets must be filled before the lights, which would otherwise vanish under the
        // ink.
        pen.Fill("-46,-64 -37,-70 -27,-63 -25,-52 -34,-46 -46,-50", Palette.Ink);
        pen.Fill("-15,-63 0,-70 16,-62 20,-48 6,-41 -11,-47", Palette.Ink);
        pen.Glimmer(-36, hurt ? -54 : -57, hurt ? 1.3f : 3 * light, dyes.Glow);
        pen.Glimmer(0, hurt ? -51 : -55, hurt ? 1.6f : 3.8f * light, dyes.Glow);
        pen.Fill("-26,-45! -31,-35! -25,-36! -21,-33! -20,-42!", Palette.Ink);
        if (isOpen)
            pen.Fill("-42,-20 -26,-17 -10,-18 2,-24 -2,-10 -18,-6 -36,-10", Palette.Ink);
        else
            pen.Brush("-42,-22 -28,-18 -12,-18 4,-26", 3.6f, Palette.Ink, .3f, .2f);
        // Strokes 13 long that follow the curve of the mouth: the further x is from -20, the lower
        // they sit. At x = -22 the stroke starts at y = -25.8, at x = -36 at -24.4. In an open
        // mouth they take the bone's shadow, since ink would be lost on the ink behind them.
        foreach (int x in teeth)
            pen.Brush(
                $"{x},{-26 + Math.Abs(x + 20) * .1f} {x + .8f},{-13 + Math.Abs(x + 20) * .1f}",
                2.1f,
                isOpen ? bone.Shadow : Palette.Ink
            );
        pen.Brush("-51,-66 -40,-76 -27,-73", 4, Palette.Ink, .5f, .3f);
        pen.Brush("-16,-74 2,-78 22,-66", 4.4f, Palette.Ink, .3f, .5f);
        pen.Brush("18,-100 10,-92 15,-86 8,-78", 2.4f, Palette.Ink);
    }

    public static void FromBehind(Pen pen, Dyes dyes)
    {
        Tone bone = dyes.Skin;
        // The jaw goes first, so that the skull painted next overlaps its upper edge.
        pen.Surface("-22,-36! -52,-40 -62,-30 -58,-18 -56,-2 -40,6 -18,0!", bone, 6, line: 2.6f, inside: () =>
        {
            pen.Line("-64,-20! -44,-17!", 2.4f, Palette.Ink);
            foreach (int x in (int[])[-58, -51])
                pen.Line($"{x},-26! {x},-12!", 2, Palette.Ink);
        });
        pen.Surface(
            "-42,-98 -55,-70 -52,-48 -36,-34 -22,-22 -14,2 18,2 26,-20 44,-38 52,-68 42,-100 2,-118",
            bone,
            13,
            line: 2.6f,
            inside: () =>
            {
                pen.Brush("2,-108 10,-84 -2,-66 6,-44", 2.4f, bone.Fold);
                pen.Brush("-12,-18 6,-12 24,-20", 2.8f, bone.Fold);
            }
        );
        pen.Fill("-50,-50 -38,-56 -28,-46 -34,-34 -46,-36", Palette.Ink);
        // Drawn after the socket, whose upper edge it covers.
        pen.Surface("-63,-50 -52,-60 -28,-54! -28,-46! -50,-48 -58,-38", bone, 3, 2, 2.4f); // the cheekbone
    }
}
