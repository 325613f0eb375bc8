using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Resources;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.BattleScene;

/// <summary>A battle on the game's own scene, played as in its window.</summary>
internal sealed class BattleStage : IDisposable
{
    private readonly FreshFolder? ownFolder;
    private readonly GameStage game;

    /// <param name="starts">Whether the battle starts. Otherwise all units stand ready, and nobody has the turn.</param>
    /// <param name="folder">The folder of a player who has played before. The battle that he left there goes on.</param>
    public BattleStage(
        LevelConfig level,
        BattleInjection? injection = null,
        bool starts = true,
        FreshFolder? folder = null,
        int seed = 1,
        bool isDevelopment = false,
        ContentFolder? content = null
    )
    {
        game = new((folder ?? (ownFolder = new())).path, starts: false, isDevelopment: isDevelopment, content: content);
        try
        {
            Build(level, injection ?? new DefaultBattleInjection(), new(seed));
            if (starts)
                BattleInjection.current!.StartGame();
        }
        catch
        {
            // A start that fails must release the screen, or every later test would wait for it for ever.
            Dispose();
            throw;
        }
    }

    public IPreferences Preferences => game.Preferences;
    public SceneManager Scene => SceneManager.Get ?? throw new InvalidOperationException("The battle has been left.");

    public Stage Stage => game.Stage;

    /// <summary>Where a cell's middle is seen.</summary>
    public Vector2 Place(IntVector2 cell)
    {
        Vector3 middle = Scene.groundView.GetCellView(cell)!.particleCenter.position;
        return Scene.cameras.main.WorldToScreen(new(middle.X, middle.Y));
    }

    public void Tap(IntVector2 cell)
    {
        Drag(Place(cell));
        Run(.1f);
    }

    /// <summary>Moves the finger from cell to cell, and lifts it at the last one.</summary>
    public void Swipe(params ReadOnlySpan<IntVector2> cells)
    {
        Vector2[] places = new Vector2[cells.Length];
        for (int i = 0; i < places.Length; i++)
            places[i] = Place(cells[i]);
        Drag(places);
        Run(.1f);
    }

    /// <summary>Drags from place to place. A single place is a click.</summary>
    public void Drag(params ReadOnlySpan<Vector2> places)
    {
        Post(InputRecord.Move(places[0]), InputRecord.Press(places[0]));
        for (int i = 1; i < places.Length; i++)
        for (int step = 1; step <= 4; step++)
            Post(InputRecord.Move(Vector2.Lerp(places[i - 1], places[i], step / 4f)));
        Post(InputRecord.Release(places[^1]));
    }

    /// <summary>Sends the input within one frame, which isn't drawn.</summary>
    public void Post(params ReadOnlySpan<InputRecord> records)
    {
        foreach (ref readonly InputRecord record in records)
            Stage.machine.input.Post(record);
        Stage.machine.Step(.02f, draws: false);
    }

    /// <summary>Lets time pass without drawing, which is much quicker.</summary>
    public void Run(float seconds, float frame = .1f)
    {
        for (float passed = 0; passed < seconds; passed += frame)
            game.Stage.machine.Step(frame, draws: false);
    }

    public void RunUntil(Func<bool> isTrue, float mostSeconds = 60)
    {
        for (float passed = 0; !isTrue(); passed += .1f)
        {
            if (passed > mostSeconds)
                throw new TimeoutException($"It did not come true within {mostSeconds} seconds.");
            game.Stage.machine.Step(.1f, draws: false);
        }
    }

    public void Dispose()
    {
        game.Dispose();
        ownFolder?.Dispose();
    }

    private void Build(LevelConfig level, BattleInjection injection, RandomGenerator chance)
    {
        game.Stage.world.scenes.Load(SceneManager.SceneName);
        GameServicesProvider services = new();
        services.Register(new WholeSpellBook(), GameData.Battle);
        injection.Initialize(services);
        Scene.StartRoutine(Scene.NewGame(level, new(), GameService.IngameSaveManager.Load(0), chance));
        RunUntil(() => Scene.uiManager.UiGameHud is not null && Scene.context.activeUnit is not null);
    }
}

/// <summary>The computer plays both sides.</summary>
internal class BotsOnly : DefaultBattleInjection
{
    public override bool IsHeroBot(bool isBot, Team team) => true;
}

/// <summary>A spell book in which every spell has been learned. No button opens it.</summary>
internal sealed class WholeSpellBook : IBattleSpellBook
{
    public bool IsAvailableInBattle() => false;

    public bool CanUseAnySpell() => false;

    public void Fill(Team team, ResourceLibrary resources) { }

    public void Show() { }

    public void Close() { }

    public int GetSpellLevel(string spellId) => 1;

    public int? GetSpellUpgradeValue(string spellId, int level) => null;
}
