using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Tools;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>The developers' view of the AI's decisions, stopped after each step.</summary>
public sealed class AiOverlayPage : BotBattlePage
{
    public override string name => "ai-overlay";
    public override float seconds => 2;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        scene.sceneObject.Add(new GameCheats { scene = scene });
        stage.RunUntil(() => scene.context.control is ControlAi, mostSeconds: 60);
        stage.Press(Key.A);
        // The first switch opens the overlay, the second one makes the AI stop after each step.
        foreach (int i in (int[])[0, 1])
            stage.world.scenes.Find<AiDebugPanels>()!.sceneObject.FindAll<Toggle>().ElementAt(i).isOn = true;
        stage.RunUntil(
            () =>
            {
                AiDebugLayer.Instance!.TriggerNextNode();
                return AiDebugLayer.Instance.prevNode is not null;
            },
            mostSeconds: 120
        );
    }
}
