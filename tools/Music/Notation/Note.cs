namespace Viruzurive.Music.Notation;

/// <summary>One written note; times in quarter beats, loudness from 0 to 1.</summary>
public sealed record Note(double Start, double Length, int Key, double Loudness, bool Short, bool Accented)
{
    public double End => Start + Length;
}
