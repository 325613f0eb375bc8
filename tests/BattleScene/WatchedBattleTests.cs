/*
 * Lets the computer play both sides and steps in from outside: by pausing and leaving, by braking
 * the AI, and by a cheat key. Each test gets a new battle from the field initializer and waits for
 * a control before it acts. The two tests with keys first add GameCheats to the scene, which is
 * what answers them.
 */
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Hud.Gladiator;
using Viruzurive.BattleScene.Tools;
using Viruzurive.Engine.Input;

namespace Viruzurive.Tests.BattleScene;

/// <summary>The computer plays both sides, and somebody looks on.</summary>
public sealed class WatchedBattleTests : IDisposable
{
    private readonly BattleStage battle = new(
        new()
        {
            levelName = "meadow_ford",
            player = ["WREN:PVP", "ALDOUS:PVP"],
            enemy = ["VILLAGE_GUARD", "POACHER"],
        },
        new BotsOnly()
    );

    private SceneContext Context => battle.Scene.context;

    [Fact]
    public void Who_leaves_a_paused_battle_learns_its_end_at_once()
    {
        UiGameHudGladiatorLeave panel = battle.Scene.uiGameHud.gladiatorLeave;
        battle.RunUntil(() => Context.control is ControlAi);
        panel.Pause();
        // Pause works as a switch: the second call releases the lock and the third sets it again,
        // so the battle is paused when it is left.
        panel.Pause();
        Assert.False(battle.Scene.status.IsBattleLogicLocked);
        panel.Pause();
        Assert.True(battle.Scene.status.IsBattleLogicLocked);

        battle.Run(1);
        int turn = Context.turn;
        panel.Leave();
        // A second call must do no harm, as when somebody clicks twice.
        panel.Leave();
        Assert.False(battle.Scene.status.IsBattleLogicLocked);
        Assert.False(panel.pauseView.sceneObject.active);
        battle.RunUntil(() => Context.winner is not null, mostSeconds: 100_000);
        // The winner is found without the turn number moving, so the rest was not played out
        // before the viewer's eyes.
        Assert.Equal(turn, Context.turn); // nobody waits for the rest of it
    }

    [Fact]
    public void The_brake_lets_the_computer_take_one_step_at_a_time()
    {
        battle.Scene.sceneObject.Add(new GameCheats { scene = battle.Scene });
        battle.RunUntil(() => Context.control is ControlAi);
        battle.Stage.Press(Key.A);
        // The key press before this brings the layer into being, so Instance may be read only now.
        AiDebugLayer layer = AiDebugLayer.Instance!;
        layer.enableGuiLayer = layer.brakeControl = true;
        int steps = 0;
        battle.Scene.steps.OnChoiceTaken += _ => steps++;
        battle.Run(20);
        // The first wait lets a step already begun come to its end; after that the count must
        // stand still for just as long.
        int before = steps;
        battle.Run(20);
        Assert.Equal(before, steps);

        battle.RunUntil(() =>
        {
            // It is triggered again at each check, because one node need not lead to a choice that
            // is counted.
            layer.TriggerNextNode();
            return steps > before;
        });
    }

    [Fact]
    public void A_key_beats_all_enemies()
    {
        battle.Scene.sceneObject.Add(new GameCheats { scene = battle.Scene });
        battle.RunUntil(() => Context.control is not null);
        battle.Stage.Press((Key)'s');
        battle.RunUntil(() => Context.winner == battle.Scene.match.team1);
    }

    public void Dispose() => battle.Dispose();
}
