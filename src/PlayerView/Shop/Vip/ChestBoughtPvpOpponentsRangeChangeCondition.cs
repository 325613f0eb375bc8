using Viruzurive.Player.Duels;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Vip;

/// <summary>Is met when the player buys a chest for gold in the album. The game itself brings him no stronger opponents for that.</summary>
public sealed class ChestBoughtPvpOpponentsRangeChangeCondition : ObjectUnderProfiler, IPvpOpponentsRangeChangeCondition
{
    private readonly IVipShopModel shop;

    public event PvpOpponentsRangeChangeConditionSatisfiedDelegate? OnSatisfied;
    public event PvpOpponentsRangeChangeConditionReleasedDelegate? OnReleased;

    public ChestBoughtPvpOpponentsRangeChangeCondition(IVipShopModel shop)
    {
        this.shop = shop;
        shop.OnProductBought += Check;
        shop.OnReleased += Leave;
    }

    public string changeAlgorithm => "move_user_opponents_range_right";
    public string changeAlgorithmArgs => "";

    private void Check(IVipProductPurchaseInfo product)
    {
        if (product.productType == PackProductType.Lootbox && product.price.GetCurrencyAmount("gold") > 0)
            OnSatisfied?.Invoke(this);
    }

    private void Leave()
    {
        shop.OnProductBought -= Check;
        shop.OnReleased -= Leave;
        OnReleased?.Invoke(this);
    }
}
