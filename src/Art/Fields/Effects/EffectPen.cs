using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Effects;

internal static class EffectPen
{
    /// <summary>Draws a part of an effect: a shape with an outline of ink and a lighter middle.</summary>
    public static void Body(
        this Pen pen,
        Shape shape,
        SKColor colour,
        SKColor shadow,
        float shade = 5,
        float ink = 2.2f,
        Action<Pen>? inside = null
    ) =>
        pen.Inked(
            inked =>
                inked.Surface(
                    shape,
                    new Tone(colour, shadow, colour, Palette.Ink),
                    shade,
                    line: 0,
                    inside: inside is null ? null : () => inside(inked)
                ),
            ink
        );

    /// <summary>A bright line in a darker one: light that can be seen on any ground.</summary>
    public static void Streak(this Pen pen, Shape line, float width, SKColor edge, SKColor core, float start = .08f, float end = .08f)
    {
        pen.Brush(line, width, edge, start, end);
        pen.Brush(line, width * .5f, core, start, end);
    }
}
