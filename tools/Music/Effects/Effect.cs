namespace Viruzurive.Music.Effects;

/// <summary>A sound of the game and how to draw it.</summary>
/// <param name="Variations">The number of variations; more than one for a sound that repeats often.</param>
/// <param name="Quieter">The decibels by which the sound is below the common loudness, for one that is heard all the time.</param>
public sealed record Effect(string Name, Action<Sketch> Draw, int Variations = 1, double Quieter = 0);
