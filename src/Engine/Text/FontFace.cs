using System.Text;
using SkiaSharp;
using Viruzurive.Common.Json;

namespace Viruzurive.Engine.Text;

/// <summary>Measures letters as shares of their size. Nothing is rounded to pixels, so a line breaks alike at every scale.</summary>
internal sealed class FontFace
{
    private readonly SKFont ruler;
    private readonly KerningTable kerning;
    private readonly Dictionary<Rune, (ushort Glyph, float Advance)> known = [];

    /// <param name="thickening">How much thicker every stroke is drawn.</param>
    public FontFace(string file, float thickening = 0)
    {
        Typeface = SKTypeface.FromFile(file) ?? throw new ContentException($"{file}: is no font, or missing.");
        Thickening = thickening;
        ruler = new(Typeface, Typeface.UnitsPerEm) { Hinting = SKFontHinting.None, LinearMetrics = true };
        CapHeight = ruler.Metrics.CapHeight / ruler.Size;
        kerning = new(Typeface.TryGetTableData(KerningTable.Tag, out byte[] table) ? table : []);
    }

    public SKTypeface Typeface { get; }
    public float Thickening { get; }
    public float CapHeight { get; }

    public (ushort Glyph, float Advance) Measure(Rune letter)
    {
        if (known.TryGetValue(letter, out (ushort, float) found))
            return found;
        ushort glyph = ruler.GetGlyph(letter.Value);
        Span<float> width = stackalloc float[1];
        ruler.GetGlyphWidths([glyph], width, []);
        return known[letter] = (glyph, width[0] / ruler.Size);
    }

    /// <summary>Whether the face has a picture of the letter. A damaged file may list letters without one.</summary>
    public bool CanDraw(Rune letter)
    {
        using SKPath? outline = ruler.GetGlyphPath(ruler.GetGlyph(letter.Value));
        return outline is { IsEmpty: false };
    }

    /// <summary>How much nearer, or farther, the second letter stands than the first one's width says.</summary>
    public float Kern(ushort first, ushort second) => kerning.Find(first, second) / ruler.Size;
}
