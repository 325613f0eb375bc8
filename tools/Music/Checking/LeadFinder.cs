using System.Numerics;
using Viruzurive.Music.Mixing;
using Viruzurive.Music.Notation;

namespace Viruzurive.Music.Checking;

/// <summary>
/// Finds out which part an ear would follow: the one whose notes stand highest in the spectrum of the finished mix.
/// </summary>
public sealed class LeadFinder(Score score, Clip mix)
{
    private const int Window = 16384;
    private const double AttackSeconds = 0.1;
    private const int BarsAtOnce = 4;

    /// <summary>One entry for every four bars: the leading part, and how far the next one is behind.</summary>
    public IEnumerable<string> Find()
    {
        double span = BarsAtOnce * score.BeatsPerBar;
        for (double start = 0; start < score.Length; start += span)
        {
            var heard = score
                .Parts.Where(part => !part.Instrument.IsDrum && part.Follows is null)
                .Select(part =>
                    (part.Name, Notes: part.Notes.FindAll(note => note.Length >= 1 && note.Start >= start && note.Start < start + span))
                )
                .Where(part => part.Notes.Count > 0 && part.Notes.Average(note => note.Key) > 52)
                .Select(part => (part.Name, Height: part.Notes.Average(Height)))
                .OrderByDescending(part => part.Height)
                .ToList();
            yield return heard.Count switch
            {
                0 => "-",
                1 => heard[0].Name,
                _ => $"{heard[0].Name} ({heard[1].Name} {heard[1].Height - heard[0].Height:0})",
            };
        }
    }

    /// <summary>
    /// The decibels between the note, or one of its first overtones, and the strongest tone around the melody at that moment.
    /// </summary>
    private double Height(Note note)
    {
        int start = Clip.Samples(score.Tempo.SecondsAt(note.Start) + AttackSeconds);
        Complex[] spectrum = ClipReport.Spectrum(mix, start, Window);
        double frequency = Pitch.Frequency(note.Key);
        double own = Enumerable
            .Range(1, 3)
            .Max(harmonic => Strongest(spectrum, harmonic * frequency * 0.985, harmonic * frequency * 1.015));
        return own - Strongest(spectrum, 250, 3000);
    }

    private static double Strongest(Complex[] spectrum, double from, double to)
    {
        int first = (int)(from * Window / Clip.Rate);
        int last = (int)(to * Window / Clip.Rate) + 1;
        return Decibels.FromGain(spectrum[first..(last + 1)].Max(value => value.Magnitude));
    }
}
