namespace Viruzurive.Player.Shop;

/// <summary>Where the shops' windows lie.</summary>
public sealed class ShopComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator buyDialogPrefabLocation => new("Metagame/UI/Dialogs/BuyDialog");
    public ComponentLocator chestsShopViewPrefabLocation => new("Metagame/UI/Widgets/ChestsShopWidget");
    public ComponentLocator packsViewPrefabLocation => new("Metagame/UI/Widgets/PacksShopWidget");
    public ComponentLocator offersViewPrefabLocation => new("Metagame/UI/Widgets/OffersShopWidget");
}
