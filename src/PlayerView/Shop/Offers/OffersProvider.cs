/*
 * Runs the special offers by the game clock and sells their products. Unless a payment is running,
 * GameTimeChanged ends the active offer, completes it when a late price arrives, or activates the
 * next. BuyOffer leads to Purchase, where in-game money is settled in a callback, while real money
 * waits for the seller to call OnProductBought or OnProductPaymentFailed. Slot numbers, the skip
 * count, drawn products and the pending payment are kept in the shop's storage, from which
 * RestoreOffer rebuilds the offer in the constructor; activeOffer itself is only in memory.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <summary>
/// Decides which special offer is available, and until when. Time is divided into slots from the player's first start; each has the next
/// offer of the list, and offers of no use to the player are skipped. Products are given in the frame in which they are paid.
/// </summary>
public sealed class OffersProvider : ListeningObject, IOffersProvider, IPurchaseEventsListener
{
    /// <summary>
    /// Marks both no pending product and no finished slot; product indices and slot numbers are
    /// never negative, so it meets neither.
    /// </summary>
    private const int None = -1;

    private readonly IOffersConfig config;
    private readonly IPackProductBuilder productBuilder;
    private readonly IOfferItemsBuffer offerItemsBuffer;
    private readonly IClock gameClock;
    private readonly IShopStorage shopStorage;
    private readonly ISeller seller;
    private readonly IInGamePaymentTransaction paymentTransaction;
    private readonly IMarketPriceProvider marketPriceProvider;
    private readonly IPurchaseConfirmation purchaseConfirmation;
    private readonly IMessageDialog messageDialog;
    private readonly IInterpreter interpreter;
    private readonly IAudioPlayer audioPlayer;
    private Offer? activeOffer;

    /// <summary>The store's product that the active offer lacks, because the store hasn't named its price yet.</summary>
    private int? productWithoutPrice;
    private SecondHand second;

    public event Action<string>? OnNewOfferAvailable;
    public event Action<IOffer>? OnOfferStateChanged;
    public event Action<string>? OnOfferFinished;

    public OffersProvider(
        IOffersConfig config,
        IPackProductBuilder productBuilder,
        IOfferItemsBuffer offerItemsBuffer,
        IClock gameClock,
        IShopStorage shopStorage,
        ISeller seller,
        IInGamePaymentTransaction paymentTransaction,
        IMarketPriceProvider marketPriceProvider,
        IPurchaseConfirmation purchaseConfirmation,
        IMessageDialog messageDialog,
        IInterpreter interpreter,
        IAudioPlayer audioPlayer
    )
    {
        this.config = config;
        this.productBuilder = productBuilder;
        this.offerItemsBuffer = offerItemsBuffer;
        this.gameClock = gameClock;
        this.shopStorage = shopStorage;
        this.seller = seller;
        this.paymentTransaction = paymentTransaction;
        this.marketPriceProvider = marketPriceProvider;
        this.purchaseConfirmation = purchaseConfirmation;
        (this.messageDialog, this.interpreter, this.audioPlayer) = (messageDialog, interpreter, audioPlayer);
        // Must come before the seller is registered: a payment delivered then may be for a drawn
        // product, which FindOffer knows only from the active offer.
        RestoreOffer();
        Listen(() => gameClock.OnGameTimeChanged += GameTimeChanged, () => gameClock.OnGameTimeChanged -= GameTimeChanged);
        // Payments from before the last restart are delivered now.
        Listen(() => seller.Register(this), () => seller.Unregister(this));
    }

    public bool hasAvailableOffers { get; private set; } = true;
    public bool hasActiveOffer => activeOffer is not null;
    public bool offerInfoWatched => activeOffer is null || shopStorage.offerInfoWatched;
    /// <summary>
    /// With the first slot at 1000, a period of 100 and the time 1250, the slot is 250 / 100 + 1 =
    /// 3, it began at 1200, and the next offer is 50 seconds away.
    /// </summary>
    public int timeTillNextOffer =>
        gameClock.gameTime > firstSlotStart
            ? lastOfferActivationTime + config.newOfferTimePeriod - gameClock.gameTime
            : firstSlotStart - gameClock.gameTime;

    private int firstSlotStart => gameClock.gameStartTime + config.fistOfferTime;
    private int lastOfferActivationTime => firstSlotStart + config.newOfferTimePeriod * (offersActivatedTotal - 1);

    /// <summary>The number of the current time slot: 1 for the first, 0 before it has started.</summary>
    private int offersActivatedTotal =>
        gameClock.gameTime < firstSlotStart ? 0
        : config.newOfferTimePeriod < 1 ? 1
        : (gameClock.gameTime - firstSlotStart) / config.newOfferTimePeriod + 1;

    public void SetOfferWatched() => shopStorage.offerInfoWatched = true;

    public IOffer? GetActiveOffer() => activeOffer;

    /// <summary>
    /// Counts from the start of the current slot, not from when the offer was shown, and is 0 or
    /// less once the offer is over. With a duration of 80 and a slot begun at 1200, 30 seconds are
    /// left at 1250.
    /// </summary>
    public int GetOfferTimeTillEnd() => config.offerDuration + lastOfferActivationTime - gameClock.gameTime;

    public void BuyOffer(int productIndex)
    {
        if (shopStorage.offerPaymentRunning || activeOffer is not { } offer || offer.GetProduct(productIndex) is not { } wanted)
            return;
        wanted.product.ValidatePurchaseSense(
            (makesSense, reasonId) =>
            {
                if (makesSense)
                    Purchase(offer, wanted, productIndex);
                else
                    messageDialog.ShowMessageId(reasonId!, null);
            }
        );
    }

    public bool IsProductSupported(int productIndex) => FindOffer(productIndex) is not null;

    /// <summary>
    /// The index is the store's, not 0 or 1. The pending product comes first, because both products
    /// may be sold under the same index, and only the pending one tells them apart.
    /// </summary>
    public void OnProductBought(int productIndex)
    {
        // A player may cancel a payment and complete it all the same. He then gets the product that is sold under the index for which he has
        // paid.
        if (FindOffer(productIndex) is not { } offer || (FindPending(productIndex) ?? FindSold(offer, productIndex)) is not { } paid)
            return;
        paid.product.Apply();
        shopStorage.SetPurchasedInappTotal(offer.id, shopStorage.GetPurchasedInappTotal(offer.id) + 1);
        // A purchase from an offer with another id leaves the active one's payment as it is. The
        // payment ends before Confirm, so that listeners to OnOfferFinished find none running.
        if (offer.id == activeOffer?.id)
            EndPayment();
        Confirm(offer);
    }

    public void OnProductPaymentFailed(int productIndex)
    {
        if (!shopStorage.offerPaymentRunning || FindPending(productIndex) is null)
            return;
        EndPayment();
        OnOfferStateChanged?.Invoke(activeOffer!);
    }

    private static bool IsSoldAs(IOfferProduct? product, int marketIndex) =>
        product is { paymentType: PaymentType.RealMoney } && IndexOf(product.paymentInfo) == marketIndex;

    /// <summary>
    /// Throws if paymentInfo isn't a whole number, so callers check for real money first.
    /// </summary>
    private static int IndexOf(string paymentInfo) => int.Parse(paymentInfo, CultureInfo.InvariantCulture);

    private static IOfferProduct? FindSold(Offer? offer, int marketIndex) =>
        IsSoldAs(offer?.firstProduct, marketIndex) ? offer!.firstProduct
        : IsSoldAs(offer?.secondProduct, marketIndex) ? offer!.secondProduct
        : null;

    /// <summary>
    /// The offer that sells this: the active one, or one that has gone, since a payment in the browser may be completed at any time. What an
    /// offer leaves open is known only while it is active.
    /// </summary>
    private Offer? FindOffer(int marketIndex)
    {
        if (FindSold(activeOffer, marketIndex) is not null)
            return activeOffer;
        // Goes through the config in its order and takes the first match. The offer made from it
        // holds just that product, as its first, where FindSold finds it.
        foreach (IOfferSettings offer in Enumerable.Range(0, config.offersTotal).Select(config.GetOfferSettings))
        foreach (IOfferProductSettings sold in (IOfferProductSettings[])[offer.firstProduct, offer.secondProduct])
            if (sold is { paymentType: PaymentType.RealMoney, productId.Length: > 0 } && IndexOf(sold.paymentInfo) == marketIndex)
                return new(offer.id, offer.nameId, Make(sold, sold.productId, sold.productTitleId), null);
        return null;
    }

    /// <summary>
    /// The check against None is needed, since GetProduct would take -1 for the second product. The
    /// market index must match too, so that an answer for another purchase isn't taken for this
    /// one.
    /// </summary>
    private IOfferProduct? FindPending(int marketIndex) =>
        shopStorage.pendingOfferProduct > None
        && activeOffer?.GetProduct(shopStorage.pendingOfferProduct) is { } pending
        && IsSoldAs(pending, marketIndex)
            ? pending
            : null;

    private void EndPayment()
    {
        shopStorage.offerPaymentRunning = false;
        shopStorage.pendingOfferProduct = None;
    }

    private void Purchase(Offer offer, IOfferProduct wanted, int productIndex)
    {
        if (wanted.paymentType == PaymentType.RealMoney)
        {
            int sold = IndexOf(wanted.paymentInfo);
            seller.Ask(sold, 0, interpreter.Translate(wanted.product.titleId), () =>
            {
                // The clock may have ended or replaced the offer while the player was being asked,
                // so nothing is bought unless it's still the active one.
                if (offer != activeOffer)
                {
                    messageDialog.ShowMessageId("default/ID_OFFER_OVER", null);
                    return;
                }
                if (!seller.BuyProduct(sold, 0))
                    return;
                // Both are stored, so after a restart RestoreOffer can bring back the offer and
                // FindPending the product that was being paid for.
                shopStorage.pendingOfferProduct = productIndex;
                shopStorage.offerPaymentRunning = true;
                OnOfferStateChanged?.Invoke(offer);
            });
        }
        else if (new PaymentInfo(wanted.paymentType, wanted.paymentInfo).bill is { } bill)
            paymentTransaction.PerformPayment(new SimpleInGamePayment(bill), result =>
            {
                if (!result.success)
                    return;
                wanted.product.Apply();
                Confirm(offer);
            });
    }

    private void Confirm(Offer offer)
    {
        audioPlayer.PlaySound("store_purchase");
        purchaseConfirmation.Show(interpreter.Translate(offer.nameId), "");
        // Compares ids, not objects, so a purchase rebuilt from the config also ends an active
        // offer with the same id.
        if (offer.id == activeOffer?.id)
            FinishOffer();
    }

    private void GameTimeChanged(int newTime)
    {
        if (shopStorage.offerPaymentRunning || !second.MovesTo(newTime))
            return; // a payment holds the offer until the store has answered
        if (hasActiveOffer && GetOfferTimeTillEnd() <= 0)
            FinishOffer();
        // An offer with one product is shown without waiting for the other's price. Once that is
        // known, the offer is built again to add the product.
        if (hasActiveOffer && productWithoutPrice is { } late && marketPriceProvider.GetMarketPrice(late).Length > 0)
        {
            CreateActiveOfferEntity(restore: true);
            OnOfferStateChanged?.Invoke(activeOffer!);
        }
        if (hasAvailableOffers && offersActivatedTotal != shopStorage.suggestedOffersTotal)
            ActivateNewOffer();
    }

    private void RestoreOffer()
    {
        if (gameClock.gameTime < firstSlotStart)
            return;
        // A running payment brings the offer back even in a slot marked as finished; otherwise
        // such a slot stays empty.
        if (shopStorage.offerPaymentRunning)
            CreateActiveOfferEntity(restore: true);
        else if (offersActivatedTotal != shopStorage.finishedOfferIndex)
            CreateActiveOfferEntity(restore: true);
    }

    private void ActivateNewOffer()
    {
        // An offer starts only strictly within its time: with a duration of 80, from 1 to 79
        // seconds after the slot's start. Who comes later waits for the next slot.
        int elapsed = gameClock.gameTime - lastOfferActivationTime;
        if (gameClock.gameTime <= firstSlotStart || elapsed < 1 || elapsed >= config.offerDuration)
            return;
        int skipped = 0;
        // Each failure moves on by one offer, and the stored count carries the shift into later
        // slots. After as many failures as there are offers, or at once for an empty list, this
        // provider gives up for good, as nothing sets hasAvailableOffers again.
        while (!CreateActiveOfferEntity(restore: false) && skipped < config.offersTotal)
        {
            if (productWithoutPrice is not null && !hasStoreAnswered)
                return; // no offer is passed over because of a slow store
            shopStorage.skippedOffersTotal++;
            skipped++;
        }
        if (skipped >= config.offersTotal)
        {
            hasAvailableOffers = false;
            return;
        }
        shopStorage.offerInfoWatched = false;
        shopStorage.suggestedOffersTotal = offersActivatedTotal;
        shopStorage.finishedOfferIndex = None; // a late payment may have ended the last offer in this slot
        OnNewOfferAvailable?.Invoke(activeOffer!.id);
    }

    private void FinishOffer()
    {
        // The id is taken and the offer cleared before the event, so listeners already find no
        // active offer. The slot's number keeps RestoreOffer from bringing it back.
        string id = activeOffer!.id;
        activeOffer = null;
        shopStorage.finishedOfferIndex = offersActivatedTotal;
        OnOfferFinished?.Invoke(id);
    }

    /// <summary>
    /// One known price is enough; from then on, a product without a price counts as not for sale,
    /// and its offer may be skipped.
    /// </summary>
    private bool hasStoreAnswered =>
        Enumerable.Range(0, MarketProducts.productsList.Count).Any(product => marketPriceProvider.GetMarketPrice(product).Length > 0);

    /// <returns>Whether a new offer was created. If none of its products can be sold, the previous offer stays.</returns>
    private bool CreateActiveOfferEntity(bool restore)
    {
        productWithoutPrice = null;
        if (config.offersTotal == 0)
            return false;
        int slot = restore ? shopStorage.suggestedOffersTotal : offersActivatedTotal;
        // Slot 4 with 1 skipped offer out of 3 gives index 5 % 3 = 2. Restoring takes the slot
        // that was stored at activation, so the clock may have moved on since.
        IOfferSettings settings = config.GetOfferSettings((slot + shopStorage.skippedOffersTotal) % config.offersTotal);
        (IOfferProductSettings first, IOfferProductSettings second) = (settings.firstProduct, settings.secondProduct);
        Offer.OfferProduct? firstProduct = CreateProduct(first, first.productId, first.productTitleId, restore, 0);
        // If both products are equipment, they are the same piece at two prices.
        bool isSame =
            firstProduct is not null && first.productType == PackProductType.Inventory && second.productType == PackProductType.Inventory;
        Offer.OfferProduct? secondProduct = isSame
            ? CreateProduct(second, firstProduct!.product.productId, firstProduct.product.titleId, restore, 1)
            : CreateProduct(second, second.productId, second.productTitleId, restore, 1);
        if (firstProduct is null && secondProduct is null)
            return false;
        activeOffer = new(settings.id, settings.nameId, firstProduct, secondProduct);
        return true;
    }

    private Offer.OfferProduct? CreateProduct(
        IOfferProductSettings settings,
        string productId,
        string titleId,
        bool restore,
        int productIndex
    )
    {
        // Without purchases, not even products for in-game money are made.
        if (!seller.purchasesAvailable)
            return null;
        // An empty id calls for a draw. The stored one is used again only if its type still fits
        // the settings, and if its slot still runs or a payment is pending.
        if (productId.Length == 0)
        {
            // A product that was paid for is delivered, however late, so its offer is kept.
            bool isKept =
                restore
                && (offersActivatedTotal == shopStorage.suggestedOffersTotal || shopStorage.pendingOfferProduct > None)
                && shopStorage.GetActiveOfferProductType(productIndex) == settings.productType;
            if (isKept)
                productId = shopStorage.GetActiveOfferProductId(productIndex);
            else
            {
                if (offerItemsBuffer.GenerateProduct(settings.productType, settings.productRealAmount) is not { } drawn)
                    return null;
                productId = drawn;
                // Stored before the price is checked, so that a later restore finds this same
                // piece instead of drawing another.
                shopStorage.SetActiveOfferProductId(productIndex, productId);
                shopStorage.SetActiveOfferProductType(productIndex, settings.productType);
            }
            titleId = offerItemsBuffer.GetTitleIdFor(settings.productType, productId);
        }
        if (
            settings.paymentType == PaymentType.RealMoney
            && string.IsNullOrEmpty(marketPriceProvider.GetMarketPrice(IndexOf(settings.paymentInfo)))
        )
        {
            // Remembered so that GameTimeChanged can add the product once its price arrives.
            productWithoutPrice = IndexOf(settings.paymentInfo);
            return null;
        }
        return Make(settings, productId, titleId);
    }

    private Offer.OfferProduct Make(IOfferProductSettings settings, string productId, string titleId) =>
        new(productBuilder.CreatePackProduct(settings.productType, titleId, productId, settings.productRealAmount), settings);
}
