using System.Numerics;
using System.Text.Json;
using SkiaSharp;
using Viruzurive.Common.Content;

namespace Viruzurive.Art.City;

/// <summary>
/// The places of the town's houses, from the configuration of the city. All is in units of the town's picture, y downwards.
/// </summary>
public sealed class TownPlan
{
    /// <summary>How many units of the picture are one unit of the world.</summary>
    public const float UnitsPerWorldUnit = 40;
    public const int Width = 2640,
        Height = 920;

    private const string Path = "Metagame/CityBuilder/BuildingsConfig.json";

    private TownPlan(string text)
    {
        using JsonDocument config = JsonDocument.Parse(text);
        Places =
        [
            .. config.RootElement.GetProperty("cityBuildingConfigs").EnumerateArray().Select(TownPlace.Read).OrderBy(place => place.Order),
        ];
    }

    /// <summary>The places of all houses, from the back to the front.</summary>
    public IReadOnlyList<TownPlace> Places { get; }

    public static TownPlan Read(ContentFolder content) => new(ReadText(content));

    public static string ReadText(ContentFolder content) => File.ReadAllText(content.PathOf(Path));

    public static Vector2 ToWorld(Vector2 inPicture) => new Vector2(inPicture.X - Width / 2, Height / 2 - inPicture.Y) / UnitsPerWorldUnit;

    public static Vector2 ToPicture(float worldX, float worldY) =>
        new(Width / 2 + worldX * UnitsPerWorldUnit, Height / 2 - worldY * UnitsPerWorldUnit);

    /// <param name="width">The width of the house that is to stand there, in units of the world, as its foot is.</param>
    public static bool IsInRiver(Vector2 foot, float width) => FloorOf(foot, width).Any(Ways.IsWet);

    /// <summary>Whether a house of this width would stand clear of rivers and roads.</summary>
    public static bool IsMeadow(Vector2 foot, float width) => FloorOf(foot, width).All(Ways.IsFree);

    // Points all over the floor, close enough that the river can't pass between them.
    private static IEnumerable<Vector2> FloorOf(Vector2 foot, float width) =>
        from across in Enumerable.Range(-10, 21)
        from deep in Enumerable.Range(-3, 5)
        select ToPicture(foot.X + across * .05f * width, foot.Y + deep * .05f * width);

    /// <summary>The order in which a house is drawn: whoever stands lower in the picture stands in front.</summary>
    public static int OrderAt(float worldY) => (int)MathF.Round(ToPicture(0, worldY).Y);
}

/// <param name="Ruins">The picture of the ruins there; none where the ground is empty before anything is built.</param>
/// <param name="Unlocks">The city's level for each grade.</param>
public sealed record TownPlace(string Name, Vector2 Foot, int Order, string? Ruins, string[] Grades, int[] Unlocks)
{
    /// <summary>The area that the house covers at any of its grades.</summary>
    internal SKRect Reach
    {
        get
        {
            SKRect reach = TownPictures.MeasureHouse(Grades[0]);
            foreach (string grade in Grades)
                reach.Union(TownPictures.MeasureHouse(grade));
            reach.Offset(Foot.X, Foot.Y);
            return reach;
        }
    }

    /// <returns>The name of the picture at that level of the city; none when nothing stands there.</returns>
    public string? PictureAt(int cityLevel) => Unlocks.Count(level => level <= cityLevel) is > 0 and int grade ? Grades[grade - 1] : Ruins;

    internal static TownPlace Read(JsonElement building)
    {
        JsonElement[] grades =
        [
            .. building.GetProperty("grades").EnumerateArray().TakeWhile(grade => grade.GetProperty("availableInGame").GetBoolean()),
        ];
        return new(
            building.GetProperty("name").GetString()!,
            TownPlan.ToPicture(building.GetProperty("xPosition").GetSingle(), building.GetProperty("yPosition").GetSingle()),
            building.TryGetProperty("sortingOrder", out JsonElement order)
                ? order.GetInt32()
                : TownPlan.OrderAt(building.GetProperty("yPosition").GetSingle()),
            building.TryGetProperty("ruinsResourceName", out JsonElement ruins) ? ruins.GetString() : null,
            [.. building.GetProperty("grades").EnumerateArray().Select(grade => grade.GetProperty("resourceName").GetString()!)],
            [.. grades.Select(static grade => grade.TryGetProperty("cityLevelUnlock", out JsonElement level) ? level.GetInt32() : 0)]
        );
    }
}
