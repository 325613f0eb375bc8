/*
 * Writes a clip as 16-bit stereo PCM, the header first and then left and right samples in turn.
 */
namespace Viruzurive.Music.Mixing;

public static class WaveFile
{
    public static void Save(Clip clip, string path)
    {
        // A trace of noise hides the steps of 16 bits in quiet tails.
        Random chance = new(5);
        // The noise lies between -1 and 1 steps and can push a full sample past the range, hence
        // the clamp.
        short ToShort(float sample) =>
            (short)Math.Clamp(Math.Round(sample * 32767 + chance.NextDouble() - chance.NextDouble()), -32768, 32767);
        using BinaryWriter writer = new(File.Create(path));
        // Two channels of two bytes make 4 bytes a sample; the 36 below counts the header after
        // the size field.
        int size = clip.Length * 4;
        writer.Write("RIFF"u8);
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Clip.Rate);
        writer.Write(Clip.Rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        for (int index = 0; index < clip.Length; index++)
        {
            writer.Write(ToShort(clip.Left[index]));
            writer.Write(ToShort(clip.Right[index]));
        }
    }
}
