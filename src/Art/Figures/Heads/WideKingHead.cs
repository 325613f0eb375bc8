/*
 * Paints a bearded, crowned head from the front in Face and from behind in Nape, in layers where
 * later paint covers earlier. Both views finish with Crown, so a change to the crown shows in
 * both. Hair, gold and steel come from the Dyes passed in, while the nose and the face's features
 * are fixed here.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>The wide king: rosy, with a beard like a snowdrift. His crown is painted tin and fits nobody.</summary>
public sealed class WideKingHead : Head
{
    private static readonly SKColor nose = SKColor.Parse("#E0705C");
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Round,
        Mouth = Mouth.Hidden,
        Iris = SKColor.Parse("#4E86A8"),
        BrowWidth = 9,
        Shaded = -84,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        Tone hair = dyes.Hair;
        // These two pieces of hair go under the face, and the beard after it goes over, so the
        // face sits between them.
        pen.Surface("14,-104 58,-96 78,-66 72,-30 50,-10! 40,-50", hair, 8, 2);
        pen.Surface("-40,-96 -62,-84 -70,-58 -58,-38! -44,-60", hair, 6, 2);
        face.Draw(pen, dyes, mood);
        pen.Surface(
            "-58,-34! -40,-28 -24,-34 -4,-30 20,-34 56,-50! 82,-22 78,14 52,42 14,56 -22,54 -56,36 -74,6 -70,-20",
            hair,
            14,
            4,
            inside: () =>
                pen.Strokes(3, hair.Fold, "-52,-10 -44,16 -24,38", "-22,-2 -18,24 -4,44", "14,-4 16,20 24,38", "48,-22 48,4 42,24")
        );
        // The face is set to a hidden mouth, so the mouth is painted here, on top of the beard: a
        // dot when the mood opens it, a thin stroke otherwise.
        if (mood.OpensMouth())
            pen.Dot(-17, -8, 9, Palette.Ink, 6);
        else
            pen.Brush("-32,-12 -16,-4 6,-12", 3.6f, Palette.Ink, .3f, .3f);
        // Both halves of the moustache start at -18,-30, and the nose painted next covers that
        // join.
        pen.Surface("-18,-30! -32,-34 -48,-24 -60,-26! -54,-10 -34,-8!", hair, 4, 2, 2.4f);
        pen.Surface("-18,-30! -2,-36 18,-24 36,-30! 30,-8 4,-6!", hair, 4, 2, 2.4f);
        pen.Surface("-34,-42 -22,-50 -10,-42 -12,-30 -24,-26 -34,-32", nose, 4, 2, 2.4f);
        Crown(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Surface("-52,-96 -76,-60 -64,-14 -20,4 26,4 68,-14 80,-60 54,-96 2,-112", dyes.Hair, 13, 3, inside: () =>
            pen.Strokes(3, dyes.Hair.Fold, "-34,-80 -42,-44 -32,-14", "0,-80 2,-44 0,-8", "34,-80 44,-44 34,-14")
        );
        SideFace.Draw(pen, dyes, isBearded: true, isYoung: true);
        pen.Placed(0, 4, () => Crown(pen, dyes), mirrored: true);
    }

    private static void Crown(Pen pen, Dyes dyes) =>
        pen.Placed(
            8,
            -94,
            () =>
            {
                pen.Surface("-66,8! -74,-44! -42,-22! -26,-58! 0,-26! 26,-60! 44,-24! 76,-48! 66,10! 2,-6", dyes.Gold, 10, 5, inside: () =>
                {
                    pen.Line("-72,0 2,-15 74,0", 4, dyes.Gold.Fold);
                    pen.Fill("18,-40! 34,-44! 40,-24! 24,-18!", dyes.Steel.Colour); // where the paint has come off
                });
                // Each oval sits 4 above a tip of the crown's outline: the tip at -74,-44 gets one
                // at -74,-48. Move a tip and its oval must move too.
                foreach ((int x, int y) in ((int, int)[])[(-74, -48), (-26, -62), (26, -64), (76, -52)])
                    pen.Surface(Shapes.Oval(x, y, 9), dyes.Lining, 4, 3, 2.4f);
            },
            degrees: 7
        );
}
