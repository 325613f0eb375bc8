using System.Diagnostics;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Fields;
using Viruzurive.Art.Windows;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Bench;

/// <summary>
/// Measures how long the first start draws pictures that aren't in the cache yet: all parts of windows, and all that a battle on 10 x 10
/// cells shows.
/// </summary>
internal sealed class BakingWork : IMeasurement
{
    private const int Rounds = 7,
        ScreenHeight = 720,
        Side = 10;

    public IReadOnlyList<string> names { get; } = ["windows_bake_ms", "field_bake_ms"];

    public IEnumerable<Figure> Take()
    {
        const float Scale = ScreenHeight / (6 * 186f);
        FieldMap map = new(Side, Side);
        for (int x = 0; x < Side; x++)
        for (int y = 0; y < Side; y++)
            map[x, y] = new(IsLand: true, IsWater: x == 4, IsOpen: x != 4, x % 3 == 0 && y % 4 == 1 ? "boulder" : null);
        yield return new(names[0], Best(() => [Baker.Bake("windows", WindowParts.All, 1)]), "ms");
        yield return new(
            names[1],
            Best(() =>
                [
                    Baker.Bake("field", FieldPictures.Standing("plain"), Scale),
                    Baker.Bake("effects", FieldPictures.Effects, Scale),
                    Baker.Bake("distance", FieldPictures.Distance("plain"), 1),
                    FieldPictures.BakeGround("plain", map, Scale),
                ]
            ),
            "ms"
        );
    }

    // The fastest round counts: the first ones also compile the code, and other programs use the machine too.
    private static double Best(Func<Atlas[]> bake) =>
        Enumerable
            .Range(0, Rounds)
            .Min(_ =>
            {
                long start = Stopwatch.GetTimestamp();
                Atlas[] baked = bake();
                double passed = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                foreach (Atlas atlas in baked)
                    atlas.Dispose();
                return passed;
            });
}
