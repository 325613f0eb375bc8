/*
 * Draws stones, dust, cracks and plants as named pieces whose delegates run when a caller hands
 * them a pen. Solid things get an inked body first and a lighter face or stroke on top; dust is
 * plain fills without ink. The spike draws the stone chip again at its foot, so a change to the
 * chip shows there too, and the earth wave is the ring of FireEffects in other colours.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Effects;

internal static class EarthEffects
{
    private static readonly SKColor stone = SKColor.Parse("#A89890"),
        stoneDark = SKColor.Parse("#6E5E74"),
        stoneLit = SKColor.Parse("#E2D4BE");

    public static readonly EffectPiece[] All =
    [
        new("dust", Dust),
        new("stone chip", Chip),
        new("thrown rock", Rock),
        new("earth crack", Crack),
        new("stone spike", Spike),
        new("vine", Vine),
        new("roots", Roots),
        new("earth wave", pen => FireEffects.Wave(pen, SKColor.Parse("#C8A070"), SKColor.Parse("#F4E2BE"))),
    ];

    private static void Dust(Pen pen)
    {
        pen.Fill("-12,2 -9,-8 1,-11 10,-6 12,3 4,9 -6,9", SKColor.Parse("#CDB48C"));
        // The lighter shape shares the top of the darker one but stops at 8 on the right and 4
        // below, where the other goes on to 12 and 9, so a shaded edge is left there.
        pen.Fill("-11,0 -8,-8 1,-11 8,-7 8,0 0,4 -7,4", SKColor.Parse("#F0DDB4"));
    }

    private static void Chip(Pen pen)
    {
        pen.Body("-10,3! -5,-8! 6,-7! 10,3! 2,8!", stone, stoneDark, 4, 1.8f);
        pen.Fill("-5,-8! 6,-7! 2,-2! -7,-1!", stoneLit);
    }

    private static void Rock(Pen pen)
    {
        pen.Body("-28,6! -24,-16! -4,-28! 18,-22! 29,0! 20,20! -2,28! -22,20!", stone, stoneDark, 9, 2.4f);
        // The lit face reuses three corners of the body, -24,-16, -4,-28 and 18,-22. Move them in
        // both shapes, or the light leaves the edge of the rock.
        pen.Fill("-24,-16! -4,-28! 18,-22! 4,-10! -16,-6!", stoneLit);
        foreach (Shape line in (Shape[])["-12,6 -6,12 -8,20", "12,-2 10,8 14,14"])
            pen.Brush(line, 2.4f, Palette.Ink.Faded(.6f));
    }

    private static void Crack(Pen pen)
    {
        // The first line is the main crack from -70 to 70; the other four start on or near it and
        // branch off.
        foreach (
            Shape line in (Shape[])
                ["-70,6 -36,-6 -8,2 24,-8 70,4", "-10,2 -22,16 -44,26", "20,-8 30,-22 52,-30", "4,0 16,18 36,28", "-34,-6 -46,-20 -40,-30"]
        )
        {
            // The pale line lies 2.4 lower and goes on before the ink, so it shows as a lit lip
            // under the crack.
            pen.Brush(line.Moved(0, 2.4f), 8, SKColor.Parse("#E2C79A").Faded(.8f), .1f, .1f);
            pen.Brush(line, 7, Palette.Ink, .1f, .1f);
        }
    }

    /// <summary>A spike that breaks out of the ground; it stands on its foot.</summary>
    private static void Spike(Pen pen)
    {
        pen.Body("-20,6! -12,-44! 2,-86! 14,-40! 24,4! 0,14!", stone, stoneDark, 8, 2.4f);
        pen.Fill("-20,6! -12,-44! 2,-86! -2,8!", stoneLit);
        // The chips come after the spike, so they lie in front of its foot. At scale .8 a chip is
        // 16 wide: the first covers -34 to -18.
        foreach ((float x, float y) in ((float, float)[])[(-26, 8), (-8, 14), (18, 12), (30, 4)])
            pen.Placed(x, y, () => Chip(pen), .8f);
    }

    private static void Vine(Pen pen)
    {
        Shape stem = "-6,6 -16,-22 4,-44 16,-66 4,-84 -8,-78 -4,-70";
        pen.Brush(stem.Moved(1, 1.4f), 15, Palette.Ink, .9f, .3f, .1f);
        pen.Brush(stem, 9, SKColor.Parse("#5A8A3E"), .9f, .2f, .1f);
        pen.Brush(stem.Moved(-1, -1), 5, SKColor.Parse("#9CC85A"), .9f, .2f, .1f);
        // The leaf is drawn upwards from 0,0, so placing it puts its root on the stem and the turn
        // swings it about that root. The turns change sign from leaf to leaf, which sends them to
        // different sides.
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(-12, -18, -60), (6, -46, 70), (14, -64, -70)])
            pen.Placed(
                x,
                y,
                () => pen.Body("0,0! 8,-8 6,-20 0,-26! -6,-20 -8,-8", SKColor.Parse("#8DB346"), SKColor.Parse("#5F8A34"), 3, 1.9f),
                1,
                turn
            );
    }

    /// <summary>Roots that hold feet to the ground.</summary>
    private static void Roots(Pen pen)
    {
        foreach (
            Shape root in (Shape[])
                ["-52,10 -34,-20 -10,-18 6,8", "-24,22 -4,-14 22,-16 40,14", "4,26 22,-8 44,-10 56,10", "-46,-4 -20,-30 10,-30 30,-10"]
        )
        {
            // A root gets its ink, brown and light before the next one starts, so later roots pass
            // over earlier ones where they cross.
            pen.Brush(root.Moved(1, 1.4f), 14, Palette.Ink, .6f, .6f);
            pen.Brush(root, 8, SKColor.Parse("#7E5A44"), .6f, .5f);
            pen.Brush(root.Moved(-.8f, -1.2f), 4, SKColor.Parse("#C09068"), .6f, .5f);
        }
    }
}
