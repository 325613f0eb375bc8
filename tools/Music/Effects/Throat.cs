using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Effects;

/// <summary>A voice without words: pulses of the vocal folds through the resonances of a mouth that changes its shape.</summary>
/// <param name="Pitch">The pitch of the voice's middle register, in hertz.</param>
/// <param name="Size">The size of the head: 1 is a man's, and a larger one sounds darker.</param>
/// <param name="Breath">How much air comes with the tone.</param>
/// <param name="Rough">How far every second pulse falls behind, which makes the voice growl.</param>
public sealed record Throat(double Pitch, double Size, double Breath, double Rough)
{
    private static readonly double[] bandwidths = [80, 95, 130, 200];
    private static readonly double[] levels = [1, 0.9, 1.5, 1.3]; // what a mouth lets out, against a source that falls with the pitch

    private static readonly Dictionary<char, double[]> mouths = new()
    {
        ['a'] = [730, 1150, 2500, 3400],
        ['e'] = [520, 1800, 2500, 3400],
        ['i'] = [290, 2200, 2950, 3500],
        ['o'] = [500, 880, 2450, 3300],
        ['u'] = [320, 800, 2250, 3250],
        ['m'] = [230, 1000, 2100, 3200],
        ['y'] = [600, 1250, 2400, 3350], // the unshaped one of a groan
    };

    /// <param name="shapes">The mouth's forms, spread evenly over the time: "ha" opens, "aum" closes.</param>
    /// <param name="bend">Pitches against the middle register, spread evenly over the time.</param>
    public void Call(Sketch sketch, double at, double seconds, string shapes, double level, params double[] bend)
    {
        int count = Clip.Samples(seconds);
        float[] wave = new float[count];
        Resonance[] mouth = [.. bandwidths.Select(_ => new Resonance())];
        double phase = 0,
            wander = 0,
            jitter = 0,
            weaker = 1,
            tilt = 0;
        for (int index = 0; index < count; index++)
        {
            double progress = (double)index / count;
            wander = 0.9995 * wander + 0.0006 * sketch.Between(-1, 1);
            double pitch = Pitch * Along(bend, progress) * (1 + wander + jitter);
            phase += pitch / Clip.Rate;
            if (phase >= 1)
            {
                phase--;
                jitter = sketch.Between(-0.018, 0.018); // no two pulses are alike, or it buzzes
                weaker = weaker < 1 ? 1 : 1 - Rough * sketch.Between(0.6, 1);
            }
            double effort = Math.Min(1, progress / 0.08) * (1 - Math.Pow(progress, 2.5));
            double breath = Breath * (0.4 + (progress < 0.12 ? 1.5 : 0)) * sketch.Between(-1, 1);
            double source = effort * (weaker * Pulse(phase) + breath);
            tilt += (0.25 + 0.3 * effort) * (source - tilt); // who shouts louder sounds brighter
            if (index % 32 == 0)
                Shape(mouth, shapes, progress);
            double sum = 0;
            for (int formant = 0; formant < mouth.Length; formant++)
                sum += levels[formant] * mouth[formant].Step(tilt) * (formant % 2 == 0 ? 1 : -1);
            wave[index] = (float)(level * sum);
        }
        sketch.Draw(at, seconds, time => wave[Math.Min(count - 1, (int)(time * Clip.Rate))]);
    }

    /// <summary>One pulse of the vocal folds. It rises slowly and ends at once, which makes a voice bright.</summary>
    private static double Pulse(double phase) =>
        phase switch
        {
            < 0.45 => Math.Sin(Math.PI * phase / 0.45) * 0.35,
            < 0.6 => -Math.Sin(Math.PI * (phase - 0.45) / 0.15),
            _ => 0,
        };

    private void Shape(Resonance[] mouth, string shapes, double progress)
    {
        double place = progress * (shapes.Length - 1);
        int from = Math.Min((int)place, shapes.Length - 1);
        double[] first = mouths[shapes[from]];
        double[] second = mouths[shapes[Math.Min(from + 1, shapes.Length - 1)]];
        double share = Math.Clamp((place - from) * 2 - 0.5, 0, 1); // it moves quickly and then stays
        for (int formant = 0; formant < mouth.Length; formant++)
            mouth[formant].Tune((first[formant] + share * (second[formant] - first[formant])) / Size, bandwidths[formant]);
    }

    private static double Along(double[] values, double progress)
    {
        double place = progress * (values.Length - 1);
        int from = Math.Min((int)place, values.Length - 1);
        return values[from] + (place - from) * (values[Math.Min(from + 1, values.Length - 1)] - values[from]);
    }
}
