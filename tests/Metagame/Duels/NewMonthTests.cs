/*
 * Checks which windows a player meets, and in which order, when a new month of duels has begun
 * since his last visit. Both tests write the stored progress before the game starts and then close
 * windows one after another through local functions. The first has the old month in storage from
 * the start and meets the news in the city. The second sets the month back while the game runs and
 * meets the news on the way to the map.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Duels;

public sealed class NewMonthTests
{
    /// <summary>
    /// Whoever comes back in a new month reads so first. What he gets for his place is in a window of its own after that. A better place
    /// comes in the same way.
    /// </summary>
    [Fact]
    public void The_message_comes_first_and_the_present_when_it_is_closed()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: static preferences =>
        {
            foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN"])
                preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
            TutorialStorage.LearnAll(preferences);
            // One month behind the current one, so that the game finds a new month as soon as it
            // starts.
            int lastMonth = PvpSeasonCalendar.GetSeasonAt((int)MovedTime.today.ToUnixTimeSeconds()) - 1;
            foreach ((string key, int value) in ((string, int)[])[("MU", 1), ("STC", 1), ("CUR", 39), ("ASN", lastMonth)])
                preferences.SetInMap("collection_pvp", key, value.ToString(CultureInfo.InvariantCulture));
        });
        // Stops with the message still open, because TakePresent expects to close it itself.
        ReadUntil(static top => top is MessageDialog { messageLocalize.key: "pvp/ID_NEW_SEASON_STARTED_CONGRATULATION" });
        TakePresent("pvp/ID_SEASON_START_REWARD");
        ReadUntil(_ => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        IPvpRanksConfig ranks = game.Services.Require<IConfigsRepository>().GetConfig<IPvpRanksConfig>("")!;
        // Gives the least number of points that rank 38 asks for; the present must then carry the
        // name of that rank.
        game.Services.Require<IPvpRank>().Increase(ranks.GetMinPointsForRank(38), null);
        TakePresent(ranks.GetRankNameLocalizationId(38));

        // Closes one window after another until the wanted one is on top. The wanted one is tested
        // for before anything is closed, so it stays open. Main views and wait boxes are left
        // alone, since the first are the goal of going back and the second end by themselves.
        void ReadUntil(Func<Widget, bool> isThere) =>
            game.RunUntil(
                () =>
                {
                    // The service may not exist yet while the game loads, and a window that is
                    // still opening is waited for too.
                    if (game.Services.Get<IWidgetsStatusProvider>()?.topWidget is not Widget { state: State.Opened } top)
                        return false;
                    if (isThere(top))
                        return true;
                    if (top is not (IMetagameView or WaitDialog))
                        top.GoBack();
                    return false;
                },
                60
            );

        void TakePresent(string title)
        {
            // The message has to be on top now and the present right after Enter; any window
            // between the two fails the test.
            Assert.IsType<MessageDialog>(game.Top(1));
            game.Stage.Press(Key.Enter);
            RewardsView present = Assert.IsType<RewardsView>(game.Top(1));
            Assert.Equal(title, present.rewardView.titleLocalize.key);
            game.Stage.Press(Key.Enter);
            game.Run(2);
        }
    }

    /// <summary>The chest for his return holds things of which he has enough, and results of duels are fetched behind a wait box.</summary>
    [Fact]
    public void Whoever_comes_to_the_map_in_a_new_month_reads_first_what_was_sold_from_his_chest()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: static preferences =>
        {
            foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN"])
                preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
            TutorialStorage.LearnAll(preferences);
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        // Removes the windows of the start, so that they don't mix with those that the map brings.
        ReadAll();
        IInventoryRepository things = game.Services.Require<IInventoryRepository>();
        // With 500 more of each thing the chest can only add to what is already plentiful, which
        // leads to the sale. Windows that this raises are closed by the next reading.
        foreach (string thing in things.availableInventories)
            things.IncreaseInventoryQuantity(thing, 500);
        ReadAll();
        game.Services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        game.Services.Require<IPvpModeStorage>().modeUnlocked = true;
        // Set back only now, after the city has been reached, so that the new month is noticed on
        // entering the map. All these values must be in place before the regime starts.
        game.Services.Require<IActivePvpSeasonStorage>().activeSeasonNo--;
        game.Services.Require<IReturnersGiftsStorage>().activeGiftId = "TEN_DAYS";
        game.Services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        // Only the part before the first placeholder can be compared, as the shown text has values
        // filled in: "Sold for {0}" would give "Sold for ".
        string[] told =
        [
            .. ((string[])["default/ID_INVENTORY_SALE_INCOME", "pvp/ID_NEW_SEASON_STARTED_CONGRATULATION"]).Select(id =>
                Localization.Loc(id).Split('{')[0]
            ),
        ];
        List<string> read = ReadAll();
        // Each text read is replaced by the beginning that it matches, or by null. An extra
        // message, a missing one and a wrong order all make the lists differ.
        Assert.Equal(told, read.Select(text => told.FirstOrDefault(start => text.StartsWith(start, StringComparison.Ordinal))));

        // Goes back from window to window down to a main view and returns the texts of the
        // messages in the order met. Other windows are closed without a trace in the list.
        List<string> ReadAll()
        {
            List<string> messages = [];
            for (int windows = 0; game.Top(2) is var window and not IMetagameView; windows++)
            {
                // Ends the loop with the window's name if one refuses to close, instead of running
                // forever.
                Assert.True(windows < 20, $"{window.GetType().Name} doesn't close.");
                if (window is MessageDialog message)
                    messages.Add(message.messageText.text);
                window.GoBack();
            }
            return messages;
        }
    }
}
