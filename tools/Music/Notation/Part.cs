using Viruzurive.Music.Performance;

namespace Viruzurive.Music.Notation;

/// <summary>One player: the instrument, the seat on the stage, and the notes.</summary>
public sealed class Part(string name, Instrument instrument)
{
    public string Name { get; } = name;
    public Instrument Instrument { get; } = instrument;

    public double LevelDecibels { get; init; }

    /// <summary>The place on the stage: -100 is far left, 100 far right.</summary>
    public double Place { get; init; }

    /// <summary>How much of the part goes to the hall, in percent.</summary>
    public double Hall { get; init; }

    /// <summary>The part whose notes this one doubles, if it has none of its own.</summary>
    public string? Follows { get; init; }

    /// <summary>The number of octaves by which the part sounds higher than written.</summary>
    public int Octave { get; init; }
    public List<Note> Notes { get; } = [];
}
