using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Effects;

/// <summary>Draws sounds of solid and liquid things that are struck, fall or drip.</summary>
public static class Bodies
{
    /// <summary>Strikes a thing: each of its tones dies at its own pace, and the touch itself is a short noise.</summary>
    public static void Strike(this Sketch sketch, double at, Material material, double frequency, double level, double place = 0)
    {
        foreach ((double ratio, double toneLevel, double seconds) in material.Tones)
        {
            double phase = sketch.Between(0, 0.4);
            double speed = 2 * Math.PI * ratio * frequency;
            sketch.Draw(
                at,
                seconds * 7,
                time => level * toneLevel * Math.Min(1, time / 0.0008) * Math.Exp(-time / seconds) * Math.Sin(speed * time + phase),
                place
            );
        }
        sketch.Burst(at, 0.006, Math.Min(6000, 4 * frequency), 0.7, level * material.Scrape, place);
    }

    /// <summary>Draws a tone that slides and dies. Downwards it is a thump, upwards a bubble.</summary>
    public static void Slide(this Sketch sketch, double at, double seconds, double from, double to, double level, double place = 0)
    {
        double phase = 0;
        sketch.Draw(
            at,
            seconds,
            time =>
            {
                phase += 2 * Math.PI * from * Math.Pow(to / from, time / seconds) / Clip.Rate;
                return level * Math.Min(1, time / 0.003) * Math.Pow(1 - time / seconds, 2) * Math.Sin(phase);
            },
            place
        );
    }

    /// <summary>Draws something heavy that hits the ground. It sounds like a drum's skin without the drum.</summary>
    public static void Thump(this Sketch sketch, double at, double seconds, double frequency, double level)
    {
        double phase = 0;
        sketch.Draw(at, seconds, time =>
        {
            phase += 2 * Math.PI * frequency * (1 + 1.6 * Math.Exp(-time / 0.018)) / Clip.Rate;
            return level * Math.Min(1, time / 0.002) * Math.Exp(-4.5 * time / seconds) * (1 - time / seconds) * Math.Sin(phase);
        });
        sketch.Burst(at, 0.012, 900, 0.6, 0.35 * level);
    }

    /// <summary>Draws pieces that fly apart and come to rest, the larger ones first.</summary>
    public static void Scatter(
        this Sketch sketch,
        double at,
        double seconds,
        int count,
        Material material,
        double low,
        double high,
        double level
    )
    {
        for (int piece = 0; piece < count; piece++)
        {
            double progress = Math.Pow(sketch.Chance.NextDouble(), 1.6);
            double frequency = low * Math.Pow(high / low, 0.3 * progress + 0.7 * sketch.Chance.NextDouble());
            double loud = level * (1 - 0.75 * progress) * sketch.Between(0.3, 1);
            sketch.Strike(at + seconds * progress, material, frequency, loud, sketch.Between(-0.7, 0.7));
        }
    }

    /// <summary>Draws drops and bubbles. Small ones sound higher and die sooner.</summary>
    public static void Drip(this Sketch sketch, double at, double seconds, int count, double low, double high, double level)
    {
        for (int drop = 0; drop < count; drop++)
        {
            double frequency = low * Math.Pow(high / low, sketch.Chance.NextDouble());
            double start = at + seconds * Math.Pow(sketch.Chance.NextDouble(), 1.3);
            double length = Math.Clamp(55 / frequency, 0.02, 0.12);
            sketch.Slide(
                start,
                length,
                frequency,
                frequency * sketch.Between(1.25, 1.7),
                level * sketch.Between(0.3, 1),
                sketch.Between(-0.6, 0.6)
            );
        }
    }
}
