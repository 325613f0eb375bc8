namespace Viruzurive.Engine.Sound;

/// <summary>What is played under one name.</summary>
/// <param name="clips">The recordings of the sound, of which none is heard twice in a row.</param>
/// <param name="pitchSpread">How much the pitch varies: 0.05 plays up to 5 % lower or higher, each time anew.</param>
/// <param name="family">Groups of one family that follow each other quickly grow softer, such as what a walk picks up.</param>
/// <param name="hushes">The decibels by which music steps back for a moment while this is heard.</param>
public sealed record SoundGroupSource(
    IReadOnlyList<string> clips,
    float volume,
    float pitchSpread,
    string? family = null,
    float hushes = 0
);
