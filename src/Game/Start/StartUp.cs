/*
 * Leads the start through one coroutine, Run, whose steps build on each other: online services,
 * permanent services, interface and logos, questions to the player, tracker, and last the choice
 * between tutorial and common game data. Await bounds the wait for a task, while Ask waits for a
 * callback however long it takes. What the player has already answered or finished is kept in the
 * preferences, and these flags decide which steps are passed over at the next start. Only a
 * failure of the interface or the logos ends the road early.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Core.Device.Alerts;
using Viruzurive.Core.LoadingScreen;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Screens;
using Viruzurive.Game.Platform;
using Viruzurive.Game.Start.Starters;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Analytics;
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Profile.Languages;

namespace Viruzurive.Game.Start;

/// <summary>The road from the first frame to the moment at which the player's own game begins to load.</summary>
internal sealed class StartUp(GameRunner runner, GamePlatform platform, Screen screen)
{
    private const string LanguageSelectedKey = "GLANG_SELECTED";
    private const string TutorialCompletedProtectedKey = "TUTOR_COMPLETED";
    /// <summary>
    /// At 1, OLD_TUTORIAL is left as it stands for this start and the request goes back to 0; the
    /// next start that reaches the tutorial then sets OLD_TUTORIAL to 0.
    /// </summary>
    private const string OverrideTutorialKey = "OVERRIDE_TUTORIAL";
    private const string OldTutorialKey = "OLD_TUTORIAL";
    private const string OldGameKey = "LGSSID";
    /// <summary>
    /// Only its length counts here: a text that isn't empty keeps TryContinueOldGame from asking
    /// again.
    /// </summary>
    private const string OldGameAsked = "00-00";
    private const string StartedBeforeKey = "!__GFLES__!";

    private const double PatienceSeconds = 10;
    private const float OpeningSeconds = .3f; // what the loading screen takes to cover all; before that, something has to be seen round it

    private readonly IGameServicesProvider services = runner.servicesProvider;
    private readonly IPreferences preferences = platform.preferences;

    /// <summary>
    /// Read anew at each use, because TryContinueOldGame can set the key while Run is under way.
    /// </summary>
    private bool isTutorialCompleted => preferences.GetInt(ITutorialStorage.FirstBattleKey) != 0;

    /// <summary>Marks everything that is asked and shown only once as done, and today's gift as taken.</summary>
    public static void KnowThePlayer(IPreferences preferences, TimeProvider clock)
    {
        // With these keys set, SelectLanguage and TryContinueOldGame return at once and
        // LoadGameData passes over the tutorial. An old game key that already has a value is kept.
        preferences.SetInt(LanguageSelectedKey, 1);
        if (preferences.GetText(OldGameKey).Length == 0)
            preferences.SetText(OldGameKey, OldGameAsked); // by then the server knows him under this key
        preferences.SetInt(ITutorialStorage.FirstBattleKey, 1);
        TutorialStorage.LearnAll(preferences);
        DailyBonusStorage.TakeFirst(preferences, clock.GetUtcNow());
    }

    public IEnumerator Run(Splash splash)
    {
        yield return null; // the first picture doesn't wait for any of this
        yield return Await("the analytics are not ready", CheckAnalytics());
        // Has to come before the expansion file, whose loader requires INativeUI.
        services.Register(NativeUI.CreateInstance(), GameData.Permanent);
        if (platform.expansionFile is { } file)
            yield return new AndroidObbLoader(services, 0, file.Downloader, file.Permissions).LoadData();
        yield return Await("the online services are not ready", SignIn());
        // From here on the container holds what the next steps require, among them the interpreter
        // and the link opener for the splash.
        UserGeoLocation location = PermanentServices.Register(services, runner, platform, screen);
        yield return Ask(location.RequestUserLocation);
        services.Register(new DefaultIdfaAccessStatusProvider(), GameData.Permanent);

        // Null means no answer yet, which is different from false, a failure.
        bool? isInterfaceReady = null,
            areLogosShown = null;
        LoadInterface(success => isInterfaceReady = success);
        // Subscribed before Initialize starts the logos, so that their end can't be missed.
        splash.OnCompleted += success => areLogosShown = success;
        splash.Initialize(services.Require<IInterpreter>(), services.Require<IUrlOpener>());
        // One failure ends the wait at once, but success needs both: interface true with logos
        // still null goes on waiting, interface false with logos null doesn't.
        yield return Wait.Until(() =>
            isInterfaceReady == false || areLogosShown == false || isInterfaceReady is not null && areLogosShown is not null
        );
        if (isInterfaceReady == false || areLogosShown == false)
        {
            runner.Fail("the interface can't be loaded");
            yield break;
        }
        // The language comes before the old game: continuing an old game marks the first battle as
        // done, and SelectLanguage would then skip its question.
        yield return SelectLanguage(splash);
        yield return TryContinueOldGame(splash);
        runner.ShowProgressView();
        yield return CreateTracker();
        LoadGameData();
    }

    private async Task CheckAnalytics()
    {
        // A result other than null names what is missing. It is only logged; the task still
        // succeeds, so Await adds no warning.
        if (await platform.analytics.CheckAndFixDependencies() is { } missing)
            Log.Error($"StartUp.CheckAnalytics ~ {missing}");
    }

    private async Task SignIn()
    {
        await platform.online.Initialize();
        // A player who is still signed in keeps his account; an anonymous one is made only without
        // it.
        if (!platform.online.isSignedIn)
            await platform.online.SignInAnonymously();
    }

    /// <summary>Goes on without a service that fails or stays silent.</summary>
    private IEnumerator Await(string failure, Task task)
    {
        // Real time is measured, up to 10 seconds for each call. A task that is late isn't
        // stopped, only no longer waited for.
        double end = runner.world.time.realNow + PatienceSeconds;
        while (!task.IsCompleted && runner.world.time.realNow < end)
            yield return null;
        // A task that is unfinished or cancelled has no exception, so the warning says "no
        // answer".
        if (!task.IsCompletedSuccessfully)
            Log.Warning($"StartUp.Run ~ {failure} [{task.Exception?.InnerException?.Message ?? "no answer"}]");
    }

    /// <summary>
    /// There is no time limit: a question that never calls back holds up the start. An answer given
    /// at once costs no frame.
    /// </summary>
    private static IEnumerator Ask(Action<Action> question)
    {
        bool answered = false;
        question(() => answered = true);
        while (!answered)
            yield return null;
    }

    private void LoadInterface(Action<bool> completed)
    {
        // Stays true until End, which is reached on each outcome: windows failed, loading screen
        // failed, or both loaded.
        runner.isInterfaceLoading = true;
        UIComponentsLocator locator = new();
        RegisterSprites(locator.commonSpritesLocation, SubsystemIdentity.COMMON_SPRITES);
        RegisterSprites(locator.commonBackSpritesLocation, SubsystemIdentity.COMMON_BACK_SPRITES);
        UILoadingOperation windows = new(services);
        // The loading screen is loaded only after the windows, and its result becomes that of the
        // whole interface.
        windows.OnCompleted += success =>
        {
            if (success)
                LoadProgressView(End);
            else
                End(false);
        };
        windows.Run();

        void End(bool success)
        {
            runner.isInterfaceLoading = false;
            completed(success);
        }
    }

    private void RegisterSprites(ComponentLocator location, string name) =>
        services.Register(
            new SpritesSheet(services.Require<IAssetsProvider>(location.bundle).LoadAllAssets<Sprite>(location.path)),
            name,
            GameData.Permanent
        );

    private void LoadProgressView(Action<bool> completed)
    {
        ProgressIndicatorLoadingOperation progressView = new(services);
        progressView.OnCompleted += success =>
        {
            // The splash goes only when the loading screen shows itself, and is given the time the
            // screen needs to cover all.
            if (success)
                services.Require<IProgressIndicator>().OnBecameVisible += _ => runner.RemoveSplash(OpeningSeconds);
            completed(success);
        };
        progressView.Run();
    }

    private IEnumerator SelectLanguage(Splash splash)
    {
        // A finished first battle counts as an answer too.
        if (preferences.GetInt(LanguageSelectedKey) != 0 || isTutorialCompleted)
            yield break;
        splash.ShowTown();
        // The player's order decides: with de, en, ru preferred and only en and ru in the texts,
        // en is taken. Without a match the language stays as it is.
        if (screen.preferredLanguages.FirstOrDefault(platform.texts.languages.Contains) is { } own)
            services.Require<ILocalizationTuner>().ChangeLanguage(own);
        yield return Ask(selected => new StartupLanguageSelector().SelectLanguage(services, selected));
        // Written after the answer, so a game closed during the question asks again.
        preferences.SetInt(LanguageSelectedKey, 1);
    }

    private IEnumerator TryContinueOldGame(Splash splash)
    {
        if (preferences.GetText(OldGameKey).Length > 0)
            yield break;
        splash.ShowTown();
        bool startsNewGame = true;
        yield return Ask(answered => new ContinueOldGameRequest().Perform(services, isNew =>
            {
                startsNewGame = isNew;
                answered();
            }));
        preferences.SetText(OldGameKey, OldGameAsked);
        // LoadGameData reads this key and then takes the player past the tutorial.
        if (!startsNewGame)
            preferences.SetInt(ITutorialStorage.FirstBattleKey, 1);
    }

    /// <summary>Creates the tracker for reports. If the reporting services aren't ready in time, the game goes on without them.</summary>
    private IEnumerator CreateTracker()
    {
        IAnalyticsTracker? tracker = null;
        // The platform's own services come first, then the web page if one is set; with neither,
        // reports stay null and the default tracker is kept.
        IReportServices? reports = platform.reports
            ?? (
                platform.settings.reportsPage.Length > 0
                    ? new WebReportServices(platform.settings.reportsPage, services.Require<IWebRequest>())
                    : null
            );
        if (reports is not null)
        {
            // The tracker arrives through a callback; one that comes after the patience has run
            // out is no longer picked up.
            QORVAnalyticsTracker.Create(reports, created => tracker = created);
            double end = runner.world.time.realNow + PatienceSeconds;
            while (tracker is null && runner.world.time.realNow < end)
                yield return null;
            if (platform.paidAds is { } paid)
                services.Register(
                    new AdsRevenueTracker(services.Require<IUserGeoLocation>(), runner, paid, reports.attribution, reports.adsRevenue),
                    GameData.Permanent
                );
        }
        runner.KeepTracker(tracker ?? new DefaultAnalyticsTracker());
    }

    private void LoadGameData()
    {
        IAnalyticsTracker tracker = services.Require<IAnalyticsTracker>();
        // Read before it is set below, or the first launch would be reported as an ordinary start.
        bool startedBefore = preferences.GetInt(StartedBeforeKey) != 0;
        tracker.TrackEvent(startedBefore ? "game_start" : "first_launch");
        preferences.SetInt(StartedBeforeKey, 1);
        // Either record is enough: the preference, or any non-empty value in the protected
        // storage.
        if (
            isTutorialCompleted
            || services.Require<IDeviceProtectedLocalStorage>().GetValue(TutorialCompletedProtectedKey) is { Length: > 0 }
        )
        {
            runner.LoadCommonEntities();
            return;
        }
        // The request for the other tutorial map holds for one start only.
        if (preferences.GetInt(OverrideTutorialKey) == 1)
            preferences.SetInt(OverrideTutorialKey, 0);
        else
            preferences.SetInt(OldTutorialKey, 0);
        runner.LoadBattleTutorial();
    }
}
