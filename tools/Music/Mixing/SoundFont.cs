namespace Viruzurive.Music.Mixing;

/// <summary>Plays MIDI files with fluidsynth and its default font. Its own reverb stays off: the hall is ours.</summary>
public static class SoundFont
{
    public static Clip Play(string midiPath)
    {
        string rawPath = Path.ChangeExtension(midiPath, ".raw");
        // csharpier-ignore
        Tool.Run(
            "fluidsynth", "-q", "-n", "-i", "-R", "0", "-C", "0", "-g", "0.6", "-r", Clip.Rate.ToString(),
            "-T", "raw", "-O", "float", "-F", rawPath, midiPath
        );
        byte[] bytes = File.ReadAllBytes(rawPath);
        File.Delete(rawPath);
        Clip clip = new(bytes.Length / 8);
        for (int index = 0; index < clip.Length; index++)
        {
            clip.Left[index] = BitConverter.ToSingle(bytes, 8 * index);
            clip.Right[index] = BitConverter.ToSingle(bytes, 8 * index + 4);
        }
        return clip;
    }
}
