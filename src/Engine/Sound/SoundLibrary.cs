/*
 * Reads the sound table once, at construction, and turns names from it into clips. The lookups by
 * folder all end in Find, which keeps the clips it has made; the Get methods throw where the Find
 * methods return null, so a caller chooses whether a recording may be absent.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;

namespace Viruzurive.Engine.Sound;

/// <summary>The game's recordings and the table that names them.</summary>
public sealed class SoundLibrary(ContentFolder content)
{
    public const string Table = "audio/sounds.json";
    public const string EffectFolder = "audio/effects/";
    public const string MusicFolder = "audio/music/";
    public const string PlaceFolder = "audio/surroundings/";
    public const string Extension = ".ogg";

    /// <summary>
    /// Keyed by the whole path, such as "audio/music/rain.ogg", so one name in two folders gives
    /// two clips.
    /// </summary>
    private readonly Dictionary<string, AudioClip> clips = new(StringComparer.Ordinal);

    public SoundTable table { get; } = StrictJson.ReadFile<SoundTable>(content.PathOf(Table));

    public AudioClip GetEffect(string name) => Find(EffectFolder, name) ?? throw Missing(EffectFolder, name);

    public AudioClip GetSong(string name) => FindSong(name) ?? throw Missing(MusicFolder, name);

    public AudioClip? FindSong(string name) => Find(MusicFolder, name);

    public AudioClip? FindSurroundings(string name) => Find(PlaceFolder, name);

    /// <summary>The names of a set's groups, or null when there is no such set.</summary>
    public IReadOnlyList<string>? FindSet(string name) =>
        table.sets.TryGetValue(name, out IReadOnlyList<string>? groups) ? groups
        : table.groups.ContainsKey(name) ? [name]
        : null;

    private AudioClip? Find(string folder, string name)
    {
        string path = folder + name + Extension;
        if (clips.TryGetValue(path, out AudioClip? clip))
            return clip;
        // Only a recording that exists is kept. An absent one is looked for anew at each request.
        return content.Exists(path) ? clips[path] = new(name, content.PathOf(path)) : null;
    }

    private static ContentException Missing(string folder, string name) => new($"{Table}: there is no '{folder}{name}{Extension}'");
}
