using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.Core.Lifetime;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>
/// Leads from the battle's own menu into a battle and back. While one change is in progress, requests for another are ignored.
/// </summary>
public sealed class GameFlow : ComponentUnderProfiler
{
    public const string MainMenuScene = "MainMenu";

    [ThreadStatic]
    private static GameFlow? running;

    private Routine? activeCoroutine;

    public static GameFlow? Instance => running.Exists() ? running : null;

    /// <summary>The services that last as long as the game.</summary>
    public required IGameServicesProvider lasting { get; init; }

    /// <summary>Whether the player has gone on from the menu into the town.</summary>
    public bool hasOpenedTown { get; private set; }

    /// <summary>Something is being loaded, and the player can do nothing but wait.</summary>
    public bool isLoading => activeCoroutine is { ended: false };

    /// <summary>Makes the menu the screen of a regime.</summary>
    public static void OpenMenu(IGameServicesProvider services, GameData section)
    {
        if (Instance is null)
            new SceneObject("GameFlow").Add(new GameFlow { lasting = services });
        UiMainMenu menu = new UiMainMenuTemplate().Instantiate(services.Require<Transform>(SubsystemIdentity.UI_MANAGER));
        services.Register(menu, section);
        menu.OpenInstantly();
    }

    public void StartMainMenu(Action? onDone = null) => Run(StartMainMenuCoroutine(onDone));

    /// <param name="mapName">Starts a battle between the map's own teams, or without a map's name opens the set-up of both teams.</param>
    public void StartBattle(string? mapName = null) => Run(LeaveIfBroken(mapName ?? "", OpenBattle(mapName)));

    /// <summary>Opens the town, which stands in the menu's place from then on.</summary>
    public void StartCityBuilder()
    {
        hasOpenedTown = true;
        lasting.Require<IBattleRegimeExit>().EnterRegime(GameRegime.CityBuilder);
    }

    /// <summary>Starts the draft mode, in which random teams fight wave after wave.</summary>
    public void StartDraftMode() => Run(LeaveIfBroken("", OpenDraft()));

    /// <summary>Tells the player that a battle can't go on, and returns to the menu.</summary>
    public void GiveUp(string mapName, Exception broken)
    {
        Log.Error($"unable to load map [{GroundJson.PathOf(mapName)}] map name [{mapName}]", broken);
        SceneManager.LeaveBattle();
        lasting.Get<IMessageDialog>()?.ShowMessageId("ui/battle_map_broken", closedCallback: null);
    }

    protected override void Created()
    {
        world.scenes.SurviveLoads(sceneObject);
        running = this;
    }

    private void Run(IEnumerator change)
    {
        if (!isLoading)
            activeCoroutine = StartRoutine(change);
    }

    private IEnumerator StartMainMenuCoroutine(Action? onDone)
    {
        lasting.Get<UiMainMenu>()?.OpenInstantly();
        yield return world.scenes.LoadOverFrames(MainMenuScene);
        lasting.Get<IAudioPlayer>()?.StartPlayList("metagame");
        lasting.Get<IAudioPlayer>()?.EnterPlace("town");
        activeCoroutine = null;
        onDone?.Invoke();
    }

    private IEnumerator LeaveIfBroken(string mapName, IEnumerator opening)
    {
        Exception? broken = null;
        yield return new Guarded(opening, fault => broken = fault);
        activeCoroutine = null;
        if (broken is not null)
            GiveUp(mapName, broken);
    }

    private IEnumerator OpenDraft()
    {
        yield return ColliseumInjectionStarter.OpenDraft(lasting, () => StartMainMenu());
        lasting.Get<UiMainMenu>()?.CloseInstantly();
    }

    private IEnumerator OpenBattle(string? mapName)
    {
        DefaultBattleInjection injection = null!;
        yield return DefaultBattleInjection.Create(lasting, created => injection = created);
        injection.left = () => StartMainMenu();
        yield return world.scenes.LoadOverFrames(SceneManager.SceneName);
        lasting.Get<IAudioPlayer>()?.StartPlayList("battle");
        SceneManager scene = SceneManager.Get ?? throw new InvalidOperationException("The battle's scene has no host.");
        if (string.IsNullOrEmpty(mapName))
            LevelConfigTemplate.Build(scene.uiManager.transform, scene).Init();
        else
            yield return Begin(scene, injection, mapName);
        lasting.Get<UiMainMenu>()?.CloseInstantly();
    }

    private IEnumerator Begin(SceneManager scene, DefaultBattleInjection injection, string mapName)
    {
        GroundJson map = GroundJson.Load(world.resources.content, mapName);
        UiLevelConfig.config = new()
        {
            levelName = mapName,
            player = map.playerUnits ?? [],
            enemy = map.enemyUnits ?? [],
        };
        injection.scenarioSpeech = map.scenarioSpeech?.GetRawText();
        yield return scene.Open(UiLevelConfig.config);
    }
}
