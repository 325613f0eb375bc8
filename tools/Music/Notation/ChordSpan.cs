namespace Viruzurive.Music.Notation;

/// <summary>A chord and the beats over which it sounds.</summary>
public sealed record ChordSpan(double Start, double End, Chord Chord);
