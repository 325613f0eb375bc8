using System.Buffers.Binary;
using Viruzurive.Common.Json;

namespace Viruzurive.Engine.Sound;

/// <summary>Reads how long a file sounds from its first and its last page, without decoding anything.</summary>
internal static class OggLength
{
    private const int PositionAt = 6; // in a page
    private const int RateAt = 12; // in the header that follows the mark below
    private const int LongestPage = 65307;

    private static ReadOnlySpan<byte> Page => "OggS"u8;
    private static ReadOnlySpan<byte> VorbisHeader => "\u0001vorbis"u8;

    public static float Read(string file)
    {
        using FileStream stream = File.OpenRead(file);
        Span<byte> start = new byte[Math.Min(256, stream.Length)];
        stream.ReadExactly(start);
        Span<byte> end = new byte[Math.Min(LongestPage, stream.Length)];
        stream.Seek(-end.Length, SeekOrigin.End);
        stream.ReadExactly(end);

        int header = start.IndexOf(VorbisHeader);
        int page = end.LastIndexOf(Page);
        if (header < 0 || page < 0 || page + PositionAt + sizeof(long) > end.Length)
            throw new ContentException($"{file}: is no Ogg Vorbis file");
        int rate = BinaryPrimitives.ReadInt32LittleEndian(start[(header + RateAt)..]);
        long samples = BinaryPrimitives.ReadInt64LittleEndian(end[(page + PositionAt)..]);
        return (float)samples / rate;
    }
}
