using System.Globalization;
using Viruzurive.Engine.Input;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Lessons;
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
            int lastMonth = PvpSeasonCalendar.GetSeasonAt((int)MovedTime.today.ToUnixTimeSeconds()) - 1;
            foreach ((string key, int value) in ((string, int)[])[("MU", 1), ("STC", 1), ("CUR", 39), ("ASN", lastMonth)])
                preferences.SetInMap("collection_pvp", key, value.ToString(CultureInfo.InvariantCulture));
        });
        ReadUntil(static top => top is MessageDialog { messageLocalize.key: "pvp/ID_NEW_SEASON_STARTED_CONGRATULATION" });
        TakePresent("pvp/ID_SEASON_START_REWARD");
        ReadUntil(_ => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        IPvpRanksConfig ranks = game.Services.Require<IConfigsRepository>().GetConfig<IPvpRanksConfig>("")!;
        game.Services.Require<IPvpRank>().Increase(ranks.GetMinPointsForRank(38), null);
        TakePresent(ranks.GetRankNameLocalizationId(38));

        void ReadUntil(Func<Widget, bool> isThere) =>
            game.RunUntil(
                () =>
                {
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
            Assert.IsType<MessageDialog>(game.Top(1));
            game.Stage.Press(Key.Enter);
            RewardsView present = Assert.IsType<RewardsView>(game.Top(1));
            Assert.Equal(title, present.rewardView.titleLocalize.key);
            game.Stage.Press(Key.Enter);
            game.Run(2);
        }
    }
}
