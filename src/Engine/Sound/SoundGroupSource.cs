namespace Viruzurive.Engine.Sound;

/// <summary>What is played under one name.</summary>
/// <param name="clips">Variations, of which none is heard twice in a row.</param>
/// <param name="pitchSpread">0.05 plays up to 5 % lower or higher, each time anew.</param>
public sealed record SoundGroupSource(IReadOnlyList<string> clips, float volume, float pitchSpread);
