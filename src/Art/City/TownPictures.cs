using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Art.City;

/// <summary>The town's pictures: its ground, each house at each grade, what moves.</summary>
public static class TownPictures
{
    /// <summary>Houses are drawn a little larger than they stand.</summary>
    private const float HouseSize = .92f;

    public static IEnumerable<string> HouseNames => CityBuilding.All.Select(building => building.Name);
    public static IReadOnlyCollection<Artwork> Houses => [.. CityBuilding.All.Select(building => building.ToDrawing(1))];

    /// <summary>Pixels for a unit of the world: the town is as high as the screen.</summary>
    public static float ScaleFor(int screenWidth, int screenHeight) => screenHeight * TownPlan.UnitsPerWorldUnit / TownPlan.Height;

    /// <returns>An atlas with one picture, "background".</returns>
    public static Atlas BakeGround(TownPlan plan, float pixelsPerUnit) => Paint("background", new(0, 0, TownPlan.Width, TownPlan.Height), pixelsPerUnit / TownPlan.UnitsPerWorldUnit, new TownGround(plan).Draw, pixelsPerUnit);

    /// <returns>An atlas with one picture, "house".</returns>
    public static Atlas BakeHouse(string name, float pixelsPerUnit) => Baker.Bake(name, [Get(name).ToDrawing(HouseSize / TownPlan.UnitsPerWorldUnit, "house")], pixelsPerUnit);

    /// <summary>The middle of the town on a good day, and nothing moves.</summary>
    /// <returns>An atlas with one picture, "town".</returns>
    public static Atlas BakeStill(TownPlan plan, int cityLevel, PixelArea part, float pixelsPerUnit) => Paint("town", part, pixelsPerUnit, pen =>
    {
        new TownGround(plan).Draw(pen);
        foreach (TownPlace place in plan.Places)
            if (place.PictureAt(cityLevel) is { } picture)
                pen.Placed(place.Foot.X, place.Foot.Y, () =>
                {
                    Get(picture).DrawShadow(pen);
                    Get(picture).Draw(pen);
                }, HouseSize);
    }, pixelsPerUnit);

    /// <summary>Flags and the mouths of chimneys, in units of the world from the house's foot, y upwards.</summary>
    public static IReadOnlyList<HouseMovement> ListMovements(string name) => CityBuilding.Find(name) is not { } house ? [] :
        [.. house.ListMovingParts().Select(part => new HouseMovement(new Vector2(part.At.X, -part.At.Y) * (HouseSize / TownPlan.UnitsPerWorldUnit), part.IsSmoke,
            new(part.Colour.Red / 255f, part.Colour.Green / 255f, part.Colour.Blue / 255f, 1), part.Size * HouseSize))];

    /// <summary>What the house covers without its shadow, in units of the world from its foot.</summary>
    public static Rectangle MeasureCover(string name)
    {
        SKRect box = MeasureHouse(name);
        return new(new Vector2(box.Left, -box.Bottom) / TownPlan.UnitsPerWorldUnit, new Vector2(box.Width, box.Height) / TownPlan.UnitsPerWorldUnit);
    }

    /// <summary>Along which people go, in units of the world.</summary>
    public static Vector2[][] ListWalks() => [.. Ways.Walks.Select(walk => walk.Select(TownPlan.ToWorld).ToArray())];

    /// <summary>What of the house can be touched, from its foot, in units of the town's picture.</summary>
    public static SKRect MeasureHouse(string name)
    {
        SKRect box = Get(name).Measure();
        return new(box.Left * HouseSize, box.Top * HouseSize, box.Right * HouseSize, box.Bottom * HouseSize);
    }

    private static CityBuilding Get(string name) => CityBuilding.Find(name) ?? throw new ArgumentException($"There is no house [{name}].", nameof(name));

    private static Atlas Paint(string name, PixelArea part, float scale, Action<Pen> draw, float pixelsPerUnit)
    {
        PixelSheet sheet = Baker.Paint((int)(part.Width * scale), (int)(part.Height * scale), canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(-part.X, -part.Y);
            using Pen pen = new(canvas);
            draw(pen);
        });
        return new(name, sheet, [new(name, new(0, 0, sheet.Width, sheet.Height), new(.5f), pixelsPerUnit)]);
    }
}

/// <param name="Colour">Of a flag.</param>
public sealed record HouseMovement(Vector2 At, bool IsSmoke, Vector4 Colour, float Size);
