namespace Viruzurive.Music.Performance;

/// <summary>The speed of a piece at each moment, from which the time of each beat is calculated.</summary>
public sealed class TempoMap
{
    private readonly List<(double Beat, double BeatsPerMinute)> steps = [];

    public IReadOnlyList<(double Beat, double BeatsPerMinute)> Steps => steps;

    /// <summary>Adds a section whose last bar slows down little by little.</summary>
    public void Add(double start, double end, double beatsPerBar, double beatsPerMinute, double slowingPercent)
    {
        steps.Add((start, beatsPerMinute));
        for (double beat = 0; beat < beatsPerBar && slowingPercent > 0; beat += 0.5)
        {
            double progress = (beat + 0.5) / beatsPerBar;
            steps.Add((end - beatsPerBar + beat, beatsPerMinute * (1 - slowingPercent / 100 * progress)));
        }
    }

    public double SecondsAt(double beat)
    {
        double seconds = 0;
        for (int index = 0; index < steps.Count && steps[index].Beat < beat; index++)
        {
            double end = index + 1 < steps.Count ? Math.Min(beat, steps[index + 1].Beat) : beat;
            seconds += (end - steps[index].Beat) * 60 / steps[index].BeatsPerMinute;
        }
        return seconds;
    }
}
