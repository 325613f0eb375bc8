using Viruzurive.Music.Mixing;

namespace Viruzurive.Music.Effects;

/// <summary>A filter that rings at one frequency, like a hollow body. It can be tuned while it rings.</summary>
internal sealed class Resonance
{
    private double gain,
        first,
        second;
    private double before,
        earlier;

    public void Tune(double frequency, double bandwidth)
    {
        double decay = Math.Exp(-Math.PI * bandwidth / Clip.Rate);
        first = 2 * decay * Math.Cos(2 * Math.PI * frequency / Clip.Rate);
        second = -decay * decay;
        gain = (1 - decay) * Math.Sqrt(1 - 2 * decay * Math.Cos(4 * Math.PI * frequency / Clip.Rate) + decay * decay);
    }

    public double Step(double input)
    {
        double output = gain * input + first * before + second * earlier;
        (earlier, before) = (before, output);
        return output;
    }
}
