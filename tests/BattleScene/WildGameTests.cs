/*
 * Starts the whole game from its menu, enters a battle and throws random keys and clicks at it, to
 * show that no window laid over the battle can block it for good. Act does one random thing, and
 * between two of them up to three frames of random length pass, so input also arrives while
 * windows are opening or closing. Afterwards the windows are closed with Escape, and the battle
 * must either be over or wait for the player with its logic unlocked.
 */
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Engine.Input;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.BattleScene;

public sealed class WildGameTests
{
    /// <summary>
    /// Escape stands here twice, so it is drawn in two cases of five.
    /// </summary>
    private static readonly Key[] keys = [Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.Tab];

    /// <summary>Talks, the pause, the zoom and the book, opened and closed at any moment.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nothing_that_lies_over_a_battle_holds_it_for_ever(int seed)
    {
        Random chance = new(seed);
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Click("ui/main_menu_scenario");
        game.RunUntil(() => SceneManager.Context?.control is not null, mostSeconds: 60);
        // The loop also ends when the battle is won or lost, or when its context is gone because
        // the player has left it.
        for (int i = 0; i < 400 && SceneManager.Context is { winner: null }; i++)
        {
            Act(game, chance);
            for (int frames = chance.Next(4); frames > 0; frames--)
                game.Stage.machine.Step(chance.NextSingle() * .3f, draws: false);
        }
        // Open windows would rightly hold the battle, so they are closed one by one before it is
        // judged.
        while (SceneManager.Get is not null && ((IWidgetsStatusProvider)UIManager.main).topWidget is not null)
        {
            game.Stage.Press(Key.Escape);
            game.Run(1);
        }
        // The negated pattern is true for a null context as well as for one with a winner; only a
        // battle still going on has to meet the second condition.
        game.RunUntil(
            () =>
                SceneManager.Context is not { winner: null }
                || SceneManager.Context.control is ControlPlayer { state: ControlPlayer.State.WAIT }
                    && !SceneManager.Running.status.IsBattleLogicLocked,
            mostSeconds: 120
        );
    }

    private static void Act(GameStage game, Random chance)
    {
        Vector2 Anywhere() => new Vector2(chance.NextSingle(), chance.NextSingle()) * game.Stage.world.view.size;
        // Keys get two chances in eight, the turn end button and the spell book one each, and
        // clicks anywhere four. Without a HUD, 2 and 3 fall through to those clicks too.
        switch (chance.Next(8))
        {
            case 0 or 1:
                Key key = keys[chance.Next(keys.Length)];
                Post(InputRecord.KeyDown(key), InputRecord.KeyUp(key));
                break;
            case 2 when SceneManager.UiGameHud is { } hud:
                Click(WindowStage.Middle(hud.turnEndButton));
                break;
            case 3 when SceneManager.UiGameHud is { } hud:
                Click(WindowStage.Middle(hud.spellBookButton.spellBook));
                break;
            default:
                Click(Anywhere(), Anywhere());
                break;
        }

        void Click(params ReadOnlySpan<Vector2> way)
        {
            Post(InputRecord.Move(way[0]), InputRecord.Press(way[0]));
            // Half of the clicks become drags to the last point of the way. With a single point,
            // way[^1] is way[0] and the mouse is let go where it was pressed.
            if (chance.Next(2) == 0)
                Post(InputRecord.Move(way[^1]), InputRecord.Release(way[^1]));
            else
                Post(InputRecord.Release(way[0]));
        }

        // The records are posted together and followed by one step, so a key goes down and up
        // within the same frame.
        void Post(params ReadOnlySpan<InputRecord> records)
        {
            foreach (ref readonly InputRecord record in records)
                game.Stage.machine.input.Post(record);
            game.Stage.machine.Step(.02f, draws: false);
        }
    }
}
