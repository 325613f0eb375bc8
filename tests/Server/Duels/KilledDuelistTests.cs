/*
 * Lets a game fight duels until it is killed at a random moment, then starts it again on the same
 * folder and compares wallet and rank with the recorded duels. Look reads the state before and
 * after each killed run of Play, and the folder is what carries everything from one game to the
 * next, even the time. The expected standing is worked out anew with a Ladder from the duels that
 * have been added, season by season.
 */
using System.Globalization;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Server.Towns;
using Viruzurive.Tests.Player.Duels;

namespace Viruzurive.Tests.Server.Duels;

/// <summary>
/// Wherever the game ends between an attack, its booking and its confirmation, the player gets what his history of duels says, exactly
/// once.
/// </summary>
public sealed class KilledDuelistTests
{
    /// <summary>
    /// Times are in seconds, so ThirdOfADay is 8 * 3600. Each round moves the clock on by that and
    /// another 600.
    /// </summary>
    private const int Start = 1_767_290_400,
        ThirdOfADay = 28_800,
        MostDuels = 8;

    private static readonly string[] team = ["WREN", "ALDOUS", "MOREL"];

    [Fact]
    public void Wallet_rank_and_history_agree_wherever_he_was_killed()
    {
        using FreshFolder folder = new();
        // The fixed seed gives the same delays in every run, though how far the game gets within a
        // delay still depends on the machine.
        Random moments = new(7);
        using (WindowlessGame game = new(folder.path, Start))
        {
            DuelRoadTests.Grow(game, level: 15, gifts: 40);
            Enter(game, duels => duels.Attack(team));
            Enter(game, duels => duels.Sync());
            game.Get<PvpModeStorage>().readyForDefence = true;
            game.EndFrame();
        }
        for (int time = Start, i = 0; i < KilledProcess.Times; i++)
        {
            (Standing before, int best, int gold, HashSet<PastDuel> known) = Look(folder, time);
            time += ThirdOfADay;
            // Play is given nothing but the folder, so the time has to reach it through a file.
            File.WriteAllText(TimeFile(folder.path), time.ToString(CultureInfo.InvariantCulture));
            KilledProcess.RunAndKill(Play, folder.path, moments.Next(0, 500));
            (Standing after, int newBest, int newGold, HashSet<PastDuel> all) = Look(folder, time += 600);

            using WindowlessGame game = new(folder.path, time);
            IPvpRanksConfig ranks = game.Get<IConfigsRepository>().GetConfig<IPvpRanksConfig>("")!;
            Ladder ladder = new(ranks);
            // Two steps back from the present time lies the moment of the first Look, which is
            // where the expected standing starts.
            int season = PvpSeasonCalendar.GetSeasonAt(time - ThirdOfADay - 600);
            // The two sets come from different games, so Except relies on PastDuel comparing by
            // value. The order by time matters because AtTimeOf only moves forward through the
            // seasons.
            foreach (PastDuel duel in all.Except(known).OrderBy(duel => duel.time))
                before = ladder.After(AtTimeOf(duel.time), duel.points);
            // This last call also applies the seasons that have begun since the latest duel.
            Assert.Equal(AtTimeOf(time), after);
            if (season > PvpSeasonCalendar.GetSeasonAt(time - ThirdOfADay - 600))
                continue; // all presents lie ready again
            // A lower number is a better rank. If the best was 10 and is now 7, the presents for
            // 7, 8 and 9 are due; an unchanged best gives an empty range. The cap at minRank + 1
            // leaves out ranks that don't exist on the ladder.
            int presents = Enumerable
                .Range(newBest, Math.Max(0, Math.Min(best, ranks.minRank + 1) - newBest))
                .Sum(rank => game.Get<IRewardBuilder>().BuildFrom([ranks.GetRewardForRank(rank)]).income?.GetCurrencyAmount("res2") ?? 0);
            Assert.Equal(gold + presents, newGold);

            Standing AtTimeOf(int moment)
            {
                // Changes the captured season and standing, one season at a time, because each
                // change of season is applied to the result of the one before.
                for (; season < PvpSeasonCalendar.GetSeasonAt(moment); season++)
                    before = ladder.NextSeason(before);
                return before;
            }
        }
    }

    /// <summary>Starts the game and reads the player's state, after it has caught up with the server.</summary>
    private static (Standing standing, int best, int gold, HashSet<PastDuel> duels) Look(FreshFolder folder, int time)
    {
        using WindowlessGame game = new(folder.path, time);
        Enter(game, duels => duels.GoOn());
        Enter(game, duels => duels.Sync());
        PvpModeStorage storage = game.Get<PvpModeStorage>();
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        WorldMemory memory = new(game.Get<IPvpWorldStorage>());
        return (
            new(storage.currentRank, purse.GetCurrencyAmount("res3")),
            storage.maxSeasonAchievedRank,
            purse.GetCurrencyAmount("res2"),
            [.. memory.attacks, .. memory.visits]
        );
    }

    private static void Play(string folder)
    {
        using WindowlessGame game = new(folder, int.Parse(File.ReadAllText(TimeFile(folder)), CultureInfo.InvariantCulture));
        Console.WriteLine(0);
        Enter(game, duels => duels.Sync());
        for (int duel = 0; duel < MostDuels; duel++)
        {
            // Wounds from the last duel would otherwise carry over into the next attack.
            foreach (string id in team)
                game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).HealHero(id);
            Enter(game, duels => duels.Attack(team));
            Enter(game, duels => duels.Sync());
        }
        // Play must not return, as the game would then be closed in good order instead of being
        // killed.
        while (true)
            game.EndFrame();
    }

    /// <summary>
    /// Each action gets its own WindowlessDuels, disposed before the next action or any reading of
    /// the state.
    /// </summary>
    private static void Enter(WindowlessGame game, Action<WindowlessDuels> act)
    {
        using WindowlessDuels duels = new(game);
        act(duels);
    }

    private static string TimeFile(string folder) => Path.Combine(folder, "time");
}
