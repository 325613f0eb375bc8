/*
 * Gathers the asset paths of the shop's dialogs, widgets and icons, each wrapped in a
 * ComponentLocator that is built anew on every read. The paths are plain strings which the
 * compiler can't check, so moving or renaming an asset means changing its path here as well.
 */
namespace Viruzurive.Player.Shop;

/// <summary>Where the shops' windows lie.</summary>
public sealed class ShopComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator buyDialogPrefabLocation => new("Metagame/UI/Dialogs/BuyDialog");
    public ComponentLocator coinsViewPrefabLocation => new("Metagame/UI/Widgets/CoinsPacksWidget");
    /// <summary>
    /// Leads to sprites, while the other paths here lead to dialogs and widgets.
    /// </summary>
    public ComponentLocator coinsPacksIconsLocation => new("Metagame/Sprites/UI/metagame_3");
    public ComponentLocator shopViewPrefabLocation => new("Metagame/UI/Widgets/ShopWidget");
    public ComponentLocator vipShopViewPrefabLocation => new("Metagame/UI/Widgets/VipShopWidget");
    public ComponentLocator resourcesShopViewPrefabLocation => new("Metagame/UI/Widgets/ResourcesShopWidget");
    public ComponentLocator chestsShopViewPrefabLocation => new("Metagame/UI/Widgets/ChestsShopWidget");
    public ComponentLocator packsViewPrefabLocation => new("Metagame/UI/Widgets/PacksShopWidget");
    public ComponentLocator premiumSubscriptionViewPrefabLocation => new("Metagame/UI/Dialogs/PremiumSubscriptionDialog");
    public ComponentLocator offersViewPrefabLocation => new("Metagame/UI/Widgets/OffersShopWidget");
}
