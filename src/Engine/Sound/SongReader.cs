using NVorbis;

namespace Viruzurive.Engine.Sound;

/// <summary>Decodes a song portion by portion. One that loops goes on at its beginning without a gap.</summary>
internal sealed class SongReader(string file, bool loops) : IDisposable
{
    private const float PortionSeconds = 0.2f;
    private const float OpeningSeconds = 0.02f;

    private VorbisReader? reader;
    private float[] decoded = [];
    private short[] portion = [];

    public int channels { get; private set; }
    public int rate { get; private set; }

    /// <summary>The next portion. It is valid until the one after it is read; an empty one is the end.</summary>
    public ReadOnlySpan<short> Read()
    {
        bool opening = reader is null;
        VorbisReader song = reader ??= Open();
        int count = 0;
        while (count < decoded.Length)
        {
            int read = song.ReadSamples(decoded, count, decoded.Length - count);
            count += read;
            if (read > 0)
                continue;
            if (!loops || song.TotalSamples == 0)
                break;
            song.SeekTo(0);
        }
        if (opening)
            FadeIn(count);
        Convert(decoded.AsSpan(0, count), portion);
        return portion.AsSpan(0, count);
    }

    public void Dispose() => reader?.Dispose();

    /// <summary>Opens a file, and closes it again if it can't be read: the decoder by itself would hold it.</summary>
    public static VorbisReader Open(string file)
    {
        FileStream stream = File.OpenRead(file);
        try
        {
            return new(stream, closeOnDispose: true);
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    public static void Convert(ReadOnlySpan<float> from, Span<short> to)
    {
        for (int i = 0; i < from.Length; i++)
            to[i] = (short)(Math.Clamp(from[i], -1, 1) * short.MaxValue);
    }

    private VorbisReader Open()
    {
        VorbisReader opened = Open(file);
        (channels, rate) = (opened.Channels, opened.SampleRate);
        decoded = new float[(int)(PortionSeconds * rate) * channels];
        portion = new short[decoded.Length];
        return opened;
    }

    /// <summary>Fades a loop's first samples in: it begins in the middle of its own echo, which would click.</summary>
    private void FadeIn(int count)
    {
        int length = Math.Min(count, (int)(OpeningSeconds * rate) * channels);
        for (int i = 0; i < length; i++)
            decoded[i] *= (float)i / length;
    }
}
