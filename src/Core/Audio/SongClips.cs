/*
 * Looks songs up in the sound library by the last part of their path, ignoring the folders.
 */
using Viruzurive.Engine.Resources;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Core.Audio;

/// <summary>Finds pieces of music by path: "Audio/HeroesMusic/feat".</summary>
public sealed class SongClips(SoundLibrary library) : IResourceSource<AudioClip>
{
    /// <summary>
    /// "Audio/HeroesMusic/feat" gives "feat". Without a slash LastIndexOf returns -1, the start
    /// becomes 0 and the whole text is the name.
    /// </summary>
    public AudioClip? Load(string path) => library.FindSong(path[(path.LastIndexOf('/') + 1)..]);

    public IReadOnlyList<AudioClip> LoadAll(string folder) => [];
}
