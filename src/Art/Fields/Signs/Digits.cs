/*
 * Builds one drawing for each pair of kind and sign, under names such as "loss/7", so that a
 * number can be put together from single signs. A sign is one line, which Draw strokes three times
 * from wide to narrow: ink, cream rim, coloured core.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Signs;

/// <summary>
/// Numbers that jump out of fighters, drawn by hand to fit the ink of the field. Their foot is the middle of the line on which they stand.
/// </summary>
internal static class Digits
{
    /// <summary>
    /// Stroke widths, which have to shrink in this order for each layer to show: the rim is seen
    /// for (12.5 - 6.8) / 2 = 2.85 on either side of the core.
    /// </summary>
    private const float Ink = 17.5f,
        Rim = 12.5f,
        Core = 6.8f;

    private static readonly (string Name, SKColor Colour)[] kinds =
    [
        ("loss", Palette.Health),
        ("gain", SKColor.Parse("#3F9E55")),
        ("plain", SKColor.Parse("#C98A24")),
        ("guarded", SKColor.Parse("#5A6FA8")),
    ];
    private static readonly (char Sign, Shape Line, bool Closed)[] signs =
    [
        ('0', "0,-32 9,-26 11,-16 9,-6 0,0 -9,-6 -11,-16 -9,-26", true),
        ('1', "-7,-24! 2,-32! 2,0!", false),
        ('2', "-9,-24 -4,-31 5,-31 9,-23 4,-13 -9,0! 10,0!", false),
        ('3', "-9,-28 0,-32 8,-27 6,-19 -1,-17! 8,-14 10,-6 2,0 -9,-3", false),
        ('4', "5,0! 5,-32! -10,-9! 11,-9!", false),
        ('5', "9,-32! -6,-32! -8,-18! 1,-20 10,-13 8,-3 0,0 -9,-3", false),
        ('6', "7,-31 -4,-25 -10,-11 -6,-1 3,0 10,-7 5,-16 -4,-16 -9,-9", false),
        ('7', "-9,-32! 10,-32! 0,0!", false),
        ('8', "0,-17! -8,-24 -4,-32 5,-32 8,-24 0,-17! 10,-8 6,0 -6,0 -10,-8", true),
        ('9', "-7,-1 4,-7 10,-21 6,-31 -3,-32 -10,-25 -5,-16 4,-16 9,-23", false),
        ('-', "-7,-15! 7,-15!", false),
        ('+', "-9,-15! 9,-15! 0,-15! 0,-24! 0,-6!", false),
        ('%', "9,-31! -9,0! -9,0!", false),
    ];

    /// <summary>
    /// Has to stay below kinds and signs: static fields are set in the order of the text, and the
    /// spread reads both at once.
    /// </summary>
    public static readonly (string Name, Action<Pen> Draw)[] All =
    [
        .. kinds.SelectMany(kind =>
            signs.Select(sign =>
                ($"{kind.Name}/{sign.Sign}", (Action<Pen>)(pen => Draw(pen, sign.Sign, sign.Line, sign.Closed, kind.Colour)))
            )
        ),
    ];

    private static void Draw(Pen pen, char sign, Shape line, bool closed, SKColor colour)
    {
        // Moved right and down, so that more ink shows on that side, like a shadow.
        Stroke(line.Moved(.8f, 1.4f), Ink, Palette.Ink);
        Stroke(line, Rim, Palette.Cream);
        Stroke(line, Core, colour);

        void Stroke(Shape shape, float width, SKColor tone)
        {
            pen.Line(shape, width, tone, closed);
            // The line of a percent sign is only its slash. The dots are added in each pass and
            // grow with the stroke, so they get the same layers.
            if (sign != '%')
                return;
            pen.Dot(-8, -26, width / 2 + 1.4f, tone);
            pen.Dot(9, -5, width / 2 + 1.4f, tone);
        }
    }
}
