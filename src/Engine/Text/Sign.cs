using System.Text;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Text;

/// <summary>A letter, a space, a picture or a line's end, as a text names it, before it has a place.</summary>
internal struct Sign
{
    public Rune Rune;
    public Face Face;
    public ushort Glyph;

    /// <summary>The distance to where the next letter begins, as a share of the text's size. Kerning is in it.</summary>
    public float Advance;

    /// <summary>A colour that replaces the style's own.</summary>
    public Tint? Colour;
    public Sprite? Picture;
    public bool IsPicture;

    /// <summary>Whether the next sign follows the picture without a gap, as a comma or a full stop does.</summary>
    public bool EndsClosely;
    public bool EndsLine;

    /// <summary>Whether the next sign may stand on a new line.</summary>
    public bool MayBreak;

    /// <summary>Whether it is the space after a short word that should rather stand with the next one, such as "in" or "на".</summary>
    public bool Binds;

    public readonly bool IsSpace => !IsPicture && Rune.IsWhiteSpace(Rune);

    /// <summary>A picture keeps its own size, at which it was baked, as long as that suits the letters.</summary>
    public readonly float PictureScale(float size)
    {
        const float Least = .9f,
            Most = 1.7f,
            Best = 1.3f;
        if (Picture is null)
            return 1;
        float share = Picture.size.Y / size;
        return share is < Least or > Most ? Best / share : 1;
    }

    public readonly float Width(float size)
    {
        const float Gap = .18f;
        if (!IsPicture)
            return Advance * size;
        return (Picture is null ? size : Picture.size.X * PictureScale(size)) + (EndsClosely ? 0 : Gap * size);
    }
}
