using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.City.Build;

/// <summary>A place where the picture of a house is shown.</summary>
public interface ICityBuildingPortrait
{
    Image GetRenderingComponent();

    /// <summary>What is seen until the picture is there.</summary>
    SceneObject GetLoadingComponent();
}

public interface ICityBuildingPortraitResource
{
    void ConnectToPortrait(ICityBuildingPortrait portrait);
    void Release();
}

public interface ICityPortraitsResourcesRepository
{
    /// <param name="grade">Not asked for the picture, since each grade of a house has a resource name of its own.</param>
    ICityBuildingPortraitResource GetPortraitFor(string resourceName, int grade);
    void ReleasePortraits();
}

/// <summary>Loads the pictures of houses, each once for all who ask for it.</summary>
public sealed class CityPortraitsResourcesRepository(string portraitsFolderPath, IAssetsProvider assetsProvider)
    : ObjectUnderProfiler,
        ICityPortraitsResourcesRepository
{
    private readonly Dictionary<string, CityBuildingPortraitResource> activePortraits = [];

    public ICityBuildingPortraitResource GetPortraitFor(string resourceName, int grade)
    {
        string path = $"{portraitsFolderPath}/{resourceName}";
        if (!activePortraits.TryGetValue(path, out CityBuildingPortraitResource? portrait))
        {
            activePortraits[path] = portrait = new(path, assetsProvider);
            portrait.OnReleased += released => activePortraits.Remove(released);
        }
        return portrait;
    }

    public void ReleasePortraits()
    {
        foreach (CityBuildingPortraitResource portrait in activePortraits.Values.ToArray())
            portrait.Release();
    }
}

/// <summary>The picture of a house. It is freed when nobody shows it any more, even if it arrives only then.</summary>
public sealed class CityBuildingPortraitResource : ObjectUnderProfiler, ICityBuildingPortraitResource
{
    private readonly string spritePath;
    private IAsset<Sprite>? portraitSprite;
    private ICityBuildingPortrait? buildingPortrait;
    private bool inUse = true;

    public CityBuildingPortraitResource(string spritePath, IAssetsProvider assetsProvider)
    {
        this.spritePath = spritePath;
        assetsProvider.LoadAsset<Sprite>(spritePath, loaded =>
        {
            portraitSprite = loaded;
            if (inUse)
                Show();
            else
                Free();
        });
    }

    public event Action<string>? OnReleased;

    public void ConnectToPortrait(ICityBuildingPortrait portrait)
    {
        (buildingPortrait, inUse) = (portrait, true);
        ShowLoading(portrait, true);
        Show();
    }

    public void Release()
    {
        inUse = false;
        if (buildingPortrait is not null)
            buildingPortrait.GetRenderingComponent().sprite = null;
        buildingPortrait = null;
        Free();
    }

    private static void ShowLoading(ICityBuildingPortrait portrait, bool isLoading)
    {
        portrait.GetLoadingComponent().active = isLoading;
        portrait.GetRenderingComponent().color = isLoading ? default : Vector4.One;
    }

    private void Show()
    {
        if (buildingPortrait is null || portraitSprite?.asset is not { } sprite)
            return;
        buildingPortrait.GetRenderingComponent().sprite = sprite;
        ShowLoading(buildingPortrait, false);
    }

    private void Free()
    {
        if (portraitSprite is null)
            return;
        portraitSprite.Release();
        portraitSprite = null;
        OnReleased?.Invoke(spritePath);
    }
}
