/*
 * Plays three turns with the AI off and checks that the interface shows the unit whose turn it is,
 * on whichever side it stands.
 */
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.BattleScene.Controls;

namespace Viruzurive.Tests.Game.BattleScene;

public sealed class HotSeatTests
{
    [Fact]
    public void Who_plays_both_sides_sees_whose_turn_it_is()
    {
        using BattleStage battle = new(new() { levelName = "meadow_ford", player = ["WREN"], enemy = ["POACHER"], disableAI = true });
        SceneContext context = battle.Scene.context;
        HashSet<string> led = [];
        // With one unit on each side, the third turn returns to a name already seen, so the set
        // ends with two.
        for (int turns = 0; turns < 3; turns++)
        {
            battle.RunUntil(() => context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
            battle.Run(1);
            Assert.Same(context.activeUnit, battle.Scene.uiGameHud.playerTeam.activeUnit);
            led.Add(context.activeUnit!.name);
            battle.Scene.uiGameHud.TurnEndInstant();
            battle.Run(1);
        }
        Assert.Equal(2, led.Count);
    }
}
