/*
 * Stands in front of another template source: paths under one folder are answered from the sound
 * library, and the rest go on to the wrapped source. An unknown set gives null and is not looked
 * up there. LoadAll only forwards, so it adds no sets to a listing.
 */
using Viruzurive.Engine.Resources;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Core.Audio;

/// <summary>Finds the sets of sounds among the templates: "Audio/GroupCreators/Metagame" makes a <see cref="SoundGroupCreator"/>.</summary>
public sealed class SoundTemplates(SoundSystem sound, IResourceSource<ITemplate> others) : IResourceSource<ITemplate>
{
    private const string Folder = "Audio/GroupCreators/";

    public ITemplate? Load(string path)
    {
        if (!path.StartsWith(Folder, StringComparison.Ordinal))
            return others.Load(path);
        string set = path[Folder.Length..];
        // The lookup only proves that the set exists; the template keeps its name, not the result.
        return sound.library.FindSet(set) is null ? null : new Template(sound.groups, path, set);
    }

    public IReadOnlyList<ITemplate> LoadAll(string folder) => others.LoadAll(folder);

    private sealed class Template(SoundGroups groups, string path, string set) : IViewTemplate<SoundGroupCreator>
    {
        public string path { get; } = path;

        public SoundGroupCreator Instantiate(Transform? parent) =>
            new SceneObject(set, parent).Add(new SoundGroupCreator { groups = groups, set = set });
    }
}
