namespace Viruzurive.Engine.Sound;

/// <param name="loop">Comes again even when the playlist doesn't.</param>
/// <param name="pause">So many seconds pass before the next song, and only the place is heard.</param>
public sealed record SongSource(string clip, bool loop, float pitch, float volume, float pause = 0);
