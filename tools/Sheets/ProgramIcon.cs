/*
 * Writes an icon file in the order that the format asks for: the header, one entry per size, then
 * the encoded pictures in the same order as the entries. The pictures are drawn before the entries
 * are written, because each entry holds its picture's length and offset.
 */
using Viruzurive.Art.Titles;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Tools.Sheets;

/// <summary>The game's shield as Windows shows it wherever the program lies. Each size is drawn by itself.</summary>
internal static class ProgramIcon
{
    private const int HeaderLength = 6,
        EntryLength = 16;

    private static readonly int[] sides = [16, 24, 32, 48, 256];

    public static void Save(string file)
    {
        using BinaryWriter icon = new(File.Create(file));
        foreach (int number in (int[])[0, 1, sides.Length])
            icon.Write((ushort)number);
        byte[][] pictures = [.. sides.Select(Draw)];
        // The first picture follows all entries, at 6 + 16 * 5 = 86.
        int place = HeaderLength + EntryLength * sides.Length;
        for (int i = 0; i < sides.Length; i++)
        {
            byte side = unchecked((byte)sides[i]); // 0 stands for 256
            // Eight bytes, then two ints of four, make up EntryLength.
            icon.Write([side, side, 0, 0, 1, 0, 32, 0]);
            icon.Write(pictures[i].Length);
            icon.Write(place);
            place += pictures[i].Length;
        }
        foreach (byte[] picture in pictures)
            icon.Write(picture);
    }

    private static byte[] Draw(int side)
    {
        using PixelSheet shield = Logos.PaintIcon(side);
        return PngFile.Encode(shield);
    }
}
