using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Stores;
using Viruzurive.Game.Metagame.City.Buildings;
using Viruzurive.Game.Metagame.City.Obelisk;
using Viruzurive.Game.Metagame.Analytics;
using Viruzurive.Game.Metagame.Economy.AdRewards;
using Viruzurive.Game.Metagame.Economy.DailyBonus;
using Viruzurive.Game.Metagame.Economy.Payments;
using Viruzurive.Game.Metagame.Heroes.Health;
using Viruzurive.Game.Metagame.Messages.Comics;
using Viruzurive.Game.Metagame.Messages.Reminders;
using Viruzurive.Game.Metagame.Profile.Clocks;
using Viruzurive.Game.Metagame.Quests.Slots;
using Viruzurive.Game.Metagame.Tutorial;
using Viruzurive.Game.Metagame.Warmode.Provinces;
using Viruzurive.Game.Platform.Online;
using Viruzurive.Game.Start.Starters;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>
/// A player's whole game but for its windows: profile, configurations and rules, loaded as the game loads them. The caller sets the time, and all questions
/// are answered at once. On it a campaign is played in seconds.
/// </summary>
public sealed class WindowlessGame : IDisposable
{
    private const int MostSteps = 10_000;

    /// <summary>What of the metagame is rules rather than windows.</summary>
    private static readonly Type[] metagameRules =
    [
        typeof(BuildingsStructureLoadingOperation), typeof(MetagamePaymentTransactionLoadingOperation), typeof(EntitiesLoadingOperation), typeof(RewardsRepositoriesLoadingOperation), typeof(DailyBonusLoadingOperation),
        typeof(ProvincesLoadingOperation), typeof(QuestsLoadingOperation), typeof(AchievementsLoadingOperation),
    ];

    private readonly PreferenceStore preferences;

    /// <param name="folder">Where the profile lies. The game goes on with the one that is there.</param>
    /// <param name="gameTime">Seconds since 1970 UTC.</param>
    public WindowlessGame(string folder, int gameTime, int seed = 1)
    {
        preferences = new(folder);
        clock = new(gameTime);
        ContentFolder content = ContentFolder.Find();
        RandomGenerator random = new(seed);
        Add(preferences);
        Add(TimeProvider.System);
        Add(clock);
        Add(dialogs);
        Add(new WindowlessTexts(new TextSheets(content, preferences)));
        Add(new IntRandom(random));
        Add(new FloatRandom(random));
        Add(new CoroutineStarter());
        Add(new EmptyAudioPlayer());
        Add(new DefaultAnalyticsTracker());
        Add(new InstallationSettings { trailers = "none" });   // nobody watches
        Add(new OfflineServices());
        services.Register(new WindowlessAssets(content), SubsystemIdentity.RESOURCES_ASSET_BUNDLE, GameData.Permanent);
        // They open windows or remind of them, and the timer follows the real time.
        Load(CommonDataLoader.Steps, operation => operation is not (CommonWidgetsLoadingOperation or TimerLoadingOperation or ComicsLoadingOperation or NotificationsLoadingOperation));
        Load([.. MetagameStarter.MetagameSteps, .. CityStarter.Steps], operation => metagameRules.Contains(operation.GetType()));
        Get<TutorialStorage>().isTutorialMissing = true;
        HeroesHealthProvider health = Get<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        health.isTownMissing = true;
        health.Resume();
    }

    public GameServicesProvider services { get; } = new();
    public WindowlessClock clock { get; }
    public WindowlessDialogs dialogs { get; } = new();
    public World world { get; } = new();

    public T Get<T>(string name = "") where T : class => services.Require<T>(name);

    /// <summary>Ends a frame: what has changed is saved, all of it or nothing.</summary>
    public void EndFrame() => world.Step(0, draws: false);

    public void Dispose()
    {
        foreach (GameData section in (GameData[])[GameData.CityBuilder, GameData.Metagame, GameData.Common]) services.Clear(section);
        world.Dispose();
        preferences.Dispose();
    }

    private void Load(LoadingStep[] steps, Func<ILoadingOperation, bool> isRules)
    {
        foreach (ILoadingOperation operation in steps.Create(services, 0).Where(isRules))
        {
            bool failed = false;
            Routine running = world.routines.Start(null, operation.PerformUntilFailed(() => failed = true));
            for (int i = 0; i < MostSteps && !running.ended; i++) EndFrame();
            if (failed || !running.ended) throw new InvalidOperationException($"{operation.GetType().Name} doesn't load without a window: {string.Join(' ', dialogs.messages)}");
        }
    }

    private void Add<T>(T service) where T : class => services.Register(service, GameData.Permanent);
}
