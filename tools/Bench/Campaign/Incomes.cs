/*
 * Prints one summary line for each habit, then a table of average daily income with a row per
 * chapter and a column per currency. Print groups the players by habit, and Mean averages a figure
 * over the players of one group. The list must not be empty, and each player needs at least one
 * evening in his diary.
 */
using System.Globalization;
using Viruzurive.Player.Money;

namespace Viruzurive.Bench.Campaign;

/// <summary>Reports the income of a playing day by chapter, and how often a currency is short.</summary>
internal static class Incomes
{
    public static void Print(IReadOnlyList<Mayor> players)
    {
        // Any player's purse would do, as it only supplies the currencies' ids and names.
        ICurrencyRepository purse = players[0].game.Get<ICurrencyRepository>();
        string[] ids = [.. purse.GetSupportedCurrencies()];
        foreach (IGrouping<Habit, Mayor> kind in players.GroupBy(player => player.habit))
        {
            Console.WriteLine(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"SUM {kind.Key.Name}: days {Mean(kind, p => p.diary.Evenings[^1].Day)}, hours {Mean(kind, p => p.diary.Evenings[^1].Minutes / 60)}, something short on {Mean(kind, p => p.diary.Evenings.Count(e => e.Lacking.Length > 0))} evenings of {Mean(kind, p => p.diary.Evenings.Count)}, important houses wait {Mean(kind, p => p.diary.Waits.Values.Sum())} evenings"
                )
            );
            Console.WriteLine($"| income a day, chapter | {string.Join(" | ", ids.Select(purse.GetCurrencyName))} |");
            // Evenings of all players are pooled, so each evening weighs the same: three evenings
            // with 100 and another player's single one with 300 average 150. A currency that
            // wasn't earned counts as 0.
            foreach (
                IGrouping<int, EveningReport> chapter in kind.SelectMany(player => player.evenings)
                    .GroupBy(evening => evening.Chapter)
                    .OrderBy(group => group.Key)
            )
                Console.WriteLine(
                    $"| {chapter.Key} | {string.Join(" | ", ids.Select(id => Math.Round(chapter.Average(evening => evening.Income.GetValueOrDefault(id)))))} |"
                );
        }
    }

    private static string Mean(IEnumerable<Mayor> players, Func<Mayor, double> value) =>
        players.Average(value).ToString("0.0", CultureInfo.InvariantCulture);
}
