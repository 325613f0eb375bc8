/*
 * Drives the market code against fake phone stores, with each test playing the store's part by
 * hand. Connecting a MobileMarketService leaves a listener in PhoneStore, and the test then calls
 * that listener to report a ready store, a purchase or a failure. What the market makes of it is
 * read from its prices, its OnTransactionFinished event and the ids the fake has noted down. The
 * last test puts two such markets behind a GeoLocationDependentMarket and checks which one serves
 * the player.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Payments;
using Viruzurive.PlayerView.Shop.Payments.DeviceStore;

namespace Viruzurive.Tests.PlayerView.Shop.Payments;

/// <summary>A phone's store behind the market, and the choice between two markets.</summary>
public sealed class DeviceStoreTests
{
    /// <summary>
    /// The single product that PhoneStore offers, so items.First() in the tests is this id.
    /// </summary>
    private static readonly string parcel = MarketProducts.productsList[MarketProducts.PACK_STARTER];

    [Fact]
    public void A_purchase_stays_open_until_its_goods_were_handed_out()
    {
        PhoneStore store = new();
        MobileMarketService market = new(store);
        List<IPaymentTransaction> ended = [];
        market.OnTransactionFinished += ended.Add;
        bool isConnected = false;
        Assert.Null(market.GetProductPrice(parcel));
        market.Connect(() => isConnected = true);
        // Connecting only hands over the listener. The callback has to wait until the store
        // reports that it is ready, and there is no price until then.
        Assert.False(isConnected);
        store.Listener!.Initialized(store);
        Assert.Equal((true, "1,99 €", "EUR"), (isConnected, market.GetProductPrice(parcel), market.GetCurrencyIsoCode()));

        market.AddPayment(parcel);
        Assert.Equal([parcel], store.Started);
        Assert.Empty(ended);
        // False tells the store to keep the purchase open. The transaction is announced within
        // this call, but the store may hear of a confirmation only after FinishTransaction, or a
        // game that dies in between would lose the goods.
        Assert.False(store.Listener.PurchaseProcessed(store.items.First()));
        Assert.Empty(store.Confirmed);
        market.FinishTransaction(ended.Single());
        Assert.Equal([parcel], store.Confirmed);

        store.Listener.PurchaseFailed(store.items.First(), "no money");
        // A failed transaction is finished like any other but has nothing to confirm, so the count
        // below stays at 1.
        market.FinishTransaction(ended[1]);
        Assert.Equal(
            (PaymentTransactionState.Purchased, PaymentTransactionState.Failed, 1),
            (ended[0].state, ended[1].state, store.Confirmed.Count)
        );
    }

    [Fact]
    public void Without_a_store_the_game_goes_on_and_sells_nothing()
    {
        PhoneStore store = new();
        MobileMarketService market = new(store);
        bool isConnected = false;
        market.Connect(() => isConnected = true);
        store.Listener!.InitializationFailed("no account");
        // The callback runs after a failure too, since whoever waits for the connection would
        // otherwise wait for ever. Only canMakePayments and the missing price tell the difference.
        Assert.Equal((true, false, null), (isConnected, market.canMakePayments, market.GetProductPrice(parcel)));
    }

    /// <summary>Receipts come from outside the game and may contain anything.</summary>
    [Theory]
    [InlineData(
        DeviceStoreKind.GooglePlay,
        """{"Payload": "{\"json\": \"{\\\"purchaseToken\\\": \\\"T\\\"}\", \"signature\": \"S\"}"}""",
        "T",
        "S"
    )]
    [InlineData(DeviceStoreKind.AppleAppStore, """{"Payload": "MIIT"}""", "MIIT", null)]
    [InlineData(DeviceStoreKind.Other, """{"Payload": "MIIT"}""", "", null)]
    [InlineData(DeviceStoreKind.GooglePlay, "", "", "")]
    [InlineData(DeviceStoreKind.GooglePlay, """{"Payload": "[1]"}""", "", "")]
    [InlineData(DeviceStoreKind.AppleAppStore, """{"Payload": 7}""", "", null)]
    public void Receipts_are_read_as_their_store_writes_them(DeviceStoreKind kind, string receipt, string token, string? signature)
    {
        // The first row is JSON in three layers: Payload is a text holding json and signature, and
        // json is again a text holding purchaseToken, which gives T and S. For Apple the Payload
        // itself is the token and the signature is null. What can't be read gives an empty token
        // instead of an exception, with an empty signature for Google and null for the others.
        PhoneStore store = new() { kind = kind, Receipt = receipt };
        MobileMarketService market = new(store);
        IPaymentTransaction? ended = null;
        market.OnTransactionFinished += transaction => ended = transaction;
        market.Connect(null);
        store.Listener!.Initialized(store);
        store.Listener.PurchaseProcessed(store.items.First());
        Assert.Equal((token, signature), (ended!.receiptBase64Data, ended.signature));
    }

    /// <summary>
    /// The phone store's currency decides first: RUB leads to the second market whatever the
    /// country, and EUR stays with the phone even in RU. The country counts only where the currency
    /// is empty, and an unknown country then means the phone. Without a second market the phone
    /// serves everybody.
    /// </summary>
    [Theory]
    [InlineData("RUB", null, true, true)]
    [InlineData("RUB", "DE", true, true)]
    [InlineData("EUR", "RU", true, false)]
    [InlineData("", "RU", true, true)]
    [InlineData("", null, true, false)]
    [InlineData("RUB", "RU", false, false)]
    public void Who_pays_in_roubles_pays_elsewhere_where_he_can(string currency, string? country, bool hasOther, bool paysElsewhere)
    {
        // Different prices show below which of the two markets has answered.
        PhoneStore phone = new() { Currency = currency },
            web = new() { Currency = "RUB", Price = "199 ₽" };
        GeoLocationDependentMarket market = new(
            new Country(country),
            new MobileMarketService(phone),
            hasOther ? new MobileMarketService(web) : null
        );
        bool isConnected = false;
        market.Connect(() => isConnected = true);
        phone.Listener!.Initialized(phone);
        // Nobody has connected to the web store if there is no second market, so its listener may
        // be null.
        web.Listener?.Initialized(web);
        Assert.Equal((true, paysElsewhere ? "199 ₽" : "1,99 €"), (isConnected, market.GetProductPrice(parcel)));
        int ended = 0;
        market.OnTransactionFinished += _ => ended++;
        (paysElsewhere ? phone : web).Listener?.PurchaseProcessed(phone.items.First());
        (paysElsewhere ? web : phone).Listener!.PurchaseProcessed(phone.items.First());
        // Both stores reported a purchase, the one that was not chosen first. Only the chosen
        // market's event may come through, so 2 would mean that both are forwarded.
        Assert.Equal(1, ended);
    }

    private sealed record Country(string? countryCode) : IUserGeoLocation;

    /// <summary>
    /// Store and controller in one object, so a test passes the store itself to Initialized. It
    /// does nothing of its own accord and only keeps the listener and the ids it was given.
    /// </summary>
    private sealed class PhoneStore : IDeviceStore, IDeviceStoreController
    {
        public string Receipt { get; init; } = "{}";
        public string Currency { get; init; } = "EUR";
        public string Price { get; init; } = "1,99 €";
        public IDeviceStoreListener? Listener { get; private set; }
        public List<string> Started { get; } = [];
        public List<string> Confirmed { get; } = [];
        public DeviceStoreKind kind { get; init; }
        /// <summary>
        /// Built anew at each reading, so two readings give equal but distinct items.
        /// </summary>
        public IEnumerable<IDeviceStoreItem> items => [new Item(parcel, Price, 1.99m, Currency, "42", Receipt)];

        public void Initialize(IEnumerable<DeviceStoreProduct> products, IDeviceStoreListener listener) => Listener = listener;

        public void StartPurchase(IDeviceStoreItem item) => Started.Add(item.id);

        public void ConfirmPurchase(IDeviceStoreItem item) => Confirmed.Add(item.id);

        private sealed record Item(
            string id,
            string localizedPriceString,
            decimal localizedPrice,
            string isoCurrencyCode,
            string transactionId,
            string receipt
        ) : IDeviceStoreItem;
    }
}
