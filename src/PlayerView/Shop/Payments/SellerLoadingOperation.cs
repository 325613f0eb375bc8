/*
 * Builds the payment services during loading and registers them for the rest of the game. Perform
 * chooses a market from the installation settings, registers it, and lets Seller.Create connect it
 * and hand back the seller. A configured payments page leads to the browser store from
 * CreateWebMarket, and otherwise CreateStore supplies a desktop store inside a
 * GeoLocationDependentMarket. The services required here must be registered before this operation
 * runs.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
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
        // These stores give goods for nothing, so they are closed where real payments are set up.
        IMarketService market =
            settings.paymentsPage.Length > 0
                ? CreateWebMarket(settings)
                : new GeoLocationDependentMarket(
                    servicesProvider.Get<IUserGeoLocation>(),
                    CreateStore(preferences, clock),
                    alternativeMarket: null
                );
        Add(market);
        // The callback runs before Create returns, so the seller is registered when the progress
        // moves on. The store may still be waiting for its server by then.
        Seller.Create(
            market,
            clock,
            servicesProvider.Require<IAnalyticsTracker>(),
            messageDialog,
            servicesProvider.Require<IQuestionDialog>(),
            seller =>
            {
                Add(seller);
                Add(new UserPayingStatusProvider(seller, servicesProvider.Require<IShopStorage>()));
            }
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // The only yield comes last, so everything above is done in one go, before the loader gets
        // control back.
        yield return null;
    }

    private YoomoneyMarketService CreateWebMarket(InstallationSettings settings)
    {
        ICoroutineStarter routines = servicesProvider.Require<ICoroutineStarter>();
        // The country is passed as a function because the core asks for it with each request that
        // needs it. A location service that appears later is thus still used, and without one the
        // text is empty.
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

    // No real store sells on a desktop. Players get presents in its place, and whoever works on the game a test store with prices.
    private DesktopStore CreateStore(IPreferences preferences, IClock clock)
    {
        TimeProvider deviceTime = servicesProvider.Require<TimeProvider>();
        // Both the presence of the tools and areOffered are needed for the test store. In all
        // other cases the player gets the PresentStore.
        if (servicesProvider.Get<DeveloperTools>() is { areOffered: true })
            return Open(() =>
                new EditorMarketService
                {
                    preferences = preferences,
                    deviceTime = deviceTime,
                    random = servicesProvider.Require<IRandom<float>>(),
                }
            );
        NextPresent next = new(preferences, clock);
        PresentStore store = Open(() =>
            new PresentStore
            {
                preferences = preferences,
                deviceTime = deviceTime,
                next = next,
            }
        );
        // Open runs the initializer only for a new store. One that survived a reload still holds
        // the NextPresent of the previous load, so it is replaced here.
        store.next = next;
        return store;
    }

    // The store survives when the game is loaded anew, and with it the payments on their way.
    private static T Open<T>(Func<T> create)
        where T : DesktopStore
    {
        // Looks for an open store by its type first, so that loading again doesn't put a second
        // one beside it.
        if (World.current.scenes.Find<T>() is { } open)
            return open;
        SceneObject persistent = new("Market");
        persistent.world.scenes.SurviveLoads(persistent);
        return persistent.Add(create());
    }

    /// <summary>
    /// T follows the declared type of the argument: the market goes in as IMarketService, whichever
    /// store was chosen, and the seller as Seller. Changing the type of a variable in Perform
    /// changes T too.
    /// </summary>
    private void Add<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Common);
}
