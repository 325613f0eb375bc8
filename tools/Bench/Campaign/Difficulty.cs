namespace Viruzurive.Bench.Campaign;

/// <param name="Wins">The share of battles won, from 0 to 1, at the first attack by a team without wounds.</param>
internal sealed record ProvinceResult(
    int Chapter,
    int Id,
    string Name,
    double Day,
    double City,
    double Team,
    double Defenders,
    double Wins
);

/// <summary>Reports how hard each province is for the teams that come there first.</summary>
internal static class Difficulty
{
    private const int Fights = 40; // with fewer, chance alone makes a walkover of a province that falls to 95 of 100

    public static ProvinceResult[] Measure(IEnumerable<Mayor> players)
    {
        (Attempt Attempt, double Wins)[] results =
        [
            .. players
                .SelectMany(player => player.diary.Attempts)
                .AsParallel()
                .Select(attempt => (attempt, attempt.Battle.Chance(Fights, attempt.Province * 31 + attempt.Day, isWell: true))),
        ];
        return
        [
            .. from result in results
            group result by (result.Attempt.Chapter, result.Attempt.Province) into province
            orderby province.Key
            select new ProvinceResult(
                province.Key.Chapter,
                province.Key.Province,
                province.First().Attempt.Name,
                province.Average(one => one.Attempt.Day),
                province.Average(one => one.Attempt.City),
                province.Average(one => one.Attempt.Battle.TeamLevel),
                province.Average(one => one.Attempt.Battle.DefendersLevel),
                province.Average(one => one.Wins)
            ),
        ];
    }
}
