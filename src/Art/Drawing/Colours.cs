using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>How a colour turns to light and to shade.</summary>
public static class Colours
{
    public static SKColor Mix(this SKColor a, SKColor b, float share) =>
        new(Between(a.Red, b.Red, share), Between(a.Green, b.Green, share), Between(a.Blue, b.Blue, share));

    /// <summary>The colour in the shade: darker and leaning to violet, since grey shadows look like dirt.</summary>
    public static SKColor Shaded(this SKColor colour, float amount = 1) =>
        new(
            (byte)(colour.Red * (1 - .26f * amount)),
            (byte)(colour.Green * (1 - .36f * amount)),
            (byte)(colour.Blue * (1 - .20f * amount))
        );

    public static SKColor Lit(this SKColor colour, float amount = .45f) => colour.Mix(Palette.Sunlight, amount);

    public static SKColor Faded(this SKColor colour, float opacity) => colour.WithAlpha((byte)(Math.Clamp(opacity, 0, 1) * 255));

    private static byte Between(byte a, byte b, float share) => (byte)Math.Clamp(a + (b - a) * share, 0, 255);
}
