/*
 * Builds the advertising services at game start and registers them for the rest of the game. One
 * provider, one watch counter and one source of ad points are shared by the controllers, so that
 * limits across all kinds add up. The order follows the dependencies: provider and points first,
 * then the limits and chances that need the points, then the controllers. The services fetched
 * with Require and both configurations must be registered before this step runs.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Ads;

public sealed class AdsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // All services are registered before the first yield, so whatever runs after this step
        // finds the full set.
        InitializeAds();
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private void InitializeAds()
    {
        ICoroutineStarter coroutineStarter = servicesProvider.Require<ICoroutineStarter>();
        IRandom<int> random = servicesProvider.Require<IRandom<int>>();
        IClock clock = servicesProvider.Require<IClock>();
        IAdsStorage storage = servicesProvider.Require<IAdsStorage>();
        IAdsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IAdsConfig>("")!;
        TrailerNetwork network = new(
            coroutineStarter,
            random,
            new TrailerViewLoader(new(TrailerTemplate.Path), servicesProvider),
            servicesProvider.Require<InstallationSettings>().trailers
        );
        // The version is optional, and an empty text is passed without it.
        MediationAdsProvider provider = new(network, coroutineStarter, servicesProvider.Get<IGameVersion>()?.current ?? "");
        Add(provider);
        IMarketProductsConfig products = servicesProvider.Require<IConfigsRepository>().GetConfig<IMarketProductsConfig>("")!;
        // A product without parameters is worth 0 points. The period length is handed over as a
        // number here, so the points keep this value even if the configuration changes later.
        AdsPointsProvider points = new(
            product => products.GetProductParameters(MarketProducts.productsList[product])?.adsPoints ?? 0,
            servicesProvider.Require<ISeller>(),
            config.periodLength,
            clock,
            storage
        );
        Add(points);

        AdsWatchedController watched = new(clock, storage, config);
        AdsFrequencyProvider frequency = new(config, points);
        AdsChancesDataProvider chances = new(config, points);
        // The names tell apart the controllers, which all implement IAdsController. Whoever looks
        // one up needs the same constant.
        Add(
            new DoubleRewardAdsController(frequency, watched, provider, new DoubleRewardAdsChance(chances, random, storage), clock),
            SubsystemIdentity.DOUBLE_ADS_CONTROLLER
        );
        Add(
            new TelescopeAdsController(frequency, watched, provider, new TelescopeAdsChance(chances, random, storage), clock),
            SubsystemIdentity.TELESCOPE_ADS_CONTROLLER
        );
        Add(
            new AchievementAdsController(frequency, watched, provider, new AchievementAdsChance(), clock),
            SubsystemIdentity.ACHIEVEMENT_ADS_CONTROLLER
        );
        Add(new SimpleAdsController(provider), SubsystemIdentity.SIMPLE_ADS_CONTROLLER);
        // The offer wall exists only where its service is registered, so users of it must expect
        // to find none.
        if (servicesProvider.Get<IOfferWallService>() is { } errands)
            Add(
                new OfferWall(
                    errands,
                    servicesProvider.Require<ICurrencyRepository>(),
                    servicesProvider.Require<IMessageDialog>(),
                    servicesProvider.Require<IInterpreter>(),
                    servicesProvider.Require<IWaitDialog>(),
                    servicesProvider.Require<IAnalyticsTracker>(),
                    servicesProvider.Require<IPreferences>(),
                    servicesProvider.Require<ITasksScheduler>()
                )
            );
        // Works with the provider directly and gets neither the watch counters nor the frequency
        // limits. Of the shared rules, only a growing chance is handed to it.
        Add(
            new DoubleExperienceAds(
                provider,
                new DoubleExperienceAdWatchSuggestion(
                    servicesProvider.Require<IQuestionDialog>(),
                    servicesProvider.Require<IInterpreter>()
                ),
                new DoubleExperienceAdsChance(chances, random, storage)
            )
        );
    }

    /// <summary>
    /// Registers under GameData.Common, with an empty name for services that exist once.
    /// </summary>
    private void Add<T>(T service, string name = "")
        where T : class => servicesProvider.Register(service, name, GameData.Common);
}
