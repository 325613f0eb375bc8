namespace Viruzurive.Engine.Sound;

/// <param name="loop">Whether the song is played again even when the playlist isn't.</param>
/// <param name="pause">The seconds of silence before the next song, in which only the surroundings are heard.</param>
public sealed record SongSource(string clip, bool loop, float pitch, float volume, float pause = 0);
