using System.Text;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Text;

/// <summary>
/// One letter of a text, or a picture between letters, with a place. It may leave that place, turn, and fade, until its text changes.
/// </summary>
public struct Letter
{
    public Rune Rune { get; internal set; }
    internal Face Face;
    internal ushort Glyph;
    internal Tint Colour;

    /// <summary>
    /// The letter's rectangle in the text's area, from the lower left corner of that. It is as wide as the letter and as high as a line
    /// without its gaps.
    /// </summary>
    public Rectangle Place { get; internal set; }
    public bool IsSpace { get; internal set; }

    /// <summary>The picture that stands here instead of a letter. Icons that fly out of a label take it from here.</summary>
    public Sprite? Picture { get; internal set; }

    public Vector2 Offset { get; set; }

    /// <summary>How far the letter is turned about the middle of its foot, in degrees counter-clockwise.</summary>
    public float Turn { get; set; }

    /// <summary>How much of the letter's colour is seen at its left and at its right side: a text can be wiped away.</summary>
    public byte LeftOpacity { get; set; }
    public byte RightOpacity { get; set; }

    public byte Opacity
    {
        readonly get => LeftOpacity;
        set => LeftOpacity = RightOpacity = value;
    }

    internal readonly float Baseline => Place.Bottom + Depth * Place.Height;
    internal readonly bool IsAtRest => Turn == 0 && Offset == Vector2.Zero;

    /// <summary>The share of a letter's height that hangs below the line it stands on.</summary>
    internal const float Depth = .25f;
}
