/*
 * Adds up minutes and earnings for one player under the current chapter and activity, and prints
 * averages for groups of players. The caller sets Now before time or income is reported; Spend and
 * Earn then both go through Add. Print reads the sums of all players with the same habit.
 */
using System.Globalization;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Bench.Campaign;

/// <summary>
/// The members' order and names give the columns of the printed table. Town, being zero, is what a
/// ledger counts to until Now is set.
/// </summary>
internal enum Pastime
{
    Town,
    Yields,
    Battles,
    Tower,
    DuelsAndArena,
}

/// <summary>
/// Records how a player spent his minutes and what they brought in, chapter by chapter. All income is counted in silver, without chests.
/// </summary>
internal sealed class Ledger(Mayor player)
{
    private readonly Dictionary<(int Chapter, Pastime What), (double Minutes, double Worth)> sums = [];

    /// <summary>The activity to which time and income are counted now.</summary>
    public Pastime Now { private get; set; }

    public void Spend(double minutes) => Add(minutes, 0);

    /// <summary>
    /// Converted at once, so amounts of different currencies can be added: 10 of something worth 3
    /// silver count as 30.
    /// </summary>
    public void Earn(string currency, int amount) => Add(0, amount * Arena.Prizes.WorthOf(currency));

    public static void Print(IEnumerable<Mayor> players)
    {
        Pastime[] all = Enum.GetValues<Pastime>();
        Console.WriteLine(
            $"\n| minutes and silver's worth an evening | {string.Join(" | ", all)} |\n|---|{string.Concat(Enumerable.Repeat("---|", all.Length))}"
        );
        // Players who go on after the last chapter are left out.
        foreach (IGrouping<Habit, Mayor> kind in players.Where(player => player.habit.DaysAfter == 0).GroupBy(player => player.habit))
        foreach (
            IGrouping<int, EveningReport> evenings in kind.SelectMany(player => player.evenings)
                .GroupBy(evening => evening.Chapter)
                .OrderBy(group => group.Key)
        )
        {
            // Totals of the whole group are divided by its evenings in that chapter: 300 and 200
            // minutes over 20 evenings give 25.
            IEnumerable<string> cells =
                from what in all
                let sums = kind.Select(player => player.ledger.sums.GetValueOrDefault((evenings.Key, what))).ToArray()
                select string.Create(
                    CultureInfo.InvariantCulture,
                    $"{sums.Sum(sum => sum.Minutes) / evenings.Count():0}, {sums.Sum(sum => sum.Worth) / evenings.Count():0}"
                );
            Console.WriteLine($"| {kind.Key.Name}, chapter {evenings.Key} | {string.Join(" | ", cells)} |");
        }
    }

    private void Add(double minutes, double worth)
    {
        // The chapter is counted from 1 and must match EveningReport.Chapter, by which Print looks
        // the sums up.
        int chapter = player.game.Get<IWarmodeStorage>().currentChapter + 1;
        (double Minutes, double Worth) sum = sums.GetValueOrDefault((chapter, Now));
        sums[(chapter, Now)] = (sum.Minutes + minutes, sum.Worth + worth);
    }
}
