/*
 * Shows the price and the prizes of a climb and turns clicks into events, while the decisions are
 * left to whoever listens. The loader's `Prepare` fills a new view with what its template can't
 * know: the currency, its icon, the info widget and the product sold for real money.
 * `ConnectRecords` ties the records button and its marker to the services through
 * `ITowerRecordsView`, so it doesn't depend on this one window.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Profile.Records;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.Metagame.Tower;

public interface ITowerWelcomeView
{
    /// <summary>Raised when the player begins a climb: true if he pays with real money.</summary>
    event Action<bool> OnStartTower;
    event Action OnViewClosed;

    void Open();
    void Close();

    /// <param name="priceInMoney">The price in real money; empty when the player can't pay that way.</param>
    void SetStartPrice(int priceInResources, string priceInMoney);
    void SetPrizes(IReadOnlyList<PrizeAhead> ahead);
}

public interface ITowerWelcomeViewLoader
{
    void LoadView(Action<ITowerWelcomeView?> loadedCallback);
}

public sealed class TowerWelcomeView : Widget, ITowerWelcomeView, ITowerRecordsView
{
    public event Action<bool>? OnStartTower;
    public event Action? OnShowTopPlayers;
    public event Action? OnViewClosed;

    public required Button startButton { get; init; }
    public required Label resourcesPrice { get; init; }
    public required SceneObject freePrice { get; init; }
    public required Image resourcesPriceIcon { get; init; }
    public required BuyButton moneyPriceButton { get; init; }
    public required StoreNotice storeNotice { get; init; }
    public required SceneObject recordsMarker { get; init; }
    public required PrizeStrip prizes { get; init; }
    /// <summary>
    /// Null until `Prepare` sets it, and a click on the info button before that would throw.
    /// </summary>
    public IInfoWidget infoWidget { private get; set; } = null!;
    public string priceCurrency { get; set; } = "";

    /// <summary>
    /// Needs `priceCurrency` to be set already. With 0 and "4.99" only the free text is seen, as a
    /// free climb hides the money button; with 50 and "" the price stands alone; with 50 and "4.99"
    /// both ways to pay are offered.
    /// </summary>
    public void SetStartPrice(int priceInResources, string priceInMoney)
    {
        bool isFree = priceInResources < 1;
        resourcesPriceIcon.sceneObject.active = resourcesPrice.sceneObject.active = !isFree;
        resourcesPrice.ShowPrice(priceCurrency, priceInResources, button: startButton);
        (freePrice.active, startButton.Label().sceneObject.active) = (isFree, !isFree);
        moneyPriceButton.sceneObject.active = !isFree && priceInMoney.Length > 0;
        // The notice follows the money button, so it is asked for only where real money can be
        // paid.
        storeNotice.Show(moneyPriceButton.sceneObject.active);
    }

    public void SetPrizes(IReadOnlyList<PrizeAhead> ahead) => prizes.Show(ahead);

    public void OnStartButtonClicked(bool useRealMoney) => OnStartTower?.Invoke(useRealMoney);

    public void OnInfoButtonClicked() => infoWidget.ShowWithTextId("default/ID_TOWER_TITLE", "default/ID_TOWER_DETAILED_INFO");

    public void RecordsButtonClicked() => OnShowTopPlayers?.Invoke();

    public void ShowRecordsMarker(bool show) => recordsMarker.active = show;

    /// <summary>
    /// The event comes before the window closes, so listeners run while it is still open. The
    /// controller lowers `isPlayerAtDoor` in answer.
    /// </summary>
    public override void Close()
    {
        OnViewClosed?.Invoke();
        base.Close();
    }
}

public sealed class TowerWelcomeViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, ITowerConfig towerConfig)
    : ViewLoader<ITowerWelcomeView>(location, servicesProvider, GameData.CityBuilder),
        ITowerWelcomeViewLoader
{
    protected override void Prepare(ITowerWelcomeView view)
    {
        if (view is not TowerWelcomeView window)
            return;
        window.infoWidget = servicesProvider.Require<IInfoWidget>();
        // The icon below and the price in `SetStartPrice` both use this name. `First` throws on an
        // empty list, so the configured price must name at least one currency.
        window.priceCurrency = towerConfig.startPrice.currenciesNames.First();
        window.resourcesPriceIcon.sprite = servicesProvider
            .Require<ICurrencyRepository>()
            .GetCurrencySprite(window.priceCurrency, IconPurpose.BuildingPrice);
        window.ConnectRecords(servicesProvider);
        window.storeNotice.Connect(servicesProvider);
        IPaymentsStorage payments = servicesProvider.Require<IPaymentsStorage>();
        // Given as a function and not as a value, since the model raises and lowers this flag long
        // after the window was prepared.
        window.moneyPriceButton.waits = () => payments.isTowerStartPaymentRunning;
        window.moneyPriceButton.FillWith(
            servicesProvider
                .Require<IProductPriceInfoBuilder>()
                .BuildFrom(PaymentType.RealMoney, $"{MarketProducts.ARENA_ENTRANCE}", 1, IconPurpose.BuildingPrice)
        );
    }
}

/// <summary>A window of the tower from which the list of records can be opened.</summary>
public interface ITowerRecordsView
{
    event Action OnShowTopPlayers;

    void ShowRecordsMarker(bool show);
}

internal static class TowerRecords
{
    /// <summary>
    /// To be called once for a view: a second call would add the handlers again, and one click
    /// would open the list twice.
    /// </summary>
    public static void ConnectRecords(this ITowerRecordsView view, IGameServicesProvider services)
    {
        // The list is looked up at the click, so it needn't be registered when the window is
        // connected.
        view.OnShowTopPlayers += () => services.Require<ITopPlayersList>().ShowFor(RecordsTables.Tower, "default/ID_TOWER_TITLE");
        IRecordsMarkerStateProvider markers = services.Require<IRecordsMarkerStateProvider>();
        // The first state is read directly, because the event below tells only of changes.
        view.ShowRecordsMarker(markers.RecordsSeenAfterUpdate(RecordsTables.Tower));
        markers.OnMarkerStateChanged += (regimeId, shown) =>
        {
            if (regimeId == RecordsTables.Tower)
                view.ShowRecordsMarker(shown);
        };
    }
}
