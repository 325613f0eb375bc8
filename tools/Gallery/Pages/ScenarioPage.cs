using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Gallery.Pages;

/// <summary>The menu's scenario from its first moment, with all that the game brings into a battle.</summary>
public sealed class ScenarioPage : GamePage
{
    public override string name => "scenario";
    protected override bool isInMenu => true;
    public override float seconds => 14;

    protected override void Play(Stage stage)
    {
        GameFlow.Instance!.StartBattle("meadow_ford");
        RunUntil(stage, () => SceneManager.Context?.activeUnit is not null && !GameFlow.Instance!.isLoading);
    }
}
