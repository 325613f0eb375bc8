using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Chapters.Landmarks;
using Viruzurive.Art.Chapters.Scenery;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Chapters;

/// <summary>The pictures of a chapter's map. A unit of the game's world is 100 pixels of the map.</summary>
public static class ChapterPictures
{
    public const float PixelsPerUnit = 100;

    /// <summary>How much of the map's height a screen shows, in units of the world.</summary>
    public const float SeenHeight = 2 * 9.49f;

    /// <summary>The length of one piece of the book's edge, in units of the world.</summary>
    public const float EdgeLength = MapSigns.EdgeLength * SeenHeight / 720;

    private const float Widescreen = 16 / 9f;

    internal const float LandmarkSize = 1.3f;
    private const int WavePlaces = 90;

    public static float ScaleFor(int screenWidth, int screenHeight) => screenHeight / ScreenHeight(screenWidth / (float)screenHeight);

    /// <summary>
    /// How many units a screen is high. One that is narrower than 16:9 sees as much of the land, and the book's boards above and below it.
    /// </summary>
    /// <param name="aspect">The screen's width divided by its height.</param>
    public static float ScreenHeight(float aspect) => SeenHeight * MathF.Max(1, Widescreen / aspect);

    /// <returns>An atlas with one picture, "ground", whose upper left corner is placed.</returns>
    public static Atlas BakeGround(ChapterLand land, float pixelsPerUnit) =>
        Paint("ground", new GroundPainter(new(land)).Draw, pixelsPerUnit);

    /// <returns>
    /// What stands on the ground: "province 0" and so on, "wild 0" and so on. All are placed at the map's upper left corner.
    /// </returns>
    public static Atlas BakeThings(ChapterLand land, float pixelsPerUnit)
    {
        LandScene scene = new(land);
        return Baker.BakeTrimmed(
            "things",
            [
                .. scene
                    .Plan.Provinces.Select(province => new ProvinceScenery(scene, province))
                    .Select((things, i) => Part($"province {i}", things.Area, things.Draw)),
                .. scene
                    .Plan.Parts.Where(WildScenery.HasSome)
                    .Select(part => new WildScenery(scene, part))
                    .Select((things, i) => Part($"wild {i}", things.Area, things.Draw)),
            ],
            pixelsPerUnit
        );
    }

    /// <summary>Banners, signs, ships and clouds, in units of the world.</summary>
    public static IReadOnlyCollection<Artwork> Signs => MapSigns.All;

    /// <summary>A fighter as he stands on the map, in units of the world.</summary>
    public static Atlas BakeFighter(FighterDesign fighter, float pixelsPerUnit) =>
        Baker.Bake(fighter.Name, [MapSigns.Fighter(fighter)], pixelsPerUnit);

    /// <summary>What frames the map, in units of the world.</summary>
    public static IReadOnlyCollection<Artwork> Edges => MapSigns.Edges;

    /// <summary>The fog over unknown land: a sheet of paper on which somebody has drawn that land from hearsay.</summary>
    public static Atlas BakePaper(ChapterLand land, float pixelsPerUnit) => Paint("paper", new PaperPainter(new(land)).Draw, pixelsPerUnit);

    /// <summary>Where on the map something moves.</summary>
    public static LandLife LifeOf(ChapterLand land)
    {
        LandScene scene = new(land);
        ProvinceScenery[] provinces = [.. scene.Plan.Provinces.Select(province => new ProvinceScenery(scene, province))];
        Random chance = new(9);
        IEnumerable<Vector2> Places()
        {
            while (true)
                yield return new(chance.Next(40, ChapterLand.Width - 40), chance.Next(40, ChapterLand.Height - 40));
        }
        return new(
            scene.Look.IsDry,
            [
                .. Places()
                    .Where(at => !scene.Plan.IsLand(at) && scene.Plan.Provinces.All(province => province.DistanceToBorder(at) > 70))
                    .Take(WavePlaces),
            ],
            [
                .. provinces.SelectMany(province => province.Chimneys),
                .. land
                    .provinces.Where(province => Landmark.Find(province.landmark)?.Life is not null)
                    .Select(province =>
                        province.Foot
                        + new Vector2(Landmark.Find(province.landmark)!.Life!.Value.X, Landmark.Find(province.landmark)!.Life!.Value.Y)
                            * LandmarkSize
                    ),
            ],
            [.. provinces.SelectMany(province => province.Mills)]
        );
    }

    /// <summary>All landmarks side by side.</summary>
    public static IEnumerable<Artwork> Landmarks => Landmark.All.Select(landmark => new StandingDrawing(landmark.Name, landmark.Draw));

    /// <summary>The whole map as one picture, whose upper left corner is placed.</summary>
    private static Atlas Paint(string name, Action<Pen> draw, float pixelsPerUnit)
    {
        float scale = pixelsPerUnit / PixelsPerUnit;
        PixelSheet sheet = Baker.Paint((int)(ChapterLand.Width * scale), (int)(ChapterLand.Height * scale), canvas =>
        {
            canvas.Scale(scale);
            using Pen pen = new(canvas);
            draw(pen);
        });
        return new(name, sheet, [new(name, new(0, 0, sheet.Width, sheet.Height), new(0, 1), pixelsPerUnit)]);
    }

    private static AreaDrawing Part(string name, SKRect area, Action<Pen> draw) =>
        new(name, area, draw) { UnitsPerPaper = 1 / PixelsPerUnit };
}

/// <summary>The places on a map where something moves, in pixels of the map.</summary>
/// <param name="IsDry">Whether sand moves about the land in place of water.</param>
public sealed record LandLife(bool IsDry, Vector2[] Waves, Vector2[] Smoke, Vector2[] Mills);
