/*
 * Plays a new player's first battle with clicks, drags and slow presses on the stage, and reads
 * the outcome from the scene, the tutorial service and the preferences. Begin brings a game to its
 * first lessons, and a LessonPupil then does what they ask. ReachTask stops the pupil at a chosen
 * action, so that a test can do something else there and have AssertAnswered check the reaction.
 * End decides the battle and waits for the story. The battle is reached through static members, so
 * tests that start a second game dispose of the first one before.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleScene.Tools;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Lessons;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Tests.Game.Start;

public sealed class FirstBattleTests
{
    /// <summary>
    /// The fixed seed gives the wild clicks the same random numbers in each run.
    /// </summary>
    private readonly Random random = new(5);

    /// <summary>
    /// One wide screen (16:9) and one narrower (4:3), as the places to click shift with the shape.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void Who_does_what_the_lessons_ask_for_reaches_their_end_and_plays_on_alone(int width, int height)
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        game.Stage.Resize(width, height);
        _ = new LessonPupil(game.Stage) { secondsToRead = .2f }; // he also reads what the guard has to say afterwards
        // A finished lesson disappears from the service's list, which is how these tests know that
        // it is over.
        game.RunUntil(() => !game.Services.Require<ITutorial>().scenariosIds.Contains("Battle_Tutor"), mostSeconds: 120);
        // Waits for a turn of the player's own team, not just for any turn.
        game.RunUntil(() =>
            SceneManager.Running.context is { activeUnit: { } unit, control: not null } && unit.team == SceneManager.Running.match.team1
        );
        game.Run(2);
        game.RunUntil(() => SceneManager.Running.context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
        Vector2 next = SceneManager
            .Running.uiGameHud.FindInitiativeAvatar(SceneManager.Running.match.team2.aliveUnits.First())!
            .sceneObject.rectangle.worldMiddle;
        // Both clicks go to the place measured before, on the enemy's picture in the turn order,
        // and together they have to open his card.
        game.Stage.Click(next);
        game.Stage.Click(next);
        game.RunUntil(() => game.Stage.world.scenes.Find<HeroShortInfoView>() is { state: State.Opened });
    }

    /// <summary>She says so afterwards, and counts one enemy. Hearts lie wherever the map leaves a token to chance.</summary>
    [Fact]
    public void The_farmhand_falls_whatever_he_treads_on()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        Match match = SceneManager.Running.match;
        // Takes chance out of the test: tokens that the map names itself stay as they are, and all
        // others become hearts, the hardest case for a lesson that needs the farmhand dead.
        foreach (GroundCell cell in match.ground.cells)
            if (cell is { token: { } token, startTokenId: "" })
                token.tokenProperties = GameService.TokenManager.GetById("HEALTH")!;
        _ = new LessonPupil(game.Stage) { secondsToRead = .2f };
        game.RunUntil(() => !game.Services.Require<ITutorial>().scenariosIds.Contains("Battle_Tutor"), mostSeconds: 120);
        // One enemy is left and it is the guard, so the farmhand has fallen.
        Assert.Equal("VILLAGE_GUARD_LESSON", Assert.Single(match.team2.aliveUnits).hero.id);
    }

    [Fact]
    public void It_opens_with_both_teams_and_shows_a_heros_card_also_in_the_midst_of_a_lesson()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        // The picture of both teams has to be almost opaque and hold back the pointer before the
        // pupil begins.
        game.RunUntil(() => SceneManager.Running.uiManager.Notification.versus.canvasGroup is { blocksPointer: true, alpha: > .9f });
        LessonPupil pupil = new(game.Stage) { secondsToRead = .2f };
        game.RunUntil(() => SceneManager.Context?.control is ControlPlayerOverride { state: ControlPlayer.State.WAIT }, mostSeconds: 120);
        // Stops the pupil, who would otherwise play on while the card opens.
        pupil.mostActs = 0;
        BattleInjection.current!.ShowHeroInfo(SceneManager.Match!.team2.aliveUnits.First(), Alignment.Center);
        game.RunUntil(() => game.Stage.world.scenes.Find<HeroShortInfoView>() is { state: State.Opened });
        // The card must not have ended the lesson.
        Assert.True(game.Services.Require<ITutorial>().isRunning);
    }

    /// <summary>She wants a way to be drawn. He clicks on its cells, on others, and on the buttons.</summary>
    [Fact]
    public void Who_does_something_else_is_told_again_what_the_lesson_asks_for()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        ControlPlayerOverride control = ReachTask(game, AvailableActionsHelper.Action.CELL_TAP);
        SceneManager scene = SceneManager.Running;
        IntVector2 from = scene.context.activeUnit!.pos;
        // The hero's own cell, the first and last cell of the way, a cell next to the hero, the
        // button that ends the turn, and a spell. Since the way has to be drawn, even a click on
        // its right cells is wrong. All places are worked out before the first click.
        foreach (
            Vector2 place in (Vector2[])
                [
                    PlaceOf(scene, from),
                    PlaceOf(scene, control.allowedMovePath![0]),
                    PlaceOf(scene, control.allowedMovePath[^1]),
                    PlaceOf(scene, from + new IntVector2(0, -1)),
                    scene.uiGameHud.turnEndButton.sceneObject.rectangle.worldMiddle,
                    scene.uiGameHud.playerTeam.GetSpellView(scene.context.activeUnit.spells[0])!.input.sceneObject.rectangle.worldMiddle,
                ]
        )
            AssertAnswered(game, () => game.Stage.Click(place), $"a click at {place}");
        AssertAnswered(game, () => game.Stage.Hold(PlaceOf(scene, from), seconds: 2), "a slow press");
        // None of it may have moved her.
        Assert.Equal(from, scene.context.activeUnit.pos);
    }

    /// <summary>He draws only half of the way, draws it backwards, or lets go beside the field. None of them leads her anywhere.</summary>
    [Fact]
    public void Who_draws_another_way_than_the_lesson_asks_for_is_told_again()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        IReadOnlyList<IntVector2> way = ReachTask(game, AvailableActionsHelper.Action.CELL_TAP).allowedMovePath!;
        SceneManager scene = SceneManager.Running;
        BigTutorPopup speaker = game.Stage.world.scenes.Find<BigTutorPopup>()!;
        IntVector2 from = scene.context.activeUnit!.pos;
        // Kept to tell the lesson's own words from a special hint.
        string asked = speaker.textField.text;
        Draw(PlaceOf(scene, from), PlaceOf(scene, way[0]));
        Draw(PlaceOf(scene, from), new(640, 700));
        Assert.Equal(asked, speaker.textField.text);
        // Drawing from the far end to the hero gets words of its own. The ordinary mistake after
        // it has to bring the first words back, so the hint doesn't stick.
        Draw(PlaceOf(scene, way[^1]), PlaceOf(scene, from));
        Assert.NotEqual(asked, speaker.textField.text);
        Draw(PlaceOf(scene, from), PlaceOf(scene, way[0]));
        Assert.Equal(asked, speaker.textField.text);
        Assert.Equal(from, scene.context.activeUnit.pos);

        // Each way also has to make the speaker's words leap, whether or not they change.
        void Draw(Vector2 begin, Vector2 end) => AssertAnswered(game, () => game.Stage.Drag(begin, end), $"a way from {begin} to {end}");
    }

    /// <summary>After three lessons of drawing, many draw the spell too, or hold the one whom it shall hit.</summary>
    [Fact]
    public void Who_drags_the_spell_that_he_is_to_click_is_told_again()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        ReachTask(game, AvailableActionsHelper.Action.SPELL_TAP);
        SceneManager scene = SceneManager.Running;
        Unit unit = scene.context.activeUnit!;
        // The lesson lists the spells it allows, and the first of them is taken as the one it asks
        // for.
        Spell spell = unit.GetSpellById(GameService.AvailableActionsHelper.spells[0])!;
        Vector2 hero = PlaceOf(scene, unit.pos),
            enemy = PlaceOf(scene, scene.match.team2.units[0].pos),
            button = scene.uiGameHud.playerTeam.GetSpellView(spell)!.input.sceneObject.rectangle.worldMiddle;
        AssertAnswered(game, () => game.Stage.Drag(button, enemy), "the dragged spell");
        AssertAnswered(game, () => game.Stage.Drag(hero, enemy), "a drawn way");
        AssertAnswered(game, () => game.Stage.Hold(enemy, 1), "a slow press");
    }

    /// <summary>The lesson's hand points at the button, and many click it before the mouse has rested there.</summary>
    [Fact]
    public void Who_clicks_the_spell_that_he_is_to_point_at_reads_about_it_too()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        ReachTask(game, AvailableActionsHelper.Action.SPELL_HOLD);
        SceneManager scene = SceneManager.Running;
        bool isTold = false;
        // Subscribed before the click, or an event raised at once would be missed.
        scene.status.SpellHoldActionStartedEvent += _ => isTold = true;
        Unit unit = scene.context.activeUnit!;
        Spell spell = unit.GetSpellById(GameService.AvailableActionsHelper.spells[0])!;
        game.Stage.Click(scene.uiGameHud.playerTeam.GetSpellView(spell)!.input.sceneObject.rectangle.worldMiddle);
        game.RunUntil(() => isTold, mostSeconds: 2);
    }

    [Fact]
    public void Developers_skip_it()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path, isDevelopment: true);
        UiBattleTutorialSkipCheat skip = game.Stage.world.scenes.Find<UiBattleTutorialSkipCheat>()!;
        game.Stage.Click(skip._button.rectangle.worldMiddle);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Comics, isLoading: false });
        // Skipping confirms the tutorial just as winning does, and leaves a mark of its own
        // besides.
        Assert.Equal((1, 1), (game.Preferences.GetInt("TUTCOMP_CONFIRM"), game.Preferences.GetInt("TUTCOMP_SKIP")));
    }

    [Fact]
    public void Who_loses_it_hears_the_story_all_the_same_and_begins_with_it_the_next_time()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        End(game, SceneManager.Match!.team2);
        Assert.Equal(0, game.Preferences.GetInt("TUTCOMP_CONFIRM"));
        // The second game opens the same folder, so the first has to let go of it now. The using
        // disposes the game once more at the end, so Dispose has to bear a second call.
        game.Dispose();

        using GameStage again = new(folder.path);
        again.SkipLogos();
        // The first loaded regime other than None is the one that the start has chosen.
        again.RunUntil(() => again.Runner is { currentRegime: not GameRegime.None, isLoading: false });
        Assert.Equal(GameRegime.Battle, again.Runner.currentRegime);
    }

    [Fact]
    public void Who_wins_it_hears_the_story_and_need_not_repeat_either()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        End(game, SceneManager.Match!.team1);
        Assert.Equal(1, game.Preferences.GetInt("TUTCOMP_CONFIRM"));
        game.Run(1);
        // A loading screen that stayed would cover the story.
        Assert.False(game.Services.Require<IProgressView>().isShown);
        game.Dispose(); // in the midst of the story

        using GameStage again = new(folder.path);
        again.SkipLogos();
        again.RunUntil(() => again.Runner is { currentRegime: not GameRegime.None, isLoading: false });
        // The story was broken off, yet the city opens: after a victory neither battle nor story
        // is asked for again.
        Assert.Equal(GameRegime.CityBuilder, again.Runner.currentRegime);
    }

    [Fact]
    public void Who_beats_the_last_enemy_has_won_it_though_that_one_still_speaks()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        SceneManager scene = SceneManager.Running;
        List<int> won = [];
        // Walks over a copy, so a death may change the team's list meanwhile.
        foreach (Unit enemy in scene.match.team2.units.ToArray())
        {
            enemy.hp = 0;
            GameService.GameControl.RegisterDeath(scene.context, enemy, scene.match.team1.units[0]);
            won.Add(game.Preferences.GetInt("TUTCOMP_CONFIRM"));
        }
        // There are two enemies. The first death leaves the tutorial unconfirmed, and the second
        // confirms it within the same call: no frame runs in between, so nothing waits for the
        // last speech.
        Assert.Equal([0, 1], won);
    }

    /// <summary>Whoever helps a player can ask for it, for one start.</summary>
    [Fact]
    public void The_older_field_has_a_lesson_too_and_is_then_the_players()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path, wantsOlderField: true);
        _ = new LessonPupil(game.Stage) { secondsToRead = .2f };
        // The older field's lesson is over once the player has the control and the input is open.
        game.RunUntil(() => SceneManager.Context is { control: ControlPlayer } && SceneManager.UiGameHud!.InputEnabled, mostSeconds: 60);
        Assert.Equal("tutorial_final", SceneManager.Running.match.ground.mapName);
        Assert.DoesNotContain("OLDER_FIRST_BATTLE", game.Services.Require<ITutorial>().scenariosIds);
    }

    [Fact]
    public void A_beaten_beginner_gets_up_again_as_often_as_it_takes()
    {
        using FreshFolder folder = new();
        using GameStage game = Begin(folder.path);
        _ = new LessonPupil(game.Stage) { secondsToRead = .2f };
        game.RunUntil(() => !game.Services.Require<ITutorial>().scenariosIds.Contains("Battle_Tutor"), mostSeconds: 120);
        // Two defeats, since getting up once would not show that it works again.
        for (int defeat = 0; defeat < 2; defeat++)
        {
            game.RunUntil(() =>
                SceneManager.Running.context is { activeUnit: { } unit, control: ControlPlayer }
                && unit.team == SceneManager.Running.match.team1
                && SceneManager.UiGameHud!.InputEnabled
            );
            Team beaten = SceneManager.Running.match.team1;
            foreach (Unit unit in beaten.units.ToArray())
            {
                unit.hp = 0;
                SceneManager.Running.context.SetUnitDead(unit);
            }
            // The team is down, and ending the turn lets the battle go on and deal with that.
            SceneManager.UiGameHud!.TurnEndInstant();
            game.RunUntil(() => beaten.aliveUnits.Count() == 3);
            // The defeat must not have been counted as the enemy's victory.
            Assert.Null(SceneManager.Running.context.winner);
        }
    }

    /// <summary>This long test only runs when it is asked for: ./test -explicit only -method "*wild_clicks*"</summary>
    [Fact(Explicit = true)]
    public void Ten_thousand_wild_clicks_leave_a_battle_that_can_be_finished()
    {
        int clicks = 0;
        while (clicks < 10_000)
        {
            using FreshFolder folder = new();
            using GameStage game = Begin(folder.path);
            WildPlayer wild = new(game, random);
            // Each battle gets 50 to 1,499 clicks, as the upper bound of Next is left out. The
            // total is checked between battles, so it may pass 10,000, but stays below 11,500.
            int most = clicks + random.Next(50, 1500);
            while (clicks < most && game.Runner is { currentRegime: GameRegime.Battle, isLoading: false })
            {
                wild.Click();
                clicks++;
            }
            game.Run(1);
            // A wild click may have left a question open, and the pupil could not play on behind
            // it.
            if (game.Stage.FindButtons("ui/ID_NO").Any())
                game.Click("ui/ID_NO");
            _ = new LessonPupil(game.Stage) { secondsToRead = .2f };
            // Leaving the battle counts as finishing it, and so does a tutorial service that is
            // gone: null is not true.
            game.RunUntil(
                () =>
                    game.Runner.currentRegime != GameRegime.Battle
                    || game.Services.Get<ITutorial>()?.scenariosIds.Contains("Battle_Tutor") != true,
                mostSeconds: 200
            );
        }
    }

    /// <summary>Ends the battle, and waits for the story.</summary>
    internal static void End(GameStage game, Team winner)
    {
        // The winner has to be set before the turn ends, since the end of the turn is what carries
        // the battle on to its close.
        SceneManager.Context!.winner = winner;
        SceneManager.UiGameHud!.TurnEndInstant();
        game.RunUntil(() =>
        {
            // Clicks on what the battle shows at its end, but stops as soon as the scene is gone,
            // so that no click falls into the story.
            if (SceneManager.Get is not null)
                game.Stage.Click(new(640, 360));
            return game.Stage.world.scenes.Find<ComicsView>() is { state: State.Opened };
        });
    }

    private static GameStage Begin(string folder, bool isDevelopment = false, bool wantsOlderField = false)
    {
        GameStage game = new(folder, isDevelopment: isDevelopment, before: preferences =>
        {
            preferences.SetInt("GLANG_SELECTED", 1);
            preferences.SetText("LGSSID", "00-00");
            // Both keys are needed: without the override the start sets OLD_TUTORIAL back to 0.
            if (wantsOlderField)
                foreach (string key in (string[])["OVERRIDE_TUTORIAL", "OLD_TUTORIAL"])
                    preferences.SetInt(key, 1);
        });
        game.SkipLogos();
        // A service that isn't there yet gives null, which is not true, so the wait goes on until
        // lessons are listed and loading is over.
        game.RunUntil(() => game.Services.Get<ITutorial>()?.scenariosIds.Any() == true && !game.Runner.isLoading);
        return game;
    }

    /// <summary>Lets a pupil do all that is asked until the lesson waits for this action, and then stops him.</summary>
    private static ControlPlayerOverride ReachTask(GameStage game, AvailableActionsHelper.Action action)
    {
        LessonPupil pupil = new(game.Stage) { secondsToRead = .2f };
        ControlPlayerOverride? control = null;
        game.RunUntil(
            () =>
            {
                // Any other control gives null here, and the wait goes on. When it ends the
                // control is therefore set, which is why it can be returned without a check.
                control = SceneManager.Context?.control as ControlPlayerOverride;
                // Waiting alone is not enough: the lesson must also have enabled this very action.
                return control is { state: ControlPlayer.State.WAIT } && !GameService.AvailableActionsHelper.IsDisabled(action);
            },
            mostSeconds: 120
        );
        pupil.mostActs = 0;
        game.Run(2); // he may have begun something that is answered
        return control!;
    }

    /// <summary>The speaker's words leap up when somebody does something else than they ask.</summary>
    private static void AssertAnswered(GameStage game, Action act, string what)
    {
        Transform words = game.Stage.world.scenes.Find<BigTutorPopup>()!.root;
        // The words have to be at rest, or the leap of an earlier mistake would pass for an answer
        // to this one. The second at the end of the method lets them settle for the next call.
        Assert.Equal(1, words.localScale.Y);
        act();
        // Measured early in the leap: after a twentieth of a second the words must stand more than
        // 5% taller.
        game.Run(.05f);
        Assert.True(words.localScale.Y > 1.05f, $"Nothing answers {what}.");
        game.Run(1);
    }

    private static Vector2 PlaceOf(SceneManager scene, IntVector2 cell)
    {
        // Goes from the cell to its place in the world and through the camera to the screen. A
        // place holds only as long as the camera stays, so measure it shortly before use.
        Vector3 at = scene.groundView.GetCellView(cell)!.tokenRoot.transform.position;
        return scene.gameCamera.sceneCamera.WorldToScreen(new(at.X, at.Y));
    }
}
