using NVorbis;

namespace Viruzurive.Engine.Sound;

/// <summary>Decodes a song portion by portion on a worker, always one ahead of the frame that takes it.</summary>
internal sealed class SongReader : IThreadPoolWorkItem
{
    private const float PortionSeconds = 0.2f;
    private const float OpeningSeconds = 0.02f;

    private readonly string file;
    private readonly bool loops;
    private VorbisReader? reader;
    private float[] decoded = [];
    private short[] portion = [];
    private int count;
    private volatile bool ready;
    private volatile bool closed;

    public SongReader(string file, bool loops)
    {
        (this.file, this.loops) = (file, loops);
        Continue();
    }

    public bool isReady => ready;
    public Exception? fault { get; private set; }
    public int channels { get; private set; }
    public int rate { get; private set; }

    /// <summary>The portion at hand. An empty one is the end.</summary>
    public ReadOnlySpan<short> current => portion.AsSpan(0, count);

    /// <summary>Lets the worker write over the portion that was taken.</summary>
    public void Continue()
    {
        ready = false;
        ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    /// <summary>Ends the reading. A worker that is still decoding frees everything itself afterwards.</summary>
    public void Close()
    {
        closed = true;
        if (ready)
            Interlocked.Exchange(ref reader, null)?.Dispose();
    }

    public void Execute()
    {
        try
        {
            Fill();
        }
        catch (Exception broken)
        {
            (fault, count) = (broken, 0);
        }
        ready = true;
        if (closed)
            Interlocked.Exchange(ref reader, null)?.Dispose();
    }

    public static void Convert(ReadOnlySpan<float> from, Span<short> to)
    {
        for (int i = 0; i < from.Length; i++)
            to[i] = (short)(Math.Clamp(from[i], -1, 1) * short.MaxValue);
    }

    private void Fill()
    {
        bool opening = reader is null;
        if (opening)
            Open();
        count = 0;
        while (count < decoded.Length)
        {
            int read = reader!.ReadSamples(decoded, count, decoded.Length - count);
            count += read;
            if (read > 0)
                continue;
            if (!loops || reader.TotalSamples == 0)
                break;
            reader.SeekTo(0);
        }
        if (opening)
            FadeIn();
        Convert(decoded.AsSpan(0, count), portion);
    }

    /// <summary>A loop begins in the middle of its own echo, which would click.</summary>
    private void FadeIn()
    {
        int length = Math.Min(count, (int)(OpeningSeconds * rate) * channels);
        for (int i = 0; i < length; i++)
            decoded[i] *= (float)i / length;
    }

    private void Open()
    {
        reader = new(file);
        (channels, rate) = (reader.Channels, reader.SampleRate);
        decoded = new float[(int)(PortionSeconds * rate) * channels];
        portion = new short[decoded.Length];
    }
}
