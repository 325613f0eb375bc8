using Viruzurive.BattleView.Decals;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleView.Pictures;

/// <summary>Finds what a battle shows by the names that its maps and records use.</summary>
public sealed class ResourceManager(ResourceLibrary resources, BattlePictures pictures) : ObjectUnderProfiler
{
    private const string Location = "Configs/ResourceManager";

    public ResourceManagerSO resourceManagerSO { get; } =
        resources.Load<ResourceManagerSO>(Location) ?? new() { images = [], sceneObjects = [] };
    public BattlePictures pictures { get; } = pictures;

    /// <summary>All that the game can load.</summary>
    public ResourceLibrary resources { get; } = resources;

    /// <summary>The battle's general numbers; none until they have been loaded, or when that has failed.</summary>
    public IBattleScreenConfig? gameConfig { get; private set; }

    /// <summary>Translates a name from a map or record to that of a picture; null for a name without a picture.</summary>
    public string? GetPictureName(string? name) => ResourceManagerSO.Find(resourceManagerSO.images, name);

    public Sprite? GetSpriteByName(string? name) => GetPictureName(name) is { } picture ? pictures.Get(picture) : null;

    /// <summary>The template of a decal that moves; none for a decal that only lies there.</summary>
    public IViewTemplate<GroundDecalView>? GetAnimatedDecalByName(string? name) =>
        ResourceManagerSO.Find(resourceManagerSO.sceneObjects, name) is { } path
            ? resources.Load<ITemplate>(path) as IViewTemplate<GroundDecalView>
            : null;

    /// <summary>Waits for the game's general numbers. A battle without them goes on with its own.</summary>
    public IEnumerator LoadConfigs(IConfigLoader generalNumbers)
    {
        bool ended = false;
        generalNumbers.Load(
            (config, error) =>
            {
                ended = true;
                if (config is IBattleScreenConfig loaded)
                    gameConfig = loaded;
                else
                    Log.Error(error ?? "ResourceManager.LoadConfigs ~ there are no general numbers");
            }
        );
        while (!ended)
            yield return null;
    }
}
