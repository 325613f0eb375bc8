/*
 * Plays three days of the game's events against one saved folder and one movable clock. Each day
 * is a GameStage of its own, disposed of before the clock moves on, so a day knows the earlier
 * ones only by what they saved. Progress comes from Hit, which reports damage straight to the
 * metagame without a battle. The first day takes rewards one by one, the second leaves them lying
 * in the list, and the third expects them to be brought.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Window;
using Viruzurive.Player.Events;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Events;

/// <summary>Three days with the game's events, as a player clicks through them.</summary>
public sealed class EventsJourneyTests
{
    [Fact]
    public void Letters_come_are_answered_and_what_was_forgotten_is_brought()
    {
        using FreshFolder folder = new();
        MovedTime time = new(new(2026, 2, 21, 12, 0, 0, TimeSpan.Zero));
        using (GameStage game = Open())
        {
            // Arrive yields the names of the windows that came up, so a count of two means one
            // details window for each running event.
            Assert.Equal(2, game.Arrive().Count(static window => window == "GameEventDetailsView 0")); // Bruises and Rent Day
            Hit(game, 720);
            game.Stage.Click(
                game.Stage.world.scenes.FindAll<Button>()
                    .First(button => button.sceneObject.tag == GameEventsAnnouncement.ButtonTag)
                    .rectangle.worldMiddle
            );
            Assert.IsType<GameEventsListView>(game.Top(2));
            // A frame with the list open and nothing happening must allocate nothing.
            Assert.Equal(0, Garbage.Of(() => game.Stage.machine.Step(.001f)));
            game.Click("game_events/ID_OPEN"); // Bruises, the first card
            game.Click("game_events/ID_REWARDS");
            Assert.IsType<GameEventRewardsListView>(game.Top(1));
            Hit(game, 3000); // counts while the window is open
            int gold = game.Gold();
            // Each round takes one reward. RewardsView covers the list until Enter closes it, and
            // the list has to be on top again before the next click. Both rounds together bring 20
            // gold.
            for (int i = 0; i < 2; i++)
            {
                game.Run(1);
                game.Stage.Click("ui/ID_TAKE");
                Assert.IsType<RewardsView>(game.Top(1));
                game.Stage.Press(Key.Enter);
                game.Run(2);
                Assert.IsType<GameEventRewardsListView>(game.Top(0));
            }
            Assert.Equal(gold + 20, game.Gold());
            Assert.True(game.Services.Require<IGameEventsNotificationMarker>().visible); // Rent Day has something, too
        }
        time.Pass(TimeSpan.FromDays(1));
        using (GameStage game = Open())
        {
            // Both events were announced on the first day and must not announce themselves again
            // after a restart.
            Assert.DoesNotContain("GameEventDetailsView 0", game.Arrive());
            game.Services.Require<IGameEventsList>().Show();
            game.Click("game_events/ID_OPEN");
            Assert.IsType<GameEventDetailsView>(game.Top(1));
            Hit(game, 5000);
            // This opens the list but takes nothing from it, so that something is left over for
            // the third day.
            game.Click("game_events/ID_TAKE_REWARDS");
            Assert.IsType<GameEventRewardsListView>(game.Top(1));
        }
        time.Pass(TimeSpan.FromDays(1));
        using (GameStage game = Open())
        {
            List<string> seen = game.Arrive();
            Assert.Equal(2, seen.Count(static window => window.StartsWith("RewardsView "))); // both are over
            Assert.False(game.Services.Require<IGameEventsNotificationMarker>().visible);
        }

        GameStage Open()
        {
            // These preferences are written before every start, the second and third too. The
            // events tutorial counts as completed, so its popups can't catch the clicks meant for
            // the event windows.
            GameStage game = new(folder.path, toCity: true, clock: time, before: preferences =>
            {
                foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN"])
                    preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
                TutorialStorage.LearnAll(preferences);
                preferences.SetInMap("collection_tutorial", "SC_GAME_EVENTS_TUTORIAL", "1");
                preferences.SetInt("__RSRLAL_", 1000);
            });
            // Returns only when the town has loaded, so callers may look for windows and click at
            // once.
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            return game;
        }
    }

    private static void Hit(GameStage game, int damage) =>
        game.Services.Require<IBattleEventsToMetagameReporter>().ReportDamagedCaused(damage, "Tower");
}
