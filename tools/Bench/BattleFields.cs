/*
 * Measures the time and memory that a copy of a match takes on a 14 x 14 field, and the time to
 * sort a 26 x 26 one. Take starts a GameService, CreateMatch builds both matches through it, and
 * Times delivers the sorted rounds from which the median is read. GameService.Get is static and
 * shared: it is cleared before the start and again after the last figure, so a caller has to take
 * all figures to reach that last step.
 */
using System.Diagnostics;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Common.Content;

namespace Viruzurive.Bench;

/// <summary>
/// Measures the copying of a match, which a bot does thousands of times a turn, and the sorting of a large field, which every battle does
/// once.
/// </summary>
internal sealed class BattleFields : IMeasurement
{
    private const int CopiedField = 14;
    private const int SortedField = 26;
    private const int Rounds = 25;
    private const int CopiesARound = 2000;

    public IReadOnlyList<string> names => ["match_copy_us", "match_copy_bytes", "draw_order_ms"];

    public IEnumerable<Figure> Take()
    {
        BattleContent content = BattleContent.Load(ContentFolder.Find());
        GameService.Get = null;
        new GameService(content, new BattleGameConfig()).Start();

        Match match = CreateMatch(content, CopiedField);
        double[] copies = Times(() =>
        {
            // Releasing the copy is part of the measured cost.
            for (int i = 0; i < CopiesARound; i++)
                match.Clone(deep: false).Release();
        });
        // The median round in milliseconds becomes microseconds for one copy: 50 ms would give 50
        // * 1000 / 2000 = 25.
        yield return new("match_copy_us", copies[Rounds / 2] * 1000 / CopiesARound, "us");
        // Counted after the timed rounds, so what only the first copies allocate is left out. The
        // counter sees this thread alone, which is the one that copies here.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < CopiesARound; i++)
            match.Clone(deep: false).Release();
        yield return new("match_copy_bytes", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)CopiesARound, "bytes");

        Match large = CreateMatch(content, SortedField);
        yield return new("draw_order_ms", Times(large.ground.DoSorting)[Rounds / 2], "ms");
        GameService.Get = null;
    }

    private static Match CreateMatch(BattleContent content, int size)
    {
        string[] heroes = [.. content.heroes.Where(hero => hero is { systemCharacter: false, skinOfHero: "" }).Select(hero => hero.id)];
        GroundJson map = new()
        {
            size = new(size, size),
            groundNames = new() { [0] = "", [1] = "GRASS" },
            genTokenData =
            [
                .. content.tokens.Select(token => new TokenData
                {
                    id = token.id,
                    startingWeight = 1,
                    generate = true,
                }),
            ],
        };
        // The cells aren't set above, so Validate has to run before the loop that goes through
        // them.
        map.Validate();
        foreach (GroundCellJson cell in map.cells!)
            cell.id = 1;
        // The first six heroes play and all the others are enemies, so the match grows with the
        // game's content. Fewer than six heroes would make the range throw.
        LevelConfig level = new()
        {
            levelName = "bench",
            player = heroes[..6],
            enemy = heroes[6..],
        };
        return GameService.GameControl.CreateMatch(new Context(), level, map, save: null);
    }

    private static double[] Times(Action work)
    {
        double[] times = new double[Rounds];
        for (int i = 0; i < Rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // Callers take the median by index, 12 of 0 to 24, which needs ascending order.
        Array.Sort(times);
        return times;
    }
}
