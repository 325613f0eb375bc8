using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Effects;

/// <summary>Draws sounds that consist of noise: wind, fire, cloth, leaves.</summary>
public static class Air
{
    private const int Stride = 64; // samples with one tuning

    /// <summary>Draws moving air, as noise around a sliding frequency. A low quality gives a whoosh, a high one sings.</summary>
    /// <param name="crest">The share of the time that passes before the sound is loudest.</param>
    /// <param name="flutter">How unsteady the sound is: 0 is a smooth breath, 1 a flame in the wind.</param>
    public static void Wind(
        this Sketch sketch,
        double at,
        double seconds,
        double from,
        double to,
        double quality,
        double level,
        double crest = 0.3,
        double flutter = 0,
        double place = 0
    )
    {
        float[] noise = new float[Clip.Samples(seconds)];
        double low = 0,
            band = 0,
            tuning = 0,
            gust = 1,
            wish = 1;
        double damping = 1 / quality;
        for (int index = 0; index < noise.Length; index++)
        {
            double progress = (double)index / noise.Length;
            if (index % Stride == 0)
            {
                tuning = 2 * Math.Sin(Math.PI * from * Math.Pow(to / from, progress) / Clip.Rate);
                if (flutter > 0 && sketch.Chance.NextDouble() < 0.04)
                    wish = 1 - flutter * sketch.Chance.NextDouble();
                gust += 0.12 * (wish - gust);
            }
            low += tuning * band;
            double high = sketch.Between(-1, 1) - low - damping * band;
            band += tuning * high;
            double swell = progress < crest ? Math.Sin(Math.PI / 2 * progress / crest) : Math.Pow(1 - (progress - crest) / (1 - crest), 2);
            noise[index] = (float)(level * gust * band * damping * Math.Sqrt(quality) * swell * 2);
        }
        sketch.Draw(at, seconds, time => noise[Math.Min(noise.Length - 1, (int)(time * Clip.Rate))], place);
    }

    /// <summary>Draws a noise that begins at once and dies away, as when two things touch.</summary>
    /// <param name="seconds">The time after which a third of the loudness is left.</param>
    public static void Burst(
        this Sketch sketch,
        double at,
        double seconds,
        double frequency,
        double quality,
        double level,
        double place = 0
    )
    {
        Filter band = Filter.BandPass(frequency, quality);
        sketch.Draw(
            at,
            seconds * 6,
            time => 3 * level * Math.Min(1, time / 0.0005) * Math.Exp(-time / seconds) * band.Step(sketch.Between(-1, 1)),
            place
        );
    }

    /// <summary>Draws many small noises in a short time, such as leaves, gravel or sparks.</summary>
    public static void Crackle(this Sketch sketch, double at, double seconds, int grains, double low, double high, double level)
    {
        for (int grain = 0; grain < grains; grain++)
        {
            double frequency = low * Math.Pow(high / low, sketch.Chance.NextDouble());
            double start = at + seconds * Math.Pow(sketch.Chance.NextDouble(), 1.4);
            double loud = level * Math.Pow(sketch.Chance.NextDouble(), 1.5); // few are loud, as in a fire
            sketch.Burst(start, sketch.Between(0.001, 0.005), frequency, 1.4, 0.25 * level + loud, sketch.Between(-0.8, 0.8));
        }
    }
}
