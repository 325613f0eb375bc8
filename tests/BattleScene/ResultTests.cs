/*
 * Plays the end of a won battle on a stage and checks what the player sees and when he may leave.
 * Each test gets its stage from Begin, which leaves the battle unbegun. All but the last then
 * start a WinSequence for team1 by hand, so no fighting is needed. They let time pass with Run and
 * RunUntil, tap with Drag, and read the alphas and active flags of the banners and the result
 * popup. The injection handed to Begin chooses the case, such as experience won or a victory
 * refused.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Hud.Results;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.BattleScene;

/// <summary>From the last blow until the player leaves.</summary>
public sealed class ResultTests
{
    private static readonly Vector2 anywhere = new(300, 300);

    /// <summary>
    /// At .4 seconds the result is still building up, so one click is spent on completing it. At 15
    /// seconds it is complete by itself, and the same click would already leave. Both cases must
    /// end in the same picture, with one more click needed.
    /// </summary>
    [Theory]
    [InlineData(.4f)] // while the heads appear
    [InlineData(15)] // when all is there
    public void Once_the_victory_has_been_announced_the_first_click_shows_all_and_the_second_leads_home(float seconds)
    {
        bool hasLeft = false;
        using BattleStage battle = Begin(new Learned { left = () => hasLeft = true });
        UiVictoryPopup result = battle.Scene.uiManager.Notification.victoryPopup;
        new WinSequence(battle.Scene.match.team1).Start();
        battle.Run(4, frame: .05f);
        battle.Drag(anywhere);
        battle.Run(seconds, frame: .05f);
        if (seconds < 10)
        {
            Assert.Equal(0, result.notes.alpha);
            battle.Drag(anywhere);
            battle.Run(4, frame: .05f);
        }
        Assert.Equal((false, 1), (hasLeft, result.notes.alpha));
        Assert.All(result.iconsRoot.FindAll<CanvasGroup>(), hero => Assert.Equal(1, hero.alpha));
        Assert.Equal((true, true), (result.victory.active, result.dusk.active)); // the winners stay
        battle.Drag(anywhere);
        battle.Run(1);
        Assert.True(hasLeft);
    }

    [Fact]
    public void Whoever_goes_on_clicking_still_sees_what_he_has_got()
    {
        double seen = 0;
        bool hasLeft = false;
        using BattleStage battle = Begin(new Learned { left = () => hasLeft = true });
        UiVictoryPopup result = battle.Scene.uiManager.Notification.victoryPopup;
        new WinSequence(battle.Scene.match.team1).Start();
        // A click every .2 seconds, for 20 seconds at most, so a result that can't be left ends
        // the loop and fails below.
        for (int i = 0; i < 100 && !hasLeft; i++)
        {
            battle.Drag(anywhere);
            battle.Run(.2f, frame: .05f);
            // Each pass in which the notes are fully visible counts as .2 seconds. Two to ten such
            // passes satisfy the range below: long enough to be seen, but not so long that the
            // clicks seem ignored.
            seen += result.notes.alpha == 1 ? .2 : 0;
        }
        Assert.True(hasLeft);
        Assert.InRange(seen, .4, 2);
    }

    /// <summary>The player reads what one hero has learned while its sound is heard. Only then comes the next.</summary>
    [Fact]
    public void The_heroes_experience_comes_one_after_the_other()
    {
        const float frame = .05f;
        using BattleStage battle = Begin(new Learned());
        NotificationHelper banners = battle.Scene.uiManager.Notification;
        new WinSequence(battle.Scene.match.team1).Start();
        battle.RunUntil(() => banners.victory.canvasGroup.interactable);
        battle.Run(1);
        battle.Drag(anywhere);
        Label[] labels = [];
        // Begin sends two heroes, so two labels are expected. They must be caught here, since
        // Scale reads this array from now on.
        battle.RunUntil(() => (labels = [.. banners.victoryPopup.experienceLabelsTopLayer.sceneObject.FindAll<Label>()]).Length == 2);
        battle.RunUntil(() => Scale(0) > 0);
        float grown = 0,
            next = 0;
        for (float passed = frame; passed < 2; passed += frame)
        {
            // The sums below add a whole frame per pass, so they are right only if this call moves
            // the clock by one step of that length.
            battle.Run(frame / 2, frame);
            // Counts the time until the first label has its full size, while the next line counts
            // how long the second stays at zero. Twelve such passes make .6 seconds, within both
            // ranges.
            grown += Scale(0) == 1 ? 0 : frame;
            next += Scale(1) == 0 ? frame : 0;
        }
        Assert.InRange(grown, .5f, .8f);
        Assert.InRange(next, .5f, .8f); // as long as its sound

        float Scale(int label) => labels[label].transform.localScale.X;
    }

    /// <summary>The result is shown even when nothing was won, as after the first battle of all.</summary>
    [Fact]
    public void A_victory_keeps_its_sign_until_the_player_goes_on_to_the_result()
    {
        bool hasLeft = false;
        using BattleStage battle = Begin(new DefaultBattleInjection { left = () => hasLeft = true });
        NotificationHelper banners = battle.Scene.uiManager.Notification;
        CanvasGroup result = banners.victoryPopup.Get<CanvasGroup>();
        new WinSequence(battle.Scene.match.team1).Start();
        battle.Run(1, frame: .05f);
        Assert.Equal(1, banners.victory.canvasGroup.alpha);
        // Fifteen seconds without a click show that the sign doesn't go by itself.
        battle.Run(15, frame: .05f);
        Assert.Equal((1, true, 0), (banners.victory.canvasGroup.alpha, banners.victory.tapToCloseGo.active, result.alpha));
        battle.Drag(anywhere);
        battle.Run(5, frame: .05f);
        Assert.Equal((0, 1, false), (banners.victory.canvasGroup.alpha, result.alpha, hasLeft));
        battle.Drag(anywhere);
        battle.Run(1);
        Assert.True(hasLeft);
    }

    [Fact]
    public void The_game_asks_for_a_rating_a_moment_after_the_victorys_sign()
    {
        using BattleStage battle = Begin(new Rated());
        Asked asked = new();
        // Must be registered before the sequence starts, so that the request for a rating ends up
        // in this recorder.
        BattleInjection.current!.ServicesProvider!.Register(asked, GameData.Battle);
        NotificationHelper banners = battle.Scene.uiManager.Notification;
        new WinSequence(battle.Scene.match.team1).Start();
        battle.RunUntil(() => banners.victory.canvasGroup.interactable);
        // Nothing may be asked .9 seconds after the sign takes clicks, and exactly one request
        // must be there at 1.3.
        battle.Run(.9f);
        Assert.Empty(asked.why);
        battle.Run(.4f);
        Assert.Equal([(RateMeReason.Win, "won")], asked.why);
    }

    [Fact]
    public void The_key_that_closes_a_window_over_the_victorys_sign_leaves_the_sign()
    {
        using BattleStage battle = Begin(new DefaultBattleInjection());
        NotificationHelper banners = battle.Scene.uiManager.Notification;
        new WinSequence(battle.Scene.match.team1).Start();
        battle.RunUntil(() => banners.victory.canvasGroup.interactable);
        battle.Run(1);
        SampleWidget window = SampleWidget.Make(UIManager.main.transform, "Window", []);
        window.Open();
        battle.Run(1);
        // The numbers are the sign's expected alpha after each press. The first Escape closes the
        // window and leaves the sign at 1, the second finds the window closed already and takes
        // the sign to 0.
        foreach (int above in (int[])[1, 0])
        {
            battle.Stage.Press(Key.Escape);
            battle.Run(1);
            Assert.Equal((State.Closed, above), (window.state, banners.victory.canvasGroup.alpha));
        }
    }

    [Fact]
    public void A_victory_that_the_server_refuses_is_told_as_a_defeat()
    {
        using BattleStage battle = Begin(new Refused());
        UiVictoryPopup result = battle.Scene.uiManager.Notification.victoryPopup;
        new WinSequence(battle.Scene.match.team1).Start();
        // The sequence started is that of a win, but Refused answers false, and so the sign of
        // defeat comes up instead.
        battle.RunUntil(() => battle.Scene.uiManager.Notification.defeat.canvasGroup.alpha == 1);
        battle.Run(5);
        battle.Drag(anywhere);
        battle.RunUntil(() => result.Get<CanvasGroup>().alpha == 1);
        Assert.Equal((false, true, false), (result.victory.active, result.defeat.active, result.dusk.active));
        Assert.Equal(0, battle.Scene.uiManager.Notification.victory.canvasGroup.alpha);
    }

    [Fact]
    public void The_last_one_to_fall_is_named_before_the_result()
    {
        using BattleStage battle = Begin(new DefaultBattleInjection());
        SceneManager scene = battle.Scene;
        Unit striker = scene.match.team1.units[0],
            last = scene.match.team2.units[0];
        // One health point, a strongly negative evade modifier and a neighbouring cell let the
        // single cast below end the battle, as he is the only enemy.
        last.SetPos(striker.pos + new IntVector2(1, 0));
        (last.hp, last.lastEvadeModifier, striker.air) = (1, -1000, 9);
        scene.context.SetActiveUnit(striker);
        ControlPlayer player = new(scene);
        scene.context.ActivateControl(player);
        battle.Run(1);
        player.StartSpell(striker, striker.spells.First(static spell => spell.id == "WREN_TWIN_CUT"), last.cell);

        NotificationShort banner = scene.uiManager.Notification.@short;
        // Stops while the banner holds the screen, because the win must still be unprocessed at
        // that moment.
        battle.RunUntil(() => banner.isLocked);
        Assert.StartsWith(Localization.Loc("ui/notify_enemy_unit_dead"), banner.text.text);
        Assert.False(scene.match.winProcessed);
        battle.RunUntil(() => scene.match.winProcessed);
    }

    private static BattleStage Begin(DefaultBattleInjection injection) =>
        new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN", "ALDOUS"],
                enemy = ["VILLAGE_GUARD"],
            },
            injection,
            starts: false
        );

    /// <summary>
    /// Every hero gains 7 experience, which gives the result something to show. Internal, since
    /// StoryTests needs the same rewards.
    /// </summary>
    internal sealed class Learned : DefaultBattleInjection
    {
        public override int GetExperience(string heroId) => 7;
    }

    private sealed class Rated : DefaultBattleInjection
    {
        public override bool canBeRatedAfterBattle => true;
        public override string rateMeParameters => "won";
    }

    private sealed class Asked : IRateMeController
    {
        public List<(RateMeReason, string)> why { get; } = [];

        public void TryShow(RateMeReason reason, string parameters) => why.Add((reason, parameters));

        public void ForceShow() { }

        public void Reset() { }
    }

    private sealed class Refused : DefaultBattleInjection
    {
        public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback) => resultAppliedCallback(false);
    }
}
