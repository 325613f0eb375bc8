/*
 * Packs a colour into one uint, with red in the lowest byte, so that it can stand in a vertex as
 * it is. Vectors from 0 to 1, single bytes and hex text all end in that form, and the byte
 * properties and ToVector4 lead back out. Faded and Times work on the packed bytes and round to
 * the nearest step.
 */
using System.Globalization;

namespace Viruzurive.Engine.Drawing;

/// <summary>A colour as the driver takes it: a byte each for opacity, blue, green and red, from the highest to the lowest.</summary>
public readonly record struct Tint(uint Packed)
{
    private const float Most = 255;

    public static readonly Tint White = new(uint.MaxValue);
    public static readonly Tint Black = new(0xFF000000);
    public static readonly Tint None = default;

    /// <param name="colour">Red, green, blue and opacity from 0 to 1, as scene objects keep them.</param>
    public Tint(Vector4 colour)
        : this(Pack(colour)) { }

    /// <summary>
    /// The bytes are joined as an int, which turns negative from an opacity of 128 up; the cast to
    /// uint keeps its bits.
    /// </summary>
    public Tint(byte red, byte green, byte blue, byte opacity = 255)
        : this((uint)(opacity << 24 | blue << 16 | green << 8 | red)) { }

    public byte Red => (byte)Packed;
    public byte Green => (byte)(Packed >> 8);
    public byte Blue => (byte)(Packed >> 16);
    public byte Opacity => (byte)(Packed >> 24);

    public static implicit operator Tint(Vector4 colour) => new(colour);

    public Vector4 ToVector4() => new Vector4(Red, Green, Blue, Opacity) / Most;

    /// <summary>
    /// Changes the top byte only. Half of 255 is 127.5, and the added .5 makes it 128; shares below
    /// 0 count as 0.
    /// </summary>
    public Tint Faded(float by) => by >= 1 ? this : new(Packed & 0xFFFFFF | (uint)(Opacity * Math.Max(0, by) + .5f) << 24);

    /// <summary>What this colour looks like through the other one.</summary>
    public Tint Times(Tint other)
    {
        // White changes nothing, so both shortcuts give what the products below would give.
        if (other.Packed == uint.MaxValue)
            return this;
        if (Packed == uint.MaxValue)
            return other;
        return new(Share(Red, other.Red), Share(Green, other.Green), Share(Blue, other.Blue), Share(Opacity, other.Opacity));
    }

    /// <summary>Reads #RGB, #RRGGBB and #RRGGBBAA.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Tint tint)
    {
        // A failed parse leaves white, not an empty colour.
        tint = White;
        // The length is checked first, so empty text never reaches text[0]. Eight digits just fill
        // a uint.
        if (
            text.Length is not (4 or 7 or 9)
            || text[0] != '#'
            || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint digits)
        )
            return false;
        // One digit stands for two equal ones: 8 * 17 is 136, or 0x88. The shorter forms are
        // opaque.
        tint = text.Length switch
        {
            4 => new((byte)((digits >> 8) * 17), (byte)((digits >> 4 & 15) * 17), (byte)((digits & 15) * 17)),
            7 => new((byte)(digits >> 16), (byte)(digits >> 8), (byte)digits),
            _ => new((byte)(digits >> 24), (byte)(digits >> 16), (byte)(digits >> 8), (byte)digits),
        };
        return true;
    }

    public static Tint Parse(string text) =>
        TryParse(text, out Tint tint) ? tint : throw new FormatException($"'{text}' is no colour: #RRGGBB is one.");

    private static uint Pack(Vector4 colour)
    {
        // Clamping keeps each value at 255.5 or less, so the casts below cut it to one byte and
        // none spills into its neighbour.
        Vector4 bytes = Vector4.Clamp(colour, Vector4.Zero, Vector4.One) * Most + new Vector4(.5f);
        return (uint)bytes.W << 24 | (uint)bytes.Z << 16 | (uint)bytes.Y << 8 | (uint)bytes.X;
    }

    /// <summary>
    /// Adding 127 rounds to the nearest: 128 * 128 gives 16511 / 255, which is 64.
    /// </summary>
    private static byte Share(byte a, byte b) => (byte)((a * b + 127) / 255);
}
