using NVorbis;

namespace Viruzurive.Engine.Sound;

/// <summary>A whole effect, decoded on a worker: the decoder needs some 10 ms and leaves garbage, both too much for a frame.</summary>
internal sealed class Samples(string file) : IThreadPoolWorkItem
{
    private volatile bool decoded;
    private short[] data = [];

    public bool ready => decoded;
    /// <summary>Why nothing can be heard. It belongs to whoever plays.</summary>
    public Exception? fault { get; private set; }
    public ReadOnlySpan<short> all => data;
    public int channels { get; private set; }
    public int rate { get; private set; }
    public int bytes => data.Length * sizeof(short);

    /// <summary>Counts up with every use, so that the cache knows what was not heard for longest.</summary>
    public long lastUse { get; set; }

    public void Execute()
    {
        try
        {
            using VorbisReader reader = new(file);
            (channels, rate) = (reader.Channels, reader.SampleRate);
            float[] read = new float[reader.TotalSamples * channels];
            int count = 0;
            while (count < read.Length && reader.ReadSamples(read, count, read.Length - count) is var more and > 0) count += more;
            data = new short[count];
            SongReader.Convert(read.AsSpan(0, count), data);
        }
        catch (Exception broken)
        {
            fault = broken;
        }
        decoded = true;
    }
}
