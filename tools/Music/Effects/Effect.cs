namespace Viruzurive.Music.Effects;

/// <summary>A sound of the game and how to draw it.</summary>
/// <param name="Variations">More than one where the sound repeats often.</param>
/// <param name="Quieter">Decibels below the common loudness, for what is heard all the time.</param>
public sealed record Effect(string Name, Action<Sketch> Draw, int Variations = 1, double Quieter = 0);
