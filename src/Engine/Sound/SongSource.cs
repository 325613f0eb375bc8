namespace Viruzurive.Engine.Sound;

/// <param name="loop">Comes again even when the playlist doesn't.</param>
public sealed record SongSource(string clip, bool loop, float pitch, float volume);
