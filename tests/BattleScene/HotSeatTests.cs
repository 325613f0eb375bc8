/*
 * Plays battles in which people lead both sides, and checks that the HUD and the turn end button
 * keep up with the change of turns. Both tests wait for WAIT, end the turn and go round three
 * times, so the turn passes to the other side and back again.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Engine.Input;

namespace Viruzurive.Tests.BattleScene;

public sealed class HotSeatTests
{
    [Fact]
    public void Who_plays_both_sides_sees_whose_turn_it_is()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER"],
                disableAI = true,
            }
        );
        SceneContext context = battle.Scene.context;
        HashSet<string> led = [];
        for (int turns = 0; turns < 3; turns++)
        {
            battle.RunUntil(() => context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
            battle.Run(1);
            Assert.Same(context.activeUnit, battle.Scene.uiGameHud.playerTeam.activeUnit);
            led.Add(context.activeUnit!.name);
            battle.Scene.uiGameHud.TurnEndInstant();
            battle.Run(1);
        }
        // Three turns with exactly two names show that the turn has changed sides.
        Assert.Equal(2, led.Count);
    }

    /// <summary>People play both sides, so one player's turn follows directly on the other's, with no computer turn in between.</summary>
    [Fact]
    public void No_press_while_the_turn_changes_takes_the_next_one()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER"],
                disableAI = true,
            }
        );
        SceneContext context = battle.Scene.context;
        Button button = battle.Scene.uiGameHud.turnEndButton.Get<Button>();
        for (int turns = 0; turns < 3; turns++)
        {
            battle.RunUntil(() => context.control is ControlPlayer { state: ControlPlayer.State.WAIT } && button.interactable);
            // Taken while the button can be used, so that all later presses hit the same spot.
            Vector2 place = button.rectangle.worldMiddle;
            Unit unit = context.activeUnit!;
            int turn = context.turn;
            // With nothing left to spend, the turn ends without a press, as the next wait
            // requires. The spell book is emptied too if the team has one.
            foreach (Unit spent in unit.team.spellBook is { } book ? [unit, book] : (Unit[])[unit])
                spent.move = spent.fire = spent.air = spent.earth = spent.water = 0;
            battle.RunUntil(() => context.control is not ControlPlayer { state: ControlPlayer.State.WAIT });

            // Whoever presses the button just then doesn't end the turn of the other player.
            for (int presses = 0; presses < 3; presses++)
                battle.Drag(place);
            battle.RunUntil(() => context.control is ControlPlayer { state: ControlPlayer.State.WAIT } && context.turn > turn);
            battle.Run(.5f);
            // If the turn was 4, it must be 5 now. A press that reached the next player would have
            // made it 6.
            Assert.Equal(turn + 1, context.turn);
            Assert.NotNull(context.control);

            // Now that the other player is waiting, one press on the same spot has to count,
            // within ten seconds.
            battle.Drag(place);
            battle.RunUntil(() => context.turn > turn + 1, mostSeconds: 10);
        }
    }
}
