using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>Signs over the roofs: how much waits in a house.</summary>
public static class ActionMarkers
{
    private const float Size = 1 / 28f; // of a unit of the interface, in the town
    private const float Width = 1;

    /// <summary>Adds a sign above the roof of the first house that opens the given action.</summary>
    /// <param name="tag">The tag by which other code finds the sign.</param>
    /// <param name="picture">The sign's picture; null for a badge with a number on it.</param>
    public static SceneObject? AddSignToHouse(
        this IGameServicesProvider services,
        CityBuilderAction action,
        string tag,
        string? picture = null
    )
    {
        if (
            services.Require<ICityBuildingStructure>().FindBuildingsForAction(action).FirstOrDefault() is not { } house
            || services.Get<ICityBuildingView>(house.name) is not CityBuildingView view
        )
            return null;
        Transform signs = (view.Find<HouseSigns>() ?? view.sceneObject.Add<HouseSigns>()).place;
        int before = signs.children.Count;
        SceneObject sign = new(tag, signs) { tag = tag };
        sign.transform.localPosition = new(before * Width, 0, 0);
        sign.transform.localScale = new(Size);
        sign.Add(
            new SpriteRenderer
            {
                sprite = sign.world.Picture(picture ?? KitMarks.BadgePicture(quiet: false)),
                sortingOrder = HouseLife.InTheAir + 1000,
            }
        );
        return sign;
    }

    public static EventMarker? AddMarkerToHouse(this IGameServicesProvider services, CityBuilderAction action, string tag) =>
        services.AddSignToHouse(action, tag) is { } sign ? sign.Add(new EventMarker { eventsAmount = sign.AddWords() }) : null;

    private static WorldLabel AddWords(this SceneObject sign) =>
        new SceneObject("Words", sign.transform).Add(
            new WorldLabel { style = TextStyles.OnBadge, sortingOrder = HouseLife.InTheAir + 1001 }
        );
}
