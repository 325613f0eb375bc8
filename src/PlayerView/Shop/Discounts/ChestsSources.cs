using Viruzurive.Player.Chests;
using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.Shop.Discounts;

/// <summary>Who sells chests that may be cheaper for a while.</summary>
public interface IChestsSource
{
    /// <summary>The player has bought one and seen what was in it.</summary>
    event Action<string> OnChestPurchased;

    bool Contains(string chestId);
    void BuyChest(string chestId);
    string GetChestNameId(string chestId);

    /// <summary>The usual one.</summary>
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
        Listen(() => shopModel.OnPremiumChestContentApplied += ChestBought, () => shopModel.OnPremiumChestContentApplied -= ChestBought);
    }

    public bool Contains(string chestId) => shopModel.ContainsChest(chestId);
    public void BuyChest(string chestId) => shopModel.BuyPremiumChest(chestId);
    public string GetChestNameId(string chestId) => lootboxesRepository.GetLootbox(chestId).nameId;
    public int GetChestPrice(string chestId) => shopModel.GetPremiumChestPrice(chestId).FirstAmount();
    public void ActivateDiscountFor(string chestId, int discountPrice) => shopModel.ActivateDiscount(chestId, BillInGold(discountPrice));
    public void SetDiscountTimeFor(string chestId, int seconds) => shopModel.SetDiscountTime(chestId, seconds);
    public void DeactivateDiscountFor(string chestId) => shopModel.DeactivateDiscount(chestId);

    internal static UniversalBill BillInGold(int price)
    {
        UniversalBill bill = new();
        bill.AddCurrency("gold", price);
        return bill;
    }

    private void ChestBought(IPremiumChest chest) => OnChestPurchased?.Invoke(chest.id);
}
