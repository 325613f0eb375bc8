/*
 * Lets news arise while a window, a question or a message holds the screen, then closes window
 * after window and checks which texts were read. Many tests use two games in one folder:
 * LiveBefore plays and disposes the first, and the second starts from what it saved. LetAllHappen
 * or single storages then bring the events about, and ReadAll or ReadMessages press Escape until
 * the town or the map lies on top again. News go through NewsQueue, whereas answers go straight to
 * the message dialog, and several tests set the two against each other.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

/// <summary>Several things happen while the player has something else before his eyes. He reads of each, once.</summary>
public sealed class NewsTests : IDisposable
{
    private const string Army = "default/ID_ENEMY_ARMY_APPEARED",
        Bet = "arena/ID_GLADIATOR_FREE_BET_AVAILABLE",
        Climb = "default/ID_TOWER_FREE_ENTRANCE_READY",
        Gift = "default/ID_DEEP_LINK_REWARD",
        Hero = "default/ID_NEW_HERO_UNLOCKED",
        Letter = "game_events/ID_GAME_EVENT_STARTED_NOTIFICATION",
        Statue = "default/ID_HERO_STATUE_UPGRADE_FINISHED";

    /// <summary>
    /// ReadAll returns its finds in this order, whatever the order on the screen. Expected lists
    /// have to follow it too, or a test fails although the right news were read.
    /// </summary>
    private static readonly string[] all = [Army, Bet, Climb, Gift, Hero, Letter, Statue];

    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Whatever_happened_behind_a_window_in_the_town_is_told_when_it_has_closed()
    {
        // This has to end before the next game begins, as both use the same folder and the second
        // is to find the army, the arena and the stamps there.
        LiveBefore();
        using GameStage game = ComeHome();
        Widget settings = OpenSettings(game);
        LetAllHappen(game);
        settings.Close();
        Assert.Equal([Army, Bet, Climb, Hero, Statue], ReadAll(game));
    }

    [Fact]
    public void Whatever_happened_behind_a_window_on_the_map_is_told_when_it_has_closed()
    {
        LiveBefore();
        using GameStage game = ComeHome();
        game.Services.Require<IHeroesUnlocker>().Unlock("SIGRUN", 20); // the gift is for players who have come that far
        GoToMap(game);
        // Clears away what the map shows on arrival, so that the list at the end holds nothing but
        // what happens behind the settings.
        ReadAll(game);
        Widget settings = OpenSettings(game);
        LetClimbBeFree(game);
        OpeningLink.Leave("qorv://springpack", folder.path);
        // The link is left while the game is already running. Pausing and resuming plays the
        // player who goes away to click it and comes back.
        game.Stage.world.PauseApplication(true);
        game.Stage.world.PauseApplication(false);
        game.Run(2);
        settings.Close();
        Assert.Equal([Climb, Gift], ReadAll(game));
    }

    [Fact]
    public void Whoever_leaves_before_he_has_read_it_reads_it_where_it_belongs()
    {
        LiveBefore();
        using GameStage game = ComeHome();
        Widget settings = OpenSettings(game);
        LetAllHappen(game);
        // No frame runs between this closing and the start of the map, so the town gets no chance
        // to tell its news first.
        settings.CloseInstantly();
        GoToMap(game);
        // The news are divided by place: the army and the climb are told on the map, while the
        // bet, the hero and the statue wait for the town.
        Assert.Equal([Army, Climb], ReadAll(game));
        game.Services.Require<ICityBuilderRegimeStarter>().StartCityBuilderRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        Assert.Equal([Bet, Hero, Statue], ReadAll(game));
        Assert.True(game.Services.Require<ICityBuilderStatusProvider>().activated);
    }

    [Fact]
    public void An_army_that_comes_while_he_reads_what_awaited_him_pushes_nothing_aside()
    {
        LiveBefore(game =>
        {
            // The waiting chests make the next game begin with a question, which is the window
            // that the army must not push aside.
            for (int i = 0; i < 30; i++)
                game.Services.Require<ILootboxesRepository>().AddPendingLootbox("IRON_CHEST");
            foreach (string hero in (string[])["ALDOUS", "SIGRUN", "WREN"])
                game.Services.Require<IHeroesUnlocker>().Unlock(hero, 20); // the town is large enough for letters
            game.Preferences.SetInMap("collection_tutorial", "SC_GAME_EVENTS_TUTORIAL", "1");
        });
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<IWidgetsStatusProvider>()?.topWidget is QuestionDialog); // about his chests
        // LiveBefore set the army's time sixty seconds ahead. Seventy seconds pass that moment
        // while the question is still open.
        game.Run(70);
        // More than one letter may come, so repeated ids are dropped here. The other tests compare
        // without Distinct and would notice news told twice.
        Assert.Equal([Army, Letter], ReadAll(game).Distinct());
        Assert.True(game.Services.Require<ICityBuilderStatusProvider>().activated);
    }

    [Fact]
    public void After_a_climb_the_free_next_one_pushes_no_other_news_aside()
    {
        LiveBefore(game =>
        {
            ITowerStorage tower = game.Services.Require<ITowerStorage>();
            tower.isTowerFinished = tower.freeEntranceUnlocked = true;
            tower.achievedReward = "{'currency':{'silver':50}}";
            // LiveBefore calls this change after its own settings, so the 1 replaces the time that
            // lay sixty seconds ahead, and the army is due as soon as the next game looks.
            game.Services.Require<IWarmodeStorage>().SetPendingSpawnedArmyTime(1);
        });
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<IWidgetsStatusProvider>()?.topWidget is BattleRegimeEndView);
        Assert.Equal([Army, Climb], ReadAll(game));
        Assert.True(game.Services.Require<ICityBuilderStatusProvider>().activated);
    }

    /// <summary>A refusal, or whatever else answers a click, goes straight to the message box.</summary>
    [Fact]
    public void News_that_an_answer_has_pushed_aside_come_after_it()
    {
        using GameStage game = ComeHome();
        IMessageDialog messages = game.Services.Require<IMessageDialog>();
        List<string> read = [];
        // The news count as told when their message is read, not when it is shown. On the first
        // run the answer follows at once and takes the box. When the news are run again, read
        // already holds "answer", so they are shown alone and can be finished.
        game.Services.Require<NewsQueue>()
            .Add(told =>
            {
                messages.ShowMessage("news", () =>
                {
                    read.Add("news");
                    told();
                });
                if (read.Count == 0)
                    messages.ShowMessage("answer", () => read.Add("answer"));
            });
        ReadAll(game);
        Assert.Equal(["answer", "news"], read);
    }

    /// <summary>Whoever has asked for a message goes on when it is read. If another took its place, he would wait for ever.</summary>
    [Theory]
    [InlineData("default/ID_PROGRESS_PART_DAMAGED")]
    [InlineData("default/ID_PRODUCT_HAS_BOUGHT")]
    [InlineData("default/ID_INVENTORY_SALE_INCOME")]
    public void What_nobody_asked_for_waits_until_the_messages_of_others_are_read(string id)
    {
        using GameStage game = ComeHome();
        IMessageDialog messages = game.Services.Require<IMessageDialog>();
        bool isAnswered = false;
        // The second message is asked for by the closing of the first. If anything took the place
        // of either, the chain would break and isAnswered would stay false.
        messages.ShowMessage("first", () => messages.ShowMessage("second", () => isAnswered = true));
        // The first message gets time to open, so what follows meets a dialog that is already on
        // the screen.
        game.Run(.5f);
        if (id == "default/ID_PROGRESS_PART_DAMAGED")
            TearMap(game);
        if (id == "default/ID_PRODUCT_HAS_BOUGHT")
            game.Services.Require<IPurchaseConfirmation>().Show("a sack", "");
        if (id == "default/ID_INVENTORY_SALE_INCOME")
            game.Services.Require<IInventoryRepository>().IncreaseInventoryQuantity("NEST_HELMET", 12); // more than anybody can use
        string[] read = [.. ReadMessages(game)];
        Assert.Equal(["first", "second"], read[..2]);
        // Exactly one further message may have come. It is compared up to the first brace of its
        // text, because what stands there is filled in when it is shown.
        Assert.StartsWith(Localization.Loc(id).Split('{')[0], Assert.Single(read[2..]), StringComparison.Ordinal);
        Assert.True(isAnswered);
        LoggedErrors.Take();
    }

    [Fact]
    public void News_wait_for_the_answer_to_a_click_in_the_same_frame()
    {
        using GameStage game = ComeHome();
        IMessageDialog messages = game.Services.Require<IMessageDialog>();
        // The news are queued before the answer is shown, yet the answer has to be read first.
        // Order of calls alone must not decide it.
        game.Services.Require<NewsQueue>().Add(told => messages.ShowMessage("news", told));
        messages.ShowMessage("answer", null);
        Assert.Equal(["answer", "news"], ReadMessages(game));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_that_was_meant_for_the_town_closes_no_news(bool areOfTheDisk)
    {
        using GameStage game = ComeHome();
        if (areOfTheDisk)
            TearMap(game);
        else
            game.Services.Require<NewsQueue>().Add(told => game.Services.Require<IMessageDialog>().ShowMessage("news", told));
        Vector2 besideAll = new(20, 20);
        game.Stage.Wheel(besideAll, 1); // he is busy there
        game.Run(.2f);
        // The message has only just come up when the click falls, so the player can't have meant
        // it. That one message is still there to be read afterwards shows that the click didn't
        // close it.
        Assert.IsType<MessageDialog>(game.Top(.05f));
        game.Stage.Click(besideAll);
        Assert.Single(ReadMessages(game));
        LoggedErrors.Take();
    }

    private static void TearMap(GameStage game)
    {
        game.Preferences.SetText("map", "torn");
        // The result is of no interest. The torn text has to be read once for the damage to be
        // noticed.
        _ = game.Preferences.GetMap("map");
    }

    /// <summary>An army is on its way, and the arena stands. The next free climb and the next free bet are days away.</summary>
    private void LiveBefore(Action<GameStage>? change = null)
    {
        using GameStage game = ComeHome();
        int now = game.Services.Require<IClock>().gameTime;
        IWarmodeStorage map = game.Services.Require<IWarmodeStorage>();
        map.SetPendingSpawnedArmy(2, "TURNIP_LEVY");
        map.SetPendingSpawnedArmyTime(now + 60);
        map.warmodeWorldWatched = true;
        game.Services.Require<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1);
        game.Services.Require<IGladiatorStorage>().SetFreeCooldownStamp(now + 99_999);
        ITowerStorage tower = game.Services.Require<ITowerStorage>();
        (tower.firstTower, tower.freeEntranceUsedTime) = (false, now);
        // The change comes last so that it can override the settings above, and the frames after
        // it run before the game is disposed.
        change?.Invoke(game);
        game.Run(.1f);
    }

    private GameStage ComeHome()
    {
        // The lessons are learnt beforehand, so that none of them stands in the way of the news.
        GameStage game = new(folder.path, toCity: true, before: TutorialStorage.LearnAll);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Arrive();
        return game;
    }

    private static void GoToMap(GameStage game)
    {
        game.Services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
    }

    private static Widget OpenSettings(GameStage game)
    {
        game.Services.Require<ISettingsController>().Show();
        return game.Top(1);
    }

    private static void LetAllHappen(GameStage game)
    {
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        foreach (CityBuilderAction action in (CityBuilderAction[])[CityBuilderAction.HeroesLevels, CityBuilderAction.Heroes])
        {
            // A house at its highest grade has nothing left to be raised to, hence the first one
            // that still has room.
            string house = houses.FindBuildingsForAction(action).First(house => house.currentGradeLevel < house.maximumGradeLevel).name;
            houses.UpgradeBuildingLevel(house);
            houses.InterruptBuildingUpgrade(house);
        }
        game.Services.Require<IGladiatorStorage>().SetFreeCooldownStamp(1);
        LetClimbBeFree(game);
        // Long enough for the army, which LiveBefore set sixty seconds ahead.
        game.Run(70);
    }

    private static void LetClimbBeFree(GameStage game) => game.Services.Require<ITowerStorage>().freeEntranceUsedTime = 1;

    /// <summary>Closes whatever opens.</summary>
    /// <returns>The news among it, in the order above.</returns>
    private static IEnumerable<string> ReadAll(GameStage game)
    {
        List<string> read = ReadMessages(game);
        // A text that was read twice yields its id twice, so comparing the lists also finds
        // repeated news. Texts that match no id are dropped.
        return all.SelectMany(id =>
            read.Where(text => text.StartsWith(Localization.Loc(id).Split('{')[0], StringComparison.Ordinal)).Select(_ => id)
        );
    }

    private static List<string> ReadMessages(GameStage game)
    {
        List<string> read = [];
        // Ends when the town or the map itself is on top. Windows other than messages are closed
        // as well but not recorded, and the limit of twenty turns a window that ignores Escape
        // into a failure instead of an endless loop.
        for (int windows = 0; game.Top(6) is var window and not IMetagameView; windows++)
        {
            Assert.True(windows < 20, $"{window.GetType().Name} doesn't close.");
            if (window is MessageDialog message)
                read.Add(message.messageText.text);
            game.Stage.Press(Key.Escape);
        }
        return read;
    }
}
