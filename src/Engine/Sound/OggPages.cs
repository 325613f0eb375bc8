/*
 * Checks a file page by page: AreWhole tests a page's mark, lengths and sum, then cuts it off and
 * goes on with the rest. SumOf runs Add over the page, with a table that EntryOf fills once.
 */
using System.Buffers.Binary;

namespace Viruzurive.Engine.Sound;

/// <summary>A recording is a row of pages, each with a sum over itself: so damage is found without decoding anything.</summary>
internal static class OggPages
{
    private const int HeaderLength = 27;
    private const int SumAt = 22;
    private const int PartsAt = 26;
    private const int KindAt = 5;
    private const int LastPage = 4;
    private const uint Polynomial = 0x04C11DB7;

    private static readonly uint[] table = [.. Enumerable.Range(0, 256).Select(EntryOf)];

    public static bool AreWhole(ReadOnlySpan<byte> file)
    {
        bool ended = false;
        while (!file.IsEmpty)
        {
            if (!file.StartsWith("OggS"u8) || file.Length < HeaderLength)
                return false;
            int length = HeaderLength + file[PartsAt];
            if (length > file.Length)
                return false;
            // Each part's length is one byte: parts of 255 and 10 make a page of 27 + 2 + 265 =
            // 294 bytes.
            foreach (byte part in file[HeaderLength..length])
                length += part;
            if (length > file.Length || SumOf(file[..length]) != BinaryPrimitives.ReadUInt32LittleEndian(file[SumAt..]))
                return false;
            // Only the final page's flag outlasts the loop, so a file cut off between two pages
            // fails, as does an empty one.
            ended = (file[KindAt] & LastPage) != 0;
            file = file[length..];
        }
        return ended;
    }

    private static uint SumOf(ReadOnlySpan<byte> page)
    {
        uint sum = Add(0, page[..SumAt]);
        sum = Add(sum, stackalloc byte[sizeof(uint)]); // the sum itself counts as 0
        return Add(sum, page[(SumAt + sizeof(uint))..]);
    }

    private static uint Add(uint sum, ReadOnlySpan<byte> bytes)
    {
        foreach (byte next in bytes)
            sum = (sum << 8) ^ table[(sum >> 24) ^ next];
        return sum;
    }

    private static uint EntryOf(int value)
    {
        // For 1, seven shifts move the bit to the top; the eighth pushes it out and leaves the
        // polynomial.
        uint entry = (uint)value << 24;
        for (int bit = 0; bit < 8; bit++)
            entry = (entry << 1) ^ ((entry >> 31) * Polynomial);
        return entry;
    }
}
