/*
 * Handles the buying of coins packs, whether they are paid with game currency, by the offer wall
 * or with real money. Buy branches on the payment type: game currency is exchanged at once in Pay,
 * while real money goes through the seller, which reports back later through OnProductBought or
 * OnProductPaymentFailed. Between the two, paymentsStorage marks the pack as being paid, which
 * blocks a second purchase. ApplyPack hands out the coins in both cases. Sales live in two places
 * that change together: the pack's info for display and salesDiscounts for the purchase itself.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Money.Payments;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Coins;

public interface ICoinsModel
{
    /// <summary>Raised when the player has paid for this pack in the game, or when the store has begun to deliver it.</summary>
    event Action<string> OnPackPaymentActivated;

    /// <summary>The player lacks this currency and wants to get more of it.</summary>
    event Action<string> OnResourcesRequired;

    void Buy(string coinsPack);

    /// <returns>Whether there are packs of this currency.</returns>
    bool Sells(string currencyId);
    int packsTotal { get; }
    ICoinsPackInfo GetPackInfoAt(int packIndex);

    /// <returns>The pack; none when it isn't on sale.</returns>
    ICoinsPackInfo? GetPackInfoBy(string packId);

    /// <param name="discountMultiplier">The number of the store's cheaper variant.</param>
    void AddSale(string packId, int discountMultiplier);
    void RemoveSale(string packId);
    void ClearSales();
}

/// <summary>Sells silver for gold and gold for money.</summary>
public sealed class CoinsModel : ListeningObject, ICoinsModel, IPurchaseEventsListener
{
    private readonly ICoinsPacksRepository coinsPacksRepository;
    private readonly ICurrencyRepository currencyRepository;
    private readonly ISeller seller;
    private readonly IMarketPriceProvider priceProvider;
    private readonly IQuestionDialog questionDialog;
    private readonly IMessageDialog messageDialog;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly IPaymentsStorage paymentsStorage;
    private readonly IShopStorage shopStorage;
    private readonly IAudioPlayer audioPlayer;
    private readonly IPurchaseConfirmation purchaseConfirmation;
    private readonly IInterpreter interpreter;
    private readonly ICoinsPacksDiscountProvider discountProvider;
    private readonly IOfferWall? offerWall;
    private readonly CoinsPackInfo[] packsInfo;
    /// <summary>
    /// The store variant to ask for, by pack id. A pack without an entry is bought with 0, the
    /// default that Buy reads.
    /// </summary>
    private readonly Dictionary<string, int> salesDiscounts = new(StringComparer.Ordinal);

    public event Action<string>? OnPackPaymentActivated;
    public event Action<string>? OnResourcesRequired;

    public CoinsModel(IGameServicesProvider services, ICoinsPacksRepository coinsPacksRepository, ICoinsPacksConfig config)
    {
        this.coinsPacksRepository = coinsPacksRepository;
        currencyRepository = services.Require<ICurrencyRepository>();
        seller = services.Require<ISeller>();
        priceProvider = services.Require<IMarketPriceProvider>();
        questionDialog = services.Require<IQuestionDialog>();
        messageDialog = services.Require<IMessageDialog>();
        purchaseConfirmation = services.Require<IPurchaseConfirmation>();
        paymentsStorage = services.Require<IPaymentsStorage>();
        shopStorage = services.Require<IShopStorage>();
        discountProvider = services.Require<ICoinsPacksDiscountProvider>();
        analyticsTracker = services.Require<IAnalyticsTracker>();
        audioPlayer = services.Require<IAudioPlayer>();
        interpreter = services.Require<IInterpreter>();
        // The offer wall is optional: without it, buying a pack of the Ads type does nothing.
        offerWall = services.Get<IOfferWall>();
        IProductPriceInfoBuilder prices = services.Require<IProductPriceInfoBuilder>();
        // Packs that the repository doesn't know are left out, so an index here can differ from
        // the index in the config. The bonus and the payment state are passed as functions, so
        // each pack reads their current values whenever it is asked.
        packsInfo =
        [
            .. Enumerable
                .Range(0, config.packsTotal)
                .Select(config.GetCoinsPackSettings)
                .Where(pack => coinsPacksRepository.GetPackBy(pack.id) is not null)
                .Select(pack => new CoinsPackInfo(
                    pack,
                    coinsPacksRepository,
                    currencyRepository,
                    prices.BuildFrom(pack.paymentType, pack.paymentInfo, 1, IconPurpose.BuildingPrice),
                    () => discountProvider.activeDiscountBonus,
                    () => paymentsStorage.IsCoinsPackPaymentRunning(pack.id)
                )),
        ];
        Listen(() => seller.Register(this), () => seller.Unregister(this));
    }

    public int packsTotal => packsInfo.Length;

    /// <summary>
    /// A pack without a price text doesn't count, so a currency whose packs have no price at the
    /// moment is treated as not sold.
    /// </summary>
    public bool Sells(string currencyId) =>
        Array.Exists(packsInfo, pack => pack.currencyId == currencyId && pack.price.priceString.Length > 0);

    public ICoinsPackInfo GetPackInfoAt(int packIndex) => packsInfo[packIndex];

    public ICoinsPackInfo? GetPackInfoBy(string packId) => FindInfo(packId);

    public void Buy(string coinsPack)
    {
        if (coinsPacksRepository.GetPackBy(coinsPack) is not { } pack)
            return;
        switch (pack.paymentInfo.type)
        {
            case PaymentType.InGameCurrency:
                Pay(pack, pack.paymentInfo.bill!);
                break;
            case PaymentType.Ads:
                offerWall?.Show(pack.paymentInfo.productId);
                break;
            // The earlier payment for this pack is still open, so the player is told to wait
            // instead of being charged again.
            case PaymentType.RealMoney when paymentsStorage.IsCoinsPackPaymentRunning(pack.id):
                messageDialog.ShowMessageId("shop/ID_WAIT_FOR_PAYMENT_END", null);
                break;
            default:
                // The bonus is remembered as it was when the question was asked, to be compared
                // with the one in force when the player agrees.
                int discount = salesDiscounts.GetValueOrDefault(pack.id),
                    bonus = discountProvider.activeDiscountBonus;
                // The sale's variant is fixed here too, so the question and the purchase name the
                // same one even if the sale ends in between.
                seller.Ask(ProductOf(pack), discount, Describe(pack), () =>
                {
                    // With a bonus of 2 in the question and 1 at the answer, 1 < 2 leads to a new
                    // question that names the smaller amount. An equal or higher bonus lets the
                    // purchase go on.
                    if (discountProvider.activeDiscountBonus < bonus)
                    {
                        Buy(coinsPack); // he has agreed to more gold than he would get by now, so he is asked anew
                        return;
                    }
                    // If the seller doesn't accept the purchase, no payment is marked, and the
                    // pack can be tried again.
                    if (!seller.BuyProduct(ProductOf(pack), discount))
                        return;
                    paymentsStorage.AddCoinsPackPayment(pack.id);
                    OnPackPaymentActivated?.Invoke(pack.id);
                });
                break;
        }
    }

    public bool IsProductSupported(int productIndex) => FindSold(productIndex) is not null;

    /// <summary>
    /// Delivers a pack once the seller reports its product as bought. Products that belong to no
    /// real-money pack are ignored.
    /// </summary>
    public void OnProductBought(int productIndex)
    {
        if (FindSold(productIndex) is not { } pack)
            return;
        // Ends the waiting state, so that the pack can be bought again.
        paymentsStorage.RemoveCoinsPackPayment(pack.id);
        // Read once, so that the coins handed out and the text of the confirmation agree.
        int bonus = discountProvider.activeDiscountBonus;
        ApplyPack(pack, bonus);
        shopStorage.vipShopUnlocked = true;
        shopStorage.SetPurchasedInappTotal(pack.id, shopStorage.GetPurchasedInappTotal(pack.id) + 1);
        purchaseConfirmation.Show(
            interpreter.Translate(pack.nameId),
            bonus > 1 ? string.Format(CultureInfo.InvariantCulture, interpreter.Translate("default/ID_COINS_PACKS_DISCOUNT"), bonus) : ""
        );
    }

    /// <summary>
    /// Takes back the mark that Buy has set. If it stayed, each further try would end in the
    /// message to wait.
    /// </summary>
    public void OnProductPaymentFailed(int productIndex)
    {
        if (FindSold(productIndex) is { } pack)
            paymentsStorage.RemoveCoinsPackPayment(pack.id);
    }

    /// <summary>
    /// Puts a pack on sale, or replaces its present sale. It must be a real-money pack that is also
    /// listed in packsInfo; otherwise a warning is logged and nothing changes.
    /// </summary>
    public void AddSale(string packId, int discountMultiplier)
    {
        if (
            coinsPacksRepository.GetPackBy(packId) is not { paymentInfo.type: PaymentType.RealMoney } pack
            || FindInfo(packId) is not { } info
        )
        {
            Log.Warning($"CoinsModel.AddSale ~ nobody pays money for this [{packId}]");
            return;
        }
        // The usual price is kept next to the reduced one, so the window can show both.
        info.sale = new CoinsPackSaleInfo(info.price, new ReducedPriceInfo(priceProvider, ProductOf(pack), discountMultiplier));
        salesDiscounts[packId] = discountMultiplier;
    }

    /// <summary>
    /// Sets the display and the purchase back to the usual price together. An unknown id or a pack
    /// without a sale does no harm.
    /// </summary>
    public void RemoveSale(string packId)
    {
        if (FindInfo(packId) is { } info)
            info.sale = null;
        salesDiscounts.Remove(packId);
    }

    public void ClearSales()
    {
        salesDiscounts.Clear();
        foreach (CoinsPackInfo info in packsInfo)
            info.sale = null;
    }

    /// <summary>
    /// Builds the line for the seller's question from the pack's name and the first currency of its
    /// income. With 500 coins and a bonus of 2 it ends in 1000; without a discount the factor is 1.
    /// </summary>
    private string Describe(ICoinsPack pack) =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{interpreter.Translate(pack.nameId)}: {pack.income.GetCurrencyAmount(pack.income.currenciesMix.First()) * discountProvider.activeDiscountBonus}"
        );

    /// <summary>
    /// Needs a product id that is a whole number, as real-money packs have; other text makes the
    /// parsing throw.
    /// </summary>
    private static int ProductOf(ICoinsPack pack) => int.Parse(pack.paymentInfo.productId, CultureInfo.InvariantCulture);

    private CoinsPackInfo? FindInfo(string packId) => Array.Find(packsInfo, info => info.packId == packId);

    /// <summary>
    /// Searches the repository rather than packsInfo, so a purchase is matched even if its pack
    /// isn't listed for the window. The payment type is tested first, because the product ids of
    /// other packs needn't be numbers.
    /// </summary>
    private ICoinsPack? FindSold(int productIndex) =>
        coinsPacksRepository.packs.FirstOrDefault(pack =>
            pack.paymentInfo.type == PaymentType.RealMoney && ProductOf(pack) == productIndex
        );

    /// <summary>
    /// Exchanges one game currency for another at once, or leads the player to more of what he
    /// lacks. The bonus factor is fixed at 1, since the multiplied gold is for real money.
    /// </summary>
    private void Pay(ICoinsPack pack, IBill price)
    {
        if (currencyRepository.CanPayBill(price))
        {
            currencyRepository.PayBill(price);
            ApplyPack(pack, bonusFactor: 1);
            analyticsTracker.TrackEvent("SilverPack", new Dictionary<string, object> { ["packId"] = pack.id });
            OnPackPaymentActivated?.Invoke(pack.id);
            return;
        }
        // The first currency of the bill is taken as the missing one. If it is sold here, the
        // player is asked whether he wants more, and a yes raises OnResourcesRequired, which moves
        // the window to its packs; if not, he just gets a message.
        string lacking = currencyRepository.GetCurrencyId(price.currenciesNames.First());
        if (!Sells(lacking))
            messageDialog.ShowMessage(CurrencyLack.Describe(lacking), null);
        else
            questionDialog.ShowQuestion(CurrencyLack.Ask(lacking), yes =>
            {
                if (yes)
                    OnResourcesRequired?.Invoke(lacking);
            });
    }

    /// <summary>
    /// Adds the pack's income, multiplied by the factor. A factor of 1 leaves the income as it is
    /// and tracks no bonus event.
    /// </summary>
    private void ApplyPack(ICoinsPack pack, int bonusFactor)
    {
        IIncome income = pack.income;
        if (bonusFactor > 1)
        {
            income = UniversalIncome.Multiply(income, bonusFactor);
            analyticsTracker.TrackEvent(
                "CoinsPackBonus",
                new Dictionary<string, object> { ["packId"] = pack.id, ["bonusFactor"] = bonusFactor }
            );
        }
        // The income's own sound is turned off, because the purchase sound follows.
        currencyRepository.AddIncome(income, notify: true, playSound: false);
        audioPlayer.PlaySound("store_purchase");
    }
}
