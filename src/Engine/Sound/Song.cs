namespace Viruzurive.Engine.Sound;

/// <param name="loop">Comes again even when the playlist doesn't.</param>
public sealed record Song(AudioClip clip, bool loop, float pitch, float volume);
