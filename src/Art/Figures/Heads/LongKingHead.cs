/*
 * Paints a crowned head with a long moustache and a fish standing in the crown, from the front in
 * Face and from behind in Nape. Fish is painted first and Crown last in both views, with hair and
 * face in between, so the fish seems to stand inside the crown. Nape mirrors both helpers
 * separately for that reason. Scales and face settings are fixed, and the remaining colours come
 * from Dyes.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>The long king: a moustache that hangs down, and the day's fish in his crown, where it keeps cool.</summary>
public sealed class LongKingHead : Head
{
    private static readonly Tone scales = "#8FB6C4";
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Long,
        Mouth = Mouth.Firm,
        Iris = SKColor.Parse("#6A8A5A"),
        Low = .36f,
        BrowWidth = 6,
        Shaded = -82,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Tone hair = dyes.Hair;
        Fish(pen);
        pen.Surface("18,-98 50,-90 58,-52 54,0 40,28! 34,-20 30,-60", hair, 6, inside: () =>
            pen.Strokes(2.6f, hair.Fold, "44,-70 46,-30 42,10")
        );
        face.Draw(pen, dyes, mood);
        pen.Surface("34,-58 46,-68 58,-60 54,-42 40,-38", dyes.Skin, 3, line: 2.6f);
        // The moustache is two strands, left and right, followed by a tuft on the chin. They come
        // after the face and hang down past the mouth to y 44 and 46.
        pen.Surface("-20,-32! -34,-30 -46,-12 -50,20 -44,44! -34,18 -24,-8!", hair, 5, 2, 2.4f);
        pen.Surface("-16,-32! 0,-32 16,-14 22,18 16,46! 4,20 -8,-8!", hair, 5, 2, 2.4f);
        pen.Surface("-24,14 -14,16 -8,32! -16,58! -24,34!", hair, 4, 2, 2.4f);
        Crown(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Placed(0, 0, () => Fish(pen), mirrored: true);
        pen.Surface("-44,-92 -54,-50 -48,10! -20,20 4,14 26,20 50,10! 58,-50 48,-92", dyes.Hair, 11, inside: () =>
            pen.Strokes(2.8f, dyes.Hair.Fold, "-26,-76 -32,-34 -28,6", "0,-76 2,-34 0,8", "26,-76 34,-34 28,6")
        );
        SideFace.Draw(pen, dyes);
        pen.Surface("-40,-28! -54,-28 -64,-8 -66,24 -60,44! -50,16 -40,-6!", dyes.Hair, 5, 2, 2.4f);
        // The crown sits 4 units lower than in front, while the fish stays at its height.
        pen.Placed(0, 4, () => Crown(pen, dyes), mirrored: true);
    }

    private static void Crown(Pen pen, Dyes dyes)
    {
        pen.Surface(
            "-50,-84! -56,-160! -34,-132! -18,-172! 4,-134! 26,-174! 40,-134! 64,-162! 58,-86! 4,-98",
            dyes.Gold,
            12,
            5,
            inside: () =>
            {
                pen.Line("-56,-96 4,-110 64,-98", 4, dyes.Gold.Fold);
                pen.Fill("-40,-128! -24,-132! -20,-112! -38,-108!", dyes.Steel.Colour);
            }
        );
        // The jewels follow the curve of the band: the farther from x 4, the lower. At 4 the
        // centre is y -116; at -28 and 36 the distance is 32, which adds 3.2 and gives -112.8.
        foreach (int x in (int[])[-28, 4, 36])
            pen.Surface(Shapes.Oval(x, -116 + Math.Abs(x - 4) * .1f, 7), dyes.Lining, 3, 2, 2.2f);
    }

    /// <summary>
    /// Drawn around its own origin, tail fin upwards, then moved to 20,-140 and tilted by 12
    /// degrees. Before the tilt its lower end at y 10 lands on -130, just below the dips between
    /// the crown's points at -132 and -134, so no gap opens under it.
    /// </summary>
    private static void Fish(Pen pen) =>
        pen.Placed(
            20,
            -140,
            () =>
            {
                pen.Surface(
                    "-20,10! -22,-30 -12,-58 -6,-66! -34,-96! -4,-88! 24,-100! 8,-66! 18,-50 22,-20 20,10!",
                    scales,
                    10,
                    4,
                    inside: () =>
                        pen.Strokes(
                            2.6f,
                            scales.Fold,
                            "-14,-30 -6,-22 2,-30",
                            "2,-30 10,-22 18,-30",
                            "-8,-48 0,-40 8,-48",
                            "-18,-88 -8,-76",
                            "12,-90 6,-76"
                        )
                );
            },
            degrees: 12
        );
}
