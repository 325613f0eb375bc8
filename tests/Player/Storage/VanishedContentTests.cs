/*
 * Checks that a player gets on although his profile names content the game doesn't have, or
 * although something changed behind an open window. Three of the tests run the whole game in a
 * GameStage and wait for regimes and windows; raw values reach the profile through its callback
 * before the start. The test of surplus copies needs no windows and uses a WindowlessGame. The
 * tests share nothing but the folder field, which is new for each of them.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Ads;
using Viruzurive.Player.City;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Player.Storage;

/// <summary>Profiles that still name heroes, items and other content that the game no longer has.</summary>
public sealed class VanishedContentTests : IDisposable
{
    private const int Now = 1_767_290_400;

    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("2:GONE")]
    [InlineData("999:TURNIP_LEVY")]
    public void An_army_that_is_gone_stops_nobody_on_his_way_to_the_map(string army)
    {
        using GameStage game = new(folder.path, toCity: true, before: preferences =>
        {
            // The value is a province and an army joined by a colon. One case names an army that
            // is gone, the other a province that is gone, and both keys get the same value.
            foreach (string key in (string[])["AEA", "PEA"])
                preferences.SetInMap("collection_conquest_map", key, army);
            preferences.SetInMap("collection_conquest_map", "PAT", "5");
            preferences.SetInMap("collection_conquest_map", "SMA", "1");
            preferences.SetInMap("collection_conquest_map", "WWW", "1");
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime();
        bool isStarted = false;
        // The provider appears only some time after the regime was asked for. The handler is added
        // as soon as it exists, because a start raised before that would be missed and the last
        // wait would never end.
        game.RunUntil(() => game.Services.Get<IWarmodeStatusProvider>() is not null);
        game.Services.Require<IWarmodeStatusProvider>().OnStarted += () => isStarted = true;
        game.RunUntil(() => isStarted);
    }

    [Fact]
    public void A_reward_comes_without_the_hero_who_is_gone()
    {
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        game.Services.Require<IRewardsModel>()
            .ActivateFor(
                game.Services.Require<IRewardBuilder>().BuildFrom(["{'currency':{'gold':5},'heroes':[{'id':'GONE','level':3}]}"]),
                Placement.None,
                ""
            );
        // Single also fails on a second message, so the missing hero must be reported exactly
        // once.
        Assert.Contains("GONE", Assert.Single(LoggedErrors.Take()));
        // The 5 gold are still worth showing, so the window has to open without the hero.
        game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is RewardsView { state: State.Opened });
    }

    [Fact]
    public void Copies_that_nobody_can_use_are_paid_for_in_a_battle_too()
    {
        using WindowlessGame game = new(folder.path, Now);
        // Fetched while the services of the town are still there, then used after they are
        // cleared: paying for copies must not depend on them.
        IInventoryRepository things = game.Get<IInventoryRepository>();
        game.services.Clear(GameData.CityBuilder);
        game.services.Clear(GameData.Metagame); // as before each battle
        int silver = game.Get<ICurrencyRepository>().GetCurrencyAmount("res1");
        // 10,000 copies are more than can be used, and the surplus turns into "res1". The test
        // asks only that the amount grows, not by how much.
        things.IncreaseInventoryQuantity(things.availableInventories.First(), 10_000);
        Assert.True(game.Get<ICurrencyRepository>().GetCurrencyAmount("res1") > silver);
    }

    [Fact]
    public void A_gift_that_counts_as_taken_lets_the_player_go()
    {
        using GameStage game = new(folder.path, toCity: true, before: static preferences =>
            preferences.SetInMap("collection_" + DailyBonusStorage.STORAGE_ID, "DBLT", "5")
        );
        // A last take at moment 5 is long past, so a bonus is due and its window opens without a
        // click.
        game.RunUntil(() => game.Services.Get<IWidgetsStatusProvider>()?.topWidget is DailyBonusView { state: State.Opened });
        int gold = game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res2");
        // The daily bonus now counts as taken, as if the player had taken it on another device.
        game.Services.Require<IDailyBonusStorage>().lastTakeTime = game.Services.Require<IClock>().gameTime;
        // The window was opened while the bonus was still due. The click must now close it and
        // leave the gold as it was, since a second payment would show in the last line.
        game.Click("ui/ID_TAKE");
        game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is CityBuilderView);
        Assert.Equal(gold, game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res2"));
    }
}
