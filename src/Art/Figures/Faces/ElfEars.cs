using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Faces;

internal static class ElfEars
{
    /// <summary>The far ear, which is drawn before the face.</summary>
    public static void Far(Pen pen, Tone skin) =>
        pen.Surface("-36,-62 -56,-78 -94,-94! -80,-66 -60,-48 -42,-42", skin, 4, inside: () =>
            pen.Fill("-44,-58 -60,-72 -82,-84 -66,-60", skin.Shadow)
        );

    /// <summary>The near ear, which is drawn before the hair that lies round it.</summary>
    public static void Near(Pen pen, Tone skin) =>
        pen.Surface("34,-62 56,-80 112,-104! 92,-68 60,-42 40,-36", skin, 5, 2, inside: () =>
            pen.Fill("46,-54 62,-70 96,-92 78,-64 56,-48", skin.Shadow)
        );

    public static void FromBehind(Pen pen, Tone skin)
    {
        pen.Surface("-34,-62 -54,-80 -98,-98! -82,-68 -58,-46 -40,-40", skin, 4);
        pen.Surface("36,-60 56,-74 100,-90! 82,-60 58,-42 42,-38", skin, 4);
    }
}
