using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Faces;

/// <summary>
/// What is seen of a human's face from behind, since fighters look a little aside: a neck, a cheek, the near ear. It is drawn over the hair
/// and under the hat.
/// </summary>
internal static class SideFace
{
    private static readonly SKColor blush = SKColor.Parse("#E0806A");

    /// <summary>The neck lies in the shade of the hair: bright, it would look like a chin below a fringe.</summary>
    public static void Neck(Pen pen, Dyes dyes) =>
        pen.Surface("-14,-34 15,-34 18,8 -16,8", dyes.Skin with { Colour = dyes.Skin.Shadow }, 9, line: 0);

    /// <param name="isBearded">Whether a beard stands out beyond the jaw.</param>
    /// <param name="isYoung">Whether cheeks are red, and lashes long.</param>
    /// <param name="isElf">Whether the near ear is an elf's; the far one is drawn before the hair.</param>
    public static void Draw(Pen pen, Dyes dyes, bool isBearded = false, bool isYoung = false, bool isElf = false)
    {
        (Tone skin, Tone hair) = (dyes.Skin, dyes.Hair);
        pen.Surface(
            "-26,-94! -46,-92 -56,-76 -54,-65 -60,-51 -63,-38 -57,-22 -46,-8 -31,0! -24,-18 -30,-44 -26,-70",
            skin,
            0,
            line: 2.4f,
            inside: () =>
            {
                pen.Fill("-20,-96! -40,-96 -38,-70 -40,-44 -34,-20 -30,4 -10,4!", skin.Shadow);
                if (isYoung)
                    pen.Fill("-62,-40 -52,-44 -46,-36 -52,-28 -62,-30", blush, .7f);
            }
        );
        pen.Brush("-62,-57 -56,-60 -50,-58", isYoung ? 3.6f : 2.6f, Palette.Ink, .7f, .2f, .3f);
        if (isBearded)
            pen.Surface("-28,-44! -42,-38 -58,-34 -68,-20 -64,0 -50,16! -40,12 -30,18! -20,0 -24,-24", hair, 7, 2, 2.6f, inside: () =>
                pen.Strokes(2.6f, hair.Fold, "-56,-26 -56,-8 -48,8", "-42,-30 -40,-8 -32,8")
            );
        pen.Surface("-22,-96! -42,-92 -44,-74 -38,-58! -33,-70 -22,-74!", hair, 3, line: 2.2f);
        if (isElf)
            pen.Surface("-20,-56 -42,-76 -98,-100! -84,-66 -56,-42 -26,-36", skin, 5, 2, 2.6f, inside: () =>
                pen.Brush("-30,-50 -54,-64 -86,-88", 2.6f, skin.Fold, .5f, .1f)
            );
        else
            Ear(pen, skin);
    }

    /// <summary>A helmet's strap, buckled under the near ear.</summary>
    public static void Strap(Pen pen, Dyes dyes)
    {
        pen.Surface("-41,-78! -31,-78! -36,-40 -42,-4! -52,-10 -47,-42", dyes.Leather, 3, line: 2.4f);
        Shape buckle = "-50,-32! -35,-30! -37,-17! -52,-19!";
        pen.Line(buckle, 7.6f, Palette.Ink, closed: true);
        pen.Line(buckle, 3.6f, dyes.Gold.Colour, closed: true);
    }

    /// <summary>The rolled edge of a hood, beyond which the face begins.</summary>
    public static void HoodRim(Pen pen, Tone cloth) =>
        pen.Surface("-36,-140 -58,-120 -70,-86 -68,-50 -60,-16 -50,18! -42,12 -50,-22 -57,-54 -56,-88 -46,-116", cloth, 4, 3, 2.8f);

    private static void Ear(Pen pen, Tone skin) =>
        pen.Surface("-38,-57 -33,-68 -21,-69 -15,-57 -20,-42 -31,-37", skin, 4, 2, 2.6f, inside: () =>
            pen.Brush("-31,-58 -24,-62 -21,-54 -27,-46", 2.6f, skin.Fold, .4f, .4f)
        );
}
