/*
 * Checks the offers window in a running city, with a provider that the tests control in place of
 * the real one. The constructor enters the city, builds one product from the real configuration,
 * activates the controller and waits until its view is there. The tests then change the offer
 * through the provider, whose events reach the window through the controller, and look at the
 * panels or click on them. Nothing is really bought: the provider only counts the calls.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Products;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class OffersWindowTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly GameStage game;
    private readonly IOfferSettings settings;
    private readonly Offer.OfferProduct wood;
    private readonly Provider offers;
    private readonly OffersShopController stall;
    private readonly OffersShopView view;

    public OffersWindowTests()
    {
        game = new(folder.path, toCity: true);
        // The services used below are those of the city, so it has to be loaded first.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        IGameServicesProvider services = game.Services;
        settings = services.Require<IConfigsRepository>().GetConfig<IOffersConfig>("")!.GetOfferSettings(1);
        PackProductBuilder products = new(
            services.Require<ILootboxesRepository>(),
            services.Require<ICurrencyRepository>(),
            services.Require<IInventoryRepository>()
        );
        wood = new(products.CreatePackProduct(PackProductType.TinyCoinsPack, "default/ID_RES4", "res4", 5), settings.firstProduct);
        // The offer starts with its second product missing, as when that price hasn't come yet.
        offers = new() { offer = new("1", settings.nameId, wood, null) };
        stall = new(
            offers,
            new OfferInfoBuilder(
                services.Require<IProductIconsProvider>(),
                services.Require<IShopStorage>(),
                services.Require<IProductPriceInfoBuilder>()
            ),
            new Loader(services),
            services.Require<IMessageDialog>(),
            services.Require<IClock>()
        );
        stall.Activate();
        // The view is loaded over some frames after Activate, so requiring it at once would fail.
        game.RunUntil(() => services.Get<OffersShopView>() is not null);
        view = services.Require<OffersShopView>();
    }

    public void Dispose()
    {
        // The controller is released while the game that holds its view still exists.
        stall.Release();
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void The_open_window_shows_products_whose_price_comes_late_and_no_time_while_one_is_on_its_way()
    {
        Assert.Equal((true, false), (view.firstOfferPanel.sceneObject.active, view.secondOfferPanel.sceneObject.active));
        // The same product in both places is enough, because only the presence of the second one
        // matters.
        offers.Change(new("1", settings.nameId, wood, wood));
        Assert.Equal((true, true), (view.firstOfferPanel.sceneObject.active, view.secondOfferPanel.sceneObject.active));
        foreach (bool isPaid in (bool[])[true, false])
        {
            game.Services.Require<IShopStorage>().offerPaymentRunning = isPaid;
            // The storage is changed behind the window's back. Reporting the same offer again
            // makes the window read the payment state anew.
            offers.Change(offers.offer);
            // Alpha 0 hides the time while a payment is running, and 1 shows it again afterwards.
            Assert.Equal(isPaid ? 0 : 1, view.time.alpha);
        }
    }

    [Fact]
    public void A_click_that_was_meant_for_the_last_offer_does_not_buy_the_next()
    {
        game.Run(1);
        Vector2 place = view.firstOfferPanel.buyButton.button.rectangle.worldMiddle;
        // Press and release are posted one by one, so that the offer can be replaced between them.
        // Click would leave no room for that.
        game.Stage.machine.input.Post(InputRecord.Move(place));
        game.Stage.machine.input.Post(InputRecord.Press(place));
        game.Stage.Step();
        offers.Replace(new("2", settings.nameId, wood, null));
        game.Stage.machine.input.Post(InputRecord.Release(place));
        game.Stage.Step();
        // The press belonged to offer "1", so its release over offer "2" must not count.
        Assert.Equal(0, offers.bought);
        game.Run(.3f);
        game.Stage.Click(place);
        // A whole click soon after the change is still ignored, because the player may have aimed
        // at the old offer. After another half second the same click buys, so the button is held
        // back only for a while.
        Assert.Equal(0, offers.bought);
        game.Run(.5f);
        game.Stage.Click(place);
        Assert.Equal(1, offers.bought);
    }

    private sealed class Loader(IGameServicesProvider services)
        : ViewLoader<IOffersShopView>(new ShopComponentsLocator().offersViewPrefabLocation, services, GameData.CityBuilder)
    {
        /// <summary>
        /// The notice gets its services here, while the loader prepares the view.
        /// </summary>
        protected override void Prepare(IOffersShopView view) => ((OffersShopView)view).storeNotice.Connect(servicesProvider);
    }

    /// <summary>
    /// Always has an active offer with 100 seconds left, so that time plays no part in these tests.
    /// </summary>
    private sealed class Provider : IOffersProvider
    {
        public event Action<string>? OnNewOfferAvailable;
        public event Action<IOffer>? OnOfferStateChanged;
        public event Action<string> OnOfferFinished
        {
            // Subscribers are dropped, because this provider never ends an offer.
            add { }
            remove { }
        }

        public required Offer offer { get; set; }
        public int bought { get; private set; }
        public bool hasAvailableOffers => true;
        public bool hasActiveOffer => true;
        public bool offerInfoWatched => true;
        public int timeTillNextOffer => 100;

        /// <summary>
        /// Reports a new state of the present offer. Replace reports another offer instead, and
        /// only that one starts the pause for clicks that the second test looks for.
        /// </summary>
        public void Change(Offer changed)
        {
            offer = changed;
            OnOfferStateChanged?.Invoke(changed);
        }

        public void Replace(Offer next)
        {
            // Set before the event, so that a listener who asks for the active offer gets the new
            // one.
            offer = next;
            OnNewOfferAvailable?.Invoke(next.id);
        }

        public void SetOfferWatched() { }

        public IOffer GetActiveOffer() => offer;

        public int GetOfferTimeTillEnd() => 100;

        public void BuyOffer(int productIndex) => bought++;
    }
}
