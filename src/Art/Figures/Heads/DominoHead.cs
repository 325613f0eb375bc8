/*
 * Draws one fighter's head from the front and from behind, as layers in which a later shape covers
 * an earlier one. Face lays down hair, a HumanFace, the mask, the eyes and the hat, while Nape
 * goes from the neck through the hair to the band of the mask and its loose ends. Both views
 * finish with the same Hat, so a change to it shows on both sides.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a bent hat with a hole in it, and the mask that everybody at the inn knows him by.</summary>
public sealed class DominoHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Lean,
        Mouth = Mouth.Smirk,
        Iris = SKColor.Parse("#B5763A"),
        Stubbled = true,
        Low = .2f,
        BrowWidth = 5,
        Shaded = -76,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("18,-96 52,-84 62,-50 64,-20! 52,-24 46,-8! 36,-22 32,-66", dyes.Hair, 7);
        face.Draw(pen, dyes, mood);
        pen.Surface(
            "-52,-66 -34,-74 -20,-68 4,-76 34,-70 54,-76! 52,-54 24,-36 4,-36 -14,-48 -24,-48 -34,-37 -50,-42",
            "#3A2F42",
            5,
            line: 2.4f
        );
        // The eyes come after the mask, which would otherwise cover them. The iris repeats the
        // colour set in face, so change the two together.
        pen.Eyes(-34, 4, -55, 11, 8.5f, SKColor.Parse("#B5763A"), mood, 4, .1f);
        Hat(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-44,-84 -58,-50 -50,-14! -34,-26 -18,-6! 0,-20 16,-6! 32,-26 52,-12! 60,-50 48,-84", dyes.Hair, 10);
        SideFace.Draw(pen, dyes);
        pen.Surface("-62,-64! -42,-72 0,-62 58,-74! 58,-60! 2,-46 -36,-52 -62,-46!", "#3A2F42", 3, line: 2.4f);
        pen.Surface("0,-58! -8,-34 4,-16! 12,-42 24,-14! 34,-30 18,-58!", "#3A2F42", 3, line: 2.4f);
        // Hat is drawn for the front view, with its tip at positive x; mirroring moves the tip to
        // the other side.
        pen.Placed(0, 6, () => Hat(pen, dyes), mirrored: true);
    }

    /// <summary>A high, pointed hat whose tip hangs down.</summary>
    private static void Hat(Pen pen, Dyes dyes)
    {
        Tone felt = dyes.Lining;
        pen.Surface(
            "-46,-92! -40,-130 -14,-164 24,-184 64,-176 92,-150 94,-128! 74,-142 56,-140 58,-116 56,-90! 4,-80",
            felt,
            14,
            5,
            inside: () =>
            {
                pen.Strokes(3, felt.Fold, "54,-142 36,-152 24,-146", "-18,-146 0,-138 10,-142");
                pen.Line("-52,-102 4,-92 62,-102", 12, dyes.Linen.Colour);
                pen.Brush("-50,-110 4,-100 60,-110", 2.4f, Palette.Ink, .8f, .8f);
                pen.Dot(22, -124, 7, Palette.Ink);
            }
        );
        // The brim comes second to cover the lower edge of the crown, which reaches y -80 at x 4,
        // where the brim begins at -84.
        pen.Surface("-110,-70! -88,-92 -46,-94 4,-84 56,-94 84,-106 104,-122! 102,-92 72,-72 10,-66 -52,-74", felt, 8, 4);
    }
}
