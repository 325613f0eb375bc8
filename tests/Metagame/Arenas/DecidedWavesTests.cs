/*
 * Checks the one-against-one ladder's rule that a strong hero starts further up, and what he is
 * paid for the waves he left out. The constructor opens a windowless game, gives the arena's
 * building a grade, unlocks the events and picks one that is open. A test then unlocks a hero and
 * starts the event, in this order, since the first wave depends on the strongest hero's level.
 * Victories aren't fought but written into the storage as a higher current wave.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Metagame.Arenas.Window;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;

namespace Viruzurive.Tests.Metagame.Arenas;

public sealed class DecidedWavesTests : IDisposable
{
    private const int Now = 1_767_290_400;

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;
    private readonly IArenaEventAccessProvider provider;
    private readonly IArenaModeStorage storage;

    public DecidedWavesTests()
    {
        game = new(folder.path, Now);
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1);
        foreach (IArenaModeAccessUnlocker unlocker in game.Get<IArenaModeEventsRepository>().AccessUnlockers)
            unlocker.UnlockAccess();
        // This needs the grade and the unlocking above: First throws if no one-against-one event
        // is open at this time.
        provider = game.Get<IArenaModeEventsRepository>()
            .AllEvents.First(one => one.mode == ArenaMode.OneVsOne && one.closestEvent is { isAccessOpened: true });
        storage = game.Get<IArenaModeStorage>(nameof(ArenaMode.OneVsOne));
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>The defenders are of levels 6, 12, 15, 27, 36 and so on.</summary>
    [Theory]
    [InlineData(9, 0)]
    [InlineData(15, 1)]
    [InlineData(30, 3)]
    [InlineData(60, 6)] // the last prize is always fought for
    public void One_against_one_begins_near_the_strongest_heros_level(int level, int first)
    {
        // A run begins at the last defender who is weaker than the hero. Level 30 lies between 27
        // and 36, which gives wave 3, counted from 0. Level 15 gives wave 1, since the defender of
        // wave 2 is just as strong and not weaker.
        game.Get<IHeroesUnlocker>().Unlock("ALDOUS", level);
        Assert.Equal(first, provider.closestEvent!.currentWave); // the window says so before he pays
        provider.closestEvent.Start(null);
        Assert.Equal((first, first), (storage.GetCurrentWave(provider.id), storage.GetFirstWave(provider.id)));
    }

    [Fact]
    public void The_first_victory_brings_the_prizes_before_it_and_fixes_the_hero()
    {
        foreach (string hero in (string[])["ALDOUS", "WREN"])
            game.Get<IHeroesUnlocker>().Unlock(hero, 30);
        provider.closestEvent!.Start(null);
        LadderRun run = LadderRun.Of(storage, provider.id);
        run.Add("ALDOUS");
        Assert.Equal((3, 0, false), (run.wave, run.prizes, run.isTeamFixed));
        // With heroes of level 30 the run begins at wave 3, so the prizes of waves 0 to 3 all hang
        // on the first victory.
        Assert.Equal(4, StatesOf(ArenaModeRewardState.Next));

        // A current wave above the first wave is what counts as a victory. It brings the four
        // prizes at once, and from then on the team is fixed.
        storage.SetCurrentWave(provider.id, 4); // won
        Assert.Equal((4, true), (run.prizes, run.isTeamFixed));
        Assert.Equal((4, 1), (StatesOf(ArenaModeRewardState.Claimed), StatesOf(ArenaModeRewardState.Next)));
    }

    /// <summary>Whoever could lose at once and be paid for what he has left out would buy prizes for an entrance.</summary>
    [Theory]
    [InlineData(3, 50)]
    [InlineData(4, 50 + 120 + 300 + 700 + 1200)]
    public void Without_a_victory_nobody_is_paid_for_what_he_left_out(int wave, int silver)
    {
        game.Get<IHeroesUnlocker>().Unlock("ALDOUS", 30);
        provider.closestEvent!.Start(null);
        int before = game.Get<ICurrencyRepository>().GetCurrencyAmount("res1");
        storage.SetCurrentWave(provider.id, wave);
        storage.SetJustFinished(provider.id, true);
        new WindowlessLadder(game, ArenaMode.OneVsOne, provider.id).TakePrizes();
        // Level 30 starts at wave 3. Still being there means no victory, and 50 silver is paid. At
        // wave 4 the four prizes come on top, 2,370 together.
        Assert.Equal(silver, game.Get<ICurrencyRepository>().GetCurrencyAmount("res1") - before);
        // The factor is 0 without a victory, so the best wave stays 0. After one victory it is 1 *
        // 4 = 4.
        Assert.Equal((wave - 3) * wave, storage.GetBestWave(provider.id));
    }

    [Fact]
    public void The_next_match_promises_the_same_prize_as_its_events_window()
    {
        game.Get<IHeroesUnlocker>().Unlock("ALDOUS", 30);
        provider.closestEvent!.Start(null);
        LadderModel floor = game.Get<LadderModel>(nameof(ArenaMode.OneVsOne));
        floor.SetEvent(provider.closestEvent);
        ArenaModeModel window = game.Get<ArenaModeModel>();
        window.SetEvent(provider.closestEvent, null);
        string[] strip = [.. window.GetEventInfo().Rewards.Take(4).Select(static prize => prize.Reward.GetRewardsTextList())];
        Assert.All(strip.Zip((string[])["120", "300", "700", "1200"]), static pair =>
            Assert.Contains(pair.Second, pair.First, StringComparison.Ordinal)
        );
        // A hero of level 30 begins at index 3, so both texts must speak of the prize of 1200.
        Assert.Equal(strip[floor.currentWaveIndex], floor.GetRewardsInfo().GetRewardsTextList());
    }

    private int StatesOf(ArenaModeRewardState state)
    {
        ArenaModeModel window = game.Get<ArenaModeModel>();
        // The event is set again for each count, so that the states follow what the test has just
        // written into the storage.
        window.SetEvent(provider.closestEvent, null);
        return window.GetEventInfo().Rewards.Count(prize => prize.State == state);
    }
}
