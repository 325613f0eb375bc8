using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Pause;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.BattleScene.Pause;

public sealed class PauseTests
{
    private static bool isHeld => SceneManager.Running.status.IsBattleLogicLocked;

    [Fact]
    public void The_battle_is_held_from_the_pause_to_its_end_and_can_be_given_up_there()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Click("ui/main_menu_scenario");
        game.RunUntil(() => SceneManager.Context?.control is ControlPlayer or ControlAi, mostSeconds: 60);

        game.Stage.Click(WindowStage.Middle(SceneManager.UiGameHud!.menuBtn));
        WaitFor<PauseView>();
        Assert.True(isHeld);
        PauseView pause = game.Stage.world.scenes.Find<PauseView>()!;
        game.Stage.Click(WindowStage.Middle(pause.fastMove.button));
        game.Stage.Click(WindowStage.Middle(pause.fastMove.button)); // a double click doesn't take back what it has switched
        Assert.True(Viruzurive.Battle.Rules.Doors.GameService.GameControl.FastMove);

        // The battle stays on hold while the player opens the zoom settings and returns with the back key.
        game.Click("settings/ID_ZOOM_CHANGE");
        WaitFor<ZoomSettingsView>();
        Assert.True(isHeld);
        game.Stage.Press(Key.Escape);
        WaitFor<PauseView>();
        Assert.True(isHeld);

        // One press of the key closes the pause and doesn't open it again. The pointer is moved away first, since it would show the card of
        // a fighter under it.
        game.Stage.Move(new(1, 1));
        game.Stage.Press(Key.Escape);
        game.Run(1);
        Assert.Null(Top());
        // The talk of the first round may hold the battle now, so the test waits until it is over.
        game.RunUntil(() => !isHeld, mostSeconds: 60);

        game.RunUntil(() => SceneManager.Context?.control is not null);
        game.Stage.Press(Key.Escape);
        WaitFor<PauseView>();
        game.Click("settings/ID_SURRENDER");
        game.Click("ui/ID_YES");
        game.RunUntil(() => SceneManager.Get is null);

        void WaitFor<T>() => game.RunUntil(() => Top() is T { } && ((IWidgetsStatusProvider)UIManager.main).IsWidgetOpened(typeof(T).Name));
    }

    /// <summary>
    /// An impatient player presses on while the window is still closing: s gives up, z sets the zoom, c goes on, y is sure, and at a dot
    /// all has come to rest.
    /// </summary>
    [Theory]
    [InlineData("s.y.")]
    [InlineData("s.ys.")]
    [InlineData("zs.y.")]
    [InlineData("cs.y.")]
    [InlineData("s.yz.")]
    public void Whoever_gives_up_has_done_so_whatever_else_he_presses(string presses)
    {
        using WindowStage game = new();
        PauseView view = game.Make<PauseView>("Metagame/UI/Widgets/PauseWidget");
        QuestionDialog question = game.Make<QuestionDialog>("Metagame/UI/Dialogs/QuestionDialog");
        PauseController pause = new(view, new PauseModel(new EmptyAudioPlayer(), new EmptyPreferences()));
        pause.SetQuestionDialog(question);
        GivenUp battle = new();
        BattleInjection.ForceSetCurrent(battle);
        try
        {
            pause.Show();
            game.Run(1);
            foreach (char press in presses)
            {
                while (question.state == State.Animated)
                    game.Run(.001f); // nobody presses through it
                if (press == 's')
                    view.OnSurrenderButtonClick();
                if (press == 'z')
                    view.OnZoomButtonClick();
                if (press == 'c')
                    view.Close();
                if (press == 'y')
                    question.OnDialogButtonClicked(accept: true);
                game.Run(press == '.' ? 1 : .04f);
            }
            Assert.Equal((1, State.Closed, State.Closed, false), (battle.Times, view.state, question.state, pause.isShown));
        }
        finally
        {
            BattleInjection.ForceSetCurrent(null);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_the_time_runs_on_the_window_says_so(bool hasLimit)
    {
        using WindowStage game = new();
        PauseView view = game.Make<PauseView>("Metagame/UI/Widgets/PauseWidget");
        BattleInjection.ForceSetCurrent(new GivenUp { hasLimit = hasLimit });
        try
        {
            new PauseController(view, new PauseModel(new EmptyAudioPlayer(), new EmptyPreferences())).Show();
            game.Run(1);
            Assert.Equal(hasLimit, view.warning.activeInHierarchy);
        }
        finally
        {
            BattleInjection.ForceSetCurrent(null);
        }
    }

    private static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;

    private sealed class GivenUp : DefaultBattleInjection
    {
        public int Times { get; private set; }
        public bool hasLimit { get; init; }
        public override bool turnTimeoutLimitMode => hasLimit;

        public override void InterruptBattle() => Times++;
    }
}
