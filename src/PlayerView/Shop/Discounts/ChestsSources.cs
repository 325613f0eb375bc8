/*
 * Gives temporary chest discounts one way to deal with two shops, the premium chests and the VIP
 * album. Each adapter forwards its calls to its shop's model, wraps a plain number of gold in a
 * bill for the discount, and turns the model's purchase event into OnChestPurchased with an id.
 * The premium shop passes a purchase on at once, while the album may hold one back until a
 * tutorial scenario is complete. Both subscribe to their models in their constructors through
 * Listen, whereas handlers of OnDiscountUsed are attached straight to the model.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.PlayerView.Shop.Discounts;

/// <summary>A shop whose chests can be discounted for a while.</summary>
public interface IChestsSource
{
    /// <summary>The player has bought a chest and seen its contents.</summary>
    event Action<string> OnChestPurchased;

    /// <summary>The player has paid the reduced price of a chest, whose contents he sees next.</summary>
    event Action<string> OnDiscountUsed;

    bool Contains(string chestId);
    void BuyChest(string chestId);
    string GetChestNameId(string chestId);

    /// <summary>The chest's usual price.</summary>
    int GetChestPrice(string chestId);
    void ActivateDiscountFor(string chestId, int discountPrice);
    void SetDiscountTimeFor(string chestId, int seconds);
    void DeactivateDiscountFor(string chestId);
}

public sealed class PremiumChestsShop : ListeningObject, IChestsSource
{
    private readonly IChestsShopModel shopModel;
    private readonly ILootboxesRepository lootboxesRepository;

    public event Action<string>? OnChestPurchased;

    public PremiumChestsShop(IChestsShopModel shopModel, ILootboxesRepository lootboxesRepository)
    {
        (this.shopModel, this.lootboxesRepository) = (shopModel, lootboxesRepository);
        // Listen gets the subscription together with its undoing, so both must name the same
        // handler, or the undoing would remove nothing.
        Listen(() => shopModel.OnPremiumChestContentApplied += ChestBought, () => shopModel.OnPremiumChestContentApplied -= ChestBought);
    }

    /// <summary>
    /// Handlers go to the model's own event, so this class keeps no list of them. Whoever adds one
    /// must also remove it here, because Listen isn't told of it.
    /// </summary>
    public event Action<string> OnDiscountUsed
    {
        add => shopModel.OnChestDiscountUsed += value;
        remove => shopModel.OnChestDiscountUsed -= value;
    }

    public bool Contains(string chestId) => shopModel.ContainsChest(chestId);

    public void BuyChest(string chestId) => shopModel.BuyPremiumChest(chestId);

    public string GetChestNameId(string chestId) => lootboxesRepository.GetLootbox(chestId).nameId;

    /// <summary>
    /// The model's price is reduced to one number and its currency is dropped, while a discount is
    /// set in gold below.
    /// </summary>
    public int GetChestPrice(string chestId) => shopModel.GetPremiumChestPrice(chestId).FirstAmount();

    public void ActivateDiscountFor(string chestId, int discountPrice) =>
        shopModel.ActivateDiscount(chestId, UniversalBill.Of("gold", discountPrice));

    public void SetDiscountTimeFor(string chestId, int seconds) => shopModel.SetDiscountTime(chestId, seconds);

    public void DeactivateDiscountFor(string chestId) => shopModel.DeactivateDiscount(chestId);

    private void ChestBought(IPremiumChest chest) => OnChestPurchased?.Invoke(chest.id);
}

/// <summary>
/// The album's chests, by their products' ids. A purchase is only reported after the lesson on stamps, if that is still to come.
/// </summary>
public sealed class VipChestsShop : ListeningObject, IChestsSource
{
    /// <summary>
    /// Used both to ask the storage about the scenario and to recognise it when its completion is
    /// announced, so both must know it by this id.
    /// </summary>
    private const string Lesson = "VIP_POINTS";

    private readonly IVipShopModel album;
    private readonly ITutorialStorage tutorialStorage;
    private readonly IWidgetsStatusProvider widgetsStatusProvider;
    /// <summary>
    /// The id of a bought chest that hasn't been reported yet. Zero length means that none is
    /// waiting.
    /// </summary>
    private string heldBack = "";

    public event Action<string>? OnChestPurchased;

    public VipChestsShop(IVipShopModel album, ITutorialStorage tutorialStorage, IWidgetsStatusProvider widgetsStatusProvider)
    {
        (this.album, this.tutorialStorage, this.widgetsStatusProvider) = (album, tutorialStorage, widgetsStatusProvider);
        Listen(() => album.OnProductBought += ProductBought, () => album.OnProductBought -= ProductBought);
        Listen(
            () => tutorialStorage.OnCompletedScenarioAdded += LessonHeard,
            () => tutorialStorage.OnCompletedScenarioAdded -= LessonHeard
        );
    }

    public event Action<string> OnDiscountUsed
    {
        add => album.OnProductDiscountUsed += value;
        remove => album.OnProductDiscountUsed -= value;
    }

    public bool Contains(string chestId) => album.ContainsProduct(chestId);

    public void BuyChest(string chestId) => album.BuyProduct(chestId);

    public string GetChestNameId(string chestId) => album.GetProductNameId(chestId);

    public int GetChestPrice(string chestId) => album.GetProductPrice(chestId).FirstAmount();

    public void ActivateDiscountFor(string chestId, int discountPrice) =>
        album.ActivateDiscount(chestId, UniversalBill.Of("gold", discountPrice));

    public void SetDiscountTimeFor(string chestId, int seconds) => album.SetDiscountTime(chestId, seconds);

    public void DeactivateDiscountFor(string chestId) => album.DeactivateDiscount(chestId);

    /// <summary>
    /// Turns a purchase into a report now or later: it either raises the event itself or leaves the
    /// id for LessonHeard to report.
    /// </summary>
    private void ProductBought(IVipProductPurchaseInfo product)
    {
        if (product.productType != PackProductType.Lootbox)
            return;
        // The lesson doesn't come while a chest's own window is open.
        if (tutorialStorage.ScenarioCompleted(Lesson) || widgetsStatusProvider.topWidget is LootboxInfoView)
            OnChestPurchased?.Invoke(product.vipProductId);
        else
            heldBack = product.vipProductId;
    }

    /// <summary>
    /// Called for whichever scenario is completed, so it passes over the others, and also over the
    /// right one when no purchase is waiting.
    /// </summary>
    private void LessonHeard(string lesson)
    {
        if (lesson != Lesson || heldBack.Length == 0)
            return;
        string chest = heldBack;
        // Emptied before the event is raised: a handler that leads to another held purchase would
        // otherwise have its id wiped here.
        heldBack = "";
        OnChestPurchased?.Invoke(chest);
    }
}
