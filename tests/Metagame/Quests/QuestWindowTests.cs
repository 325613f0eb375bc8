/*
 * Plays the quest window through in a running game, with clicks and keys on the screen and with
 * checks against the quest, currency and statistics services. A test opens a GameStage on its own
 * folder, prepares the saved preferences before the start, and waits until the town is activated
 * and nothing is loading; clicks that came earlier would find no town. The quest board belongs to
 * the tavern, so the tests that open the window plant that building in "collection_buildings".
 * Progress is made either by playing or by raising the statistics, and the result is read from the
 * services as well as from the badge, the tooltip and the dialog.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Quests;
using Viruzurive.Player.City;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Statistics;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Quests;

public sealed class QuestWindowTests
{
    /// <summary>
    /// Confirming the town's name is what makes the first linear quest payable. The test then
    /// follows the badge from "new" to "payable" and the 300 coins into the purse.
    /// </summary>
    [Fact]
    public void A_player_names_his_town_reads_its_chronicle_and_is_paid_in_the_tavern()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: preferences =>
            preferences.SetText("collection_buildings", """{"Tavern_GL":"1"}""")
        );
        // Get is used here and Require only afterwards, because the pattern also copes with a
        // provider that is not there yet while the game loads.
        game.RunUntil(() =>
            game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false }
            && game.Services.Get<ICityBuilderStatusProvider>() is { activated: true }
        );
        game.Run(.2f);
        IWidgetsStatusProvider windows = game.Services.Require<IWidgetsStatusProvider>();
        IQuestsStorage quests = game.Services.Require<IQuestsStorage>();
        IQuestInfo first = game.Services.Require<IQuestsManager>(SubsystemIdentity.LINEAR_QUESTS).GetQuestInfo(0);
        CityInfoPanel panel = game.Stage.world.scenes.Find<CityInfoPanel>()!;
        // The reward must not be ready yet, or the later wait for letTakeReward would pass without
        // the naming having done anything.
        Assert.Equal(("LONG_01", false), (quests.GetActiveQuest("L", 0), first.letTakeReward));

        EventMarker sign = game.Services.Require<CityBuilderView>().FindMarker(CityBuilderAction.Quest)!;
        // Kept as text, to be compared after the first quest has been completed.
        string tasks = sign.eventsAmount.text; // all of them are new
        Assert.True(sign.sceneObject.active);
        string name = panel.cityName.text; // he likes the one that he has found
        game.Stage.Click(WindowStage.Middle(panel.cityName));
        game.Stage.Press(Key.Enter);
        game.Run(.5f);
        game.Click("ui/ID_YES");
        game.RunUntil(() => first.letTakeReward);
        // The completed quest was counted as new before and still counts once, so the number on
        // the badge must not change.
        Assert.Equal((true, tasks), (sign.sceneObject.active, sign.eventsAmount.text));

        game.Run(.5f);
        game.Stage.Click(WindowStage.Middle(panel.statisticsMarker.transform.parent!.sceneObject.Get<Button>()));
        game.RunUntil(() => windows.IsWidgetOpened("UserStatisticsView"));
        Assert.True(game.Services.Require<IUserInfoStorage>().statisticsWatched);
        Assert.Contains(game.Stage.world.scenes.FindAll<Label>(), label => label.text == name);
        game.Stage.Press(Key.Escape);
        // Both conditions are needed: the main view is on top again, and the statistics view is
        // gone even from among the inactive objects, so nothing is left of it when the next button
        // is clicked.
        game.RunUntil(() =>
            windows.topWidget is IMetagameView && game.Stage.world.scenes.Find<UserStatisticsView>(inactiveToo: true) is null
        );

        game.Stage.Click(WindowStage.Middle(game.Stage.world.scenes.FindObject("Quest")!.Get<Button>()));
        game.RunUntil(() => windows.IsWidgetOpened("QuestsDialog"));
        game.Run(.5f);
        // Opening the window has made the new quests seen. What remains on the badge is the one
        // whose reward can be taken.
        Assert.Equal("1", sign.eventsAmount.text);
        RewardItem prize = game.Stage.world.scenes.Find<QuestsDialog>()!.items[0].firstReward;
        // Only the pointer moves, with no press, since the tooltip comes from hovering; the second
        // that follows gives it time to appear.
        game.Stage.machine.input.Post(InputRecord.Move(WindowStage.Middle(prize)));
        game.Run(1);
        // The tooltip must name the currency, since the currency's own explanation only calls it "it".
        Assert.Contains(Localization.Loc("default/ID_RES1"), TooltipWidget.current!.tooltip.text, StringComparison.Ordinal);
        // Read before the reward is taken, so that the difference at the end is the prize alone.
        int silver = game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1");
        game.Click("ui/ID_TAKE");
        game.Run(.5f);
        if (game.Stage.FindButtons("ui/ID_NO").Any())
            game.Click("ui/ID_NO"); // sometimes a trailer would double it
        // The slot gets its next quest some time after the click, so the purse is compared only
        // when LONG_01 has left it.
        game.RunUntil(() => quests.GetActiveQuest("L", 0) != "LONG_01");
        Assert.Equal(silver + 300, game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1"));
    }

    /// <summary>While the coins still fly from it, a click on its exchange would throw the next quest away.</summary>
    [Fact]
    public void A_paid_quest_can_not_be_exchanged()
    {
        using FreshFolder folder = new();
        // The first game only stores DAY_06 in the daily slot and closes. The second one loads it
        // from the same folder, so that its quest info is built for that quest from the start.
        using (GameStage game = Open())
            game.Services.Require<IQuestsStorage>().SetActiveQuest("D", 0, "DAY_06");
        using GameStage again = Open();
        IQuestInfo quest = again.Services.Require<IQuestsManager>(SubsystemIdentity.DAILY_QUESTS).GetQuestInfo(0);
        // Before the payment an exchange is allowed; without this check, the refusal asserted
        // later would prove nothing about paying.
        Assert.True(quest.letRenew);
        // Eight kills are enough for DAY_06, as the wait for the take button below shows.
        again.Services.Require<IUserStatistics>().killedHeroesTotal += 8;
        again.Stage.Click(WindowStage.Middle(again.Stage.world.scenes.FindObject("Quest")!.Get<Button>()));
        again.RunUntil(() => again.Stage.FindButtons("ui/ID_TAKE").Any());
        again.Run(.5f);
        again.Click("ui/ID_TAKE");
        again.Run(.5f);
        if (again.Stage.FindButtons("ui/ID_NO").Any())
            again.Click("ui/ID_NO"); // sometimes a trailer would double it
        // The condition is asked again and again while the game runs, so the assertion inside
        // covers the whole time from the payment until the slot is locked. It looks at the info
        // fetched before the payment, while the lock is read from a fresh one.
        again.RunUntil(() =>
        {
            Assert.False(quest.letRenew);
            return again.Services.Require<IQuestsManager>(SubsystemIdentity.DAILY_QUESTS).GetQuestInfo(0).locked;
        });

        GameStage Open()
        {
            GameStage game = new(folder.path, toCity: true, before: static preferences =>
            {
                // Both games run through here on one folder. Only an empty entry is filled, so the
                // second start keeps the buildings that the first one saved.
                if (preferences.GetText("collection_buildings").Length == 0)
                    preferences.SetText("collection_buildings", """{"Tavern_GL":"1"}""");
            });
            game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true } && !game.Runner.isLoading);
            return game;
        }
    }

    [Fact]
    public void A_task_is_exchanged_at_once_whatever_is_done_of_it()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: static preferences =>
        {
            preferences.SetText("collection_buildings", """{"Tavern_GL":"1"}""");
            // DAY_06 is planted in the saved quests, so the test knows which task has to disappear
            // from the daily slot.
            preferences.SetText("collection_quests", """{"AD0I":"DAY_06","DD0ACTIVE_NOT_REPEATED_QUESTS":"KILL_HEROES,,"}""");
        });
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true } && !game.Runner.isLoading);
        // One kill starts the task without completing it, so there is progress to lose.
        game.Services.Require<IUserStatistics>().killedHeroesTotal += 1;
        game.Stage.Click(WindowStage.Middle(game.Stage.world.scenes.FindObject("Quest")!.Get<Button>()));
        game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().IsWidgetOpened("QuestsDialog"));
        game.Run(.5f);
        game.Stage.Click(WindowStage.Middle(game.Stage.world.scenes.Find<QuestsDialog>()!.items[2].renewButton.Get<Button>()));
        // No further run of the game comes between the click and this check: the exchange may not
        // wait for an animation.
        Assert.NotEqual("DAY_06", game.Services.Require<IQuestsStorage>().GetActiveQuest("D", 0));
    }

    /// <summary>Tasks are drawn from the first day on, but the board on which to read them has to be built.</summary>
    [Fact]
    public void No_badge_calls_to_the_board_before_it_stands()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: TutorialStorage.LearnAll);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true } && !game.Runner.isLoading);
        CityBuilderView town = game.Services.Require<CityBuilderView>();
        IWidgetsStatusProvider windows = game.Services.Require<IWidgetsStatusProvider>();
        // Tasks are there to be announced. Without this, an amount of zero on the badge could
        // simply mean that none had been drawn.
        Assert.InRange(game.Services.Require<IQuestsManager>(SubsystemIdentity.DAILY_QUESTS).pendingEventsTotal, 1, 3);
        Assert.Equal(
            (0, false),
            (game.Services.Require<QuestsErrand>().amount, town.FindMarker(CityBuilderAction.Quest)!.sceneObject.active)
        );
        // Calls the view's handler directly, as the marker is hidden at this point; the answer has
        // to be a message that names the tavern as the building to put up first.
        town.OnIndependentActionButtonClicked("Quest");
        game.RunUntil(() => windows.topWidget is MessageDialog { state: State.Opened });
        Assert.Equal(
            string.Format(Localization.Loc("default/ID_BUILD_FIRST_SINGLE"), Localization.Loc("city/ID_TAVERN_1")),
            ((MessageDialog)windows.topWidget!).messageText.text
        );
    }
}
