/*
 * Follows the tower from its free or paid entrance through the climb to the prize. Rules that need
 * no screen are tested on bare storages or in a WindowlessGame, the rest in a GameStage with
 * clicks. Many tests close one game and open another on the same folder, because the flags, floor
 * and fallen heroes in ITowerStorage have to survive the game's end. The helpers at the bottom
 * form the usual path: Enter, Fight, Kill, EndBattle, Take. Kill and EndBattle work on the static
 * SceneManager, so Fight has to come before them.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Common.Stores;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Rating;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Tower;

public sealed class TowerTests
{
    private const int Friday = 5,
        Hour = 3600;

    // Local time in days and hours from Thursday, 1 January 1970, plus 50 weeks.
    [Theory]
    [InlineData(6, 23, 8, 20)] // on a Wednesday: this Friday
    [InlineData(8, 19, 15, 20)] // on the Friday itself: the next one
    [InlineData(8, 21, 15, 20)]
    [InlineData(9, 1, 15, 20)]
    public void The_door_is_free_once_a_week_in_the_evening(int usedDay, int usedHour, int freeDay, int freeHour)
    {
        // Offsets in seconds. The same local hours must give the same answer in every zone.
        foreach (int zone in (int[])[0, 3 * Hour, -9 * Hour])
        {
            // Turns local time into the clock's seconds by taking the offset away. At(8, 20) is
            // hour 358 * 24 + 20 = 8612, or 31,003,200 seconds; with an offset of three hours the
            // clock shows 30,992,400.
            int At(int day, int hour) => (350 + day) * 24 * Hour + hour * Hour - zone;
            LocalDisk disk = new(new EmptyPreferences());
            TowerStorage storage = new(new Dictionary<string, string>(), disk);
            SetClock clock = new(At(usedDay, usedHour));
            using TowerFreeEntranceUser entrance = new(
                new(Friday, storage, clock, new SystemInfoStorage(new Dictionary<string, string>(), disk) { timezoneOffset = zone })
            );
            // A whole month holds several Fridays, yet the door stays shut as long as firstTower
            // is set.
            clock.Pass(30 * 24 * Hour);
            Assert.False(entrance.tower.unlocked); // nobody was ever inside
            // The clock goes back to the moment of use before Close is called, since the next
            // opening is reckoned from there.
            clock.Set(At(usedDay, usedHour));
            storage.firstTower = false;
            entrance.tower.Close();
            // One second before the hour and then the hour itself, which already counts as open.
            clock.Set(At(freeDay, freeHour) - 1);
            Assert.False(entrance.tower.unlocked);
            clock.Pass(1);
            Assert.True(entrance.tower.unlocked);
        }
    }

    [Theory]
    [InlineData(1)] // lost on the last floor
    [InlineData(0)] // on the roof
    public void The_end_names_the_floor_that_came_next(int floorsLeft)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        ITowerConfig config = game.Get<IConfigsRepository>().GetConfig<ITowerConfig>("")!;
        // towerLevel counts from zero and the announced number from one. In a tower of 10 floors,
        // a level of 9 is told as 10, and a level of 10, on the roof, as 11.
        game.Get<ITowerStorage>().towerLevel = config.levelsTotal - floorsLeft;
        TowerEndModel end = new(game.Get<ITowerStorage>(), game.Get<IRewardsModel>(), game.Get<IRewardBuilder>(), game.clock);
        Assert.Equal(
            (config.levelsTotal - floorsLeft + 1, "default/ID_TOWER_STEP_REACHED"),
            (end.achievedLevelNo, end.reachedLocalizationKey)
        );
    }

    /// <summary>The floors are those where he begins, and the prizes those that the climb then pays.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void The_door_tells_what_the_climb_pays(int first)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        ITowerStorage storage = game.Get<ITowerStorage>();
        storage.towerStartLevel = first;
        // Copied into an array before the start, so that the promise can't change along with the
        // climb.
        PrizeAhead[] told = [.. game.Get<TowerWelcomeModel>().prizes];
        game.Get<TowerWelcomeModel>().StartTower(useRealMoney: false);
        TowerLadderModel floor = game.Get<TowerLadderModel>();
        // A start level of 6 is floor number 7, both at the door and on the ladder.
        Assert.Equal((first + 1, floor.currentLevelNo), (told[0].Number, told[0].Number));
        Assert.Equal(floor.currentLevelRewards.GetRewardsTextList(), told[0].Reward.GetRewardsTextList());
        // One prize for each floor from the first one to the top: a start at 6 leaves six fewer
        // than the tower has.
        Assert.Equal(game.Get<IConfigsRepository>().GetConfig<ITowerConfig>("")!.levelsTotal - first, told.Length);
    }

    [Fact]
    public void An_entrance_that_is_paid_during_a_climb_waits_for_its_prize()
    {
        const string Won = "{'currency':{'silver':50}}";
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        ITowerConfig config = game.Get<IConfigsRepository>().GetConfig<ITowerConfig>("")!;
        ITowerStorage storage = game.Get<ITowerStorage>();
        TowerWelcomeModel door = new(game.services, config);
        TowerRun.Start(storage, config, Won);
        storage.towerLevel = 3;
        // The purchase must touch neither the floor nor the reward collected so far. It is only
        // noted in paidEntrances.
        door.OnProductBought(MarketProducts.ARENA_ENTRANCE);
        Assert.Equal((3, Won), (storage.towerLevel, storage.achievedReward));
        TowerRun.End(storage);
        // The climb is over but its prize still waits, so the paid entrance must not be used yet:
        // a new climb would overwrite that prize.
        door.TakePaidEntrance();
        Assert.False(storage.isTowerStarted);
        storage.isTowerFinished = false; // he has taken the prize
        door.TakePaidEntrance();
        // Now the climb begins on floor zero, and the entrance is used up.
        Assert.Equal((true, 0, 0), (storage.isTowerStarted, storage.towerLevel, storage.paidEntrances));
    }

    /// <summary>He needs no message then. Whoever has left meanwhile gets one, and the tower waits for him.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_pays_at_the_open_door_goes_in(bool stays)
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder);
        Tower(game).firstTower = false;
        game.Services.Require<ITowerWelcomeController>().Activate(null);
        TowerWelcomeView door = Assert.IsType<TowerWelcomeView>(game.Top(1));
        // Decides the outcome: the purchase goes straight to the ladder if the door's window is
        // still open, and to a message if it is not.
        if (!stays)
            door.Close();
        game.Run(1);
        game.Services.Require<TowerWelcomeModel>().OnProductBought(MarketProducts.ARENA_ENTRANCE);
        Widget next = game.Top(1);
        Assert.Equal(stays ? typeof(TowerLadderView) : typeof(MessageDialog), next.GetType());
        next.Close();
        Assert.IsAssignableFrom<IMetagameView>(game.Top(1));
        // Holds in both cases. The message only replaces the change of window, not the start of
        // the climb.
        Assert.True(Tower(game).isTowerStarted);
    }

    /// <summary>
    /// Takes one climb through six starts of the game on the same folder: a death, a resumed and
    /// won fight, a lost one, a prize left lying, the prize taken, and a look at what remains.
    /// </summary>
    [Fact]
    public void Who_falls_stays_out_until_the_climb_ends_and_it_pays_once()
    {
        using FreshFolder folder = new();
        string fallen;
        int silver;
        using (GameStage game = Enter(folder))
        {
            game.Services.Require<TowerWelcomeModel>().StartTower(useRealMoney: false);
            TowerLadderModel floor = game.Services.Require<TowerLadderModel>();
            string[] team = [.. floor.GetUserHeroes().Take(3).Select(hero => hero.id)];
            Assert.All(team, id => Assert.True(floor.TryAddHeroToAttackTeam(id)));
            fallen = team[0];
            Fight(game, floor);
            Kill(SceneManager.Match!.team1.units.Single(unit => unit.name == fallen));
            game.Run(.1f);
        }
        // The game was killed in the midst of a fight, and now goes on with that fight.
        using (GameStage game = new(folder.path, toCity: true))
        {
            // Waiting for the control alone would not do: the fallen hero must also be missing,
            // which shows that the fight was resumed from its save and not begun anew.
            game.RunUntil(
                () =>
                    SceneManager.Context?.control is not null
                    && SceneManager.Match is { } match
                    && match.team1.units.All(unit => unit.name != fallen),
                60
            );
            // Copied first, since a death can change the list that is being walked.
            foreach (Unit enemy in SceneManager.Match!.team2.units.ToArray())
                Kill(enemy);
            EndBattle(game);
            game.RunUntil(() => UIManager.main is IWidgetsStatusProvider { topWidget: TowerLadderView }); // the next floor comes by itself
            // One floor is won, so the climb stands at level 1 and is still open.
            Assert.Equal((1, true, false), (Tower(game).towerLevel, Tower(game).isTowerStarted, Tower(game).isTowerFinished));
        }
        using (GameStage game = Enter(folder))
        {
            TowerLadderModel floor = game.Services.Require<TowerLadderModel>();
            // Level 1 in the storage is floor number 2 for the player.
            Assert.Equal(2, floor.currentLevelNo);
            Assert.False(floor.TryAddHeroToAttackTeam(fallen));
            // The fallen hero is listed behind the others, and the team keeps the two who
            // survived.
            Assert.Equal((fallen, 2), (floor.GetUserHeroes().Last().id, floor.GetAttackTeam().Count));
            Fight(game, floor);
            // Giving up the battle ends the climb. The list of the fallen is cleared with it, and
            // the prize waits.
            BattleInjection.current!.InterruptBattle();
            EndBattle(game);
            // Taken before the prize, so the later starts can tell whether it was paid not at all,
            // once or twice.
            silver = Silver(game);
            Assert.Equal((true, 0), (Tower(game).isTowerFinished, Tower(game).GetKilledHeroes().Count));
        }
        // The player closes the game without taking the reward, then comes back and takes it.
        using (GameStage game = Enter(folder))
            Assert.Equal((true, silver), (Tower(game).isTowerFinished, Silver(game)));
        using (GameStage game = new(folder.path, toCity: true))
        {
            Take(game);
        }
        using (GameStage game = Enter(folder))
        {
            // Two starts after the climb's end, the prize has been added exactly once and both
            // flags are down.
            Assert.Equal((false, false, silver + 1300), (Tower(game).isTowerFinished, Tower(game).isTowerStarted, Silver(game)));
            TowerLadderModel next = game.Services.Require<TowerLadderModel>();
            next.OfferTeam();
            Assert.Contains(fallen, next.GetAttackTeam()); // the next climb is offered those who began the last one
        }
    }

    /// <summary>
    /// Plays one climb and keeps the moments at which its state changed. Then it starts a game from
    /// what each moment had left on the disk, and checks that the prize is either still to come or
    /// paid once.
    /// </summary>
    [Fact]
    public void Wherever_a_climb_is_killed_it_pays_once()
    {
        using FreshFolder folder = new();
        int before;
        KeptMoments<Moment> moments;
        using (GameStage game = Enter(folder))
        {
            before = Silver(game);
            // Begins to watch before the climb starts, so that its first step is kept too.
            moments = new(game, folder.path, () => Look(game));
            game.Services.Require<TowerWelcomeModel>().StartTower(useRealMoney: false);
            TowerLadderModel floor = game.Services.Require<TowerLadderModel>();
            foreach (IHero hero in floor.GetUserHeroes().Take(3).ToArray())
                floor.TryAddHeroToAttackTeam(hero.id);
            Fight(game, floor);
            game.Run(.1f);
            // One of the player's own falls as well, so that there are moments with a loss among
            // those kept.
            Kill(SceneManager.Match!.team1.units[0]);
            game.Run(.1f);
            foreach (Unit enemy in SceneManager.Match!.team2.units.ToArray())
                Kill(enemy);
            EndBattle(game);
            game.RunUntil(() => UIManager.main is IWidgetsStatusProvider { topWidget: TowerLadderView });
            Fight(game, game.Services.Require<TowerLadderModel>());
            BattleInjection.current!.InterruptBattle();
            EndBattle(game);
            Take(game);
        }
        using KeptMoments<Moment> _ = moments;
        // The last moment lies after the prize was taken, so the difference is what the whole
        // climb pays.
        int reward = moments.all[^1].State.Silver - before;
        // Guards the loop below: without a prize, or with hardly any moments, it would pass and
        // prove little.
        Assert.True(reward > 0 && moments.all.Count > 8, $"{reward} for {moments.all.Count} steps");
        foreach ((Moment step, string left) in moments.all)
        {
            using GameStage game = new(left, toCity: true);
            // A moment in the midst of a fight leads back into that fight, the others into the
            // town. Either counts as arrived.
            game.RunUntil(
                () =>
                    !game.Runner.isLoading
                    && (game.Runner.currentRegime == GameRegime.CityBuilder || SceneManager.Context?.control is not null),
                60
            );
            game.Run(.5f);
            // Asked before anything is taken: only a finished climb still has a prize to hand out.
            bool isOver = Tower(game).isTowerFinished;
            if (isOver)
                Take(game);
            bool goesOn = Tower(game).isTowerStarted;
            // A climb that goes on has paid nothing, so the purse is as before; one that is over
            // has paid the reward, whether before the kill or just now. The description stands on
            // both sides only to name the step when the comparison fails.
            Assert.Equal((step.About, !step.IsOver, before + (goesOn ? 0 : reward)), (step.About, goesOn, Silver(game)));
        }
    }

    /// <summary>Also when the game was closed before he came home.</summary>
    [Fact]
    public void After_a_won_floor_the_next_opens_by_itself_and_tells_where_later_climbs_begin()
    {
        using FreshFolder folder = new();
        using (GameStage game = Enter(folder))
        {
            game.Run(1); // what waits for him comes only when he comes home again
            game.Services.Require<TowerWelcomeModel>().StartTower(useRealMoney: false);
            ITowerStorage tower = Tower(game);
            (tower.towerLevel, tower.towerStartLevel, tower.startLevelChanged, tower.returnToLadderScreen) = (5, 4, true, true);
            // A moment for the game to store the changed flags before it closes.
            game.Run(.1f);
        }
        using (GameStage game = Enter(folder))
        {
            // The start level of 4 counts from zero, so the player is told of floor 5.
            string told = string.Format(CultureInfo.InvariantCulture, Localization.Loc("default/ID_TOWER_START_LEVEL_CHANGED"), 5, 5);
            game.RunUntil(() =>
                UIManager.main is IWidgetsStatusProvider { topWidget: MessageDialog message } && message.messageText.text == told
            );
            game.Click("ui/ID_OK");
            game.RunUntil(() => UIManager.main is IWidgetsStatusProvider { topWidget: TowerLadderView });
            // Both flags are dropped once they have been acted on, or the message and the ladder
            // would come back at the next start.
            Assert.Equal((false, false), (Tower(game).startLevelChanged, Tower(game).returnToLadderScreen));
        }
    }

    /// <summary>He hears of it when he comes home, and is led to the door.</summary>
    [Fact]
    public void A_free_entrance_is_told_once()
    {
        using FreshFolder folder = new();
        using (GameStage game = Enter(folder))
        {
            game.Run(1);
            // as the last free climb has left it
            (Tower(game).firstTower, Tower(game).freeEntranceUsedTime, Tower(game).freeEntranceNotificationShown) = (false, 1, true);
            game.Run(.1f);
        }
        using (GameStage game = Enter(folder))
        {
            // The last use lies at second 1 of the clock, so a free evening has long come round
            // again. The message must appear although the one for the earlier entrance is marked
            // as shown.
            game.RunUntil(() =>
                UIManager.main is IWidgetsStatusProvider { topWidget: MessageDialog message }
                && message.messageText.text == Localization.Loc("default/ID_TOWER_FREE_ENTRANCE_READY")
            );
            game.Click("ui/ID_OK");
            game.RunUntil(() => UIManager.main is IWidgetsStatusProvider { topWidget: TowerWelcomeView });
        }
        using (GameStage game = Enter(folder))
        {
            // Long enough for a message to come, if the game were to repeat it on this third
            // start.
            game.Run(2);
            Assert.IsNotType<MessageDialog>(game.Top(1));
        }
    }

    [Fact]
    public void A_fight_that_never_told_its_end_ends_the_climb()
    {
        TowerStorage storage = new(new Dictionary<string, string>(), new LocalDisk(new EmptyPreferences()));
        // A tower of only two floors, which makes the stored start level of 9 too high.
        TowerConfigLoader.TowerConfig config = new(new("silver:1", "", [new("a", "", "", "", "", 0), new("b", "", "", "", "", 2)]));
        storage.towerStartLevel = 9;
        TowerRun.Start(storage, config, "won");
        // The start is cut down to the last floor: 9 becomes 1, as two floors have the levels 0
        // and 1. The storage is corrected along with the session.
        Assert.Equal((1, 1, 1), (storage.towerStartLevel, storage.currentSessionStartLevel, storage.towerLevel));
        // No fight has been noted yet, so the climb is left alone.
        TowerRun.EndIfBroken(storage, config);
        Assert.True(storage.isTowerStarted);
        // A time of zero or more marks a fight that has begun. If it is still there when no fight
        // is running, the climb ends with what it had won, the mark returns to -1, and the fallen
        // are forgotten.
        storage.lastBattleActivityTime = 77;
        storage.AddKilledHero("X");
        TowerRun.EndIfBroken(storage, config);
        Assert.Equal(
            (false, true, "won", -1, 0),
            (
                storage.isTowerStarted,
                storage.isTowerFinished,
                storage.achievedReward,
                storage.lastBattleActivityTime,
                storage.GetKilledHeroes().Count
            )
        );
    }

    /// <summary>
    /// A fight saved by another version is not resumed. With a survivor the floor begins again with
    /// the whole team; with all of them dead the climb is over.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)] // it was lost already
    public void A_climb_outlives_an_update_in_the_midst_of_a_fight(int fallen, bool goesOn)
    {
        using FreshFolder folder = new();
        string[] team = ["ALDOUS", "WREN"];
        using (WindowlessGame game = new(folder.path, MovedTime.today.ToUnixTimeSeconds()))
        {
            ITowerStorage climb = game.Get<ITowerStorage>();
            TowerRun.Start(climb, game.Get<IConfigsRepository>().GetConfig<ITowerConfig>("")!, "");
            climb.towerLevel = 4;
            climb.AddKilledHero("IRIAM"); // on an earlier floor
            // Only the second place is filled, as if the first hero had already been taken out of
            // the team.
            climb.SetAttackTeamHero(team[1], 1);
            // The heroes lost in this very fight, in addition to the one from the earlier floor.
            foreach (string hero in team.Take(fallen))
            {
                climb.AddKilledHero(hero);
                climb.RemoveAttackTeamHero(hero);
            }
            climb.lastBattleActivityTime = game.clock.gameTime;
            // The save names the team as it went in, which is where the restored line-up comes
            // from. Its version differs from that of the game which opens it next.
            BattleInProgress.Write(game.Get<IPreferences>(), new TowerBattleSave(team) { version = "0.1" });
            game.KnowThePlayer();
        }
        using GameStage updated = Enter(folder);
        updated.RunUntil(() => updated.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder });
        // With one fallen, ALDOUS is alive and back in the team, while IRIAM stays dead because
        // she fell before this fight. With two, the climb is finished at level 4 and both lists
        // are empty.
        Assert.Equal(
            (goesOn, !goesOn, 4, goesOn ? "IRIAM" : "", goesOn ? "ALDOUS WREN" : ""),
            (
                Tower(updated).isTowerStarted,
                Tower(updated).isTowerFinished,
                Tower(updated).towerLevel,
                string.Join(' ', Tower(updated).GetKilledHeroes()),
                string.Join(' ', Tower(updated).GetAttackTeamHeroes()).Trim()
            )
        );
    }

    /// <summary>
    /// Opens the windows of shop and tower one after another in each language, and looks for texts
    /// that don't fit.
    /// </summary>
    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Every_text_of_tower_and_market_has_room(string language)
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder);
        ((TextSheets)Localization.table!).language = language;
        game.Services.Require<IHeroesStorage>().SetHeroLevel("WREN", 500);
        ITowerStorage tower = Tower(game);
        tower.firstTower = false;
        Look(() => game.Services.Require<IChestsShopController>().Activate());
        // The shop is looked at twice: with the free chest still to be had, and after it was taken
        // just now.
        game.Services.Require<IShopStorage>().freeChestTakenTime = game.Services.Require<IClock>().gameTime;
        Look(() => game.Services.Require<IChestsShopController>().Activate());
        Look(() => game.Services.Require<ITowerWelcomeController>().Activate(null));
        // The door, too, has two faces: with the free entrance locked, and with it open.
        tower.freeEntranceUnlocked = true;
        Look(() => game.Services.Require<ITowerWelcomeController>().Activate(null));
        // Shows the ladder at the levels 0, 7, 14, 21 and 28.
        for (tower.towerLevel = 0; tower.towerLevel < 30; tower.towerLevel += 7)
            Look(() => game.Services.Require<ITowerLadderController>().Activate(null));
        tower.isTowerFinished = true;
        Look(() => game.Services.Require<ITowerController>().TryGiveReward(null));

        void Look(Action open)
        {
            open();
            game.Run(.6f);
            IWidget top = ((IWidgetsStatusProvider)UIManager.main).topWidget!;
            // If nothing had opened, the town's own view would be on top, and the check of the
            // texts would pass for the wrong window.
            Assert.False(top is IMetagameView);
            Assert.Empty(TextFaults.In(((Widget)top).sceneObject));
            // Closed without its animation, so that the next call doesn't find this window still
            // on top.
            top.CloseInstantly();
            game.Run(.1f);
        }
    }

    [Fact]
    public void A_climb_looks_off_for_as_long_as_the_purse_holds_too_little()
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder);
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        Tower(game).firstTower = false;
        // Pays away exactly what is there, so the purse holds no wood at all.
        purse.PayBill(UniversalBill.Of("wood", purse.GetCurrencyAmount("wood")));
        game.Services.Require<ITowerWelcomeController>().Activate(null);
        game.Run(.6f);
        Button start = game.Stage.world.scenes.FindAll<TowerWelcomeView>().Single().startButton;
        Assert.Equal((true, true), (start.Get<ButtonFace>().isTooDear, start.interactable)); // a press on it offers wood for gold
        // The window stays open meanwhile. No run of the game follows before the check, so the
        // button has to change on the notification itself.
        purse.AddIncome(UniversalIncome.Of("wood", 200), notify: true, playSound: false);
        Assert.False(start.Get<ButtonFace>().isTooDear);
    }

    /// <summary>
    /// Returns only when the town has been loaded. The caller owns the stage and has to dispose it,
    /// which also frees the folder for the next start.
    /// </summary>
    private static GameStage Enter(FreshFolder folder)
    {
        GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        return game;
    }

    /// <summary>
    /// Takes the prize of a finished climb, whether the game has just come from the fight or was
    /// started anew. It needs isTowerFinished to be set, since otherwise there is no prize to click
    /// on.
    /// </summary>
    private static void Take(GameStage game)
    {
        game.RunUntil(() => game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder }, 60);
        if (game.Top(1) is not BattleRegimeEndView)
            game.Services.Require<TowerActionController>().ShowView(""); // whoever doesn't come from the fight finds it at the door
        game.Click("ui/ID_OK");
        game.Click("ui/ID_TAKE");
        // The flag falls when the prize has been handed over, so the purse may be read after this.
        game.RunUntil(() => !Tower(game).isTowerFinished);
        game.Run(.1f);
    }

    /// <summary>
    /// Describes the climb as it stands, or gives null while the services are missing or no climb
    /// has left a trace.
    /// </summary>
    private static Moment? Look(GameStage game)
    {
        if (game.Services.Get<ITowerStorage>() is not { } tower || game.Services.Get<ICurrencyRepository>() is null)
            return null;
        // All four at their initial values: before the climb, there is nothing worth keeping.
        if (tower is { isTowerStarted: false, isTowerFinished: false, towerLevel: 0, achievedReward: "" })
            return null;
        // Holds whatever a resumed game depends on, so that two states which differ in floor,
        // rewards, fallen heroes or fight also differ in their text.
        return new(
            $"{(tower.isTowerStarted ? "climbs" : tower.isTowerFinished ? "over" : "paid")}, floor {tower.towerLevel}, {tower.achievedReward} {tower.currentLevelReward}, "
                + $"without {string.Join(' ', tower.GetKilledHeroes())}, fights {tower.lastBattleActivityTime >= 0} {BattleInProgress.Exists(game.Preferences)}",
            !tower.isTowerStarted,
            Silver(game)
        );
    }

    /// <summary>
    /// Expects a team to have been chosen, and returns when somebody is in control of the battle.
    /// </summary>
    private static void Fight(GameStage game, TowerLadderModel floor)
    {
        floor.StartBattle();
        // If loading has not begun, the game is asking first, and the battle starts only after a
        // yes.
        if (!game.Runner.isLoading)
            game.Click("ui/ID_YES");
        game.RunUntil(() => SceneManager.Context?.control is not null, 60);
    }

    /// <summary>
    /// Kills by the game's own rules instead of just removing the unit. The first unit of the other
    /// team is named as the killer, so that team must not be empty.
    /// </summary>
    private static void Kill(Unit unit)
    {
        SceneContext context = SceneManager.Context!;
        unit.hp = 0;
        StepRecorder.Record(context.match, () =>
            GameService.GameControl.RegisterDeath(
                context,
                unit,
                (unit.team == context.match.team1 ? context.match.team2 : context.match.team1).units[0]
            )
        );
        // Saved at once, so that a game closed right after this resumes with the death in it.
        GameService.DoSave();
    }

    private static void EndBattle(GameStage game)
    {
        // The end of the turn lets the game notice that the battle is decided. There may be no
        // battle left by now, and then only the way home remains.
        if (SceneManager.Context is not null)
            SceneManager.Running.uiGameHud.TurnEndInstant();
        game.RunUntil(
            () =>
            {
                // Pressed anew at every check, as several windows can follow one another before
                // the town is back.
                if (SceneManager.Match is not null) // he reads who has won, and doesn't rate the game now
                    game.Stage.Press(UIManager.main is IWidgetsStatusProvider { topWidget: RateMeView } ? Key.Escape : Key.Enter);
                return game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder };
            },
            60
        );
    }

    private static ITowerStorage Tower(GameStage game) => game.Services.Require<ITowerStorage>();

    private static int Silver(GameStage game) => game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1");

    private sealed record Moment(string About, bool IsOver, int Silver);

    /// <summary>
    /// Gives the entrance a Dispose, so that using releases it at the end of each round, even when
    /// an assertion fails.
    /// </summary>
    private sealed record TowerFreeEntranceUser(TowerFreeEntrance tower) : IDisposable
    {
        public void Dispose() => tower.Release();
    }
}
