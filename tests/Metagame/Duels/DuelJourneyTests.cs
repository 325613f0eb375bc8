/*
 * Plays duels through the real windows on a GameStage, with a local server whose answers a test
 * can spoil. The constructor first saves a grown player into a fresh folder, then opens a stage on
 * that folder and walks from the town to the map. A typical test goes on through OpenLobby,
 * WaitForBattle and WaitForTurn, ends the battle by force and comes back with ReturnToLobby. Some
 * tests dispose of the stage and start another on the same folder, so progress passes between them
 * through what was saved. The helpers read the running battle and the top window from the static
 * SceneManager and UIManager.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Metagame.Duels.Championship;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Metagame.Events.Window;
using Viruzurive.Metagame.Lessons.Config;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Hints;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Profile.Settings;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.Server;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Player.Duels;

namespace Viruzurive.Tests.Metagame.Duels;

/// <summary>Duels as a player sees them: from the map into the lobby, before somebody's gate, and back.</summary>
public sealed class DuelJourneyTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly MovedTime time = new(MovedTime.today);
    /// <summary>
    /// Not readonly, because a test that restarts the game puts its new stage here, where the
    /// helpers and Dispose find it.
    /// </summary>
    private GameStage game;

    public DuelJourneyTests()
    {
        // This game has to be disposed of before EnterMap opens a stage on the same folder, which
        // then loads the player prepared here.
        using (WindowlessGame before = new(folder.path, (int)MovedTime.today.ToUnixTimeSeconds()))
        {
            DuelRoadTests.Grow(before, level: 25, gifts: 40);
            before.Get<IWarmodeStorage>().warmodeWorldWatched = true;
            ITutorialConfig lessons = before.Get<IConfigsRepository>().GetConfig<ITutorialConfig>("")!;
            // With all scenarios marked as completed, no lesson interrupts a test. Tests about
            // lessons reopen the one they need.
            for (int i = 0; i < lessons.scenariosTotal; i++)
                before.Get<ITutorialStorage>().SetScenarioCompleted(lessons.GetScenarioConfigAt(i).id);
            before.KnowThePlayer();
        }
        game = EnterMap();
    }

    /// <summary>
    /// Asks the static manager anew at each use, so it also holds after a restart and while
    /// EnterMap is still running.
    /// </summary>
    private static IWidget? Top => ((IWidgetsStatusProvider)UIManager.main).topWidget;

    /// <summary>
    /// The game goes before the folder it was started on.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Whoever_finds_no_opponent_stands_in_the_lobby_and_finds_one_the_next_time()
    {
        LocalGameServer server = game.Services.Require<LocalGameServer>();
        // Kept because the faulty calls are added under the same name. It is put back for the last
        // attempt.
        ServerCall sound = server.Find("pvp_async_start_battle");
        OpenLobby();
        // The faults follow each other on one stage, so anything a failed search leaves behind
        // would disturb the next one.
        foreach (string fault in (string[])["refuses", "<html>", "{}", "silent"])
        {
            server.Add(new FaultyCall("pvp_async_start_battle", fault));
            game.Click("pvp/ID_LOBBY_PLAY");
            // Right after the click the lobby is still the top window, and the wait below would be
            // over before the search had begun.
            game.Run(1);
            game.RunUntil(
                () =>
                {
                    if (Top is MessageDialog)
                        game.Stage.Press(Key.Enter);
                    return Top is PvpModeLobbyView;
                },
                100
            );
        }
        // The fifth attempt gets the working call and has to reach a battle from the same lobby.
        server.Add(new FaultyCall("pvp_async_start_battle", sound));
        game.Click("pvp/ID_LOBBY_PLAY");
        _ = WaitForBattle();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_ends_the_game_in_a_duel_goes_on_with_it(bool isGameNew)
    {
        OpenLobby();
        game.Click("pvp/ID_LOBBY_PLAY");
        // Remembers the map and the units, to be compared with the battle after the restart.
        string[] before = WaitForBattle();
        game.Run(2);
        game.Dispose();

        game = new(folder.path, toCity: true, before: preferences =>
        {
            // Rewrites the version inside the saved battle, so that the save seems to come from
            // another version of the game than the one now loading it.
            if (isGameNew)
                BattleInProgress.Write(preferences, BattleInProgress.Read(preferences).Replace(BattleSave.currentVersion, "0.1"));
        });
        game.Click("ui/ID_YES");
        // The arrays are compared element by element: the same map, then the same units in the
        // same order with their levels and full health.
        Assert.Equal(before, WaitForBattle());
        WaitForTurn();
        // Loops over a copy, so a death may change the team's list without breaking the loop.
        foreach (Unit enemy in SceneManager.Match!.team2.units.ToArray())
            Kill(enemy);
        SceneManager.Running.uiGameHud.TurnEndInstant();
        ReturnToLobby();
        // A duel won once brings 30 of res3. The lost duel in the next test leaves 0.
        Assert.Equal(30, game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res3"));
        Assert.False(game.Preferences.GetBool("IsBattleInProgress"));
    }

    [Fact]
    public void Whoever_takes_too_long_has_lost_the_duel()
    {
        // The constructor has marked this scenario as completed, and the popup awaited below
        // belongs to a lesson that must be able to run.
        game.Services.Require<ITutorialStorage>().ResetScenario("DUEL_LIMIT");
        OpenLobby();
        game.Click("pvp/ID_LOBBY_PLAY");
        _ = WaitForBattle();
        WaitForTurn();
        // Both teams are moved straight to the round of loss instead of playing up to it. Ending
        // the turn then decides the duel.
        Match duel = SceneManager.Match!;
        (duel.team1.round, duel.team2.round) = (duel.roundOfLoss, duel.roundOfLoss);
        SceneManager.Running.uiGameHud.TurnEndInstant();
        // The popup has to be seen before ReturnToLobby, which presses Enter until the lobby is on
        // top.
        game.RunUntil(() => game.Stage.world.scenes.Find<BigTutorPopup>() is { state: State.Opened });
        ReturnToLobby();
        Assert.Equal(0, game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res3"));
        Assert.False(game.Preferences.GetBool("IsBattleInProgress"));
    }

    [Fact]
    public void A_victory_whose_answer_was_lost_on_the_way_is_one_when_the_player_asks_again()
    {
        LocalGameServer server = game.Services.Require<LocalGameServer>();
        ServerCall books = server.Find("pvp_async_finish_battle");
        int asked = 0;
        // The real call runs both times, so the victory is booked at the first request, but that
        // answer goes into a throwaway reply and the game receives an empty one. At the second
        // request asked is 1 and the real reply is filled.
        server.Add(new FaultyCall("pvp_async_finish_battle", (args, reply) => books(args, asked++ == 0 ? new() : reply)));
        WinFromTheLobby();
        game.Click("ui/ID_YES");
        ReturnToLobby();
        // Two requests and still 30, not 60: asking again must not pay the prize twice.
        Assert.Equal((2, 30), (asked, game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res3")));
        Assert.False(game.Preferences.GetBool("IsBattleInProgress"));
    }

    [Fact]
    public void Whoever_asks_for_his_victory_too_late_hears_that_it_is_lost()
    {
        game.Services.Require<LocalGameServer>().Add(new FaultyCall("pvp_async_finish_battle", "refuses"));
        WinFromTheLobby();
        // The question has to be on the screen before the clock moves, so that the six minutes
        // pass between the question and the player's answer.
        game.RunUntil(() => game.Stage.FindButtons("ui/ID_YES").Any());
        // EnterMap gave this same object to the stage as its clock, so the running game sees the
        // jump.
        time.Pass(TimeSpan.FromMinutes(6));
        game.Run(1);
        game.Click("ui/ID_YES");
        game.RunUntil(() => Top is MessageDialog);
        ReturnToLobby();
    }

    /// <summary>
    /// The server hasn't booked the duel, so it stays on the device. The next battle for a province must not begin on the duel's field,
    /// where all enemies have fallen.
    /// </summary>
    [Fact]
    public void A_duel_that_the_server_hasnt_booked_is_no_part_of_the_next_battle()
    {
        game.Services.Require<LocalGameServer>().Add(new FaultyCall("pvp_async_finish_battle", "refuses"));
        WinFromTheLobby();
        // Declines to ask again, which leaves the duel unbooked when the player returns to the
        // lobby.
        game.Click("ui/ID_NO");
        ReturnToLobby();

        ProvinceAttack attack = new(game.Services);
        IBattleConfig province = attack.SetUp(attack.targets.First());
        game.Runner.StartBattleRegime(province);
        game.RunUntil(() => game.Runner is { isLoading: false, currentRegime: GameRegime.Battle }, 60);
        // Counts the units that stand on the spawn cell of their own slot. Their names must be the
        // player's heroes followed by the enemy's, in the order of the province's config, so a
        // field taken over from the duel would not match.
        Assert.Equal(
            province.playerHeroesIds.Concat(province.enemyHeroesIds),
            SceneManager
                .Match!.units.Where(static unit => unit.cell == unit.cell!.ground.GetSpawnById(unit.slotId, out _))
                .Select(static unit => unit.name)
        );
    }

    [Fact]
    public void Rewards_of_passed_places_keep_half_of_their_colours()
    {
        game.Services.Require<IPvpRankStorage>().currentRank = 33;
        game.Services.Require<IPvpRanksDisplay>().Show();
        game.RunUntil(static () => Top is PvpRanksDisplayView);
        // With rank 33 the four items have the indices 31 to 34. Those at 31 and 32 have an effect
        // of 0 and those at 33 and 34 one of .5, so the border lies right after index 32.
        Assert.Equal(
            [0, 0, .5f, .5f],
            ((PvpRanksDisplayView)Top!).items.Skip(31).Take(4).Select(static item => item.rewardIcon.effectAmount)
        );
    }

    /// <summary>The signs are the main one, then the small ones on the left and on the right.</summary>
    [Fact]
    public void Signs_say_for_whom_a_bonus_is_and_what_it_brings()
    {
        game.Services.Require<IDefendersActiveBonusSelector>().Show();
        game.RunUntil(static () => Top is DefendersBonusView);
        foreach (
            (string bonus, string signs) in ((string, string)[])
                [
                    ("HORSESHOE", "passive_luck  "),
                    ("POLISH", "passive_kindred_champions  passive_inputdamagebonus_small"),
                    ("THIRD_HELPING", "passive_race_orc passive_maxhp_small passive_regeneration_small"),
                ]
        )
        {
            DefendersBonusSign sign = game.Stage.world.scenes.FindObject(bonus)!.Get<DefendersBonusItem>().sign;
            // A missing sprite gives an empty string while both spaces stay. HORSESHOE, with a
            // main sign alone, therefore ends in two spaces, and POLISH, without a left one, has
            // two in the middle.
            Assert.Equal(signs, $"{sign.mainIcon.sprite?.name} {sign.leftSmallIcon.sprite?.name} {sign.rightSmallIcon.sprite?.name}");
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_has_no_mind_for_his_first_duel_keeps_the_map(bool fights)
    {
        BeginFirstLesson();
        // PutWindowsAway returns false, so Hears is asked at every check while leftover windows
        // are being closed.
        game.RunUntil(() => PutWindowsAway() || Hears("tutorial/ID_DUELS_1"));
        game.Run(1);
        // The settings must open while the hint is showing, which proves that the lesson doesn't
        // lock the map.
        game.Stage.Click(game.Stage.world.scenes.FindObject("Settings")!.rectangle.worldMiddle);
        game.RunUntil(() => Top is SettingsView);
        game.Stage.Press(Key.Escape);
        game.Run(1);

        OpenLobby();
        game.RunUntil(() => Hears("tutorial/ID_DUELS_2"));
        game.Run(1);
        if (fights)
        {
            game.Click("pvp/ID_LOBBY_PLAY");
            _ = WaitForBattle();
        }
        else
        {
            game.Stage.Press(Key.Escape);
            game.Run(1);
            Assert.False(game.Services.Require<ITutorial>().isRunning);
        }
        Assert.False(Hears("tutorial/ID_DUELS_1") || Hears("tutorial/ID_DUELS_2"));
        // The two must differ: fighting leaves the scenario open, while turning away from the
        // lobby completes it.
        Assert.NotEqual(fights, game.Services.Require<ITutorialStorage>().ScenarioCompleted("FIRST_DUEL"));
    }

    /// <summary>What has been bought can be read about until the player closes the window.</summary>
    [Fact]
    public void The_second_lesson_leads_to_something_for_the_gate()
    {
        BeginSecondLesson();
        // Follow looks at its goal before it presses Enter, so the dialog is still open here and
        // the next line closes it.
        Follow(static () => Top is MessageDialog);
        game.Stage.Press(Key.Enter);
        game.Run(2);
        Assert.Equal(State.Opened, game.Stage.world.scenes.Find<DefendersBonusInfoView>()!.state);
        Follow(() => game.Services.Require<IDefendersActiveBonusStorage>().defendersActiveBonusId == "SOUP");
    }

    /// <summary>This test only runs when it is asked for: ./test -explicit only -method "*wild_clicks*"</summary>
    [Theory(Explicit = true)]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    public void Some_wild_clicks_leave_a_second_lesson_that_can_be_finished(int seed)
    {
        BeginSecondLesson();
        WildPlayer wild = new(game, new(seed));
        // The seed also sets the length: 40, 120 or 200 clicks.
        for (int clicks = 0; clicks < 40 * seed; clicks++)
            wild.Click();
        Follow(() => game.Services.Require<ITutorialStorage>().ScenarioCompleted("FIRST_DUEL"));
    }

    private void BeginSecondLesson()
    {
        BeginFirstLesson(hasDuelled: true);
        // And binds tighter than or: leftover windows are closed until the loaded map has its own
        // view on top. Only then is the lobby opened.
        game.RunUntil(() =>
            PutWindowsAway() || game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false } && Top is IMetagameView
        );
        OpenLobby();
    }

    /// <summary>Clicks what is bright until the player is where the lesson leads.</summary>
    private void Follow(Func<bool> isThere) =>
        game.RunUntil(
            () =>
            {
                // Lets the game move on between two clicks. The goal is tested after that and
                // before any input, so that reaching it isn't undone by another click.
                game.Run(.7f);
                if (isThere())
                    return true;
                if (Top is MessageDialog)
                    game.Stage.Press(Key.Enter);
                else if (game.Stage.world.scenes.FindAll<Backlight>().FirstOrDefault()?.invitation is { } bright)
                    game.Stage.Click(bright);
                return false;
            },
            60
        );

    /// <summary>
    /// Restarts the game with the first duel's lesson open again and goes to the map. With
    /// hasDuelled it also writes the marks of a player who has already fought in the season.
    /// </summary>
    private void BeginFirstLesson(bool hasDuelled = false)
    {
        game.Dispose();
        game = new(folder.path, toCity: true, before: preferences =>
        {
            // Written before the game starts, because the constructor has saved this scenario as
            // completed.
            preferences.SetInMap("collection_tutorial", "SC_FIRST_DUEL", "0");
            if (!hasDuelled)
                return;
            foreach (string flag in (string[])["MU", "STC"])
                preferences.SetInMap("collection_pvp", flag, "1");
            int month = PvpSeasonCalendar.GetSeasonAt((int)MovedTime.today.ToUnixTimeSeconds());
            // The season is computed from MovedTime.today and written in the invariant culture, so
            // the text doesn't depend on the machine's settings.
            preferences.SetInMap("collection_pvp", "ASN", month.ToString(CultureInfo.InvariantCulture));
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Runner.StartWarmodeRegime();
    }

    /// <summary>
    /// Compares with the localized text, and only in popups that are fully opened, so a hint that
    /// is fading in or out doesn't count.
    /// </summary>
    private bool Hears(string words) =>
        game
            .Stage.world.scenes.FindAll<TutorialTipPopup>()
            .Any(popup => popup.state is State.Opened && popup.message.text == Localization.Loc(words));

    /// <summary>
    /// Closes windows that opened in the town and are still open on the map: an event's letter and its announcement, a parcel, or the question where to save.
    /// </summary>
    /// <returns>Always false, so that it can stand in a condition that is still being waited for.</returns>
    private bool PutWindowsAway()
    {
        // Leaves windows alone that are still opening or closing. A later check takes them once
        // they are open.
        if (Top is Widget { state: State.Opened } window and (GameEventDetailsView or PacksShopView or MessageDialog))
            window.Close();
        else if (Top is SaveTypeSelectorView { state: State.Opened })
            game.Click("ui/ID_OK");
        return false;
    }

    /// <summary>
    /// Works on a local stage because the field is not set until this method returns.
    /// </summary>
    private GameStage EnterMap()
    {
        GameStage stage = new(folder.path, toCity: true, clock: time);
        stage.RunUntil(() => stage.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        stage.Runner.StartWarmodeRegime();
        stage.RunUntil(() =>
        {
            // The save question is spared because the wait ends when it is the top window on the
            // loaded map. It is answered below.
            if (Top is Widget { state: State.Opened } window and not (IMetagameView or SaveTypeSelectorView))
                window.Close(); // it has come along from the town
            return stage.Runner is { currentRegime: GameRegime.Warmode, isLoading: false } && Top is SaveTypeSelectorView;
        });
        stage.Click("ui/ID_OK");
        stage.Run(1);
        return stage;
    }

    /// <summary>
    /// Stops as soon as the winning turn has ended, so the caller decides how to react to what the
    /// server answers.
    /// </summary>
    private void WinFromTheLobby()
    {
        OpenLobby();
        game.Click("pvp/ID_LOBBY_PLAY");
        _ = WaitForBattle();
        WaitForTurn();
        foreach (Unit enemy in SceneManager.Match!.team2.units.ToArray())
            Kill(enemy);
        SceneManager.Running.uiGameHud.TurnEndInstant();
    }

    private void OpenLobby() => game.Services.Require<IPvpMode>().Activate();

    /// <summary>
    /// Ready when a unit of team1, the player's side, is active, its control exists and loading is
    /// over.
    /// </summary>
    private void WaitForTurn() =>
        game.RunUntil(
            () =>
                SceneManager.Context is { activeUnit: { } unit, control: not null }
                && unit.team == SceneManager.Match!.team1
                && !game.Runner.isLoading,
            120
        );

    /// <summary>Clicks through all conversations and windows at the end of a battle, back to the lobby.</summary>
    private void ReturnToLobby() =>
        game.RunUntil(
            () =>
            {
                // Enter is held back once the lobby is on top, where it could set off something
                // new.
                if (Top is not PvpModeLobbyView)
                    game.Stage.Press(Key.Enter);
                game.Run(.5f);
                return game.Runner is { isLoading: false, currentRegime: GameRegime.Warmode } && Top is PvpModeLobbyView;
            },
            120
        );

    private string[] WaitForBattle()
    {
        // The control appears after the match itself, so waiting for it means that the match can
        // be read below.
        game.RunUntil(static () => SceneManager.Context?.control is not null, 120);
        return [SceneManager.Match!.ground.mapName, .. SceneManager.Match.units.Select(unit => $"{unit.name} {unit.level} {unit.maxhp}")];
    }

    /// <summary>
    /// Zero health alone doesn't tell the match of a death, so it is also registered as a recorded
    /// step. The first unit of team1 is named as the killer, so that team must not be empty.
    /// </summary>
    private static void Kill(Unit unit)
    {
        SceneContext context = SceneManager.Context!;
        unit.hp = 0;
        StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, unit, context.match.team1.units[0]));
    }
}
