/*
 * Sets up a battle for tests and moves its time forward by hand. The constructor starts the game
 * in a fresh folder, loads the battle scene, prepares the injection and begins a new battle, and
 * returns only when a unit is active. Tests then call Run or RunUntil, and nothing moves between
 * those calls.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Metagame.BattleSetup;
using Viruzurive.Tests.Game.Core.Start;

namespace Viruzurive.Tests.Game.BattleScene;

/// <summary>A battle on the game's own scene, played as in its window.</summary>
internal sealed class BattleStage : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    /// <param name="starts">Otherwise everybody stands ready, and nobody has the turn.</param>
    public BattleStage(LevelConfig level, BattleInjection? injection = null, bool starts = true)
    {
        game = new(folder.path, starts: false);
        game.Stage.world.scenes.Load(BattleScenes.Name);
        (injection ?? new DefaultBattleInjection()).Initialize(new GameServicesProvider());
        // The routine gets on only while frames are stepped, so the next line has to run them
        // until the battle stands.
        Scene.StartRoutine(Scene.NewGame(level, new(), save: null));
        RunUntil(() => Scene.uiManager.UiGameHud is not null && Scene.context.activeUnit is not null);
        if (starts) BattleInjection.current!.StartGame();
    }

    public Stage Stage => game.Stage;
    public SceneManager Scene => SceneManager.Get ?? throw new InvalidOperationException("The battle has been left.");

    /// <summary>Time passes unseen, which is much quicker.</summary>
    public void Run(float seconds, float frame = .1f)
    {
        // Time is rounded up to whole frames: .25 seconds take three frames of .1.
        for (float passed = 0; passed < seconds; passed += frame) game.Stage.machine.Step(frame, draws: false);
    }

    public void RunUntil(Func<bool> isTrue, float mostSeconds = 60)
    {
        // The condition is asked before the first step, so one that already holds costs no time.
        // The limit counts game time, not real time.
        for (float passed = 0; !isTrue(); passed += .1f)
        {
            if (passed > mostSeconds) throw new TimeoutException($"It did not come true within {mostSeconds} seconds.");
            game.Stage.machine.Step(.1f, draws: false);
        }
    }

    public void Dispose()
    {
        // The game goes first, since it may still use files in the folder.
        game.Dispose();
        folder.Dispose();
    }
}

/// <summary>The computer plays both sides.</summary>
internal sealed class BotsOnly : DefaultBattleInjection
{
    public override bool IsHeroBot(bool isBot, Team team) => true;
}
