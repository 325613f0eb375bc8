using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>Signs over the roofs: how much waits in a house, or that there is news.</summary>
public static class ActionMarkers
{
    private const float Size = 1 / 28f;   // of a unit of the interface, in the town
    private const float Width = 1;
    private const float Highest = CityBuilderCamera.DEFAULT_UNITS_SIZE * .69f;   // above it lies the purse, and hides the sign of a high house
    private const string Badge = "mark/badge", Signs = "Signs";

    /// <summary>Above the roof of the first house that opens this.</summary>
    /// <param name="tag">By which others find it.</param>
    /// <param name="picture">None for a badge with a number on it.</param>
    public static SceneObject? AddSignToHouse(this IGameServicesProvider services, CityBuilderAction action, string tag, string? picture = null) =>
        services.Require<ICityBuildingStructure>().FindBuildingsForAction(action).FirstOrDefault() is { } house ? services.AddSign(house.name, tag, picture ?? Badge) : null;

    public static EventMarker? AddMarkerToHouse(this IGameServicesProvider services, CityBuilderAction action, string tag) =>
        services.AddSignToHouse(action, tag) is { } sign ? sign.Add(new EventMarker { eventsAmount = sign.AddWords() }) : null;

    /// <returns>None where there is no town.</returns>
    public static SceneObject? AddNewsSign(this IGameServicesProvider services, string houseName, string tag)
    {
        if (services.AddSign(houseName, tag, Badge) is not { } sign) return null;
        sign.AddWords().text = "!";
        return sign;
    }

    private static SceneObject? AddSign(this IGameServicesProvider services, string houseName, string tag, string picture)
    {
        if (services.Get<ICityBuildingView>(houseName) is not CityBuildingView view) return null;
        Rectangle box = services.Require<IConfigsRepository>().GetConfig<ICityBuildingsConfig>("")!.GetCityBuildingConfigBy(houseName)!.GetBounds();
        Transform signs = view.transform.children.FirstOrDefault(static child => child.sceneObject.name == Signs) ?? new SceneObject(Signs, view.transform).transform;
        int before = signs.children.Count;
        SceneObject sign = new(tag, signs) { tag = tag };
        sign.transform.localPosition = new(box.Lower.X + before * Width, Math.Min(box.Lower.Y + box.Size.Y / 2 + .5f, Highest - view.transform.position.Y), 0);
        sign.transform.localScale = new(Size);
        sign.Add(new SpriteRenderer { sprite = sign.world.Picture(picture), sortingOrder = HouseLife.InTheAir + 1000 });
        return sign;
    }

    private static WorldLabel AddWords(this SceneObject sign) =>
        new SceneObject("Words", sign.transform).Add(new WorldLabel { style = TextStyles.OnBadge, sortingOrder = HouseLife.InTheAir + 1001 });
}
