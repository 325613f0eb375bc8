using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Pause;
using Viruzurive.Engine.Input;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.BattleScene;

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
        Assert.True(Viruzurive.Battle.Rules.Doors.GameService.GameControl.FastMove);

        // The way to the zoom and back, by the back key, holds the battle all along.
        game.Click("settings/ID_ZOOM_CHANGE");
        WaitFor<ZoomSettingsView>();
        Assert.True(isHeld);
        game.Stage.Press(Key.Escape);
        WaitFor<PauseView>();
        Assert.True(isHeld);

        // One key closes one thing: the pause that it closes doesn't open again. A pointer that rests over a fighter would show his card.
        game.Stage.Move(new(1, 1));
        game.Stage.Press(Key.Escape);
        game.Run(1);
        Assert.Null(Top());
        // The talk of the first round may hold the battle now.
        game.RunUntil(() => !isHeld, mostSeconds: 60);

        game.RunUntil(() => SceneManager.Context?.control is not null);
        game.Stage.Press(Key.Escape);
        WaitFor<PauseView>();
        game.Click("settings/ID_SURRENDER");
        game.Click("ui/ID_YES");
        game.RunUntil(() => SceneManager.Get is null);

        void WaitFor<T>() => game.RunUntil(() => Top() is T { } && ((IWidgetsStatusProvider)UIManager.main).IsWidgetOpened(typeof(T).Name));
    }

    private static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;
}
