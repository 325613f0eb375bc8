namespace Viruzurive.Engine.Sound;

/// <summary>Decoded effects, as many as the bound allows. What was not heard for longest goes first.</summary>
internal sealed class SampleCache(int mostBytes)
{
    private readonly Dictionary<string, Samples> byFile = new(StringComparer.Ordinal);
    private long uses;

    /// <summary>Gets a clip's samples. They may still be being decoded.</summary>
    public Samples Get(AudioClip clip)
    {
        if (!byFile.TryGetValue(clip.file, out Samples? samples))
        {
            MakeRoom();
            byFile[clip.file] = samples = new(clip.file);
            ThreadPool.UnsafeQueueUserWorkItem(samples, preferLocal: false);
        }
        samples.lastUse = ++uses;
        return samples;
    }

    private void MakeRoom()
    {
        while (byFile.Values.Sum(static samples => (long)samples.bytes) > mostBytes)
        {
            (string file, Samples oldest) = byFile.MinBy(static pair => pair.Value.ready ? pair.Value.lastUse : long.MaxValue);
            byFile.Remove(file);
            oldest.Dispose();
        }
    }
}
