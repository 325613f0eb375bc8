/*
 * Draws an undertaker's head in a high silk hat, from the front and from behind. Side hair is
 * painted before the face and whiskers after it, so the face sits between the two; the hat closes
 * each view. Hat is shared, and mirrored for the back. It takes its silk from the lining dye and
 * its band and crape from the cloth dye.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Faces;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>An undertaker's head: a high hat, crape, and whiskers.</summary>
public sealed class TopHatHead : Head
{
    private static readonly HumanFace face = new()
    {
        Jaw = Jaw.Lean,
        Mouth = Mouth.Sulk,
        Iris = SKColor.Parse("#8A8FA0"),
        Low = .34f,
        BrowWidth = 7,
        Shaded = -70,
    };

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        pen.Surface("20,-96 52,-84 58,-50 52,-22! 40,-30 32,-68", dyes.Hair, 6);
        face.Draw(pen, dyes, mood);
        // The whiskers grow over the cheek, so they can't be drawn together with the hair behind
        // it.
        pen.Surface("26,-70 44,-74 54,-50 46,-16 26,4! 24,-14 14,-10! 26,-28 18,-34!", dyes.Hair, 6, line: 2.6f, inside: () =>
            pen.Strokes(2.6f, dyes.Hair.Fold, "42,-62 42,-34 30,-8")
        );
        Hat(pen, dyes);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        SideFace.Neck(pen, dyes);
        pen.Surface("-44,-84 -56,-50 -46,-12! -30,-24 -16,-10! 0,-22 16,-10! 30,-24 48,-12! 58,-50 48,-84", dyes.Hair, 10, inside: () =>
            pen.Strokes(2.8f, dyes.Hair.Fold, "-6,-68 -8,-46 -2,-28", "16,-66 20,-46 16,-26", "36,-70 44,-46 38,-30")
        );
        SideFace.Draw(pen, dyes);
        // Seen from behind, the whiskers stick out past the cheek, and again have to follow the
        // face.
        pen.Surface("-30,-40! -44,-46 -54,-30 -60,-8! -48,-12 -44,2! -34,-10", dyes.Hair, 5, line: 2.6f, inside: () =>
            pen.Strokes(2.4f, dyes.Hair.Fold, "-46,-38 -50,-16", "-38,-34 -42,-10")
        );
        // The hat sits 6 lower at the back than in front.
        pen.Placed(0, 6, () => Hat(pen, dyes), mirrored: true);
    }

    private static void Hat(Pen pen, Dyes dyes)
    {
        Tone silk = dyes.Lining;
        // Comes first, so that the hat hides the end where the crape is fastened.
        pen.Surface("64,-108 88,-98 104,-70 100,-34! 88,-46 80,-30! 72,-66 52,-88", dyes.Cloth, 7, 2); // crape
        pen.Surface("-46,-88! -42,-130 -50,-186! -20,-196 30,-196 60,-184! 50,-130 54,-88! 4,-76", silk, 16, 5, inside: () =>
        {
            pen.Fill("-34,-176 -26,-180 -24,-140 -28,-112 -32,-130", silk.Light, .8f);
            pen.Line("-52,-104 4,-94 60,-106", 17, dyes.Cloth.Colour);
            pen.Brush("-50,-114 4,-104 58,-116", 2.4f, Palette.Ink, .8f, .8f);
        });
        // The brim is last because it has to cover the foot of the crown, which ends between y =
        // -88 and -76.
        pen.Surface("-84,-92! -70,-96 -46,-88 4,-80 54,-88 78,-98 92,-94! 80,-76 44,-68 4,-64 -42,-68 -72,-76", silk, 7, 4);
    }
}
