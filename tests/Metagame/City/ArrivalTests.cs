/*
 * Lets one player come home three times on the same folder. The first game makes everything due
 * and is closed; the second must show all of it in a fixed order before the town begins; the third
 * shows what may come again. Only what was stored in the folder passes from one game to the next.
 * Each window is closed by the mouse, Enter or Escape alone, and its name or text is collected and
 * compared with the expected list.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Metagame.Arenas.Window;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Events.Window;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Chests.Waiting;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Rating;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

/// <summary>A player comes home, and everything that can wait for him there waits at once.</summary>
public sealed class ArrivalTests : IDisposable
{
    /// <summary>
    /// Left with a health of 1, so that there is a healing whose start can be counted.
    /// </summary>
    private const string Hurt = "ALDOUS",
        ArmyMessage = "default/ID_ENEMY_ARMY_APPEARED",
        StatueMessage = "default/ID_HERO_STATUE_UPGRADE_FINISHED";
    /// <summary>
    /// Bounds the looks at the screen, so that a town which never begins fails the test instead of
    /// hanging it.
    /// </summary>
    private const int MostLooks = 1000;

    private static readonly string[] messages = [ArmyMessage, StatueMessage];
    /// <summary>
    /// Two statues, hence the message about a finished statue is expected twice.
    /// </summary>
    private static readonly string[] statues = ["StatueChampions", "StatueWise"];

    /// <summary>
    /// Where the mouse clicks when a window has neither a Close button nor a default one.
    /// </summary>
    private static readonly Vector2 besideAll = new(20, 20);

    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    public enum Way
    {
        Mouse,
        Enter,
        Escape,
    }

    [Theory]
    [InlineData(Way.Mouse)]
    [InlineData(Way.Enter)]
    [InlineData(Way.Escape)]
    public void What_waits_comes_one_after_the_other_and_then_the_town_begins(Way way)
    {
        // The block disposes of this game before Return opens the next one on the same folder.
        using (
            GameStage game = Open(static preferences =>
            {
                // Written through the callback that is handed to the new game, so that the values
                // are in place for its start and not added to a running town.
                preferences.SetText("collection_buildings", """{"Colliseum_GL":"1"}""");
                TutorialStorage.LearnAll(preferences);
                preferences.SetInMap("collection_tutorial", "SC_GAME_EVENTS_TUTORIAL", "1");
            })
        )
        {
            // A window that opens by itself can hold the town back, so either one is enough to go
            // on.
            game.RunUntil(() => IsActive(game) || Top(game) is not (CityBuilderView or WaitDialog));
            LetAllBeDue(game);
            game.Run(.1f);
        }
        Return(
            nameof(RewardsView), // for whoever was away
            nameof(LootboxOpenAnimationView),
            nameof(RateMeView),
            nameof(DailyBonusView),
            nameof(HeroesLevelUpView),
            nameof(HeroesLevelUpView),
            nameof(BattleRegimeEndView), // of the tower
            nameof(RewardsView),
            nameof(BattleRegimeEndView), // and of the Colosseum
            nameof(RewardsView),
            nameof(ArenaModeView), // where he goes on
            nameof(ArenaView),
            ArmyMessage,
            StatueMessage,
            StatueMessage, // each of them has its own
            nameof(QuestionDialog), // about his chests
            nameof(PacksShopView),
            nameof(SaveTypeSelectorView)
        );
        // The message comes until he has met the army on the map, and the day's gift until it is taken.
        Return(way == Way.Escape ? [nameof(DailyBonusView), ArmyMessage] : [ArmyMessage]);

        void Return(params string[] expected)
        {
            using GameStage game = Open();
            int starts = 0,
                heals = 0;
            // Listened to only after Open has returned; what is raised while the game loads isn't
            // counted.
            game.Services.Require<ICityBuilderStatusProvider>().OnStarted += () => starts++;
            game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).OnHeroHealStarted += _ => heals++;
            List<string> seen = [];
            for (int looks = 0; !IsActive(game); looks++)
            {
                // As long as windows wait, neither the town nor the healing may have started.
                Assert.Equal((0, 0), (starts, heals));
                Assert.True(looks < MostLooks && seen.Count <= 40, $"The town doesn't begin after {string.Join(", ", seen)}.");
                // With only the town or the wait dialog on top, the next window may still be on
                // its way, so a little time passes before the next look. Anything else is closed
                // and noted.
                if (Top(game) is CityBuilderView or WaitDialog)
                    game.Run(.1f);
                else
                    seen.Add(Leave(game, Top(game), way));
            }
            game.Run(2);
            if (seen.Count > 0)
                Assert.Equal((1, 1), (starts, heals)); // otherwise it began before anybody could listen
            Assert.IsType<CityBuilderView>(Top(game));
            // A chest may hold an item that the player has too many of; it is sold at once. Which events go on depends on the date.
            string[] beside =
            [
                Translate(game, "default/ID_INVENTORY_SALE_INCOME").Split('{')[0],
                Translate(game, "game_events/ID_GAME_EVENT_STARTED_NOTIFICATION").Split('{')[0],
                nameof(GameEventDetailsView),
                nameof(LootboxesView), // behind the question about them
                nameof(TooltipWidget), // the mouse rests where the last window's button was
            ];
            // Texts may carry placeholders in braces, so they are compared only up to the first
            // one. Window names have none and match whole.
            seen.RemoveAll(text => beside.Any(start => text.StartsWith(start, StringComparison.Ordinal)));
            // Known messages are turned back into their ids, which keeps the expected list free of
            // any language. An unknown message keeps its text and so shows up in the failure.
            Assert.Equal(
                expected,
                seen.Select(text =>
                    Array.Find(messages, id => text.StartsWith(Translate(game, id).Split('{')[0], StringComparison.Ordinal)) ?? text
                )
            );
        }
    }

    /// <summary>
    /// Changes the stores of a running town so that the next arrival finds everything due. Times
    /// are set relative to the game's own clock, so the day of the run doesn't matter to them.
    /// </summary>
    private static void LetAllBeDue(GameStage game)
    {
        int now = game.Services.Require<IClock>().gameTime;
        game.Services.Require<IReturnersGiftsStorage>().activeGiftId = "TEN_DAYS";
        // Two days of 86400 seconds ago, so a new daily gift is due.
        game.Services.Require<IDailyBonusStorage>().lastTakeTime = now - 2 * 86400;
        IHero hero = game.Services.Require<IHeroesRepository>().unlockedUserHeroes.First();
        // Enough experience for two levels at once, which brings the level window twice.
        hero.experience = hero.GetPointsForLevel(hero.currentLevel + 2);
        ITowerStorage tower = game.Services.Require<ITowerStorage>();
        // A finished tower whose reward hasn't been handed over: it brings the end window and then
        // the rewards.
        tower.firstTower = false;
        tower.freeEntranceUsedTime = now;
        tower.isTowerFinished = true;
        tower.achievedReward = "{'currency':{'silver':50}}";
        IWarmodeStorage map = game.Services.Require<IWarmodeStorage>();
        map.SetPendingSpawnedArmy(2, "TURNIP_LEVY");
        // Ten seconds in the past, so the army has already appeared when the player returns.
        map.SetPendingSpawnedArmyTime(now - 10);
        ICityBuildingsStateStorage houses = game.Services.Require<ICityBuildingsStateStorage>();
        houses.SetGradeFor("Heal", 1);
        houses.SetGradeFor("Market", 1);
        foreach (string statue in statues)
        {
            // Still marked as under construction, but with an end that has passed, so the
            // completion is noticed on the next arrival.
            houses.SetInConstruction(statue, true);
            houses.SetConstructionEnd(statue, now - 5);
        }
        foreach (string high in (string[])[Hurt, "SIGRUN"])
            game.Services.Require<IHeroesUnlocker>().Unlock(high, 20); // as high as they may rise
        map.SetHeroHealth(Hurt, 1);
        ILootboxesRepository chests = game.Services.Require<ILootboxesRepository>();
        for (int i = 0; i < 30; i++)
            chests.AddPendingLootbox("IRON_CHEST");
        game.Preferences.SetInt(RateMeModel.StarsToReward, RateMeModel.MostStars);
        IArenaModeEventsRepository arena = game.Services.Require<IArenaModeEventsRepository>();
        // Each mode is left in another state: Survival has just finished and brings its end
        // window, while OneVsOne was just saved in its second wave and leads back to the arena.
        foreach (ArenaMode mode in (ArenaMode[])[ArenaMode.Survival, ArenaMode.OneVsOne])
        {
            // Several events may share a mode, so one with a closest event is picked; without any,
            // First throws and the test stops here.
            string id = arena.AllEvents.First(provider => provider.mode == mode && provider.closestEvent is not null).closestEvent!.id;
            IArenaModeStorage run = game.Services.Require<IArenaModeStorage>(mode.ToString());
            run.SetLastGameTime(id, now);
            run.SetCurrentWave(id, 2);
            run.SetJustFinished(id, mode == ArenaMode.Survival);
            run.SetJustSaved(id, mode == ArenaMode.OneVsOne);
        }
    }

    /// <summary>Leaves a window by one way alone. Whoever is asked to choose a gift chooses first.</summary>
    /// <returns>The window that was closed: a message by its text, any other by its kind.</returns>
    private static string Leave(GameStage game, Widget window, Way way)
    {
        // Read before the window is closed, as a message is known by its text.
        string name = Name(window);
        bool isClosed = false;
        // Subscribed before the first answer, so that a window which closes at once isn't missed.
        window.OnClosed += _ => isClosed = true;
        game.Run(1);
        // Up to three answers, since one may only move a window on, such as an opening chest,
        // without closing it. A second attempt is made only while it is still open.
        for (int i = 0; i < 3 && !isClosed; i++)
        {
            Answer();
            game.Run(1.5f);
        }
        Assert.True(isClosed, $"{way} doesn't lead on from {name}.");
        return name;

        void Answer()
        {
            // This window can't simply be closed: a parameter has to be chosen before it is
            // accepted.
            if (window is HeroesLevelUpView levels)
            {
                if (way == Way.Mouse)
                {
                    game.Stage.Click(levels.firstParameter.button.rectangle.worldMiddle);
                    game.Run(1);
                    game.Stage.Click(levels.accept.rectangle.worldMiddle);
                    return;
                }
                // Tab moves to a choice and Enter takes it; after a second the next Enter accepts.
                game.Stage.Press(Key.Tab);
                game.Stage.Press(Key.Enter);
                game.Run(1);
                game.Stage.Press(Key.Enter);
            }
            else if (way == Way.Mouse)
            {
                Button[] buttons =
                [
                    .. window.sceneObject.FindAll<Button>().Where(static button => button is { isActive: true, interactable: true }),
                ];
                // Close goes before the default button, which may do more than leave the window.
                // Without either, the click lands beside everything.
                Button? exit = Array.Find(buttons, static button => button.sceneObject.name == "Close")
                    ?? Array.Find(buttons, static button => button.isDefault);
                game.Stage.Click(exit?.rectangle.worldMiddle ?? besideAll);
            }
            else
                // Enter would open the chests.
                game.Stage.Press(way == Way.Enter && window is not LootboxesView ? Key.Enter : Key.Escape);
        }
    }

    private static string Name(Widget window) => window is MessageDialog message ? message.messageText.text : window.GetType().Name;

    private static string Translate(GameStage game, string key) => game.Services.Require<IInterpreter>().Translate(key);

    private static Widget Top(GameStage game) => (Widget)game.Services.Require<IWidgetsStatusProvider>().topWidget!;

    private static bool IsActive(GameStage game) => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true };

    /// <summary>
    /// Returns once the town's regime has loaded. The town may not be active yet, because windows
    /// can come first, so callers check that themselves.
    /// </summary>
    private GameStage Open(Action<IPreferences>? before = null)
    {
        GameStage game = new(folder.path, toCity: true, before: before);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        return game;
    }
}
