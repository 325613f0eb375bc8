/*
 * Shapes the frequencies of one channel, sample by sample. The factories turn a frequency and a
 * quality into coefficients through Angle, and Step runs them with two remembered values. Because
 * of that memory, samples must come in order and each channel needs a Filter of its own.
 */
namespace Viruzurive.Music.Mixing;

/// <summary>A second-order filter for one channel.</summary>
public sealed class Filter
{
    private readonly double b0,
        b1,
        b2,
        a1,
        a2;
    private double state1,
        state2;

    /// <summary>
    /// Dividing by a0 here spares Step a division for each sample.
    /// </summary>
    private Filter(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Filter HighPass(double frequency, double quality = 0.707)
    {
        (double cosine, double alpha) = Angle(frequency, quality);
        return new Filter((1 + cosine) / 2, -1 - cosine, (1 + cosine) / 2, 1 + alpha, -2 * cosine, 1 - alpha);
    }

    public static Filter LowPass(double frequency, double quality = 0.707)
    {
        (double cosine, double alpha) = Angle(frequency, quality);
        return new Filter((1 - cosine) / 2, 1 - cosine, (1 - cosine) / 2, 1 + alpha, -2 * cosine, 1 - alpha);
    }

    public static Filter BandPass(double frequency, double quality)
    {
        (double cosine, double alpha) = Angle(frequency, quality);
        return new Filter(alpha, 0, -alpha, 1 + alpha, -2 * cosine, 1 - alpha);
    }

    public static Filter HighShelf(double frequency, double decibels, double quality = 0.707)
    {
        (double cosine, double alpha) = Angle(frequency, quality);
        // This is the square root of the shelf's full gain, which the coefficients apply twice: 4
        // decibels give 1.259 here and 1.585 at the top.
        double gain = Math.Pow(10, decibels / 40);
        double slope = 2 * Math.Sqrt(gain) * alpha;
        return new Filter(
            gain * (gain + 1 + (gain - 1) * cosine + slope),
            -2 * gain * (gain - 1 + (gain + 1) * cosine),
            gain * (gain + 1 + (gain - 1) * cosine - slope),
            gain + 1 - (gain - 1) * cosine + slope,
            2 * (gain - 1 - (gain + 1) * cosine),
            gain + 1 - (gain - 1) * cosine - slope
        );
    }

    public double Step(double input)
    {
        double output = b0 * input + state1;
        // Needs the old state2, so it must come before the next line.
        state1 = b1 * input - a1 * output + state2;
        state2 = b2 * input - a2 * output;
        return output;
    }

    /// <summary>
    /// Overwrites the samples and leaves the memory filled, so a second call continues the same
    /// sound.
    /// </summary>
    public void Apply(float[] samples)
    {
        for (int index = 0; index < samples.Length; index++)
            samples[index] = (float)Step(samples[index]);
    }

    private static (double Cosine, double Alpha) Angle(double frequency, double quality)
    {
        // The cap of 21168 Hz stays below half the sample rate, where the sine would reach zero
        // and the filter would lose its damping.
        double angle = 2 * Math.PI * Math.Min(frequency, 0.48 * Clip.Rate) / Clip.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * quality));
    }
}
