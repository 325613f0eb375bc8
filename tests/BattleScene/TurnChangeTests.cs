/*
 * Checks which presses of the turn end button count when one turn gives way to the next. The tests
 * lean on the order of turns: the teams alternate, and since the enemy has one unit for two slots,
 * two of the player's units follow each other directly once in a round. Each test assigns battle
 * first, as Scene, Context and IsWaiting read it; then AwaitTurnOf skips ahead to the wanted unit,
 * and the turn number shows whether a press ended anything.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Engine.Input;

namespace Viruzurive.Tests.BattleScene;

/// <summary>What passes from one turn to the next, and what stays.</summary>
public sealed class TurnChangeTests : IDisposable
{
    private static readonly LevelConfig level = new()
    {
        levelName = "meadow_ford",
        player = ["WREN", "MOREL"],
        enemy = ["POACHER"],
    };

    private BattleStage? battle;

    private SceneManager Scene => battle!.Scene;
    private SceneContext Context => Scene.context;
    private bool IsWaiting => Context.control is ControlPlayer { state: ControlPlayer.State.WAIT };

    /// <summary>The smaller team has nobody for every other turn, so that one of the player's units follows directly on the other.</summary>
    [Fact]
    public void No_press_meant_for_a_turn_that_ended_by_itself_ends_the_next_one()
    {
        battle = new(level);
        (Unit unit, Unit next) = AwaitTurnBeforeOwn();
        Button button = Scene.uiGameHud.turnEndButton.Get<Button>();
        battle.RunUntil(() => button.interactable);
        Vector2 place = button.rectangle.worldMiddle;
        int turn = Context.turn;
        // With nothing left to spend, the turn ends without a press; the wait below catches the
        // moment when the player has lost control.
        unit.move = unit.fire = unit.air = unit.earth = unit.water = 0;
        battle.RunUntil(() => !IsWaiting);

        // These presses fall between the turns, and the one after the wait comes half a second
        // into the new turn. None of them may end it, so the number has to stay at turn + 1.
        for (int presses = 0; presses < 3; presses++)
            battle.Drag(place);
        battle.RunUntil(() => IsWaiting && Context.turn > turn);
        battle.Run(.5f);
        battle.Drag(place);
        battle.Run(.5f);
        Assert.Equal((turn + 1, next), (Context.turn, Context.activeUnit));

        // A press made once the button is interactable again does count, which shows that the
        // button was held back only for a while.
        battle.RunUntil(() => button.interactable);
        battle.Drag(place);
        battle.RunUntil(() => Context.turn > turn + 1, mostSeconds: 10);
    }

    [Theory]
    [InlineData(.02f)]
    [InlineData(.6f)] // the game stalls as the next turn begins
    public void A_double_click_ends_one_turn_and_the_next_one_can_be_ended_soon_after(float frameSeconds)
    {
        battle = new(level);
        (Unit _, Unit next) = AwaitTurnBeforeOwn();
        Button button = Scene.uiGameHud.turnEndButton.Get<Button>();
        battle.RunUntil(() => button.interactable);
        Vector2 place = button.rectangle.worldMiddle;
        int turn = Context.turn;

        battle.Drag(place);
        battle.RunUntil(() => IsWaiting && Context.turn > turn);
        // Both halves are posted before the battle runs again, so the second click lands in the
        // first frame of the new turn. That frame lasts .02 or .6 seconds; the long one must not
        // use up the time in which presses are ignored.
        foreach (InputRecord half in (InputRecord[])[InputRecord.Press(place), InputRecord.Release(place)])
            battle.Stage.machine.input.Post(half);
        battle.Run(frameSeconds, frameSeconds);
        battle.Run(.2f);
        Assert.Equal((turn + 1, next, true), (Context.turn, Context.activeUnit, IsWaiting));

        battle.Run(.5f);
        battle.Drag(place);
        battle.RunUntil(() => Context.turn > turn + 1, mostSeconds: 10);
    }

    [Fact]
    public void After_an_enemys_turn_the_next_one_can_be_ended_at_once()
    {
        battle = new(level);
        Team ours = Scene.match.team1;
        // If the player starts, the order is ours[0], enemy, ours[1], nobody; otherwise it is
        // enemy, ours[0], nobody, ours[1]. In both cases the enemy comes right after the unit
        // chosen here.
        Unit last = Scene.match.startTeamId == ours.id ? ours.units[0] : ours.units[1];
        AwaitTurnOf(last);
        int turn = Context.turn;
        last.move = last.fire = last.air = last.earth = last.water = 0;
        // The enemy's turn is turn + 1, so the player's next one is turn + 2 or later. A tenth of
        // a second into it the button must already work, unlike after a turn of his own.
        battle.RunUntil(() => IsWaiting && Context.turn > turn + 1, mostSeconds: 60);
        battle.Run(.1f);
        Assert.True(Scene.uiGameHud.turnEndButton.Get<Button>().interactable);
    }

    [Fact]
    public void Without_the_computer_an_enemy_waits_for_the_player_whose_panel_keeps_his_own_unit()
    {
        battle = new(level with { disableAI = true });
        Unit enemy = Scene.match.team2.units[0];
        AwaitTurnOf(enemy);
        battle.Run(1);
        // The enemy is the active unit of the context, yet the panel must go on showing one of the
        // player's.
        Assert.True(Scene.uiGameHud.playerTeam.activeUnit!.team.isPlayers);

        IntVector2 from = enemy.pos;
        battle.Tap(from.GetNeighbours().First(Scene.match.ground.IsUnitPassable));
        battle.RunUntil(() => IsWaiting && !Scene.steps.isActing);
        Assert.NotEqual(from, enemy.pos);

        battle.Drag(Scene.uiGameHud.turnEndButton.sceneObject.rectangle.worldMiddle);
        battle.RunUntil(() => IsWaiting && Context.activeUnit!.team.isPlayers, mostSeconds: 10);
    }

    public void Dispose() => battle?.Dispose();

    /// <summary>Waits for a turn that another one of the player's follows.</summary>
    private (Unit unit, Unit next) AwaitTurnBeforeOwn()
    {
        // This is the opposite choice to the unit that an enemy follows: if the player starts,
        // ours[1] is followed by an empty slot and then by ours[0].
        Team ours = Scene.match.team1;
        (Unit unit, Unit next) = Scene.match.startTeamId == ours.id ? (ours.units[1], ours.units[0]) : (ours.units[0], ours.units[1]);
        AwaitTurnOf(unit);
        return (unit, next);
    }

    /// <summary>Ends the turns of all others who wait for the player.</summary>
    private void AwaitTurnOf(Unit unit) =>
        battle!.RunUntil(() =>
        {
            // The condition also acts: whenever it is asked and another unit is waiting, it ends
            // that unit's turn, so the battle moves on until the wanted one is up.
            if (IsWaiting && Context.activeUnit != unit)
                Scene.uiGameHud.TurnEndInstant();
            return IsWaiting && Context.activeUnit == unit;
        });
}
