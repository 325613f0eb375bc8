/*
 * Plays a battle of bots with the debug layer's brake on, presses the "NEXT STEP" button twelve
 * times and compares the layer's nodes before and after. With the first toggle off again, the same
 * battle must reach a winner without a press.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.BattleScene.Tools;

namespace Viruzurive.Tests.BattleScene.Tools;

public sealed class AiDebugTests
{
    [Fact]
    public void A_braked_bot_takes_one_step_for_each_press()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN:PVP"],
                enemy = ["RINGER:PVP"],
            },
            new BotsOnly()
        );
        AiDebugLayer layer = battle.Scene.groundView.sceneObject.Add(new AiDebugLayer { scene = battle.Scene });
        AiDebugLayer.SetActiveInstance(layer);
        Toggle[] switches = [.. battle.Stage.world.scenes.Find<AiDebugPanels>()!.sceneObject.FindAll<Toggle>(inactiveToo: true)];
        foreach (Toggle toggle in switches)
            toggle.isOn = true;
        Button next = battle
            .Stage.world.scenes.Find<AiDebugPanels>()!
            .sceneObject.FindAll<Button>()
            .Single(button => button.sceneObject.FindAll<Label>().Any(label => label.text == "NEXT STEP"));

        int records = 0;
        for (int i = 0; i < 12; i++)
        {
            // The wait lets the bots come to a stop at the brake, so that the node read next no
            // longer changes by itself.
            battle.Run(10);
            AiDebugNode? before = layer.curNode;
            next.clicked!();
            battle.Run(10);
            if (layer.curNode == before)
                continue; // a question leaves no record
            records++;
            // After one step from A to B, prevNode is A, the node read before the press. Had one
            // press let through B and then C, prevNode would be B and the check would fail.
            Assert.True(layer.prevNode is null || layer.prevNode == before, "It took more than one step.");
        }
        Assert.True(records > 3, $"Only {records} steps were shown.");

        // The AI must not wait for the "next step" button when the debug layer is hidden.
        switches[0].isOn = false;
        battle.RunUntil(() => battle.Scene.context.winner is not null, mostSeconds: 2000);
    }
}
