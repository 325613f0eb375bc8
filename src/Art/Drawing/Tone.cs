using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>One dye gives all that a surface needs: its colour, shadow, light rim and the lines of its folds.</summary>
public readonly record struct Tone(SKColor Colour, SKColor Shadow, SKColor Light, SKColor Fold)
{
    public Tone(string colour, string shadow, string light, string fold)
        : this(SKColor.Parse(colour), SKColor.Parse(shadow), SKColor.Parse(light), SKColor.Parse(fold)) { }

    public static implicit operator Tone(SKColor colour)
    {
        SKColor shadow = colour.Shaded();
        return new(colour, shadow, colour.Lit(), shadow.Mix(Palette.Ink, .35f));
    }

    public static implicit operator Tone(string hex) => SKColor.Parse(hex);

    /// <summary>The same stuff, a little nearer to another colour.</summary>
    public Tone Towards(SKColor other, float share) => Colour.Mix(other, share);
}
