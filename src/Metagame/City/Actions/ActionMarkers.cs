using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>The numbers that say how much waits behind a button or in a house.</summary>
public static class ActionMarkers
{
    private const float Size = 1 / 28f;   // of a unit of the interface, in the town

    /// <param name="tag">By which others find it.</param>
    /// <returns>None where there is no town, or no such button in it.</returns>
    public static EventMarker? AddMarkerToButton(this IGameServicesProvider services, CityBuilderAction action, string tag)
    {
        if (services.Get<CityBuilderView>() is not { } view || Array.Find(view.actionButtons, button => button.action == action) is not { } button) return null;
        Label amount = button.transform.AddBadge("Events");
        SceneObject badge = amount.transform.parent!.sceneObject;
        badge.tag = tag;
        return badge.Add(new EventMarker { eventsAmount = amount });
    }

    /// <summary>Above the roof of the first house that opens this.</summary>
    /// <param name="picture">None for a badge with a number on it.</param>
    public static SceneObject? AddSignToHouse(this IGameServicesProvider services, CityBuilderAction action, string tag, string? picture = null)
    {
        if (services.Require<ICityBuildingStructure>().FindBuildingsForAction(action).FirstOrDefault() is not { } house
            || services.Get<ICityBuildingView>(house.name) is not CityBuildingView view) return null;
        Rectangle box = services.Require<IConfigsRepository>().GetConfig<ICityBuildingsConfig>("")!.GetCityBuildingConfigBy(house.name)!.GetBounds();
        SceneObject sign = new(tag, view.transform) { tag = tag };
        sign.transform.localPosition = new(box.Lower.X, box.Lower.Y + box.Size.Y / 2 + .5f, 0);
        sign.transform.localScale = new(Size);
        sign.Add(new SpriteRenderer { sprite = sign.world.Picture(picture ?? "mark/badge"), sortingOrder = HouseLife.InTheAir + 1000 });
        return sign;
    }

    public static EventMarker? AddMarkerToHouse(this IGameServicesProvider services, CityBuilderAction action, string tag)
    {
        if (services.AddSignToHouse(action, tag) is not { } sign) return null;
        SceneObject number = new("Number", sign.transform);
        return sign.Add(new EventMarker { eventsAmount = number.Add(new WorldLabel { style = TextStyles.OnBadge, sortingOrder = HouseLife.InTheAir + 1001 }) });
    }
}
