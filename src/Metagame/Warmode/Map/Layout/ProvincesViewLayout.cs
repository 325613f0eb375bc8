namespace Viruzurive.Metagame.Warmode.Map.Layout;

/// <summary>Where the views of a map stand.</summary>
/// <param name="setting">
/// The places of each province's signs. The index is the province's id; there can be fewer entries than provinces.
/// </param>
public sealed record ProvincesViewLayout(ProvinceLayoutSettings[] setting, LayoutElementSettings[] shipsLayout);

/// <param name="resSettings">The places of the badges for the province's currencies, in the same order.</param>
public sealed record ProvinceLayoutSettings(
    LayoutElementSettings viewSetting,
    LayoutElementSettings[] resSettings,
    LayoutElementSettings armyIconSettings
);

/// <summary>A place, as the element's parent sees it.</summary>
/// <param name="rotation">In degrees: the map is flat.</param>
public sealed record LayoutElementSettings(Vector3 position, float rotation, Vector3 scale)
{
    public static LayoutElementSettings At(float x, float y) => new(new(x, y, 0), 0, Vector3.One);

    public static LayoutElementSettings CreateFrom(Transform element) =>
        new(element.localPosition, element.localRotation, element.localScale);

    public void ApplyTo(Transform element) =>
        (element.localPosition, element.localRotation, element.localScale) = (position, rotation, scale);
}
