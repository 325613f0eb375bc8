using Viruzurive.BattleScene;
using Viruzurive.Core.Device;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Screens;
using Viruzurive.Game.Platform;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Online;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Rating;

namespace Viruzurive.Game.Start;

/// <summary>
/// Lives as long as the game and leads it from one regime to the next: what belongs to the old one is released, and a starter loads the new
/// one. The rest of the game knows it only by its interfaces.
/// </summary>
public sealed class GameRunner
    : ComponentUnderProfiler,
        IWarmodeRegimeStarter,
        ICityBuilderRegimeStarter,
        IGameStarter,
        IBattleRegimeStarter,
        IBattleRegimeExit,
        IColliseumRegimeStarter,
        IGladiatorRegimeStarter,
        IApplicationPausedEventHandler
{
    public const string MetagameScene = "Metagame";

    // The first regime shares the loading bar with the common data.
    private const float HalfBar = .5f;
    private const float WholeBar = 1;
    private const float ComicsShare = .15f;

    private static readonly GameData[] gameData =
    [
        GameData.Battle,
        GameData.Warmode,
        GameData.CityBuilder,
        GameData.Comics,
        GameData.Metagame,
        GameData.Common,
    ];

    private readonly StarterRuns starters;
    private Splash? splash;
    private IAnalyticsTracker? analyticsTracker;
    private GameRegime entranceRegime = GameRegime.CityBuilder;
    private bool gameInReloadState;

    public event Action? OnWarmodeRegimeStarted;
    public event Action? OnCityBuilderRegimeStarted;
    public event Action<GameRegime>? OnRegimeExited;
    public event Action<bool>? OnApplicationPaused;
    public event Action? OnGameReloaded;
    public event Action? OnGameExit;

    public GameRunner()
    {
        starters = new(this, Fail);
    }

    public required GamePlatform platform { get; init; }
    public required Screen screen { get; init; }
    public required Splash logos
    {
        init => splash = value;
    }

    /// <summary>The services through which the parts of the game find each other.</summary>
    public IGameServicesProvider servicesProvider { get; } = new GameServicesProvider();
    public GameRegime currentRegime { get; private set; }
    public bool isLeaving { get; private set; }

    /// <summary>Whether the game is ending because of an error.</summary>
    public bool hasFailed { get; private set; }

    /// <summary>Whether something is being loaded, and the player can do nothing but wait.</summary>
    public bool isLoading => isInterfaceLoading || starters.isAny;
    internal bool isInterfaceLoading { get; set; }

    public void StartCityBuilderRegime()
    {
        OnCityBuilderRegimeStarted?.Invoke();
        LoadMetagameRegime(GameRegime.CityBuilder, WholeBar);
    }

    public void StartWarmodeRegime()
    {
        OnWarmodeRegimeStarted?.Invoke();
        LoadMetagameRegime(GameRegime.Warmode, WholeBar);
    }

    public void StartBattleRegime(IBattleConfig battleConfig)
    {
        servicesProvider.Require<IAudioPlayer>().PlaySound("start_battle");
        StartBattleRegime(platform.starters.CreateBattle(servicesProvider, battleConfig, WholeBar));
    }

    public void StartColiseumRegime(IColliseumBattleConfig battleConfig) =>
        StartBattleRegime(platform.starters.CreateColliseum(servicesProvider, battleConfig, WholeBar));

    public void StartGladiatorRegime(IGladiatorBattleConfig battleConfig) =>
        StartBattleRegime(platform.starters.CreateGladiator(servicesProvider, battleConfig, WholeBar));

    public void EnterRegime(GameRegime regime)
    {
        if (regime == GameRegime.Comics)
        {
            FadeScreen(() => StartMetagameRegime(regime));
            return;
        }
        if (servicesProvider.Get<IConnectionStateHandler>() is { gameConnectToServer: false } connection)
        {
            connection.HandleServerUnavailable();
            return;
        }
        ShowProgressView();
        StartMetagameRegime(regime);
    }

    /// <summary>
    /// Loads the game anew, in the given regime, whatever is being loaded. A battle is left first; the game then always goes on in the
    /// city.
    /// </summary>
    public void ReloadGame(GameRegime startRegime)
    {
        if (currentRegime == GameRegime.Battle)
        {
            if (starters.isAny)
                LeaveUnfinishedBattle();
            else
                servicesProvider.Get<IBattleLeaving>()?.LeaveBattle();
            CloseAllWidgets();
            gameInReloadState = true;
            return;
        }
        entranceRegime = startRegime;
        gameInReloadState = isLeaving = false;
        OnRegimeExited?.Invoke(currentRegime);
        currentRegime = GameRegime.None;
        CloseAllWidgets();
        OnGameReloaded?.Invoke();
        EndLoading();
        UnloadGameData();
        ShowProgressView();
        LoadCommonEntities();
    }

    public void LeaveGame() => world.Quit();

    internal void Fail(string reason, Exception? cause = null)
    {
        if (world.isQuitAsked && !hasFailed)
            return; // whoever leaves knows why
        hasFailed = true;
        string text = $"GameRunner ~ the game ends: {reason}";
        if (cause is null)
            Log.Error(text);
        else
            Log.Error(text, cause);
        LeaveGame();
    }

    internal void ShowProgressView()
    {
        if (!servicesProvider.Require<IProgressView>().isShown)
            servicesProvider.Require<IProgressIndicator>().Show();
    }

    internal void RemoveSplash(float afterSeconds = 0)
    {
        splash?.sceneObject.Destroy(afterSeconds);
        splash = null;
    }

    internal void KeepTracker(IAnalyticsTracker tracker)
    {
        analyticsTracker = tracker;
        servicesProvider.Register(tracker, GameData.Permanent);
    }

    /// <summary>Loads the battle tutorial, which the player fights before there is a profile.</summary>
    internal void LoadBattleTutorial()
    {
        if (platform.starters.CreateBattleTutorial(servicesProvider, WholeBar) is not { } starter)
        {
            LoadCommonEntities();
            return;
        }
        NeverSleep();
        starters.Start(starter, RegimeDataLoaded);
        currentRegime = GameRegime.Battle;
    }

    internal void LoadCommonEntities()
    {
        NeverSleep();
        starters.Start(platform.starters.CreateCommon(servicesProvider, HalfBar), success =>
        {
            if (!success)
                Fail("the player's data can't be loaded");
            else if (BattleInProgress.Exists(platform.preferences))
                starters.Start(platform.starters.CreateBattleInProgress(servicesProvider, HalfBar, LoadRegimeData));
            else
                LoadRegimeData(true);
        });
    }

    protected override void Created()
    {
        if (world.scenes.FindAll<GameRunner>().Any(other => other != this))
        {
            // Another object runs the game already, so this one goes.
            enabled = false;
            RemoveSplash();
            sceneObject.Destroy();
            return;
        }
        world.scenes.SurviveLoads(sceneObject);
    }

    protected override void FirstFrame() => StartRoutine(Start());

    protected override void ApplicationPaused(bool paused)
    {
        if (!paused)
        {
            servicesProvider.Get<IDailyBonusStatusProvider>()?.ResetCheck();
            servicesProvider.Get<IDeepLinkRewardsPresenter>()?.CheckDeepLinkEntrance(null);
            servicesProvider.Get<IRateMeReward>()?.HandleResume();
            analyticsTracker?.Resume();
        }
        OnApplicationPaused?.Invoke(paused);
    }

    protected override void Destroyed()
    {
        OnGameExit?.Invoke();
        UnloadGameData();
        servicesProvider.Clear(GameData.Permanent);
    }

    private IEnumerator Start()
    {
        yield return new Guarded(new StartUp(this, platform, screen).Run(splash!), fault => Fail("the start failed", fault));
    }

    private void LoadRegimeData(bool success)
    {
        if (success)
            LoadMetagameRegime(entranceRegime == GameRegime.CityBuilder ? GameRegime.CityBuilder : GameRegime.Warmode, HalfBar);
        else
            Fail("the player's data can't be loaded");
    }

    /// <summary>
    /// Loads the city or war mode. Between these two the screen only fades; from anywhere else the loading screen is shown.
    /// </summary>
    private void LoadMetagameRegime(GameRegime next, float progressFactor)
    {
        GameRegime neighbour = next == GameRegime.CityBuilder ? GameRegime.Warmode : GameRegime.CityBuilder;
        if (currentRegime == neighbour)
        {
            // An impatient player asks again while the curtain falls.
            if (isLeaving)
                return;
            isLeaving = true;
            FadeScreen(() =>
            {
                if (!isLeaving)
                    return; // the game has begun anew meanwhile, or a battle has
                isLeaving = false;
                RunMetagameLoader(next, progressFactor);
            });
            return;
        }
        if (currentRegime != GameRegime.None)
            ShowProgressView();
        RunMetagameLoader(next, progressFactor);
    }

    private void RunMetagameLoader(GameRegime next, float progressFactor)
    {
        GameRegime left = currentRegime;
        if (left != GameRegime.None)
        {
            OnRegimeExited?.Invoke(left);
            UnloadCurrentRegimeData(next);
        }
        NeverSleep();
        starters.Start(
            next == GameRegime.CityBuilder
                ? platform.starters.CreateCity(
                    servicesProvider,
                    left is GameRegime.None or GameRegime.Comics or GameRegime.Battle,
                    progressFactor
                )
                : platform.starters.CreateWarmode(servicesProvider, left is GameRegime.None or GameRegime.Battle, progressFactor),
            RegimeDataLoaded
        );
        currentRegime = next;
    }

    private void StartBattleRegime(DataLoader starter)
    {
        isLeaving = false; // whoever was on his way to the town or the map goes to the battle instead
        // The end of the old regime is reported before its windows are closed. Otherwise a closing window would start the regime's next
        // event, which would open its own window over the battle.
        OnRegimeExited?.Invoke(currentRegime);
        CloseAllWidgets();
        ShowProgressView();
        UnloadCurrentRegimeData(GameRegime.Battle);
        NeverSleep();
        starters.Start(starter, BattleLoaded);
        currentRegime = GameRegime.Battle;
    }

    /// <summary>Leaves a battle that is still being built, and so can't lead anywhere itself.</summary>
    private void LeaveUnfinishedBattle()
    {
        EndLoading();
        SceneManager.Get?.Release();
        StartMetagameRegime(GameRegime.CityBuilder);
    }

    private void EndLoading()
    {
        starters.Abandon();
        servicesProvider.Get<AssetsProvider>(SubsystemIdentity.RESOURCES_ASSET_BUNDLE)?.Forget();
    }

    private void BattleLoaded(bool success)
    {
        if (success || BattleInjection.current is null || SceneManager.Match is not null)
        {
            RegimeDataLoaded(success);
            return;
        }
        // The battle's map is missing or damaged. Everything else still works, so the player goes back to where he came from.
        starters.Abandon();
        BattleInProgress.Clear(platform.preferences);
        servicesProvider.Require<IMessageDialog>().ShowMessageId("ui/battle_map_broken", SceneManager.LeaveBattle);
    }

    private void RegimeDataLoaded(bool success)
    {
        if (success)
        {
            servicesProvider.Require<IProgressIndicator>().Hide();
            servicesProvider.Require<IProgressFading>().Hide();
            return;
        }
        // Forget the battle, or the next start would fail at it again.
        if (currentRegime == GameRegime.Battle)
            BattleInProgress.Clear(platform.preferences);
        Fail($"[{currentRegime}] can't be loaded");
    }

    private void StartMetagameRegime(GameRegime regime)
    {
        world.scenes.OnActiveSceneChanged += MetagameSceneLoaded;
        world.scenes.LoadOverFrames(MetagameScene);

        void MetagameSceneLoaded()
        {
            world.scenes.OnActiveSceneChanged -= MetagameSceneLoaded;
            if (gameInReloadState)
            {
                currentRegime = GameRegime.None;
                ReloadGame(GameRegime.CityBuilder);
                return;
            }
            switch (regime)
            {
                case GameRegime.Comics:
                    ShowStartComics();
                    break;
                case GameRegime.CityBuilder:
                    StartCityBuilderRegime();
                    break;
                case GameRegime.Warmode:
                    StartWarmodeRegime();
                    break;
            }
        }
    }

    private void ShowStartComics()
    {
        OnRegimeExited?.Invoke(currentRegime);
        UnloadCurrentRegimeData(GameRegime.Comics);
        currentRegime = GameRegime.Comics;
        starters.Start(platform.starters.CreateStartComics(servicesProvider, ComicsShare, StartComicsShown));
    }

    private void StartComicsShown()
    {
        IAudioPlayer audioPlayer = servicesProvider.Require<IAudioPlayer>();
        audioPlayer.loop = true;
        audioPlayer.StartPlayList("metagame");
        servicesProvider.Require<IProgressIndicator>().Show();
        servicesProvider.Clear(GameData.Comics);
        LoadCommonEntities();
    }

    private void UnloadCurrentRegimeData(GameRegime next)
    {
        GameData? own = currentRegime switch
        {
            GameRegime.Battle => GameData.Battle,
            GameRegime.Warmode => GameData.Warmode,
            GameRegime.CityBuilder => GameData.CityBuilder,
            _ => null,
        };
        if (own is not { } section)
            return;
        servicesProvider.Clear(section);
        if (next == GameRegime.Battle && section != GameData.Battle)
            servicesProvider.Clear(GameData.Metagame);
    }

    private void UnloadGameData()
    {
        foreach (GameData section in gameData)
            servicesProvider.Clear(section);
    }

    private void FadeScreen(Action shown) => servicesProvider.Require<IProgressFading>().Show(shown);

    private void CloseAllWidgets() => servicesProvider.Require<UIManager>().CloseAllWidgets();

    private void NeverSleep() => servicesProvider.Require<IDeviceSleepLogic>().NeverSleep();
}
