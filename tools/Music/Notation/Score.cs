using Viruzurive.Music.Performance;

namespace Viruzurive.Music.Notation;

/// <summary>A whole piece, with repeats written out.</summary>
public sealed class Score
{
    public required string Title { get; init; }
    public required double BeatsPerBar { get; init; }

    /// <summary>The length of a beat that a foot would tap, in quarter notes: 1.5 in 6/8.</summary>
    public required double Pulse { get; init; }

    public required double Loudness { get; init; }
    public required bool Loops { get; init; }

    public List<Part> Parts { get; } = [];
    public List<ChordSpan> Chords { get; } = [];

    public TempoMap Tempo { get; } = new();
    public double Length => Chords[^1].End;

    /// <summary>Whether this is a piece of music. Shorter scores are sound effects.</summary>
    public bool IsPiece => Length > 60;

    public Chord ChordAt(double beat) => Chords.Last(span => span.Start <= beat + 1e-6).Chord;

    public string BarAt(double beat) => $"bar {(int)(beat / BeatsPerBar + 1e-6) + 1}, beat {beat % BeatsPerBar + 1:0.##}";
}
