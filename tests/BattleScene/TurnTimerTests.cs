/*
 * Checks the time limit of a turn with a clock that the tests move by hand. LimitedTurns is
 * injected into the battle, switches the limit on and stands in as both clock and source of
 * configs, so running frames costs no turn time and only Pass does. The tests wait for the
 * player's turn, read the time left and then pass just enough seconds to stop short of the end or
 * to go beyond it.
 */
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Tests.BattleScene;

public sealed class TurnTimerTests
{
    /// <summary>
    /// In the negative case the minutes keep their sign while the seconds show as 00: -65 is one
    /// minute and five seconds over, and the text is "-01:00".
    /// </summary>
    [Theory]
    [InlineData(75, "01:15")]
    [InlineData(9, "00:09")]
    [InlineData(-65, "-01:00")]
    public void Time_left_is_minutes_and_seconds(int seconds, string shown) => Assert.Equal(shown, TurnTimeOutAction.GetTime(seconds));

    [Fact]
    public void A_turn_ends_when_its_time_is_up()
    {
        LimitedTurns limited = new();
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["VILLAGE_GUARD"],
            },
            limited
        );
        SceneContext context = battle.Scene.context;
        battle.RunUntil(() => context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
        TurnTimeOutAction timer = battle.Scene.uiManager.TurnTimeOutAction;
        int turn = context.turn,
            all = timer.CalcTimeLeft();

        limited.Pass(1);
        Assert.False(timer.root.active);
        // One second has passed already, so this leaves all - 1 - (all - 2) = 1 second, and the
        // timer, hidden a moment ago, must show "00:01".
        limited.Pass(all - 2);
        Assert.True(timer.root.active);
        Assert.Equal("00:01", timer.text.text);
        TimeOutSave left = timer.IngameSave();
        // Frames alone must not end the turn, as the injected clock stands still meanwhile.
        battle.Run(1);
        Assert.Equal(turn, context.turn);

        limited.Pass(2);
        battle.RunUntil(() => context.turn > turn);

        // A player who resumes a battle gets some extra time for his turn.
        timer.IngameLoad(left);
        // One second was left when the state was saved, and loading adds 14, which makes 15.
        Assert.Equal(1 + 14, timer.CalcTimeLeft());
    }

    /// <summary>He wanted to end it in its last moment. Two of his heroes follow each other.</summary>
    [Fact]
    public void Who_presses_when_the_time_is_up_keeps_the_next_turn()
    {
        LimitedTurns limited = new();
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN", "MOREL"],
                enemy = ["VILLAGE_GUARD"],
            },
            limited
        );
        SceneContext context = battle.Scene.context;
        int turn;
        do
        {
            battle.RunUntil(() => context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
            turn = context.turn;
            // One second more than is left takes the timer below zero, so the turn ends by itself.
            limited.Pass(battle.Scene.uiManager.TurnTimeOutAction.CalcTimeLeft() + 1);
            battle.RunUntil(() => context.turn > turn && context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
        } while (context.turn > turn + 1);
        // The loop ends only when the next turn that waits for the player is turn + 1, with no
        // enemy's turn between. A press right at its start was meant for the turn before and must
        // be ignored.
        battle.Drag(battle.Scene.uiGameHud.turnEndButton.sceneObject.rectangle.worldMiddle);
        battle.Run(.2f);
        Assert.Equal(turn + 1, context.turn);
    }

    private sealed class LimitedTurns : DefaultBattleInjection, IClock, IConfigsRepository
    {
        public event Action<int>? OnGameTimeChanged;

        public event Action OnResumed
        {
            add { }
            remove { }
        }

        public override bool turnTimeoutLimitMode => true;
        public int gameTime { get; private set; } = 1000;
        public int gameStartTime => 0;
        public int localGameTime => gameTime;
        public bool synchronizedWithExternalClock => true;

        /// <summary>
        /// The sum is made as the argument is worked out, so listeners already read the new
        /// gameTime. With no listener the call is skipped and the time stays as it was.
        /// </summary>
        public void Pass(int seconds) => OnGameTimeChanged?.Invoke(gameTime += seconds);

        /// <summary>
        /// A type that GameConfig doesn't fit gives null because of the cast with "as".
        /// </summary>
        public T? GetConfig<T>(string configName)
            where T : class =>
            new GeneralGameConfigLoader.GameConfig(SceneManager.Running.world.resources.Load<GameParametersConfig>("Metagame/GameConfig")!)
            as T;

        protected override void DoInitialization(IGameServicesProvider services)
        {
            // The base initialization runs after both services are registered, so it already finds
            // this clock and these configs.
            services.Register<IClock>(this, GameData.Battle);
            services.Register<IConfigsRepository>(this, GameData.Battle);
            base.DoInitialization(services);
        }
    }
}
