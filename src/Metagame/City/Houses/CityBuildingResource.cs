using Viruzurive.Art.City;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>The look of a house at one grade.</summary>
public interface ICityBuildingResource
{
    void ConnectToView(ICityBuildingView view);
}

public abstract class CityBuildingResource(Vector2 viewPosition, float viewScale, int viewSortingOrder, Rectangle viewBounds)
    : ObjectUnderProfiler,
        ICityBuildingResource
{
    private readonly List<ICityBuildingAnimation> animations = [];

    public void AddAnimation(ICityBuildingAnimation animation) => animations.Add(animation);

    public virtual void ConnectToView(ICityBuildingView view)
    {
        view.MoveTo(viewPosition.X, viewPosition.Y);
        AddRendererComponentsToView(view);
        view.SetBounds(viewBounds);
        view.Scale(viewScale);
        view.SetDrawOrder(viewSortingOrder);
        foreach (ICityBuildingAnimation animation in animations)
            animation.ConnectTo(view);
    }

    public abstract void AddRendererComponentsToView(ICityBuildingView view);
}

/// <param name="sprite">The name of the house's picture; null for empty ground.</param>
public sealed class SpriteCityBuildingResource(
    string? sprite,
    Vector2 viewPosition,
    float viewScale,
    int viewSortingOrder,
    Rectangle viewBounds
) : CityBuildingResource(viewPosition, viewScale, viewSortingOrder, viewBounds)
{
    public override void AddRendererComponentsToView(ICityBuildingView view)
    {
        view.AddComponent<SpriteRenderer>().stands = true; // all that moves in the town is drawn over its houses
        if (!string.IsNullOrEmpty(sprite))
            view.AddComponent<HousePicture>().Show(sprite);
    }
}

/// <summary>Holds the picture of one grade, and gives back the one before: only what stands takes memory.</summary>
public sealed class HousePicture : Component
{
    private string houseName = "";
    private IReadOnlyList<Sprite> shown = [];

    public event Action? OnShown;

    /// <summary>The area that the house covers, in world coordinates: people who walk there are hidden behind it.</summary>
    public Rectangle cover { get; private set; }

    public void Show(string name)
    {
        if (name == houseName)
            return;
        houseName = name;
        Take(world.resources.LoadAll<Sprite>(Viruzurive.Metagame.City.Screen.CityComponentsLocator.PicturesOf(name)));
        string[] notes = [.. shown.Select(sprite => sprite.name)];
        Rectangle own = TownNotes.FindCover(notes);
        cover = new(own.Lower + new Vector2(transform.position.X, transform.position.Y), own.Size);
        Find<HouseLife>()?.Show(TownNotes.FindMovements(notes));
        OnShown?.Invoke();
    }

    protected override void Destroyed() => Take([]);

    private void Take(IReadOnlyList<Sprite> sprites)
    {
        IReadOnlyList<Sprite> before = shown;
        shown = sprites;
        if (Find<SpriteRenderer>() is { } renderer)
            renderer.sprite = sprites.FirstOrDefault(sprite => sprite.name == "house");
        if (before.Count == 0)
            return;
        foreach (Sprite sprite in before)
            world.resources.Unload(sprite);
        world.resources.UnloadUnused();
    }
}

/// <summary>Finds the look of a house by its name and its grade; 0 are the ruins.</summary>
public interface ICityBuildingsRenderResourcesProvider
{
    ICityBuildingResource GetResourceBy(string buildingName, int grade);
}

public sealed class CityBuildingsRenderResourcesProvider : ICityBuildingsRenderResourcesProvider
{
    private readonly Dictionary<string, Dictionary<int, ICityBuildingResource>> resources = new(StringComparer.Ordinal);

    public void AddResource(string buildingName, int grade, ICityBuildingResource resource)
    {
        if (!resources.TryGetValue(buildingName, out Dictionary<int, ICityBuildingResource>? grades))
            resources[buildingName] = grades = [];
        grades.Add(grade, resource);
    }

    public ICityBuildingResource GetResourceBy(string buildingName, int grade) =>
        resources[buildingName][Math.Clamp(grade, 0, resources[buildingName].Count - 1)];
}
