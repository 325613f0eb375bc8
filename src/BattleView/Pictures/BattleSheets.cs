using Viruzurive.Art.Fields;
using Viruzurive.Common.Pictures;
using Viruzurive.Core.Pictures;

namespace Viruzurive.BattleView.Pictures;

/// <summary>Which sheets a battle has, and where each of its pictures lies.</summary>
internal static class BattleSheets
{
    private const string Field = "field";
    private const string Titans = "titans";
    private const string Effects = "effects";
    public const string Graves = "graves";
    private const string Distance = "distance";
    private const string Horizon = "horizon";
    private const string Floor = "floor";
    public const float UnitsOfObject = 100;
    private const float ClosestCells = 6;
    private const float CellHeight = 186;

    /// <summary>The height of the window for which the distance is drawn.</summary>
    private const float DrawnHeight = 720;

    /// <summary>The sharpness of the distance: it lies in mist and needs no more.</summary>
    private const float DistanceSharpness = .6f;

    /// <param name="landmark">What stands on the horizon; none for the land's own.</param>
    public static PictureSheetSource[] Of(string land, FieldMap map, string? landmark)
    {
        if (landmark is not null && FieldPictures.StandsOn(map, landmark))
            landmark = null; // nobody sees the same bell twice
        return
        [
            Sheet(Field, ClosestScale, (baker, scale) => baker.cache.Get($"field-{land}", FieldPictures.Standing(land, map.Things), scale)),
            Sheet(Titans, ClosestScale, (baker, scale) =>
                baker.cache.Get(
                    "field-titans",
                    [.. FieldPictures.Cells(2, 1), .. FieldPictures.Cells(1, 2), .. FieldPictures.Cells(2, 2)],
                    scale
                )
            ),
            Sheet(Graves, ClosestScale, (baker, scale) => baker.cache.Get($"field-{land}-graves", FieldPictures.Graves(land), scale)),
            Sheet(Effects, ClosestScale, (baker, scale) => baker.cache.Get("field-effects", FieldPictures.Effects, scale)),
            Sheet(Distance, DistantScale, (baker, scale) => baker.cache.Get($"distance-{land}", FieldPictures.Distance(land), scale)),
            Sheet(Horizon, HorizonScale, (baker, scale) =>
                baker.cache.Get($"horizon-{land}-{landmark}", FieldPictures.Horizon(land, landmark), scale)
            ),
            Sheet(Floor, ClosestScale, (baker, scale) =>
                baker.cache.Get("ground", $"{land} {scale} {map}", () => FieldPictures.BakeGround(land, map, scale))
            ),
        ];
    }

    /// <summary>Pixels for one unit of the world when the camera is nearest.</summary>
    public static float ClosestScale(int width, int height) => height / (ClosestCells * CellHeight);

    private static float DistantScale(int width, int height) => height / DrawnHeight * DistanceSharpness;

    // A landmark is small and full of lines: it needs each pixel that it gets.
    private static float HorizonScale(int width, int height) => height / DrawnHeight;

    public static string FolderOf(string picture) =>
        picture[..Math.Max(picture.IndexOf('/'), 0)] switch
        {
            "effect" => Effects,
            "grave" => Graves,
            "ridge" => Distance,
            "cell 2x1" or "cell 1x2" or "cell 2x2" => Titans,
            _ => picture switch
            {
                "ground" => Floor,
                "horizon" => Horizon,
                _ => Field,
            },
        };

    private static PictureSheetSource Sheet(string folder, Func<int, int, float> scale, Func<PictureBaker, float, Atlas> bake) =>
        new(folder, scale, (baker, wanted) => Counted(bake(baker, wanted)), IsSmooth: true);

    private static Atlas Counted(Atlas drawn) =>
        new(
            drawn.Name,
            drawn.Sheet,
            drawn.Pictures.Select(picture => picture with { PixelsPerUnit = picture.PixelsPerUnit * UnitsOfObject })
        );
}
