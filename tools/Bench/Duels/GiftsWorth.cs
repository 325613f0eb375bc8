/*
 * Estimates from simulated duels what each gift is worth, level by level, in two ways. Weigh hands
 * out extra points by chance, notes them with a sign for the side that got them, and lets Fit find
 * how they shift the odds. Compare has one team take the same gift whenever it is offered and
 * counts its wins over a team that takes turns. Both go through Fight, which draws the heroes and
 * changes them by a callback, and through Share, which spreads the fights over threads; each fight
 * has a generator of its own.
 */
using System.Globalization;
using Viruzurive.Common.Chance;
using Viruzurive.Player.Heroes;
using Viruzurive.Server.Duels;
using Viruzurive.Server.Towns;

namespace Viruzurive.Bench.Duels;

/// <summary>
/// Measures what it is worth to choose a gift at a new level. In each fight among equals every hero has chosen some gifts oftener, by chance;
/// who wins then tells how much each gift counts (a logistic regression). After that, heroes who take the same gift whenever they can meet
/// others who take turns.
/// </summary>
internal sealed class GiftsWorth(DuelsBook book, int workers, int fights)
{
    private static readonly int[] levels = [3, 10, 20, 30];

    /// <summary>
    /// The points a hero gets at once in Weigh. The rows hold points and not choices, so the fitted
    /// worth is that of a single point.
    /// </summary>
    private const int More = 2;

    // Where a duelist keeps the points of a gift, in the order of HeroGift.All.
    private static readonly int[] places = [4, 1, 3, 2, 0, 5];
    /// <summary>
    /// The order fixes the columns of a row: gift i of class k lies at k * count + i. A hero whose
    /// class is missing here gets the index -1, and GiveMore throws.
    /// </summary>
    private static readonly string[] classes = ["TANK", "DD", "SUPPORT", "NUKER", "HEALER"];

    private readonly string[] heroes = [.. book.rivals.heroesIds];

    /// <summary>The numbers of the gifts that somebody may be offered.</summary>
    private readonly int[] gifts =
    [
        .. Enumerable
            .Range(0, HeroGift.All.Length)
            .Where(gift => book.rivals.heroesIds.Any(id => HeroGift.All[gift].WeightFor(book.rivals.GetHeroBy(id)) > 0)),
    ];

    private int count => gifts.Length;

    public void Print()
    {
        Console.WriteLine($"Per cent by which a choice raises the odds, {fights} fights a level\n\n{Head("who")}");
        foreach (int level in levels)
            Weigh(level);
        Console.WriteLine($"\nPer cent won by those who always take the same, against those who take turns\n\n{Head("fights")}");
        foreach (int level in levels)
            Compare(level);
    }

    private string Head(string second) =>
        $"| level | {second} | {string.Join(" | ", gifts.Select(gift => HeroGift.All[gift].name.ToLowerInvariant()))} |\n|---|---|{string.Concat(Enumerable.Repeat("---|", count))}";

    private void Weigh(int level)
    {
        double[][] given = new double[fights][];
        bool[] won = new bool[fights];
        Share(fights, fight =>
        {
            // One generator serves the shuffle, then the own heroes, then the enemies, so the
            // order of calls within Fight decides who gets what.
            RandomGenerator chance = new(level * 100_003 + fight);
            double[] row = new double[classes.Length * count];
            // Own points count up and the enemies' down: if two own tanks and one enemy tank get
            // the same gift, its column holds 2 + 2 - 2 = 2.
            won[fight] = Fight(fight, chance, (hero, isOwn) => GiveMore(hero, chance, row, isOwn ? 1 : -1), level);
            given[fight] = row;
        });
        // Adds up the classes for each gift. The leading 1 is a column of its own for the
        // advantage of the first team, which would otherwise be credited to the gifts; Show starts
        // at 1 to leave it out.
        double[][] all =
        [
            .. given.Select(row =>
                (double[])[1, .. Enumerable.Range(0, count).Select(gift => classes.Select((_, i) => row[i * count + gift]).Sum())]
            ),
        ];
        Show(level, "all", Fit(all, won), 1, count);
        (double[] Worth, double[] Error) fit = Fit([.. given.Select(row => (double[])[1, .. row])], won);
        for (int i = 0; i < classes.Length; i++)
            Show(level, classes[i], fit, 1 + i * count, count);
    }

    private Duelist GiveMore(Duelist hero, RandomGenerator chance, double[] row, int sign)
    {
        IHero known = book.rivals.GetHeroBy(hero.id);
        int kind = Array.IndexOf(classes, known.heroClass!.id);
        // Copied because the expression with, below, makes a new duelist who would still share the
        // old array.
        int[] bare = [.. hero.bare];
        for (int i = 0; i < count; i++)
        {
            // Each gift is drawn by itself, 0 or 2 points, so a hero may get several or none.
            int more = chance.Get(0, 2) * More;
            bare[places[gifts[i]]] += more;
            row[kind * count + i] += sign * more;
        }
        return hero with { bare = bare };
    }

    private void Compare(int level)
    {
        List<string> cells = [];
        // A quarter of the fights goes to each gift: 20,000 make 5,000 for one cell.
        int each = fights / 4;
        foreach (int favourite in gifts)
        {
            int won = 0;
            Share(each, fight =>
            {
                RandomGenerator chance = new(level * 100_019 + fight);
                bool isFirst = fight % 2 == 0;
                // Favourites are the first team in even fights and the second in odd ones, which
                // evens out the advantage of a side. In fight 3 isFirst is false, so a defeat of
                // the first team gives false == false and counts for them. The -1 is no gift's
                // number, so that team takes turns.
                if (Fight(fight, chance, (hero, isOwn) => Raise(hero, level, chance, isOwn == isFirst ? favourite : -1), level) == isFirst)
                    Interlocked.Increment(ref won);
            });
            cells.Add(string.Create(CultureInfo.InvariantCulture, $"{100.0 * won / each:0.0}"));
        }
        Console.WriteLine($"| {level} | {each} | {string.Join(" | ", cells)} |");
    }

    private Duelist Raise(Duelist hero, int level, RandomGenerator chance, int favourite)
    {
        // Starts from the points at level 1, as those that MakeTeam gave for the higher level
        // would otherwise count twice. Learn then asks at each choice: the favourite wins if it is
        // offered, else the gift taken less often, and the first on a tie.
        int[] bare = [.. book.MakeTeam([hero.id], 1, 0)[0].bare],
            points = Rivals.Learn(book.rivals.GetHeroBy(hero.id), level, chance, (first, second, taken) => first == favourite
                || second == favourite
                    ? favourite
                : taken[first] <= taken[second] ? first
                : second);
        for (int gift = 0; gift < points.Length; gift++)
            bare[places[gift]] += points[gift];
        return hero with { bare = bare };
    }

    /// <param name="change">Changes a hero; it is also told whether he belongs to the first team.</param>
    private bool Fight(int fight, RandomGenerator chance, Func<Duelist, bool, Duelist> change, int level)
    {
        string[] ids = [.. heroes.ToArray().Shuffle(chance).Take(6)];
        // The numbers 2 * fight and 2 * fight + 1 give each team a seed of its own: fight 7 uses
        // 14 and 15.
        Duelist[] own = [.. book.MakeTeam(ids[..3], level, 2 * fight).Select(hero => change(hero, true))],
            enemies = [.. book.MakeTeam(ids[3..], level, 2 * fight + 1).Select(hero => change(hero, false))];
        return new Duel(own, enemies, null, null, book.mostRounds).Fight(book.fields[fight % book.fields.Length], fight).isWon;
    }

    /// <summary>
    /// Calls work once for each number below all and waits for the last call. Work runs on several
    /// threads at once, so it has to keep to its own slots or use Interlocked.
    /// </summary>
    private void Share(int all, Action<int> work)
    {
        int next = -1;
        Thread[] threads =
        [
            .. Enumerable
                .Range(0, workers)
                .Select(_ => new Thread(() =>
                {
                    for (int i; (i = Interlocked.Increment(ref next)) < all; )
                        work(i);
                })),
        ];
        foreach (Thread thread in threads)
            thread.Start();
        foreach (Thread thread in threads)
            thread.Join();
    }

    /// <summary>
    /// Times 100 reads as per cent as long as the worth is small: 0.03 multiplies the odds by
    /// exp(0.03), about 1.03.
    /// </summary>
    private static void Show(int level, string who, (double[] Worth, double[] Error) fit, int from, int count)
    {
        string[] cells =
        [
            .. Enumerable
                .Range(from, count)
                .Select(i => string.Create(CultureInfo.InvariantCulture, $"{100 * fit.Worth[i]:0.0} ± {100 * fit.Error[i]:0.0}")),
        ];
        Console.WriteLine($"| {level} | {who} | {string.Join(" | ", cells)} |");
    }

    /// <summary>Newton's method for a logistic regression.</summary>
    private static (double[] Worth, double[] Error) Fit(double[][] rows, bool[] won)
    {
        // Needs at least one row, and all rows of one length.
        int size = rows[0].Length;
        double[] worth = new double[size],
            error = new double[size];
        // Starts from zero, where each chance is one half, and takes eight steps without testing
        // whether the values have settled.
        for (int round = 0; round < 8; round++)
        {
            // The left half gathers the weighted products of the columns, and the right half
            // starts as the identity; elimination turns the right half into the inverse.
            double[,] matrix = new double[size, 2 * size];
            double[] slope = new double[size];
            for (int row = 0; row < rows.Length; row++)
            {
                double[] x = rows[row];
                double sum = 0;
                for (int i = 0; i < size; i++)
                    sum += x[i] * worth[i];
                double chance = 1 / (1 + Math.Exp(-sum)),
                    weight = chance * (1 - chance);
                for (int i = 0; i < size; i++)
                {
                    if (x[i] == 0)
                        continue;
                    slope[i] += ((won[row] ? 1 : 0) - chance) * x[i];
                    for (int j = 0; j < size; j++)
                        matrix[i, j] += weight * x[i] * x[j];
                }
            }
            for (int i = 0; i < size; i++)
            {
                // Keeps the pivot above zero for a column without any points, such as a class
                // without heroes. Its worth then stays 0, with a huge error of sqrt(1e9), about
                // 31,623.
                matrix[i, i] += 1e-9;
                matrix[i, size + i] = 1;
            }
            for (int i = 0; i < size; i++)
            {
                // Read out first, since the loop overwrites this very cell with 1. The same holds
                // for factor below.
                double pivot = matrix[i, i];
                for (int j = 0; j < 2 * size; j++)
                    matrix[i, j] /= pivot;
                for (int k = 0; k < size; k++)
                {
                    double factor = matrix[k, i];
                    if (k == i || factor == 0)
                        continue;
                    for (int j = 0; j < 2 * size; j++)
                        matrix[k, j] -= factor * matrix[i, j];
                }
            }
            for (int i = 0; i < size; i++)
            {
                // The step is the inverse times the slope; both were finished before worth
                // changes.
                for (int j = 0; j < size; j++)
                    worth[i] += matrix[i, size + j] * slope[j];
                // The standard error is the root of the inverse's diagonal. The last round's value
                // stays, computed from the worth before the last step.
                error[i] = Math.Sqrt(matrix[i, size + i]);
            }
        }
        return (worth, error);
    }
}
