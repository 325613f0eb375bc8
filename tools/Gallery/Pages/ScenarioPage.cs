using Viruzurive.Engine.Stages;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.BattleScene.Controls;
using Viruzurive.Game.BattleScene.Flow;

namespace Viruzurive.Gallery.Pages;

/// <summary>The first turn of the scenario, as the player finds it.</summary>
public sealed class ScenarioPage : GamePage
{
    public override string name => "scenario";

    protected override void Play(Stage stage)
    {
        GameFlow.Instance!.StartBattle("meadow_ford");
        RunUntil(stage, () => SceneManager.Context?.control is ControlPlayer { state: ControlPlayer.State.WAIT });
    }
}
