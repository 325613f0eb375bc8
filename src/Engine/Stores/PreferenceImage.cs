using System.Buffers;
using System.Buffers.Text;
using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Stores;

/// <summary>
/// The bytes of one copy: a line with its number and a checksum, then the content. The whole copy with the highest number is the newest.
/// </summary>
internal static class PreferenceImage
{
    private const int NumberLength = 16;
    private const int SumLength = 8;

    public static int HeaderLength => Mark.Length + NumberLength + 1 + SumLength + 1;

    private static ReadOnlySpan<byte> Mark => "viruzurive 1 "u8;

    /// <summary>Whether a newer version of the game has written the copy: its header then names a later form than this one.</summary>
    public static bool IsOfNewerGame(ReadOnlySpan<byte> image)
    {
        int name = Mark.IndexOf((byte)' ') + 1;
        return image.StartsWith(Mark[..name])
            && Utf8Parser.TryParse(image[name..], out int form, out int length)
            && form > 1
            && image[(name + length)..].StartsWith(" "u8);
    }

    /// <param name="image">The content, with room for the header before it.</param>
    public static void Seal(Span<byte> image, long number)
    {
        Mark.CopyTo(image);
        Span<byte> rest = image[Mark.Length..];
        Utf8Formatter.TryFormat(number, rest, out _, new StandardFormat('x', NumberLength));
        rest[NumberLength] = (byte)' ';
        Utf8Formatter.TryFormat(Sum(image, number), rest[(NumberLength + 1)..], out _, new StandardFormat('x', SumLength));
        image[HeaderLength - 1] = (byte)'\n';
    }

    /// <param name="number">
    /// The copy's number from its header, whether or not the content fits it; 0 for an empty image, the highest number for one without a
    /// header.
    /// </param>
    public static bool IsWhole(ReadOnlySpan<byte> image, out long number)
    {
        number = image.IsEmpty ? 0 : long.MaxValue;
        if (image.Length < HeaderLength || !image.StartsWith(Mark))
            return false;
        ReadOnlySpan<byte> rest = image[Mark.Length..];
        if (!Utf8Parser.TryParse(rest[..NumberLength], out long said, out _, 'x'))
            return false;
        number = said;
        return Utf8Parser.TryParse(rest.Slice(NumberLength + 1, SumLength), out uint sum, out _, 'x') && sum == Sum(image, number);
    }

    private static uint Sum(ReadOnlySpan<byte> image, long number)
    {
        ReadOnlySpan<byte> content = image[HeaderLength..];
        ReadOnlySpan<ulong> words = MemoryMarshal.Cast<byte, ulong>(content);
        uint sum = BitOperations.Crc32C(uint.MaxValue, (ulong)number);
        foreach (ulong word in words)
            sum = BitOperations.Crc32C(sum, word);
        foreach (byte left in content[(words.Length * sizeof(ulong))..])
            sum = BitOperations.Crc32C(sum, left);
        return sum;
    }
}
