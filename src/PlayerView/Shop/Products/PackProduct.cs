/*
 * Models the contents of a shop pack: currency, chests or inventory items. PackProductBuilder
 * picks the class by product type. Before a sale ValidatePurchaseSense can tell whether the
 * product is worth buying, and Apply then hands the goods to the matching repository. The two are
 * independent: Apply doesn't repeat the check.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Products;

public interface IPackProductBuilder
{
    IPackProduct CreatePackProduct(PackProductType productType, string productTitleId, string productId, int amount);
}

public sealed class PackProductBuilder(ILootboxesRepository lootboxes, ICurrencyRepository currencies, IInventoryRepository inventories)
    : ObjectUnderProfiler,
        IPackProductBuilder
{
    /// <summary>
    /// Each type other than Inventory and Lootbox becomes a currency product, whose productId is
    /// then used as the currency's id. A new kind of goods therefore needs its own case here, or it
    /// would be paid out as currency.
    /// </summary>
    public IPackProduct CreatePackProduct(PackProductType productType, string productTitleId, string productId, int amount) =>
        productType switch
        {
            PackProductType.Inventory => new InventoryPackProduct(inventories, productTitleId, productId, amount),
            PackProductType.Lootbox => new LootboxPackProduct(lootboxes, productTitleId, productId, amount),
            _ => new CurrencyPackProduct(currencies, productTitleId, productType, productId, amount),
        };
}

public abstract class PackProduct(string titleId, PackProductType type, string productId, int amount) : ObjectUnderProfiler, IPackProduct
{
    public string titleId { get; } = titleId;
    public PackProductType type { get; } = type;
    public string productId { get; } = productId;
    public int amount { get; } = amount;

    public abstract void Apply();

    /// <summary>
    /// Agrees at once, within the call, and gives no reason. Subclasses override it when a purchase
    /// can be pointless.
    /// </summary>
    public virtual void ValidatePurchaseSense(PackProductPurchaseSenseValidationCompletedDelegate? successCallback) =>
        successCallback?.Invoke(true, null);
}

public sealed class CurrencyPackProduct(ICurrencyRepository currencies, string titleId, PackProductType type, string productId, int amount)
    : PackProduct(titleId, type, productId, amount)
{
    /// <summary>
    /// Here and in the other products, "this." reads the base class's property and not the
    /// constructor parameter of the same name, which would otherwise be captured a second time.
    /// </summary>
    public override void Apply() => currencies.AddIncome(UniversalIncome.Of(this.productId, this.amount), notify: true, playSound: false);
}

/// <summary>A product that consists of chests, which the player can open whenever he likes.</summary>
public sealed class LootboxPackProduct(ILootboxesRepository lootboxes, string titleId, string productId, int amount)
    : PackProduct(titleId, PackProductType.Lootbox, productId, amount)
{
    public override void Apply()
    {
        // Adds the chests one at a time: an amount of 3 makes three pending chests, and 0 or less
        // makes none.
        for (int i = 0; i < this.amount; i++)
            lootboxes.AddPendingLootbox(this.productId);
    }
}

public sealed class InventoryPackProduct(IInventoryRepository inventories, string titleId, string productId, int amount)
    : PackProduct(titleId, PackProductType.Inventory, productId, amount)
{
    public override void Apply() => inventories.IncreaseInventoryQuantity(this.productId, this.amount);

    public override void ValidatePurchaseSense(PackProductPurchaseSenseValidationCompletedDelegate? successCallback)
    {
        // Only a clear "false" refuses. If the inventory isn't found, the comparison is null ==
        // false, which doesn't hold, and the purchase is allowed.
        if (inventories.GetInventory(this.productId)?.IsOfUse() == false)
            successCallback?.Invoke(false, "shop/ID_INVENTORY_OFFER_PURCHASE_CANCELLED");
        else
            base.ValidatePurchaseSense(successCallback);
    }
}
