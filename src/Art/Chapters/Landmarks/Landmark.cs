using Viruzurive.Art.City;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chapters.Landmarks;

/// <summary>The one large thing by which a province is known. It stands on 0,0, about 200 high and wide.</summary>
/// <param name="Solids">Roughly what stands there, for its shadow: how far it reaches to each side, and how high.</param>
internal sealed record Landmark(
    string Name,
    Action<BuildingPen> Build,
    params (float Left, float Right, float Front, float Back, float High)[] Solids
)
{
    private const float Ink = 4;

    private static readonly Dictionary<string, Landmark> all = new[]
    {
        Larkshore.All,
        LongNoon.All,
        UpperWinter.All,
        WarmerClimes.All,
        TheDoorstep.All,
    }
        .SelectMany(chapter => chapter)
        .ToDictionary(landmark => landmark.Name, StringComparer.Ordinal);

    public static IEnumerable<Landmark> All => all.Values;

    public float Size { get; init; } = 1;
    public float Flare { get; init; }

    /// <summary>The parts of the landmark that smoke or steam while the player looks.</summary>
    public LandmarkLife? Life { get; init; }

    public static Landmark? Find(string name) => all.GetValueOrDefault(name);

    public void Draw(Pen pen) =>
        pen.Placed(0, 0, () => pen.Inked(ink => Build(new BuildingPen(ink, Palette.Ink, Name.Length, Flare)), Ink), Size);

    public void DrawShadow(Pen pen) =>
        pen.Placed(
            0,
            0,
            () =>
            {
                foreach ((float left, float right, float front, float back, float high) in Solids)
                    CityBuilding.DrawShadow(pen, left, right, front, back, high);
            },
            Size
        );
}

/// <summary>A moving part of a landmark.</summary>
/// <param name="Kind">"smoke" or "steam".</param>
public readonly record struct LandmarkLife(string Kind, float X, float Y);
