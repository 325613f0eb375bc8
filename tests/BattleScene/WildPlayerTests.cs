/*
 * Throws random input at a battle of three against three and then checks that it can still be
 * played. Up to 250 acts, each followed by at most .6 seconds, are drawn from a seeded Random, so
 * a failing seed can be run again. After that the window gets a known size, and for up to eight
 * turns the battle must come back to a player who can act, or be over.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Engine.Input;

namespace Viruzurive.Tests.BattleScene;

public sealed class WildPlayerTests
{
    private static readonly LevelConfig level = new()
    {
        levelName = "broken_ice",
        player = ["VELL", "WREN", "CORVIN"],
        enemy = ["RAIDER", "WOLF_SHAMAN", "TRACKER"],
    };

    /// <summary>Clicks, drags that leave the window, keys and new sizes of the window, in any order and at any moment.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nothing_that_a_player_does_stops_the_battle(int seed)
    {
        Random chance = new(seed);
        using BattleStage battle = new(level);
        for (int i = 0; i < 250 && SceneManager.Context is { winner: null } context; i++)
        {
            // Every twentieth round the active unit, whichever side it is on, gets its magic
            // filled up, so that spells stay within reach of the random clicks.
            if (context.activeUnit is { } unit && i % 20 == 0)
                unit.fire = unit.air = unit.earth = unit.water = 9;
            Act(battle, chance);
            battle.Run((float)chance.NextDouble() * .6f);
        }
        battle.Stage.Resize(1280, 720);

        for (int turns = 0; turns < 8 && SceneManager.Context is { winner: null } context; turns++)
        {
            // The wait fails if neither comes within 200 seconds: the end of the battle, or the
            // player's turn with input enabled. An input left locked by the wild part would show
            // here.
            battle.RunUntil(
                () =>
                    SceneManager.Context is not { winner: null }
                    || context.control is ControlPlayer { state: ControlPlayer.State.WAIT } && battle.Scene.uiGameHud.InputEnabled,
                mostSeconds: 200
            );
            if (SceneManager.Context is { winner: null })
                battle.Scene.uiGameHud.TurnEndInstant();
            battle.Run(.5f);
        }
    }

    private static void Act(BattleStage battle, Random chance)
    {
        Vector2 size = battle.Stage.world.view.size;
        // The parameter widens the area on every side by that share of the window. With over = .3
        // and a width of 1280, x runs from 0 * 2048 - 384 = -384 to nearly 2048 - 384 = 1664.
        Vector2 Anywhere(float over = 0) => new Vector2(chance.NextSingle(), chance.NextSingle()) * (1 + 2 * over) * size - size * over;
        // Out of twenty numbers, 4 to 7 drag from anywhere and 8 to 10 drag from the active unit.
        // Whatever a guard turns down ends in the plain click below, as 1 does three times in
        // four.
        switch (chance.Next(20))
        {
            case 0:
                battle.Post(InputRecord.KeyDown(Key.Escape), InputRecord.KeyUp(Key.Escape));
                break;
            case 1 when chance.Next(4) == 0:
                battle.Stage.Resize(chance.Next(2) == 0 ? 960 : 1280, 720);
                break;
            case 2:
                Vector2 held = Anywhere();
                battle.Post(InputRecord.Press(held));
                // The button stays down for most of a second, so this is a long press and not a
                // click.
                battle.Run(.9f);
                battle.Post(InputRecord.Release(held));
                break;
            case 3:
                // The upper bound is left out, so the wheel turns by -3 to 3, and 0 is a turn that
                // moves nothing.
                battle.Post(InputRecord.Wheel(Anywhere(), new(0, chance.Next(-3, 4))));
                break;
            case < 8:
                battle.Drag(Anywhere(), Anywhere(over: .3f));
                break;
            case < 11 when SceneManager.Context is { activeUnit: { } unit }:
                battle.Drag(battle.Place(unit.pos), Anywhere(over: .3f));
                break;
            default:
                battle.Drag(Anywhere());
                break;
        }
    }
}
