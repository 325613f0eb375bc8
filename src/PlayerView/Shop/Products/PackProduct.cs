using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Products;

/// <param name="errorLocalizationId">Why not, as a text's key.</param>
public delegate void PackProductPurchaseSenseValidationCompletedDelegate(bool success, string? errorLocalizationId);

/// <summary>One thing of those that a pack or an offer consists of.</summary>
public interface IPackProduct
{
    string titleId { get; }
    PackProductType type { get; }

    /// <summary>Of the currency, the chest or the thing to wear.</summary>
    string productId { get; }
    int amount { get; }

    /// <summary>Gives it to the player.</summary>
    void Apply();

    /// <summary>Whether the player still has a use for it.</summary>
    void ValidatePurchaseSense(PackProductPurchaseSenseValidationCompletedDelegate? successCallback);
}

public abstract class PackProduct(string titleId, PackProductType type, string productId, int amount) : ObjectUnderProfiler, IPackProduct
{
    public string titleId { get; } = titleId;
    public PackProductType type { get; } = type;
    public string productId { get; } = productId;
    public int amount { get; } = amount;

    public abstract void Apply();
    public virtual void ValidatePurchaseSense(PackProductPurchaseSenseValidationCompletedDelegate? successCallback) => successCallback?.Invoke(true, null);
}

public sealed class CurrencyPackProduct(ICurrencyRepository currencyRepository, string titleId, PackProductType type, string productId, int amount)
    : PackProduct(titleId, type, productId, amount)
{
    public override void Apply()
    {
        UniversalIncome income = new();
        income.AddCurrency(productId, amount);
        currencyRepository.AddIncome(income, notify: true, playSound: false);
    }
}

public sealed class LootboxPackProduct(ILootboxesRepository lootboxesRepository, string titleId, PackProductType type, string productId, int amount)
    : PackProduct(titleId, type, productId, amount)
{
    public override void Apply()
    {
        for (int i = 0; i < amount; i++) lootboxesRepository.AddPendingLootbox(productId);
    }
}

public sealed class InventoryPackProduct(IInventoryRepository inventoryRepository, string titleId, PackProductType type, string productId, int amount)
    : PackProduct(titleId, type, productId, amount)
{
    public override void Apply() => inventoryRepository.IncreaseInventoryQuantity(productId, amount);

    public override void ValidatePurchaseSense(PackProductPurchaseSenseValidationCompletedDelegate? successCallback)
    {
        bool isUseful = inventoryRepository.GetInventory(productId) is { } thing && thing.currentLevel != thing.levelsTotal && thing.quantity < thing.maxAllowedAmount;
        successCallback?.Invoke(isUseful, isUseful ? null : "shop/ID_INVENTORY_OFFER_PURCHASE_CANCELLED");
    }
}

public interface IPackProductBuilder
{
    IPackProduct CreatePackProduct(PackProductType productType, string productTitleId, string productId, int amount);
}

public sealed class PackProductBuilder(ILootboxesRepository lootboxesRepository, ICurrencyRepository currencyRepository, IInventoryRepository inventoryRepository)
    : ObjectUnderProfiler, IPackProductBuilder
{
    public IPackProduct CreatePackProduct(PackProductType productType, string productTitleId, string productId, int amount) => productType switch
    {
        PackProductType.Inventory => new InventoryPackProduct(inventoryRepository, productTitleId, productType, productId, amount),
        PackProductType.Lootbox => new LootboxPackProduct(lootboxesRepository, productTitleId, productType, productId, amount),
        _ => new CurrencyPackProduct(currencyRepository, productTitleId, productType, productId, amount),
    };
}
