using Viruzurive.Common.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;
using Viruzurive.Game.BattleView.Decals;
using Viruzurive.Game.Core.Assets;

namespace Viruzurive.Game.BattleView.Pictures;

/// <summary>Finds what a battle shows by the names that its maps and records use.</summary>
public sealed class ResourceManager(ResourceLibrary resources, BattlePictures pictures) : ObjectUnderProfiler
{
    private const string Location = "Configs/ResourceManager";

    public ResourceManagerSO resourceManagerSO { get; } = resources.Load<ResourceManagerSO>(Location) ?? new() { images = [], sceneObjects = [] };
    public BattlePictures pictures { get; } = pictures;

    /// <summary>The name under which the battle's pictures know it; none for a name that shows nothing.</summary>
    public string? GetPictureName(string? name) => ResourceManagerSO.Find(resourceManagerSO.images, name);

    public Sprite? GetSpriteByName(string? name) => GetPictureName(name) is { } picture ? pictures.Get(picture) : null;

    /// <summary>None for a decal that only lies there.</summary>
    public IViewTemplate<GroundDecalView>? GetAnimatedDecalByName(string? name) =>
        ResourceManagerSO.Find(resourceManagerSO.sceneObjects, name) is { } path ? resources.Load<ITemplate>(path) as IViewTemplate<GroundDecalView> : null;
}
