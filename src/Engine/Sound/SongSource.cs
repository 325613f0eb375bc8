namespace Viruzurive.Engine.Sound;

/// <param name="loop">Whether the song is played again even when the playlist isn't.</param>
/// <param name="pause">The seconds of silence before the next song, in which only the surroundings are heard.</param>
public sealed record SongSource(string clip, bool loop, float pitch, float volume, float pause = 0);

/// <summary>What a place sounds like.</summary>
/// <param name="passers">The groups of sounds that are heard now and then above the place's background sound.</param>
public sealed record PlaceSource(string clip, float volume, IReadOnlyList<string>? passers = null);
