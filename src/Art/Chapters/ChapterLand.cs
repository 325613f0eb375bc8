using System.Numerics;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;

namespace Viruzurive.Art.Chapters;

/// <summary>
/// A chapter's land as its author describes it, in pixels of the map's picture, y downwards. All borders are worked out from this.
/// </summary>
/// <param name="look">The land's colours, plants and light: a name of <see cref="LandLook"/>.</param>
/// <param name="separators">Land and water between the provinces that nobody can own.</param>
/// <param name="around">Land and water that lie about all the provinces.</param>
/// <param name="roads">The roads, each between two provinces.</param>
/// <param name="ships">The lines along which ships sail.</param>
public sealed record ChapterLand(
    string look,
    LandProvince[] provinces,
    LandPart[] separators,
    LandPart[] around,
    LandRiver[] rivers,
    int[][] roads,
    float[][] ships
)
{
    public const int Width = 4440,
        Height = 2048;

    /// <summary>Where all that belongs to the map lies: its files as well as its pictures.</summary>
    /// <param name="map">Counted from 1.</param>
    public static string FolderOf(int map) => $"Metagame/Warmode/Maps/map_{map}";

    public static string PathOf(int map) => FolderOf(map) + "/land.json";

    /// <exception cref="ContentException"/>
    public static ChapterLand Read(ContentFolder content, int map) => StrictJson.ReadFile<ChapterLand>(content.PathOf(PathOf(map)));
}

/// <param name="weight">From -70 to 70: a heavy province pushes its borders away.</param>
/// <param name="ground">What grows in the province: the name of one of the look's grounds.</param>
/// <param name="landmark">The one large building or thing by which the province is known.</param>
/// <param name="aside">How far the landmark is moved from its usual place in the province.</param>
public sealed record LandProvince(float x, float y, float weight, string ground, string landmark, float[]? aside = null)
{
    private const float Below = 52; // a landmark is high, so it stands below the middle

    public Vector2 Site => new(x, y);
    public Vector2 Foot => new(x + (aside?[0] ?? 0), y + Below + (aside?[1] ?? 0));
}

/// <param name="points">The sites of the part's cells: x, y and weight of each.</param>
public sealed record LandPart(string kind, float[][] points);

/// <param name="along">The borders that the river follows, each named by its two provinces.</param>
public sealed record LandRiver(string kind, int[][] along);
