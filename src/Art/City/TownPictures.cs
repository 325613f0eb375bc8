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
    /// <summary>The size of a house's picture on its card, in units of the interface.</summary>
    public static readonly Vector2 CardSize = new(162, 148);

    /// <summary>The size at which houses are drawn, as a share of their size on paper.</summary>
    private const float HouseSize = .92f;

    public static IEnumerable<string> HouseNames => CityBuilding.All.Select(building => building.Name);
    public static IReadOnlyCollection<Artwork> Houses => [.. CityBuilding.All.Select(building => building.ToDrawing(1))];

    /// <summary>Pixels for a unit of the world: the town is as high as the screen.</summary>
    public static float ScaleFor(int screenWidth, int screenHeight) => screenHeight * TownPlan.UnitsPerWorldUnit / TownPlan.Height;

    /// <returns>An atlas with one picture, "background".</returns>
    public static Atlas BakeGround(TownPlan plan, float pixelsPerUnit) =>
        Paint(
                "background",
                new(0, 0, TownPlan.Width, TownPlan.Height),
                pixelsPerUnit / TownPlan.UnitsPerWorldUnit,
                new TownGround(plan).Draw,
                pixelsPerUnit
            )
            .With(Ways.Walks.Select(walk => TownNotes.Write([.. walk.Select(TownPlan.ToWorld)])));

    /// <returns>An atlas with one picture, "house", and what <see cref="TownNotes"/> reads.</returns>
    public static Atlas BakeHouse(string name, float pixelsPerUnit)
    {
        const float Unit = HouseSize / TownPlan.UnitsPerWorldUnit;
        IEnumerable<HouseMovement> moving = Get(name)
            .ListMovingParts()
            .Select(part => new HouseMovement(
                new Vector2(part.At.X, -part.At.Y) * Unit,
                part.IsSmoke,
                new Vector4(part.Colour.Red, part.Colour.Green, part.Colour.Blue, 255) / 255,
                part.Size * HouseSize
            ));
        return Baker
            .Bake(name, [Get(name).ToDrawing(Unit, "house")], pixelsPerUnit)
            .With([TownNotes.Write(MeasureCover(name)), .. moving.Select(TownNotes.Write)]);
    }

    /// <summary>
    /// A house for its card: as large as the card allows, whether it is a hospital or a sapling, and standing on the lower edge.
    /// </summary>
    /// <returns>An atlas with one picture, "house", of the card's size.</returns>
    public static Atlas BakeCard(string name, float pixelsPerUnit)
    {
        CityBuilding house = Get(name);
        SKRectI whole = new StandingDrawing(name, pen => house.DrawWithShadow(pen)).Measure(1);
        float size = MathF.Min(CardSize.X / whole.Width, CardSize.Y / whole.Height);
        Vector2 foot = new(CardSize.X / 2 - whole.MidX * size, CardSize.Y - whole.Bottom * size);
        return Paint(
            "house",
            new(0, 0, (int)CardSize.X, (int)CardSize.Y),
            pixelsPerUnit,
            pen => pen.Placed(foot.X, foot.Y, () => house.DrawWithShadow(pen), size),
            pixelsPerUnit
        );
    }

    /// <summary>A still picture of the middle of the town on a good day, in which nothing moves.</summary>
    /// <returns>An atlas with one picture, "town".</returns>
    public static Atlas BakeStill(TownPlan plan, int cityLevel, PixelArea part, float pixelsPerUnit) =>
        Paint(
            "town",
            part,
            pixelsPerUnit,
            pen =>
            {
                new TownGround(plan).Draw(pen);
                foreach (TownPlace place in plan.Places)
                    if (place.PictureAt(cityLevel) is { } picture)
                        pen.Placed(place.Foot.X, place.Foot.Y, () => Get(picture).DrawWithShadow(pen), HouseSize);
            },
            pixelsPerUnit
        );

    /// <summary>What the house covers without its shadow, in units of the world from its foot.</summary>
    public static Rectangle MeasureCover(string name)
    {
        SKRect box = MeasureHouse(name);
        return new(
            new Vector2(box.Left, -box.Bottom) / TownPlan.UnitsPerWorldUnit,
            new Vector2(box.Width, box.Height) / TownPlan.UnitsPerWorldUnit
        );
    }

    /// <summary>The part of the house that can be touched, from its foot, in units of the town's picture.</summary>
    public static SKRect MeasureHouse(string name)
    {
        SKRect box = Get(name).Measure();
        return new(box.Left * HouseSize, box.Top * HouseSize, box.Right * HouseSize, box.Bottom * HouseSize);
    }

    private static CityBuilding Get(string name) =>
        CityBuilding.Find(name) ?? throw new ArgumentException($"There is no house [{name}].", nameof(name));

    private static Atlas Paint(string name, PixelArea part, float scale, Action<Pen> draw, float pixelsPerUnit)
    {
        // Width and height are even: otherwise the middle would lie within a pixel, and the picture could be blurred on the screen. The town is
        // as high as the screen, so a height that is rounded down, if only by a hair, would leave a dark line above and below it.
        int height = (int)MathF.Ceiling(part.Height * scale / 2 - .01f) * 2;
        PixelSheet sheet = Baker.Paint((int)(part.Width * scale / 2) * 2, height, canvas =>
        {
            canvas.Scale(scale, (float)height / part.Height);
            canvas.Translate(-part.X, -part.Y);
            using Pen pen = new(canvas);
            draw(pen);
        });
        return new(name, sheet, [new(name, new(0, 0, sheet.Width, sheet.Height), new(.5f), pixelsPerUnit)]);
    }
}
