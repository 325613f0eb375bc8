/*
 * Saves clips as Ogg by way of a temporary wave file beside the target, and loads Ogg files back
 * into stereo clips.
 */
using NVorbis;

namespace Viruzurive.Music.Mixing;

/// <summary>Writes Ogg files with oggenc, and reads them with the decoder that the game uses.</summary>
public static class OggFile
{
    public static void Save(Clip clip, string path, double quality)
    {
        string wavePath = Path.ChangeExtension(path, ".wav");
        WaveFile.Save(clip, wavePath);
        // A fixed serial number, instead of oggenc's random one, lets equal sound give equal
        // files.
        Tool.Run("oggenc", "-Q", "--serial", "1", "-q", quality.ToString("0.0"), "-o", path, wavePath);
        File.Delete(wavePath);
    }

    public static Clip Load(string path)
    {
        using VorbisReader reader = new(path);
        float[] samples = new float[reader.TotalSamples * reader.Channels];
        int read = 0;
        while (reader.ReadSamples(samples, read, Math.Min(samples.Length - read, 1 << 16)) is var count and > 0)
            read += count;
        Clip clip = new(read / reader.Channels);
        for (int index = 0; index < clip.Length; index++)
        {
            clip.Left[index] = samples[index * reader.Channels];
            // Takes the last channel, so a mono file fills both sides with the same sound.
            clip.Right[index] = samples[index * reader.Channels + reader.Channels - 1];
        }
        return clip;
    }
}
