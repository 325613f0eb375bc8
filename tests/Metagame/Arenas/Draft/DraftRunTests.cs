/*
 * Plays draft runs without a window and checks that closing the game at any step loses nothing,
 * that a finished run is paid once, and what the closing report says. Step makes one move of a
 * run: a hero, a passive, a paid change of the offer or a fight. Describe turns all that the
 * player could see into one text, which must be the same before and after a restart. Open prepares
 * a game on a folder in which the event can be entered, and serves the screen tests too.
 */
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;

namespace Viruzurive.Tests.Metagame.Arenas.Draft;

public sealed class DraftRunTests
{
    private const string Event = "FROM_A_HAT";
    /// <summary>
    /// Kills is the number of restarts over all runs together. The number of runs follows from it.
    /// </summary>
    private const int Time = 1_750_000_000,
        Kills = 100;

    [Fact]
    public void Killed_at_any_step_a_run_goes_on_with_all_that_was_drawn_and_paid()
    {
        // Decides about the kills and the moves. It has its own fixed seed, apart from the games'
        // luck, so the test takes the same course each time.
        RandomGenerator chance = new(5);
        HashSet<string> seen = [];
        // The last run is still played to its end, so there may be a few more restarts than Kills.
        for (int killed = 0, run = 0; killed < Kills; run++)
        {
            using FreshFolder folder = new();
            WindowlessGame game = Open(folder, run);
            WindowlessDraft draft = new(game, Event, run);
            while (!Storage(game).GetJustFinished(Event))
            {
                // Describe ends the frame after it has read the offer or the field. A kill right
                // after it therefore hits a game that has finished with what it drew.
                string before = Describe(game, draft);
                if (chance.Get(0, 3) == 0)
                {
                    draft.Dispose();
                    game.Dispose();
                    // The new seed makes a repeated draw visible: an offer or a field that was
                    // drawn again instead of loaded would most likely differ from the text. In run
                    // 2, after 7 kills, the seed is 207.
                    game = Open(folder, run * 100 + killed++); // and with other luck
                    draft = new(game, Event, run);
                    Assert.Equal(before, Describe(game, draft));
                }
                seen.Add(Step(draft, chance));
                game.EndFrame();
            }
            Assert.False(game.Get<IPreferences>().GetBool("IsBattleInProgress"));
            draft.Dispose();
            game.Dispose();
            // Each payment opens a game of its own on the folder. The second one must find nothing
            // due, so the folder itself has to remember that the run was paid.
            Assert.Equal((true, true), Pay(folder, run));
            Assert.Equal((false, false), Pay(folder, run));
        }
        // Makes sure that chance has led through all five kinds of steps. Otherwise the comparison
        // above would prove less than it seems to.
        Assert.Equal(["fight", "hero", "other heroes", "other passives", "passive"], seen.Order());
    }

    [Fact]
    public void Who_wins_all_matches_reads_that_nobody_is_left_for_another()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = Open(folder, 1);
        int matches = game.Get<IConfigsRepository>()
            .GetConfig<IArenaModeConfig>(nameof(ArenaMode.Colliseum))!
            .GetEventConfigBy(Event)!
            .totalWaves;
        // The current wave counts from 0, so a value equal to the number of matches means that all
        // are won. The report counts from 1 and gives one more.
        Storage(game).SetCurrentWave(Event, matches);
        ArenaModeEndModel end = ArenaModeEndModel.Of(
            game.Get<IArenaModeEventsRepository>().GetEventForMode(ArenaMode.Colliseum, Event)!,
            game.services
        );
        Assert.Equal((matches + 1, "arena/ID_DRAFT_ALL_WAVES_COMPLETED"), (end.achievedLevelNo, end.reachedLocalizationKey));
    }

    /// <summary>Whoever comes for the first time has never come further, however short his run was.</summary>
    [Theory]
    [InlineData(null, 0, true)]
    [InlineData(2, 2, false)]
    [InlineData(2, 3, true)]
    public void A_run_is_the_best_when_none_has_come_as_far(int? before, int won, bool isBest)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = Open(folder, 1);
        // Without a value there is no earlier result at all, which isn't the same as a result of
        // 0: with none, even a run without a victory is the best. Equalling the old result, 2
        // after 2, isn't enough.
        if (before is { } wave)
            Storage(game).ApplyAchievedResult(Event, wave, Time);
        Storage(game).SetCurrentWave(Event, won);
        ArenaModeEndModel end = ArenaModeEndModel.Of(
            game.Get<IArenaModeEventsRepository>().GetEventForMode(ArenaMode.Colliseum, Event)!,
            game.services
        );
        Assert.Equal((won + 1, isBest), (end.achievedLevelNo, end.isBestResult));
    }

    /// <summary>Takes the run's reward, as the arena's hall does when the player comes back.</summary>
    private static (bool IsDue, bool IsRicher) Pay(FreshFolder folder, int seed)
    {
        using WindowlessGame game = Open(folder, seed);
        int before = Silver(game);
        ArenaModeEndModel end = ArenaModeEndModel.Of(
            game.Get<IArenaModeEventsRepository>().GetEventForMode(ArenaMode.Colliseum, Event)!,
            game.services
        );
        // Read before ShowRewards, which pays the reward and so may change the answer.
        bool isDue = end.isRewardReady;
        if (isDue)
            end.ShowRewards();
        game.EndFrame();
        return (isDue, Silver(game) > before);
    }

    internal static WindowlessGame Open(FreshFolder folder, int seed)
    {
        WindowlessGame game = new(folder.path, Time, seed);
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1); // else the next start forgets the run
        game.Get<IArenaModeEventsRepository>().GetEventForMode(ArenaMode.Colliseum, Event)!.UnlockAccess();
        return game;
    }

    private static int Silver(WindowlessGame game) => game.Get<ICurrencyRepository>().GetCurrencyAmount("res1");

    private static IColliseumStorage Storage(WindowlessGame game) => game.Get<IColliseumStorage>(nameof(ArenaMode.Colliseum));

    /// <summary>All that the player could see at this moment, and what he owns.</summary>
    private static string Describe(WindowlessGame game, WindowlessDraft draft)
    {
        DraftRun run = draft.run;
        // Follows the order of a run: heroes until the team is complete, then a passive if one is
        // due, then the fight. Step asks in the same order, so the text shows what the next step
        // will act on.
        ColliseumResetModel? offer =
            !run.isTeamComplete ? draft.heroes
            : run.isPassiveDue ? draft.passives
            : null;
        string next = offer is null
            ? DescribeField(run, draft.wave.match)
            : $"{string.Join(' ', offer.offer)} or others for {offer.GetResetPriceInfo()}";
        game.EndFrame();
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        return $"wave {run.currentMatchIndex}, {string.Join(' ', run.userHeroesIds)} with {string.Join(' ', run.passivesIds)}: {next}; {purse.GetCurrencyAmount("res1")} {purse.GetCurrencyAmount("res2")}";
    }

    /// <summary>The fighters' values show the week's rule, the chosen passives and how strong the enemies have become.</summary>
    private static string DescribeField(DraftRun run, Match match) =>
        $"{run.currentModifier!.nameId} {Math.Max(0, match.roundOfLoss)} {match.turnStartElementsBonus} "
        + string.Join(
            ", ",
            match.units.Select(unit =>
                $"{unit.name} {unit.maxhp} {unit.might} {unit.luck} {unit.regeneration} {unit.intelligence} {unit.dexterity} {unit.inputDamageBonus} {unit.kindredBaseModifier} {unit.hero.spellCostModifier}"
            )
        );

    private static string Step(WindowlessDraft draft, RandomGenerator chance)
    {
        DraftRun run = draft.run;
        if (!run.isTeamComplete)
        {
            // If the offer couldn't be changed, for instance because the money is gone, the step
            // goes on and chooses from the old one.
            if (Resets(draft.heroes, chance))
                return "other heroes";
            run.AddPlayerHero(draft.heroes.offer.GetRandom(chance));
            return "hero";
        }
        if (run.isPassiveDue)
        {
            if (Resets(draft.passives, chance))
                return "other passives";
            run.AddPassive(draft.passives.offer.GetRandom(chance));
            // The run goes on to its next wave after the passive has been added, so this order
            // matters.
            run.Begin();
            return "passive";
        }
        draft.Fight();
        return "fight";
    }

    private static bool Resets(ColliseumResetModel offer, RandomGenerator chance)
    {
        if (chance.Get(0, 3) != 0)
            return false;
        // A copy of the names, to compare with after the reset. Changed names are what counts
        // here, so a reset that draws the same ones in the same order is taken for none.
        string[] before = [.. offer.offer];
        offer.TryReset();
        return !before.SequenceEqual(offer.offer);
    }
}
