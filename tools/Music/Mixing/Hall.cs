/*
 * Adds an echo to a clip by convolving each side with a noise response made once in the
 * constructor. The fixed seeds make the same hall on each run, while two different seeds keep the
 * ears apart. Answer returns the echo alone, longer than the clip by the response, and leaves the
 * clip unchanged.
 */
namespace Viruzurive.Music.Mixing;

/// <summary>An artificial concert hall. Its echo is noise that dies away, the high frequencies first, and differs in each ear.</summary>
public sealed class Hall
{
    private const double EarlySeconds = 0.018;
    private readonly float[][] responses;

    public Hall(double seconds, double brightness)
    {
        responses = [Response(11, seconds, brightness), Response(23, seconds, brightness)];
    }

    public Clip Answer(Clip clip)
    {
        float[][] sides = new float[2][];
        Parallel.For(0, 2, side => sides[side] = Fourier.Convolve(clip.Sides[side], responses[side]));
        Clip answer = new(sides[0].Length);
        sides[0].CopyTo(answer.Left, 0);
        sides[1].CopyTo(answer.Right, 0);
        return answer;
    }

    private static float[] Response(int seed, double seconds, double brightness)
    {
        Random chance = new(seed);
        // At the given seconds the noise has fallen by about 60 decibels; the extra 15 percent
        // lets it sink to about 69 before it is cut.
        float[] response = new float[Clip.Samples(seconds * 1.15)];
        double low = 0;
        for (int index = Clip.Samples(EarlySeconds); index < response.Length; index++)
        {
            double progress = (double)index / Clip.Samples(seconds);
            double openness = brightness * Math.Exp(-2.2 * progress) + 0.03;
            // A low-pass that closes as openness shrinks; dividing by the root of openness below
            // makes up for the level this costs.
            low += openness * (chance.NextDouble() * 2 - 1 - low);
            double arrival = Math.Min(1, (index - Clip.Samples(EarlySeconds)) / (0.02 * Clip.Rate));
            response[index] = (float)(arrival * low * Math.Exp(-6.9 * progress) / Math.Sqrt(openness));
        }
        Filter.HighPass(160).Apply(response);
        double energy = Math.Sqrt(response.Sum(sample => (double)sample * sample));
        // Unit energy keeps the echo's level comparable when length or brightness changes.
        return response.Select(sample => (float)(sample / energy)).ToArray();
    }
}
