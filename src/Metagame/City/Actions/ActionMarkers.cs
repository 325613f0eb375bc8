using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>Signs over the roofs: how much waits in a house, or that there is news.</summary>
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
    ) =>
        services.Require<ICityBuildingStructure>().FindBuildingsForAction(action).FirstOrDefault() is { } house
            ? services.AddSign(house.name, tag, picture ?? KitMarks.BadgePicture(quiet: false))
            : null;

    public static EventMarker? AddMarkerToHouse(this IGameServicesProvider services, CityBuilderAction action, string tag) =>
        services.AddSignToHouse(action, tag) is { } sign ? sign.Add(new EventMarker { eventsAmount = sign.AddWords() }) : null;

    /// <summary>Adds a quiet sign: red ones are for what can be taken or done.</summary>
    /// <returns>The sign; null where there is no town.</returns>
    public static SceneObject? AddNewsSign(this IGameServicesProvider services, string houseName, string tag)
    {
        if (services.AddSign(houseName, tag, KitMarks.BadgePicture(quiet: true)) is not { } sign)
            return null;
        sign.AddWords().text = "!";
        return sign;
    }

    private static SceneObject? AddSign(this IGameServicesProvider services, string houseName, string tag, string picture)
    {
        if (services.Get<ICityBuildingView>(houseName) is not CityBuildingView view)
            return null;
        Transform signs = (view.Find<HouseSigns>() ?? view.sceneObject.Add<HouseSigns>()).place;
        int before = signs.children.Count;
        SceneObject sign = new(tag, signs) { tag = tag };
        sign.transform.localPosition = new(before * Width, 0, 0);
        sign.transform.localScale = new(Size);
        sign.Add(new SpriteRenderer { sprite = sign.world.Picture(picture), sortingOrder = HouseLife.InTheAir + 1000 });
        return sign;
    }

    private static WorldLabel AddWords(this SceneObject sign) =>
        new SceneObject("Words", sign.transform).Add(
            new WorldLabel { style = TextStyles.OnBadge, sortingOrder = HouseLife.InTheAir + 1001 }
        );
}
