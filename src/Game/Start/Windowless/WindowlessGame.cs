using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Stores;
using Viruzurive.Game.Platform.Online;
using Viruzurive.Game.Start.Starters;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.Arenas;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Metagame.City;
using Viruzurive.Metagame.City.Build;
using Viruzurive.Metagame.City.Market;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.Healing;
using Viruzurive.Player.City;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Analytics;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Chests.Waiting;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Money.Payments;
using Viruzurive.PlayerView.Profile.Clocks;
using Viruzurive.PlayerView.Profile.Offline;
using Viruzurive.PlayerView.Rating;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Discounts;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Products;
using Viruzurive.PlayerView.Shop.Vip;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>
/// A player's whole game but for its windows: profile, configurations and rules, loaded as the game loads them. The caller sets the time,
/// and all questions are answered at once. On it a campaign is played in seconds.
/// </summary>
public sealed class WindowlessGame : IDisposable
{
    private const int MostSteps = 10_000;

    /// <summary>The loading steps of the metagame that bring rules, not windows.</summary>
    private static readonly Type[] metagameRules =
    [
        typeof(BuildingsStructureLoadingOperation),
        typeof(EntitiesLoadingOperation),
        typeof(RewardsRepositoriesLoadingOperation),
        typeof(ProvincesLoadingOperation),
        typeof(QuestsLoadingOperation),
        typeof(AchievementsLoadingOperation),
        typeof(PostBuildActionsLoadingOperation),
        typeof(WarmodeAttackTeamHealerLoadingOperation),
        typeof(ChaptersLoadingOperation),
        typeof(AdventureLoadingOperation),
        typeof(LootboxesInfoViewLoadingOperation),
        typeof(CoinsPacksDiscountsLoadingOperation),
        typeof(ShopCommonEntitiesLoadingOperation),
        typeof(CoinsViewLoadingOperation),
        typeof(OffersLoadingOperation),
        typeof(PacksLoadingOperation),
    ];

    /// <summary>The loading steps of the town that bring rules, not windows.</summary>
    private static readonly Type[] townRules =
    [
        typeof(DailyBonusLoadingOperation),
        typeof(LootboxesViewLoadingOperation),
        typeof(ChestsShopViewLoadingOperation),
        typeof(ChestsDiscountLoadingOperation),
        typeof(BuildingsBuildOrderLoadingOperation),
        typeof(BuildActionLoadingOperation),
        typeof(SpellBookLoadingOperation),
        typeof(TowerLoadingOperation),
        typeof(LadderViewLoadingOperation),
        typeof(ArenaActionLoadingOperation),
        typeof(ResourcesShopLoadingOperation),
        typeof(VipShopLoadingOperation),
    ];

    private readonly PreferenceStore preferences;
    private WindowlessBattles? fought;

    /// <param name="folder">The folder of the profile. The game goes on with the one that is there.</param>
    /// <param name="gameTime">The time that the device's clock shows, in seconds since 1970 UTC.</param>
    /// <param name="gameStartTime">When this player began; as the profile says unless it is given.</param>
    /// <param name="isDevelopment">Whether things are bought in the test store. Otherwise one a day is a present, as players have it.</param>
    public WindowlessGame(string folder, long gameTime, int seed = 1, int? gameStartTime = null, bool isDevelopment = false)
    {
        preferences = new(folder);
        clock = new(gameTime, gameStartTime);
        ContentFolder content = ContentFolder.Find();
        chance = new(seed);
        choices = new(this);
        Add(preferences);
        Add(clock.onTheWall);
        Add(clock);
        Add(dialogs);
        Add(new WindowlessTexts(new TextSheets(content, preferences)));
        Add(choices);
        Add(new IntRandom(chance));
        Add(new FloatRandom(chance));
        Add(new CoroutineStarter());
        Add(new DeviceIdProvider(new DeviceProtectedLocalStorage(), preferences));
        Add(new EmptyAudioPlayer());
        Add(new DefaultAnalyticsTracker());
        Add(new PaymentsStorage());
        Add(new InstallationSettings { trailers = "none" }); // nobody watches
        Add(new OfflineServices());
        Add(new DeveloperTools(isDevelopment, folder));
        services.Register(new WindowlessAssets(content), SubsystemIdentity.RESOURCES_ASSET_BUNDLE, GameData.Permanent);
        // The steps that are left out open windows or remind the player of them.
        Load(CommonDataLoader.Steps, operation =>
            !IsTimer(operation)
            && operation
                is not (
                    CommonWidgetsLoadingOperation
                    or ComicsLoadingOperation
                    or NotificationsLoadingOperation
                    or IdfaRequestLoadingOperation
                    or RateMeLoadingOperation
                    or AnalyticsProfileLoadingOperation
                )
        );
        Get<TutorialStorage>().isTutorialMissing = true;
        PaidInGamePaymentMethod purse = new(Get<ICurrencyRepository>(), new MetagameCurrenciesLackHandler(null, dialogs, dialogs));
        services.Register(new OfflineModeGuildPassDailyChest(), GameData.Metagame);
        services.Register(new InGamePaymentTransaction(new FromPurse(purse)), GameData.Metagame);
        Load(MetagameStarter.MetagameSteps, static operation => metagameRules.Contains(operation.GetType()));
        RewardsModel rewards = new(Get<IRewardBuilder>(), Get<IRewardInfoBuilder>(), Get<IDoubleRewardsModel>(), Get<IAudioPlayer>());
        rewards.OnActivated += () =>
        {
            if (takesRewards)
                rewards.ApplyRewards();
        };
        services.Register(rewards, GameData.Metagame);
        EnterTown();
        Get<ICityBuildingStructure>().Activate();
        Get<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).Resume();
    }

    public GameServicesProvider services { get; } = new();
    public WindowlessClock clock { get; }
    public WindowlessDialogs dialogs { get; } = new();
    public WindowlessChoices choices { get; }
    public World world { get; } = new();

    /// <summary>Whether rewards are taken at once. Off for a player who leaves their window open.</summary>
    public bool takesRewards { get; set; } = true;

    /// <summary>Decides everything by chance except in battles, which have a generator of their own.</summary>
    public RandomGenerator chance { get; }

    public WindowlessBattles battles => fought ??= new(this);

    public T Get<T>(string name = "")
        where T : class => services.Require<T>(name);

    /// <summary>Takes the player into the town. The town's own things are made anew each time, as after a battle.</summary>
    public void EnterTown()
    {
        services.Clear(GameData.CityBuilder);
        Load(CityStarter.Steps, static operation => townRules.Contains(operation.GetType()));
        SpellBookSpellMetagameModel.FillBook(services);
    }

    /// <summary>Names the town. This has an effect only once.</summary>
    public void NameTown(string name)
    {
        if (Get<ICityNameChangingProvider>().isCityNameAlreadyChanged)
            return;
        WindowlessScreen screen = new WindowlessScreen.Builder().Build(services);
        Get<CityNameChangingProvider>().SetMetagameModel(screen);
        screen.SetCityName(name);
        screen.Release();
    }

    /// <summary>
    /// Marks the player as known. Do this before the profile is used in a window: otherwise he would be greeted as a new player and begin
    /// anew.
    /// </summary>
    public void KnowThePlayer()
    {
        StartUp.KnowThePlayer(preferences, clock.onTheWall);
        EndFrame();
    }

    /// <summary>Ends a frame: what has changed is saved, all of it or nothing.</summary>
    public void EndFrame() => world.Step(0, draws: false);

    public void Dispose()
    {
        fought?.Dispose();
        foreach (GameData section in (GameData[])[GameData.Warmode, GameData.CityBuilder, GameData.Metagame, GameData.Common])
            services.Clear(section);
        world.Dispose();
        preferences.Dispose();
    }

    // Leaves out the loading step of the game's timer, which follows the real time. In its place the caller's clock goes on from the
    // profile's time.
    private bool IsTimer(ILoadingOperation operation)
    {
        if (operation is not TimerLoadingOperation)
            return false;
        clock.GoOnWith(Get<ISystemInfoStorage>(), Get<IUserInfoStorage>(), Get<ILocalSaveChunk[]>().OfType<UserDataStorage>());
        return true;
    }

    internal void Load(LoadingStep[] steps, Func<ILoadingOperation, bool> isRules)
    {
        foreach (ILoadingOperation operation in steps.Create(services, 0).Where(isRules))
        {
            bool failed = false;
            Routine running = world.routines.Start(null, operation.PerformUntilFailed(() => failed = true));
            for (int i = 0; i < MostSteps && !running.ended; i++)
                EndFrame();
            if (failed || !running.ended)
                throw new InvalidOperationException(
                    $"{operation.GetType().Name} doesn't load without a window: {string.Join(' ', dialogs.messages)}"
                );
        }
    }

    private void Add<T>(T service)
        where T : class => services.Register(service, GameData.Permanent);
}
