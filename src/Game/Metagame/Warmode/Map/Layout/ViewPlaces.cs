using Viruzurive.Art.Chapters;

namespace Viruzurive.Game.Metagame.Warmode.Map.Layout;

/// <summary>Where the signs of a province lie about its landmark, in units of the world.</summary>
internal static class ViewPlaces
{
    private const float BadgeWidth = 1.44f;
    private const float BadgesBelow = -.62f;

    public static ProvincesViewLayout For(ChapterLand land, Func<int, int> currenciesOf) => new(
        [.. land.provinces.Select((province, id) =>
        {
            int badges = currenciesOf(id);
            return new ProvinceLayoutSettings(
                LayoutElementSettings.At(Place(province.Foot).X, Place(province.Foot).Y),
                [.. Enumerable.Range(0, badges).Select(i => LayoutElementSettings.At((i - (badges - 1) / 2f) * BadgeWidth, BadgesBelow))],
                LayoutElementSettings.At(.9f, -.5f));
        })],
        [.. land.ships.Select(ship => Place(new(ship[0], ship[1]))).Select(at => LayoutElementSettings.At(at.X, at.Y))]);

    // From the upper left corner of the picture to its middle.
    private static Vector2 Place(Vector2 pixel) => new((pixel.X - ChapterLand.Width / 2f) / ChapterPictures.PixelsPerUnit, (ChapterLand.Height / 2f - pixel.Y) / ChapterPictures.PixelsPerUnit);
}
