using System.Globalization;

namespace Viruzurive.Common.Figures;

/// <summary>
/// The ranks of experienced fighters. A higher rank is the same person in another uniform: "templar+2" is a templar of the second rank.
/// </summary>
public static class Seasoned
{
    public const int HighestRank = 3;

    private const int FirstLevel = 9,
        LevelsBetween = 9;
    private const char Mark = '+';

    public static int RankAt(int level) => Math.Clamp((level - FirstLevel) / LevelsBetween + (level >= FirstLevel ? 1 : 0), 0, HighestRank);

    public static string NameOf(string person, int rank) =>
        rank == 0 ? person : string.Create(CultureInfo.InvariantCulture, $"{person}{Mark}{rank}");

    public static (string Person, int Rank) Read(string name) =>
        name.Length > 2 && name[^2] == Mark && name[^1] - '0' is > 0 and <= HighestRank and var rank ? (name[..^2], rank) : (name, 0);
}
