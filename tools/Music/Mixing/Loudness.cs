namespace Viruzurive.Music.Mixing;

/// <summary>Measures loudness as people hear it (ITU-R BS.1770).</summary>
public static class Loudness
{
    /// <summary>The loudness of a whole piece, without its quiet passages.</summary>
    public static double Integrated(Clip clip)
    {
        double[] powers = Powers(clip, 0.4, 0.1).Where(power => ToUnits(power) > -70).ToArray();
        if (powers.Length == 0)
            return -70;
        double gate = ToUnits(powers.Average()) - 10;
        return ToUnits(powers.Where(power => ToUnits(power) > gate).Average());
    }

    /// <summary>The loudness of the loudest fifth of a second. This is what counts for an effect, however short it is.</summary>
    public static double Loudest(Clip clip) => ToUnits(Powers(clip, 0.2, 0.02).Max());

    /// <summary>The loudness of each fifth of a second, with fifty values a second.</summary>
    public static double[] Curve(Clip clip) => [.. Powers(clip, 0.2, 0.02).Select(ToUnits)];

    private static double ToUnits(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    private static double[] Powers(Clip clip, double windowSeconds, double stepSeconds)
    {
        double[] sums = new double[clip.Length + 1];
        (Filter shelf, Filter pass)[] ears = [Ear(), Ear()];
        for (int index = 0; index < clip.Length; index++)
        {
            double left = ears[0].pass.Step(ears[0].shelf.Step(clip.Left[index]));
            double right = ears[1].pass.Step(ears[1].shelf.Step(clip.Right[index]));
            sums[index + 1] = sums[index] + left * left + right * right;
        }
        int window = Clip.Samples(windowSeconds);
        int step = Clip.Samples(stepSeconds);
        int count = Math.Max(1, (clip.Length - window) / step + 1);
        return Enumerable
            .Range(0, count)
            .Select(index => (sums[Math.Min(clip.Length, index * step + window)] - sums[index * step]) / window)
            .ToArray();
    }

    private static (Filter Shelf, Filter Pass) Ear() => (Filter.HighShelf(1682, 4), Filter.HighPass(38, 0.5));
}
