/*
 * Checks what storage sections do on top of keeping a value under a key, either through their own
 * getters and events or by comparing the raw text of a whole collection. xUnit makes a new
 * instance for each test, so each has its own folder and a profile opened on it. Tests of events
 * write what they hear into one list and compare its order. The last two tests put raw values into
 * the preferences and reload the profile before they look.
 */
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Player.Storage;

/// <summary>What sections do beyond keeping a value under a key.</summary>
public sealed class SectionRulesTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly LoadedProfile profile;
    private readonly List<string> heard = [];

    /// <summary>
    /// A field initializer can't read another instance field, so the profile, which needs the
    /// folder's path, is made here.
    /// </summary>
    public SectionRulesTests() => profile = new(folder.path);

    public void Dispose()
    {
        profile.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Each_chapter_of_the_campaign_has_a_state_of_its_own()
    {
        IWarmodeStorage storage = profile.Get<IWarmodeStorage>();
        storage.SetProvinceBelongToUser(7, true);
        storage.SetActiveArmy(5, "army_a");

        storage.currentChapter = 2;
        storage.SetIncomeAccumulationStart(12, "gold", 99);
        storage.SetBurnt(4, true);
        Assert.False(storage.GetProvinceBelongToUser(7));
        Assert.True(storage.GetProvinceBelongToUser(7, 0));
        Assert.Null(storage.GetActiveArmy());
        // Chapter 0 has keys without a chapter number (U7, AEA), while chapter 2 puts its number
        // after the prefix (AS_2_12gold, BH_2_4). The whole text is compared, so a renamed key or
        // a number stored without quotes fails too.
        Assert.Equal(
            """{"U7":"1","AEA":"5:army_a","CWC":"2","AS_2_12gold":"99","BH_2_4":"1"}""",
            profile.preferences.GetText("collection_conquest_map")
        );

        storage.currentChapter = 0;
        Assert.Equal((5, "army_a"), (storage.GetActiveArmy()!.destinationProvinceId, storage.GetActiveArmy()!.armyId));
        Assert.False(storage.IsBurnt(4));
        Assert.Null(storage.GetProvinceEnemyDefenders(7));
    }

    [Fact]
    public void A_result_that_equals_the_best_counts_anew()
    {
        IArenaModeStorage storage = profile.Get<IArenaModeStorage>("Survival");
        storage.OnMaxAchievedWaveChanged += (arenaEvent, wave) => heard.Add($"{arenaEvent} {wave}");
        // The third argument grows with the events heard, so the calls pass 100, 101 and 102. A
        // stored 101 shows that the second wave 3 replaced the first, and that wave 2 replaced
        // nothing.
        foreach (int wave in (int[])[3, 3, 2])
            storage.ApplyAchievedResult("e", wave, 100 + heard.Count);
        Assert.Equal(["e 3", "e 3"], heard);
        Assert.Equal("""{"BW_e":"3","BR_e":"3","TIME_BR_e":"101"}""", profile.preferences.GetText("collection_survival"));
    }

    [Fact]
    public void A_survival_run_goes_on_while_a_hero_lives()
    {
        ISurvivalStorage storage = profile.Get<ISurvivalStorage>("Survival");
        foreach (string hero in (string[])["ab", "a", "b"])
            storage.AddAttackTeamHero("e", hero);
        // "a" is also part of "ab", so removal has to match whole names.
        storage.RemoveAttackTeamHero("e", "a");
        Assert.Equal(["ab", "b"], storage.GetAttackTeamHeroes("e"));
        storage.SaveHeroHealth("e", "ab", 0);
        // Nothing has been saved about the health of "b" yet, and such a hero counts as living.
        Assert.True(storage.IsEventCanBeContinued("e"));
        storage.SaveHeroHealth("e", "b", 0);
        Assert.False(storage.IsEventCanBeContinued("e"));
        storage.RemoveSaves("e");
        Assert.Empty(storage.GetAttackTeamHeroes("e"));
        // -1 means that no health is saved, which differs from the 0 of a fallen hero.
        Assert.Equal(-1, storage.GetHeroHealth("e", "b"));
    }

    [Fact]
    public void Heroes_of_a_team_keep_their_places()
    {
        ITowerStorage storage = profile.Get<ITowerStorage>();
        Assert.Empty(storage.GetAttackTeamHeroes());
        storage.SetAttackTeamHero("h", 1);
        Assert.Equal(["", "h", ""], storage.GetAttackTeamHeroes());
        // Removal blanks the place and keeps the length of three; it doesn't bring back the empty
        // list of a team that was never set.
        storage.RemoveAttackTeamHero("h");
        Assert.Equal(["", "", ""], storage.GetAttackTeamHeroes());
    }

    [Fact]
    public void Packs_are_ordered_by_their_unlocking()
    {
        ShopStorage storage = profile.Get<ShopStorage>();
        storage.SetPackUnlocked("A");
        // "B" was never unlocked and still gets an answer, 2. Unlocking "A" once more then moves
        // it behind, to 3.
        Assert.Equal(2, storage.GetPackUnlockedOrder("B"));
        storage.SetPackUnlocked("A");
        Assert.Equal(3, storage.GetPackUnlockedOrder("A"));
        storage.IncreasePacksPurchases("A");
        storage.SetPurchasedInappTotal("B", 3);
        Assert.Equal(4, storage.totalInAppPurchases);
    }

    [Fact]
    public void A_season_rank_counts_for_ever_when_it_is_the_best()
    {
        IPvpRankStorage storage = profile.Get<IPvpRankStorage>();
        storage.OnPvpMaxAchievedRankChanged += () => heard.Add($"{storage.maxAchievedRank}");
        // A lower rank is better: 10 is the first, 12 is worse and stays silent, 8 is a new best.
        // The handler reads maxAchievedRank, so it must be stored before the event is raised.
        foreach (int rank in (int[])[10, 12, 8])
            storage.maxSeasonAchievedRank = rank;
        Assert.Equal(["10", "8"], heard);
    }

    [Fact]
    public void What_runs_of_an_event_leave_over_waits_in_its_order()
    {
        IGameEventProgressStorage storage = profile.Get<IGameEventProgressStorage>();
        storage.OnPendingRewardsCleared += (eventId, rewards) => heard.Add($"{eventId} {string.Join(' ', rewards)}");
        foreach (int stage in (int[])[1, 2, 1])
            storage.AddPendingReward("e", 0, stage);
        storage.ActivatePendingRewards("e");
        // A second activation in a row must add nothing; a doubled entry would show in the full
        // list compared below.
        storage.ActivatePendingRewards("e");
        Assert.True(storage.RewardTaken("e", 0, 2));
        storage.ClearTakenRewards("e");
        storage.AddPendingReward("e", 0, 1);
        storage.ActivatePendingRewards("e");
        // One [0, 1] is still listed after this call, so it takes away a single entry and not all
        // equal ones.
        storage.RemoveActivePendingReward("e", 0, 1);
        Assert.Equal([new(0, 1), new(0, 2)], storage.GetActivePendingRewards("e"));
        storage.ClearActivePendingRewards("e", 1);
        storage.ClearPendingRewards("e");
        Assert.Equal([new(0, 2)], storage.GetActivePendingRewards("e"));
        Assert.Equal(["e [0, 1]"], heard);
        // Stage 22 contains the digit of stage 2, so stages must be compared as whole numbers.
        storage.SetRewardTaken("e", 1, 22);
        Assert.False(storage.RewardTaken("e", 1, 2));
    }

    [Fact]
    public void The_old_list_of_skin_tasks_moves_into_keys_of_its_own()
    {
        profile.preferences.SetInMap("collection_hero_skins", "JS", """[{"id":"s1","data":{"c":"2"}}]""");
        // The move happens on loading. Each task gets a key JD_ with its id, and JS stays behind
        // as an empty list.
        profile.Reload();
        Assert.Equal("""{"JS":"[]","JD_s1":"{\"d\":{\"c\":\"2\"}}"}""", profile.preferences.GetText("collection_hero_skins"));
    }

    [Fact]
    public void A_value_that_cant_be_read_counts_as_absent()
    {
        profile.preferences.SetInMap("collection_heroes", "h_LVL", "many");
        profile.Reload();
        Assert.Equal(0, profile.Get<IHeroesStorage>().GetHeroLevel("h"));
    }
}
