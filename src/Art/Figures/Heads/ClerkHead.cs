/*
 * Draws a clerk's head with a candle on his cap and two quills. Face splits the quills by depth,
 * one behind the hair and one over the face, while Nape draws both after the head. Cap closes both
 * views, mirrored and 4 lower in Nape, so it lies over the hair and whatever quill reaches it.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a clerk who works late: a soft cap with a candle on it, and a quill behind each ear.</summary>
public sealed class ClerkHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Lean,
        Mouth = Mouth.Sulk,
        Iris = SKColor.Parse("#6E8A5E"),
        Low = .3f,
        BrowWidth = 4,
        Shaded = -82,
    };
    private static readonly Tone feather = "#F4EAD4",
        wax = "#F6EEDA";

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Placed(46, -62, () => Quill(pen), .9f, -6);
        pen.Surface("20,-96 50,-88 56,-56 48,-26! 38,-32 32,-68", dyes.Hair, 6);
        face.Draw(pen, dyes, mood);
        // The ear must follow the face and precede the lock of hair, which falls over its upper
        // part.
        pen.Surface("34,-58 44,-66 53,-58 49,-42 38,-38", dyes.Skin, 3, line: 2.4f);
        pen.Surface("24,-92 40,-84 46,-66 38,-60! 30,-70 22,-74!", dyes.Hair, 4, line: 2.4f);
        // A quill points up to the right as drawn. The turn of -64 swings it up to the left
        // without mirroring, and Nape does the same with -70.
        pen.Placed(-44, -66, () => Quill(pen), .74f, -64);
        Cap(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-44,-88 -52,-56 -42,-26! -20,-18 0,-26 20,-18 42,-26! 52,-56 46,-88", dyes.Hair, 9);
        SideFace.Draw(pen, dyes);
        pen.Placed(50, -62, () => Quill(pen), .9f, 4);
        pen.Placed(-48, -62, () => Quill(pen), .9f, -70);
        pen.Placed(0, 4, () => Cap(pen, dyes), mirrored: true);
    }

    private static void Cap(Pen pen, Dyes dyes)
    {
        pen.Surface("-50,-86! -58,-120 -30,-146 14,-150 58,-134 84,-102 76,-80 60,-84! 56,-94! 4,-78", dyes.Cloth, 13, 4, inside: () =>
            pen.Strokes(2.6f, dyes.Cloth.Fold, "-20,-140 -30,-118 -30,-98", "30,-144 56,-120 66,-96")
        );
        pen.Surface("-54,-96! 4,-88 58,-104! 60,-88! 4,-70 -52,-80!", dyes.Lining, 5, 2);
        // The candle follows the cap and band because its drips run down over the cloth, to about
        // y -128. The wick comes next, and the flame then covers its tip.
        pen.Surface("-14,-148! -14,-188 0,-194 14,-188 14,-148! 22,-138 12,-130 4,-140 -6,-128 -16,-138", wax, 6, 2, 2.4f);
        pen.Line("0,-192 1,-200", 3, Palette.Ink);
        pen.Surface("0,-198! -9,-210 -4,-226 2,-240! 10,-224 10,-208", "#FFB74A", 0, 0, 2.2f, inside: () =>
            pen.Fill("0,-200 -4,-210 1,-222 5,-210", SKColor.Parse("#FFF3C0"))
        );
    }

    private static void Quill(Pen pen) =>
        pen.Surface("-4,10! 2,-4 16,-30 40,-62 62,-78! 60,-52 46,-30 24,-10 4,8!", feather, 4, line: 2.4f, inside: () =>
            pen.Brush("0,6 22,-24 56,-70", 2, feather.Fold, .9f, .1f)
        );
}
