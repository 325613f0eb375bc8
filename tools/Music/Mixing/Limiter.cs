namespace Viruzurive.Music.Mixing;

/// <summary>Turns peaks down before they come, so that nothing clips.</summary>
public static class Limiter
{
    private const int Block = 64;
    private const int Reach = 4;

    /// <summary>Limits a loop: its end already prepares for the peaks of its beginning.</summary>
    public static void Apply(Clip clip, double ceilingDecibels)
    {
        double ceiling = Decibels.ToGain(ceilingDecibels);
        int blocks = (clip.Length + Block - 1) / Block;
        double[] needed = new double[blocks];
        for (int block = 0; block < blocks; block++)
        {
            double peak = ceiling;
            for (int index = block * Block; index < Math.Min(clip.Length, (block + 1) * Block); index++)
                peak = Math.Max(peak, Math.Max(Math.Abs(clip.Left[index]), Math.Abs(clip.Right[index])));
            needed[block] = ceiling / peak;
        }
        // The lowest gain nearby, then its mean over a shorter reach: smooth, and never above what is needed.
        double[] lowest = Around(needed, Reach + 1, near => near.Min());
        double[] smooth = Around(lowest, Reach, near => near.Average());
        for (int index = 0; index < clip.Length; index++)
        {
            int block = index / Block;
            double progress = (double)(index % Block) / Block;
            float gain = (float)(smooth[block] + progress * (smooth[(block + 1) % blocks] - smooth[block]));
            clip.Left[index] *= gain;
            clip.Right[index] *= gain;
        }
    }

    private static double[] Around(double[] values, int reach, Func<IEnumerable<double>, double> combine) =>
        Enumerable
            .Range(0, values.Length)
            .Select(index =>
                combine(
                    Enumerable
                        .Range(index - reach, 2 * reach + 1)
                        .Select(near => values[(near % values.Length + values.Length) % values.Length])
                )
            )
            .ToArray();
}
