using System.Numerics;
using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Checking;

/// <summary>Measures the properties of a finished sound.</summary>
public sealed class ClipReport(Clip clip)
{
    private const int Window = 4096;
    private static readonly double[] bandEdges = [20, 120, 500, 2000, 6000, 20000];

    public double PeakDecibels { get; } = Decibels.FromGain(clip.Peak);
    public double Loudness { get; } = Mixing.Loudness.Integrated(clip);

    public double Loudest { get; } = Mixing.Loudness.Loudest(clip);

    /// <summary>Shares of bass, low middle, middle, presence and air, in decibels of the whole.</summary>
    public IReadOnlyList<double> Balance { get; } = Measure(clip);
    public double LastStep => Math.Max(Math.Abs(clip.Left[^1]), Math.Abs(clip.Right[^1]));
    public double SilenceBeforeSeconds => (double)clip.Left.Zip(clip.Right).TakeWhile(IsSilent).Count() / Clip.Rate;

    public double SilenceAfterSeconds => (double)clip.Left.Zip(clip.Right).Reverse().TakeWhile(IsSilent).Count() / Clip.Rate;

    /// <summary>The width of the stereo sound: 0 is mono, and 1 has equal shares of both.</summary>
    public double Width
    {
        get
        {
            double middle = clip.Left.Zip(clip.Right, (left, right) => Math.Pow(left + right, 2)).Sum();
            double sides = clip.Left.Zip(clip.Right, (left, right) => Math.Pow(left - right, 2)).Sum();
            return Math.Sqrt(sides / Math.Max(middle, 1e-9));
        }
    }

    /// <summary>
    /// How clearly a click is heard where the loop's end meets its beginning; above 1 it can be heard. It compares the step there with the
    /// largest one nearby, each measured against a straight continuation.
    /// </summary>
    public double SeamClick
    {
        get
        {
            double worst = 0;
            foreach (float[] side in clip.Sides)
            {
                float At(int index) => side[(index + side.Length) % side.Length];
                double Miss(int index) => Math.Abs(At(index) - 2 * At(index - 1) + At(index - 2));
                double usual = Enumerable.Range(-2000, 4000).Where(index => Math.Abs(index) > 3).Max(Miss);
                worst = Math.Max(worst, Enumerable.Range(-1, 4).Max(Miss) / Math.Max(usual, 1e-5));
            }
            return worst;
        }
    }

    private static double[] Measure(Clip clip)
    {
        double[] bands = new double[bandEdges.Length - 1];
        for (int start = 0; start < clip.Length; start += Window)
        {
            Complex[] values = Spectrum(clip, start, Window);
            for (int bin = 1; bin < Window / 2; bin++)
            {
                double frequency = (double)bin * Clip.Rate / Window;
                int band = Array.FindLastIndex(bandEdges, edge => edge <= frequency);
                if (band >= 0 && band < bands.Length)
                    bands[band] += values[bin].Magnitude * values[bin].Magnitude;
            }
        }
        double sum = bands.Sum();
        return bands.Select(band => 10 * Math.Log10(Math.Max(band / sum, 1e-9))).ToArray();
    }

    public static Complex[] Spectrum(Clip clip, int start, int length)
    {
        Complex[] values = new Complex[length];
        for (int index = 0; index < length && start + index < clip.Length; index++)
        {
            double window = 0.5 - 0.5 * Math.Cos(2 * Math.PI * index / length);
            values[index] = window * (clip.Left[start + index] + clip.Right[start + index]) / 2;
        }
        Fourier.Transform(values);
        return values;
    }

    private static bool IsSilent((float Left, float Right) sample) => Math.Abs(sample.Left) < 0.001 && Math.Abs(sample.Right) < 0.001;
}
