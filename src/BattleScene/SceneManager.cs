using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Audio;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Pause;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleScene.Steps;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Stats;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene;

/// <summary>
/// The root of a battle on the screen: builds it from a level or a save, holds its parts, and releases them. Use the properties of an
/// instance where you have one; the static ones are for code that has none, and are empty between battles.
/// </summary>
public sealed class SceneManager : ComponentUnderProfiler, IFieldScene, IBattleGameStarter, IBattleLeaving
{
    /// <summary>The name of the scene that contains the battle.</summary>
    public const string SceneName = "Battle";

    private const float MatchShare = .1f;
    private const float ViewsShare = .5f;

    [ThreadStatic]
    private static SceneManager? running;

    private SceneViews? builtViews;
    private BattleLogicStatusProvider? builtStatus;
    private ShownSteps? builtSteps;

    public static SceneManager? Get => running;

    /// <summary>The battle on the screen, for code that only runs during one. Throws when there is none.</summary>
    public static SceneManager Running => running ?? throw new InvalidOperationException("There is no battle on the screen.");
    public static Match? Match => CurrentBattle.match;
    public static SceneContext? Context => running?.context;
    public static GroundView? GroundView => running?.builtViews?.groundView;
    public static GameCamera? GameCamera => running?.builtViews?.gameCamera;
    public static IdleManager? IdleManager => running?.builtViews?.idleManager;
    public static UiManager? UiManager => running?.uiManager;
    public static UiGameHud? UiGameHud => running?.uiManager.UiGameHud;
    public static UiStats? UiStats => running?.uiStats;

    /// <summary>The rules with all their data, which the host starts and ends.</summary>
    public required GameService gameService { get; init; }
    public required SceneServices services { get; init; }
    public required IPreferences preferences { get; init; }
    public required UiManager uiManager { get; init; }
    public required SceneCameras cameras { get; init; }

    public SceneContext context { get; private set; } = null!;
    public UiStats uiStats { get; private set; } = new();
    public StepPlayback playback { get; private set; } = null!;
    public Match match => context.match;
    public ShownSteps steps => Built(builtSteps);
    public BattleLogicStatusProvider status => Built(builtStatus);
    public SceneViews views => Built(builtViews);
    public GroundView groundView => views.groundView;
    public GameCamera gameCamera => views.gameCamera;
    public IdleManager idleManager => views.idleManager;
    public UiGameHud uiGameHud => uiManager.UiGameHud ?? throw new InvalidOperationException("The battle's HUD is gone.");

    public static void LeaveBattle()
    {
        if (running is not { } scene)
            return;
        BattleInjection? injection = BattleInjection.current;
        injection?.ServicesProvider?.Get<IBattleSoundsLoader>()?.ReleaseLoadedBattleMusic();
        // Leaving may start whatever follows the battle at once, so everything is released first.
        scene.Release();
        injection?.LeaveBattle();
    }

    void IBattleLeaving.LeaveBattle() => LeaveBattle();

    IFieldInput IFieldScene.input => context;
    IFieldHud IFieldScene.hud => uiGameHud;
    string? IFieldScene.landmark => BattleInjection.current?.landmark;

    bool IFieldScene.EnterCell(Unit unit, GroundCell cell) => steps.EnterCell(unit, cell);

    IEnumerator IFieldScene.WaitWhileLocked() => status.WaitWhileLocked();

    void IFieldScene.OnHeroHit(Unit unit, Unit? attacker)
    {
        services.randomSpeechManager.OnHeroHit(unit);
        services.randomSpeechManager.OnHeroDamage(attacker);
    }

    void IFieldScene.OnHeroDeath(Unit unit)
    {
        SelectionManager.Empty();
        services.scenarioSpeechManager.OnHeroDeath(unit);
        services.randomSpeechManager.OnHeroDeath(unit);
        if (unit.team.isPlayers)
            status.UserUnitDied();
    }

    /// <summary>Builds the battle. It begins with <see cref="StartGame"/>.</summary>
    /// <param name="save">The battle to go on with.</param>
    /// <param name="randomGenerator">The random generator to use, for a battle that must run like another one.</param>
    public IEnumerator NewGame(
        LevelConfig config,
        GameFlowBattleLoaderHelper loader,
        MatchSave? save,
        RandomGenerator? randomGenerator = null
    )
    {
        uiStats = new();
        uiManager.TurnTimeOutAction.Init();
        GameFlowBattleLoaderHelper matchPart = loader.GetPart(MatchShare);
        Log.Info($"loading map [{GroundJson.PathOf(config.levelName)}]");
        GameService.GameControl.CreateMatch(
            context,
            config,
            GroundJson.Load(world.resources.content, config.levelName),
            save,
            randomGenerator
        );
        matchPart.DoStep();

        IGameServicesProvider? found = BattleInjection.current?.ServicesProvider;
        builtStatus = new(this);
        found?.Register(builtStatus, GameData.Battle);
        builtSteps = new(this);
        builtViews = new(this);
        yield return builtViews.Build(match, loader.GetPart(ViewsShare));
        if (found is not null)
            LinkPause(found);
        if (config.isEmpty)
            yield break;

        yield return builtViews.CreateUnitViews(loader);
        PrepareForStart(save);
    }

    /// <summary>Prepares the start once all fighters stand on the field: chooses who begins, and shows everything at its place.</summary>
    public void PrepareForStart(MatchSave? save)
    {
        views.CreateTokenViews();
        views.ActivateUnitViews();
        GameService.GameControl.PrepareTeamsAndMapForStart(context, save, preferences);
        if (save is not null)
            views.RestoreGraves();
        BattleInjection.current?.ServicesProvider?.Get<IBattleSpellBook>()?.Fill(match.team1, world.resources);
        uiGameHud.Init();
    }

    public void StartGame() => new GameStartSequence().Start();

    public void Release()
    {
        if (running != this)
            return;
        context.Release();
        uiManager.TurnTimeOutAction.Release();
        uiManager.Release();
        builtViews?.Release();
        gameService.Release();
        services.Release();
        running = null;
        Match?.Release();
        CurrentBattle.SetMatch(null);
        sceneObject.active = false;
    }

    protected override void Created()
    {
        if (running is not null)
            return;
        gameService.Start();
        services.Start();
        running = this;
        context = new(this);
        playback = new(this);
        uiManager.Init(this);
    }

    protected override void Frame()
    {
        if (running == this)
            context.Update();
    }

    protected override void Destroyed()
    {
        if (running == this)
            running = null;
    }

    private void LinkPause(IGameServicesProvider services)
    {
        services.Get<PauseController>()?.SetBattleLogicStatusProvider(status);
        services.Get<IZoomSettingsModel>()?.SetZoomController(gameCamera);
        GameService.FastMove = services.Get<IPauseModel>()?.fastMove == true;
    }

    private static T Built<T>(T? part)
        where T : class => part ?? throw new InvalidOperationException($"The battle has no {typeof(T).Name} yet.");
}

/// <param name="main">The camera for the battlefield.</param>
/// <param name="effects">The camera for effects that hover over the battlefield.</param>
public sealed record SceneCameras(Camera main, Camera effects);

/// <summary>Begins the battle that has been built.</summary>
public interface IBattleGameStarter
{
    void StartGame();
}

/// <summary>The battle that runs, for whoever has to end it from outside. It is found in the section of the battle's services.</summary>
public interface IBattleLeaving
{
    /// <summary>Leaves the battle. Its set-up then decides where the player goes.</summary>
    void LeaveBattle();
}
