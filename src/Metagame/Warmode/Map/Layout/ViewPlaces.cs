using Viruzurive.Art.Chapters;
using Viruzurive.Art.Chapters.Geometry;

namespace Viruzurive.Metagame.Warmode.Map.Layout;

/// <summary>Where the signs of a province lie about its landmark, in units of the world.</summary>
internal static class ViewPlaces
{
    private const float BadgeWidth = 1.44f;
    private const float BadgesBelow = -.62f;

    private static readonly Vector2[] ring = [new(-140, 0), new(140, 0), new(-90, 40), new(90, 40), new(-44, 96), new(44, 96), new(0, -40)];

    public static ProvincesViewLayout For(LandPlan plan, Func<int, int> currenciesOf) =>
        new(
            [
                .. plan.Land.provinces.Select(
                    (province, id) =>
                    {
                        int badges = currenciesOf(id);
                        return new ProvinceLayoutSettings(
                            LayoutElementSettings.At(Place(province.Foot).X, Place(province.Foot).Y),
                            [
                                .. Enumerable
                                    .Range(0, badges)
                                    .Select(i => LayoutElementSettings.At((i - (badges - 1) / 2f) * BadgeWidth, BadgesBelow)),
                            ],
                            ArmyIn(plan.Provinces[id], province.Foot)
                        );
                    }
                ),
            ],
            [.. plan.Land.ships.Select(ship => Place(new(ship[0], ship[1]))).Select(at => LayoutElementSettings.At(at.X, at.Y))]
        );

    // Finds the army's place that hides least of the landmark and keeps the army's ring within the province.
    private static LayoutElementSettings ArmyIn(ProvinceShape province, Vector2 foot)
    {
        Vector2 best = default;
        float least = float.MaxValue;
        for (int x = -200; x <= 220; x += 20)
        for (int y = 0; y <= 160; y += 20)
        {
            Vector2 at = foot + new Vector2(x, y);
            float hidden = MathF.Max(0, 1 - MathF.Abs(x) / 210f) * (1 - y / 260f) + (x < 0 ? .25f : 0); // the banner stands to the left
            foreach (Vector2 edge in ring)
                if (!province.Contains(at + edge))
                    hidden += .3f;
            if (hidden < least)
                (least, best) = (hidden, new(x, y));
        }
        return LayoutElementSettings.At(best.X / ChapterPictures.PixelsPerUnit, -best.Y / ChapterPictures.PixelsPerUnit);
    }

    // Converts from pixels, counted from the picture's upper left corner, to world units, counted from its middle.
    private static Vector2 Place(Vector2 pixel) =>
        new(
            (pixel.X - ChapterLand.Width / 2f) / ChapterPictures.PixelsPerUnit,
            (ChapterLand.Height / 2f - pixel.Y) / ChapterPictures.PixelsPerUnit
        );
}
