using System.Runtime.InteropServices;
using NVorbis;

namespace Viruzurive.Engine.Sound;

/// <summary>A whole effect, decoded on a worker: the decoder needs some 10 ms and leaves garbage, both too much for a frame.</summary>
internal sealed unsafe class Samples(string file) : IThreadPoolWorkItem, IDisposable
{
    private const int PortionLength = 8192;

    private volatile bool decoded;

    // The samples aren't kept in an array: that would stay in memory until the next collection of all garbage, long after the cache has
    // forgotten it.
    private short* data;
    private int length;

    public bool ready => decoded;

    /// <summary>The error that kept the effect from being decoded. The voice that plays it reports it.</summary>
    public Exception? fault { get; private set; }
    public ReadOnlySpan<short> all => new(data, length);
    public int channels { get; private set; }
    public int rate { get; private set; }

    /// <summary>How many bytes the samples take; 0 until they are ready.</summary>
    public int bytes => decoded ? length * sizeof(short) : 0;

    /// <summary>Counts up with every use, so that the cache knows what was not heard for longest.</summary>
    public long lastUse { get; set; }

    public void Execute()
    {
        try
        {
            using VorbisReader reader = SongReader.Open(file);
            (channels, rate) = (reader.Channels, reader.SampleRate);
            int most = checked((int)reader.TotalSamples * channels),
                count = 0;
            data = (short*)NativeMemory.Alloc((nuint)most, sizeof(short));
            float[] portion = new float[PortionLength];
            while (count < most && reader.ReadSamples(portion, 0, Math.Min(portion.Length, most - count)) is var more and > 0)
            {
                SongReader.Convert(portion.AsSpan(0, more), new(data + count, more));
                count += more;
            }
            length = count;
        }
        catch (Exception broken)
        {
            fault = broken;
        }
        decoded = true;
    }

    /// <summary>Frees the samples. Call this only once they are ready.</summary>
    public void Dispose()
    {
        NativeMemory.Free(data);
        data = null;
        length = 0;
        GC.SuppressFinalize(this);
    }

    ~Samples() => NativeMemory.Free(data);
}
