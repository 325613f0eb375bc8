using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Coins;

namespace Viruzurive.PlayerView.Shop.Products;

public interface IProductIconsProvider
{
    Sprite? GetProductIcon(PackProductType productType, string productId);

    /// <param name="multiple">There is more than one of it.</param>
    IProductTypeResource GetProductTypeResource(PackProductType productType, string productId, bool multiple);
}

public sealed class ProductIconsProvider(
    ILootboxesRepository lootboxesRepository, ICurrencyRepository currencyRepository, ICoinsPacksRepository coinsPacksRepository, IInventoryRepository inventoryRepository)
    : ObjectUnderProfiler, IProductIconsProvider
{
    private readonly ILootboxesSpritesProvider lootboxesSprites = (ILootboxesSpritesProvider)lootboxesRepository;

    public Sprite? GetProductIcon(PackProductType productType, string productId) => productType switch
    {
        PackProductType.Inventory => inventoryRepository.GetInventory(productId)?.renderResource.GetInventorySprite(),
        PackProductType.Lootbox => lootboxesSprites.GetLootboxSprite(lootboxesRepository.GetLootbox(productId).type, IconPurpose.ShopPackIcon),
        _ => coinsPacksRepository.GetPackIcon(IconPurpose.ShopPackIcon, (CoinsPackType)productType, productId),
    };

    public IProductTypeResource GetProductTypeResource(PackProductType productType, string productId, bool multiple) => productType switch
    {
        PackProductType.Inventory => new TextProductTypeResource(multiple ? "shop/ID_ITEM_MULTIPLE" : "shop/ID_ITEM_SINGLE"),
        PackProductType.Lootbox => new TextProductTypeResource(multiple ? "shop/ID_CHEST_MULTIPLE" : "shop/ID_CHEST_SINGLE"),
        _ => new SpriteProductTypeResource(currencyRepository.GetCurrencySprite(productId, IconPurpose.ProductTypeIcon)),
    };
}
