using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Core.Regimes;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Payments.Web;

namespace Viruzurive.PlayerView.Shop.Payments;

public sealed class SellerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IMessageDialog messageDialog = servicesProvider.Require<IMessageDialog>();
        IClock clock = servicesProvider.Require<IClock>();
        IPreferences preferences = servicesProvider.Require<IPreferences>();
        Add(
            new PurchaseConfirmation(
                messageDialog,
                servicesProvider.Require<IWidgetsStatusProvider>(),
                servicesProvider.Require<IInterpreter>()
            )
        );
        InstallationSettings settings = servicesProvider.Require<InstallationSettings>();
        // The test store gives goods for nothing, so it is closed where real payments are set up.
        IMarketService market =
            settings.paymentsPage.Length > 0
                ? CreateWebMarket(settings)
                : new GeoLocationDependentMarket(
                    servicesProvider.Get<IUserGeoLocation>(),
                    CreateStore(preferences, clock),
                    alternativeMarket: null
                );
        Add(market);
        Seller.Create(market, clock, servicesProvider.Require<IAnalyticsTracker>(), messageDialog, seller =>
        {
            Add(seller);
            Add(new UserPayingStatusProvider(seller, servicesProvider.Require<IShopStorage>()));
            Add(new UndeliveredPayments(seller, preferences, messageDialog));
        });
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private YoomoneyMarketService CreateWebMarket(InstallationSettings settings)
    {
        ICoroutineStarter routines = servicesProvider.Require<ICoroutineStarter>();
        YoomoneyCore core = new(
            settings,
            servicesProvider.Require<IWebRequest>(),
            servicesProvider.Require<IUrlOpener>(),
            routines,
            servicesProvider.Require<IRandom<int>>(),
            () => servicesProvider.Get<IUserGeoLocation>()?.countryCode ?? ""
        );
        return new(
            servicesProvider.Require<IYooMoneyStorage>(),
            servicesProvider.Require<IApplicationPausedEventHandler>(),
            servicesProvider.Require<IWaitDialog>(),
            servicesProvider.Require<IInputDialog>(),
            servicesProvider.Require<IMessageDialog>(),
            core,
            servicesProvider.Require<IDeviceIdProvider>(),
            routines
        );
    }

    // Creates the test store, since no real store sells on a desktop.
    private EditorMarketService CreateStore(IPreferences preferences, IClock clock)
    {
        ICityBuildingsStateStorage houses = servicesProvider.Require<ICityBuildingsStateStorage>();
        ICityBuildingsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<ICityBuildingsConfig>("")!;
        string[] markets =
        [
            .. Enumerable
                .Range(0, config.buildingsTotal)
                .Select(config.GetCityBuildingConfigAt)
                .Where(static house => house.GetAction() == CityBuilderAction.Shop)
                .Select(static house => house.GetName()),
        ];
        TestStoreRules rules = new(preferences, clock, () => Array.Exists(markets, name => houses.GetGradeFor(name) > 0));
        return EditorMarketService.Create(
            servicesProvider.Require<IRandom<float>>(),
            preferences,
            servicesProvider.Require<TimeProvider>(),
            rules
        );
    }

    private void Add<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Common);
}
