/*
 * Keeps the album's pages, the page that is shown and the running discounts, and carries out
 * purchases. BuyProduct checks that the album is open, the product exists and the points suffice;
 * Sell takes the payment, and Deliver books the points and hands over the goods. The points and
 * the furthest page used live in IShopStorage, while the page shown and the discounts are kept
 * only in memory. Listeners learn of changes through events, and the methods that turn pages go
 * through MoveTo, which raises one.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Vip;

public interface IVipShopModel
{
    event Action<IVipSectionInfo> OnActiveSectionChanged;

    /// <summary>Raised when a product is paid and delivered. For chests, this comes after they were opened.</summary>
    event Action<IVipProductPurchaseInfo> OnProductBought;

    /// <summary>A discount has started on the page that is shown.</summary>
    event Action<IVipSectionInfo> OnProductDiscountActivated;
    /// <summary>
    /// Like its counterpart above, raised only for a product on the page that is shown. On other
    /// pages the price changes quietly and is seen when the player turns to them.
    /// </summary>
    event Action<IVipSectionInfo> OnProductDiscountDeactivated;

    /// <summary>Raised with a product's id in the frame in which the player has paid its reduced price.</summary>
    event Action<string> OnProductDiscountUsed;

    /// <summary>Raised with the product's id and the seconds for which it stays cheaper.</summary>
    event Action<string, int> OnProductDiscountTimeChanged;
    /// <summary>
    /// The sign for listeners to let go; ChestBoughtPvpOpponentsRangeChangeCondition unsubscribes
    /// on it.
    /// </summary>
    event Action OnReleased;

    int vipPointsTotal { get; }
    void MoveMaxUnlockedSection();
    void MovePreviousSection();
    void MoveNextSection();
    bool ContainsProduct(string productId);
    void BuyProduct(string productId);
    void ShowProductInfo(string productId);
    string GetProductNameId(string chestId);

    /// <summary>The product's usual price, without any discount.</summary>
    IBill GetProductPrice(string chestId);
    bool shopWatched { get; set; }
    void NotifyVipPointsChanged();
    void ActivateDiscount(string productId, IBill discountPrice);
    void SetDiscountTime(string productId, int seconds);
    void DeactivateDiscount(string productId);
}

public interface IVipPointsChangesHandler
{
    /// <summary>The player has seen his new total of points.</summary>
    event Action<int> OnVipPointsAmountChanged;
}

/// <summary>Sells from an album. Each purchase brings stamps, and stamps turn its pages.</summary>
public sealed class VipShopModel : ObjectUnderProfiler, IVipShopModel, IVipPointsChangesHandler, ILootboxSeller, IReleasable
{
    private readonly IVipShopConfig config;
    private readonly IShopStorage shopStorage;
    private readonly IMessageDialog messageDialog;
    private readonly IQuestionDialog questionDialog;
    private readonly ICoinsController coinsController;
    private readonly IInterpreter interpreter;
    private readonly ICurrencyRepository currencyRepository;
    private readonly IInGamePaymentTransaction paymentTransaction;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly IAudioPlayer audioPlayer;
    private readonly ILootboxInfoProvider lootboxInfoProvider;
    private readonly IOpenLootboxAnimationSeries openChestAnimation;
    private readonly PackProductBuilder goods;
    /// <summary>
    /// The index is the page number minus 1, so page 2 is sections[1].
    /// </summary>
    private readonly VipSectionInfo[] sections;
    /// <summary>
    /// The reduced bills by album product id, not by the id of what is sold. Sell charges these
    /// bills, while VipProduct holds just a number to show.
    /// </summary>
    private readonly Dictionary<string, IBill> productsDiscounts = new(StringComparer.Ordinal);
    /// <summary>
    /// An index from 0, set only in MoveTo. Before the first move it points at the first page.
    /// </summary>
    private int currentSection;

    public event Action<IVipSectionInfo>? OnActiveSectionChanged;
    public event Action<IVipProductPurchaseInfo>? OnProductBought;
    public event Action<IVipSectionInfo>? OnProductDiscountActivated;
    public event Action<IVipSectionInfo>? OnProductDiscountDeactivated;
    public event Action<string>? OnProductDiscountUsed;
    public event Action<string, int>? OnProductDiscountTimeChanged;
    public event Action? OnReleased;
    public event Action<int>? OnVipPointsAmountChanged;

    public VipShopModel(IGameServicesProvider services, IVipShopConfig config)
    {
        this.config = config;
        shopStorage = services.Require<IShopStorage>();
        messageDialog = services.Require<IMessageDialog>();
        questionDialog = services.Require<IQuestionDialog>();
        coinsController = services.Require<ICoinsController>();
        interpreter = services.Require<IInterpreter>();
        currencyRepository = services.Require<ICurrencyRepository>();
        paymentTransaction = services.Require<IInGamePaymentTransaction>();
        analyticsTracker = services.Require<IAnalyticsTracker>();
        audioPlayer = services.Require<IAudioPlayer>();
        lootboxInfoProvider = services.Require<ILootboxInfoProvider>();
        openChestAnimation = services.Require<IOpenLootboxAnimationSeries>();
        goods = new(services.Require<ILootboxesRepository>(), currencyRepository, services.Require<IInventoryRepository>());
        IProductIconsProvider icons = services.Require<IProductIconsProvider>();
        // Has to be an array. Left as a lazy query, it would make new products for each page
        // below.
        VipProduct[] products = [.. Enumerable.Range(0, config.productsTotal).Select(config.GetProductConfigAt).Select(Make)];
        sections =
        [
            .. Enumerable
                .Range(1, config.sectionsTotal)
                .Select(number => new VipSectionInfo(
                    number,
                    [.. products.Where(product => ((IVipProductPurchaseInfo)product).sectionNumber == number)]
                )),
        ];

        // Takes the price icon from the bill's first currency, the same one that VipProduct names
        // in priceCurrency.
        VipProduct Make(IVipProductConfig product) =>
            new(
                product,
                icons.GetProductIcon(product.productType, product.productId),
                icons.GetProductTypeResource(product.productType, product.productId, multiple: product.productAmount > 1),
                currencyRepository.GetCurrencySprite(product.productPrice.currenciesNames.First(), IconPurpose.BuildingPrice)
            );
    }

    public int vipPointsTotal => shopStorage.vipPointsTotal;
    public bool shopWatched
    {
        get => shopStorage.vipShopWatched;
        set => shopStorage.vipShopWatched = value;
    }

    private IEnumerable<VipProduct> Products => sections.SelectMany(static section => section.Products);

    /// <summary>The last page from which the player can buy: one further than the last from which he has bought something.</summary>
    private int MaxUnlockedSection => Math.Min(shopStorage.maxUsedVipSection + 1, sections.Length - 1);

    /// <summary>
    /// With 5 pages and maxUsedVipSection 1 this goes to index 2. With maxUsedVipSection 4 the cap
    /// keeps it at index 4, the last.
    /// </summary>
    public void MoveMaxUnlockedSection() => MoveTo(MaxUnlockedSection);

    /// <summary>
    /// On the first page nothing happens and no event is raised.
    /// </summary>
    public void MovePreviousSection()
    {
        if (currentSection > 0)
            MoveTo(currentSection - 1);
    }

    public void MoveNextSection()
    {
        // The last page always fails this test, because MaxUnlockedSection never exceeds its
        // index; the second branch then tells it from a page that is still closed.
        if (currentSection < MaxUnlockedSection)
            MoveTo(currentSection + 1);
        else if (currentSection == sections.Length - 1)
            messageDialog.ShowMessageId("default/ID_NOT_SUPPORTED_FEATURE", null);
        else
        {
            // With currentSection 2 the message asks for a purchase on page 3, the one shown,
            // while the tracked event names page 4, the one refused.
            messageDialog.ShowMessage(Fill("default/ID_BUY_SOMETHING_AT_VIP_LEVEL", currentSection + 1), null);
            Track("VipSectionUnavailable", ("sectionNo", currentSection + 2));
        }
    }

    public bool ContainsProduct(string productId) => Find(productId) is not null;

    /// <summary>
    /// Despite the parameter's name, this is matched with the album product id, as in
    /// GetProductPrice. An unknown id gives an empty text.
    /// </summary>
    public string GetProductNameId(string chestId) => Find(chestId)?.titleId ?? "";

    /// <summary>
    /// The cast picks the usual price from the purchase details, since VipProduct.price is a number
    /// that may be reduced. An unknown id gives a new bill with nothing put in it.
    /// </summary>
    public IBill GetProductPrice(string chestId) => Find(chestId) is IVipProductPurchaseInfo product ? product.price : new UniversalBill();

    /// <summary>
    /// Each refusal returns before any payment starts. An unknown id is ignored without a message.
    /// </summary>
    public void BuyProduct(string productId)
    {
        if (!shopStorage.vipShopUnlocked) // the first heap of gold from the store opens the album
        {
            questionDialog.ShowQuestionId("default/ID_UNLOCK_VIP_SHOP_FIRST", agreed =>
            {
                if (agreed)
                    coinsController.Activate(CurrencyIds.Gold);
            });
            Track("VipShopLocked");
            return;
        }
        if (Find(productId) is not { } product)
            return;
        // Page numbers start at 1 and the config's index at 0, hence the subtraction. A page that
        // needs 50 points leaves 20 missing at a total of 30; 0 or less means that the page is
        // open.
        int section = ((IVipProductPurchaseInfo)product).sectionNumber,
            missing = config.GetSectionUnlockPoints(section - 1) - vipPointsTotal;
        if (missing > 0)
        {
            messageDialog.ShowMessage(Fill("default/ID_NO_VIP_POINTS", missing), null);
            Track("VipPointsLack", ("sectionNo", section));
            return;
        }
        Sell(product);
    }

    /// <summary>
    /// Receives the id of the chest and not of the album product, so it is translated first. Only
    /// the page shown is searched, and the purchase then passes the same checks as any other.
    /// </summary>
    public void BuyLootbox(string lootboxId)
    {
        if (FindInCurrentSection(lootboxId) is { } product)
            BuyProduct(product.vipProductId);
    }

    public void ShowProductInfo(string productId)
    {
        // The first search goes by album product id, the second by what that product contains.
        // Nothing opens unless it is a chest on the page shown. This model goes along as the
        // seller, so that the chest can be bought through BuyLootbox.
        if (Find(productId) is { } product && FindInCurrentSection(product.productId) is { productType: PackProductType.Lootbox } chest)
            lootboxInfoProvider.ShowInfoForVip(chest, this);
    }

    /// <summary>
    /// Sends the total as it stands at this moment, not the change.
    /// </summary>
    public void NotifyVipPointsChanged() => OnVipPointsAmountChanged?.Invoke(vipPointsTotal);

    public void ActivateDiscount(string productId, IBill discountPrice)
    {
        // Kept even if the album has no such product. A second discount for the same product
        // replaces the first.
        productsDiscounts[productId] = discountPrice;
        if (Find(productId) is not { } product)
            return;
        // The panel has room for one number, so it gets the bill's first amount.
        product.SetDiscountPrice(discountPrice.FirstAmount());
        TellPrice(product, OnProductDiscountActivated);
    }

    /// <summary>
    /// Only passes the time on; no countdown is kept here, and the discount lasts until
    /// DeactivateDiscount.
    /// </summary>
    public void SetDiscountTime(string productId, int seconds) => OnProductDiscountTimeChanged?.Invoke(productId, seconds);

    public void DeactivateDiscount(string productId)
    {
        // Removed before anyone is told, so a purchase made from a handler already costs the usual
        // price. An id without a discount is no error.
        productsDiscounts.Remove(productId);
        if (Find(productId) is not { } product)
            return;
        product.RestoreOrdinaryPrice();
        TellPrice(product, OnProductDiscountDeactivated);
    }

    public void Release() => OnReleased?.Invoke();

    private VipProduct? Find(string productId) => Products.FirstOrDefault(product => product.vipProductId == productId);

    /// <summary>
    /// Searches by the id of what is sold and returns the first match. For chests this is unique,
    /// as the config loader forbids the same chest twice on a page.
    /// </summary>
    private VipProduct? FindInCurrentSection(string entityId) =>
        Array.Find(sections[currentSection].Products, product => product.productId == entityId);

    private IPackProduct GoodsOf(VipProduct product) =>
        goods.CreatePackProduct(product.productType, product.titleId, product.productId, product.amount);

    /// <summary>
    /// The translated text needs {0} where the number belongs.
    /// </summary>
    private string Fill(string textId, int number) => string.Format(CultureInfo.InvariantCulture, interpreter.Translate(textId), number);

    /// <summary>
    /// The argument names of one event must differ, or ToDictionary throws. Without arguments the
    /// event gets an empty dictionary.
    /// </summary>
    private void Track(string eventId, params (string Name, object Value)[] arguments) =>
        analyticsTracker.TrackEvent(eventId, arguments.ToDictionary(static argument => argument.Name, static argument => argument.Value));

    private void MoveTo(int section)
    {
        // Set before the event, so that handlers which call back into the model meet the new page.
        // The range isn't checked here; the callers keep to it.
        currentSection = section;
        OnActiveSectionChanged?.Invoke(sections[section]);
    }

    private void TellPrice(VipProduct product, Action<IVipSectionInfo>? tell)
    {
        // The chest's details may be told of a price on any page, but the page's own event is
        // raised only if the product is on the page shown.
        lootboxInfoProvider.UpdateInfoForVip(product);
        if (sections[currentSection].Products.Contains(product))
            tell?.Invoke(sections[currentSection]);
    }

    private void Sell(VipProduct product)
    {
        // Both values are fixed before the payment. Even if the discount ends while it runs, the
        // purchase is still reported as reduced.
        bool isReduced = productsDiscounts.TryGetValue(product.vipProductId, out IBill? reduced);
        IBill price = reduced ?? ((IVipProductPurchaseInfo)product).price;
        paymentTransaction.PerformPayment(new SimpleInGamePayment(price), result =>
        {
            // A failed payment leaves points, pages and discounts as they were.
            if (!result.success)
                return;
            // Comes before the delivery, so a handler can end the discount before the goods
            // arrive.
            if (isReduced)
                OnProductDiscountUsed?.Invoke(product.vipProductId);
            Deliver(product);
            Track("Vip", ("productId", product.vipProductId), ("discount", isReduced));
        });
    }

    private void Deliver(VipProduct product)
    {
        // Booked before the goods are given, because handlers of OnProductBought read the new
        // total to show it.
        shopStorage.vipPointsTotal += product.vipPoints;
        // Never goes back: a purchase at index 1 leaves a stored 3 alone, while one at index 4
        // stores 4 and opens index 5, if there is one.
        shopStorage.maxUsedVipSection = Math.Max(shopStorage.maxUsedVipSection, currentSection);
        switch (product.productType)
        {
            // Chests are opened at once: the player sees what he has bought before he hears of his stamps.
            case PackProductType.Lootbox:
                // The event waits for the end of the opening, though points and page are already
                // stored by then.
                openChestAnimation.Show(product.productId, product.amount, () => OnProductBought?.Invoke(product));
                break;
            case PackProductType.Inventory:
                GoodsOf(product).Apply();
                OnProductBought?.Invoke(product);
                break;
            default:
                // Takes each remaining type for a currency, with productId as its id. A new type
                // that isn't a currency needs its own case above.
                currencyRepository.AddIncome(UniversalIncome.Of(product.productId, product.amount), notify: true, playSound: true);
                OnProductBought?.Invoke(product);
                break;
        }
        audioPlayer.PlaySound("store_purchase");
    }

    /// <summary>
    /// Number counts from 1, so the first page has 0 before it and 2 after it. On the last of 5
    /// pages nextSectionLevel is 6, a page that doesn't exist.
    /// </summary>
    private sealed record VipSectionInfo(int Number, VipProduct[] Products) : IVipSectionInfo
    {
        public int previousSectionLevel => Number - 1;
        public int nextSectionLevel => Number + 1;
        public int productsTotal => Products.Length;

        public VipProduct GetProductInfoAt(int productIndex) => Products[productIndex];
    }
}
