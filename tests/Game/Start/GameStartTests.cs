/*
 * Plays the start of the game as a player sees it, from the logos to the town, on a GameStage in a
 * fresh folder. Two tests look at single details: how the logos end, and which UIManager stays the
 * main one beside the frame counter. The last walks the whole way, where each step relies on the
 * screen that the one before it has opened.
 */
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Hud.Widgets;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Lessons.Messages;

namespace Viruzurive.Tests.Game.Start;

public sealed class GameStartTests
{
    [Theory]
    [InlineData("", 2)]
    [InlineData("tap", 0)]
    [InlineData("key", 0)]
    public void The_logos_follow_each_other_unless_the_player_goes_past_them(string does, double seconds)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path);
        Splash splash = game.Stage.world.scenes.Find<Splash>()!;
        List<(double, string)> seen = [];
        // Rounding hides the exact frame: a tap or key after .2 seconds ends the logos at a time
        // that counts as 0, while untouched logos end near 2. Two entries would mean that the
        // logos completed twice.
        splash.OnCompleted += _ => seen.Add((Math.Round(game.Stage.world.time.now), splash.spriteRenderer.sprite!.name));
        game.Stage.Run(.2f);
        if (does == "tap")
            game.Stage.Click(new(5, 5));
        if (does == "key")
            game.Stage.Press(Key.Escape);
        game.Stage.Run(2);
        Assert.Equal([(seconds, "game")], seen);
        Assert.Single(game.Stage.FindButtons("ui/ID_OK")); // the choice of a language hasn't heard the key
    }

    [Fact]
    public void The_bar_that_counts_frames_leaves_the_windows_to_their_manager()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path);
        new FPSDisplayTemplate().Instantiate();
        game.Stage.Run(.2f);
        Assert.Same(game.Services.Require<UIManager>(), UIManager.main);
    }

    [Fact]
    public void A_new_player_chooses_a_language_and_a_new_game_wins_the_first_battle_and_arrives()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path);
        game.SkipLogos();
        game.RunUntil(() => game.Stage.FindButtons("settings/ID_ru_NAME").Any());
        // Click waits up to 20 seconds for its button, so the clicks that follow need no waits
        // between them.
        game.Click("settings/ID_ru_NAME");
        game.Click("ui/ID_OK");
        game.Click("remote_saves/ID_CONTINUE_NEW");
        // Context may still be null while the battle loads, and then the wait goes on. Match is
        // read only after a unit is active.
        game.RunUntil(() => SceneManager.Context?.activeUnit is not null);
        FirstBattleTests.End(game, SceneManager.Match!.team1);
        game.Run(1);
        game.Click("tutorial/ID_SKIP");
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });

        Assert.Equal("ru", game.Services.Require<Viruzurive.Common.Texts.ITextTable>().language);
        // Waits until Osbert welcomes the new mayor.
        game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is TextWithImageTutorialPopup);
        Assert.False(game.Services.Require<IProgressView>().isShown);
        Assert.Null(game.Stage.world.scenes.Find<Splash>());
        Assert.NotNull(game.Services.Get<ITasksScheduler>());
        Assert.NotNull(TooltipWidget.current); // without it nothing that is held explains itself
    }
}
