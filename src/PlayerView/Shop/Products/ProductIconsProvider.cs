/*
 * Chooses the pictures and words by which the shop presents a pack's product. Both methods branch
 * on the product type like PackProductBuilder: inventory, chest, and everything else as currency.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Coins;

namespace Viruzurive.PlayerView.Shop.Products;

public interface IProductIconsProvider
{
    /// <summary>
    /// Null when the inventory isn't found, for example, so callers must cope with a missing
    /// picture.
    /// </summary>
    Sprite? GetProductIcon(PackProductType productType, string productId);

    /// <param name="multiple">Whether the product holds more than one thing.</param>
    IProductTypeResource GetProductTypeResource(PackProductType productType, string productId, bool multiple);
}

/// <summary>
/// GetProductIcon casts PackProductType to CoinsPackType by number, so the values that reach that
/// case must agree in both enums. Renumbering one alone would show the wrong heap.
/// </summary>
public sealed class ProductIconsProvider(
    ILootboxesRepository lootboxes,
    ILootboxesSpritesProvider lootboxesSprites,
    ICurrencyRepository currencies,
    ICoinsPacksRepository coins,
    IInventoriesContainer inventories
) : ObjectUnderProfiler, IProductIconsProvider
{
    // Products without a picture of a heap show their usual picture.
    public Sprite? GetProductIcon(PackProductType productType, string productId) =>
        productType switch
        {
            PackProductType.Inventory => inventories.GetInventory(productId)?.renderResource.GetInventorySprite(),
            PackProductType.Lootbox => lootboxesSprites.GetLootboxSprite(lootboxes.GetLootbox(productId).type, IconPurpose.ShopPackIcon),
            _ => coins.GetPackIcon(IconPurpose.ShopPackIcon, (CoinsPackType)productType, productId)
                ?? currencies.GetCurrencySprite(productId, IconPurpose.ShopPackIcon),
        };

    /// <summary>
    /// The number of things matters only for items and chests, where it picks between two text
    /// keys. Currencies show their sign instead and ignore it.
    /// </summary>
    public IProductTypeResource GetProductTypeResource(PackProductType productType, string productId, bool multiple) =>
        productType switch
        {
            PackProductType.Inventory => new TextProductTypeResource(multiple ? "shop/ID_ITEM_MULTIPLE" : "shop/ID_ITEM_SINGLE"),
            PackProductType.Lootbox => new TextProductTypeResource(multiple ? "shop/ID_CHEST_MULTIPLE" : "shop/ID_CHEST_SINGLE"),
            _ => new SpriteProductTypeResource(currencies.GetCurrencySprite(productId, IconPurpose.ProductTypeIcon)),
        };
}
