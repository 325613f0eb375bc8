using Viruzurive.Common.Vectors;

namespace Viruzurive.Tools.Maps;

/// <summary>
/// A map as a person draws it as text: a few lines of words, then the field with one sign for each cell. The field's first row is the upper
/// right edge that players see.
/// </summary>
/// <param name="Things">The things that further signs stand for. The name of a thing on water begins with ~.</param>
/// <param name="Extras">Small things on the floor, and tokens that lie there from the start.</param>
public sealed record MapDrawing(
    string Land,
    IReadOnlyList<string> Ours,
    IReadOnlyList<string> Theirs,
    IReadOnlyDictionary<char, string> Things,
    IReadOnlyList<MapExtra> Extras,
    IReadOnlyList<string> Rows
)
{
    public const char Nothing = '-';
    public const char Floor = '.';
    public const char Water = '~';

    /// <summary>The sign for a cell that is covered by a larger thing, whose own sign stands on its lower left cell.</summary>
    public const char Covered = '*';

    private const int LargestTeam = 6;

    public IntVector2 Size => new(Rows[0].Length, Rows.Count);

    public char this[int x, int y] => Rows[Rows.Count - 1 - y][x];

    /// <summary>Finds the starting place that a sign stands for: 1 to 6 are the player's side, a to f the other one.</summary>
    /// <returns>What the place's name in the map begins with; none for another sign.</returns>
    public static string? SpawnOf(char sign) =>
        sign switch
        {
            >= '1' and < (char)('1' + LargestTeam) => $"SPAWN_PLAYER{sign}",
            >= 'a' and < (char)('a' + LargestTeam) => $"SPAWN_ENEMY{sign - 'a' + 1}",
            _ => null,
        };

    public static bool IsFixed(char sign) => sign is Nothing or Floor or Water or Covered || SpawnOf(sign) is not null;
}
