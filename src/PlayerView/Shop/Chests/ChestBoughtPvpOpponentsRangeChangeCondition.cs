using Viruzurive.Player.Chests;
using Viruzurive.Player.Duels;

namespace Viruzurive.PlayerView.Shop.Chests;

/// <summary>Is met when the player buys a chest for gold in the market. The game itself brings him no stronger opponents for that.</summary>
public sealed class ChestBoughtPvpOpponentsRangeChangeCondition : ObjectUnderProfiler, IPvpOpponentsRangeChangeCondition
{
    private readonly IChestsShopModel shop;

    public event PvpOpponentsRangeChangeConditionSatisfiedDelegate? OnSatisfied;
    public event PvpOpponentsRangeChangeConditionReleasedDelegate? OnReleased;

    public ChestBoughtPvpOpponentsRangeChangeCondition(IChestsShopModel shop)
    {
        this.shop = shop;
        shop.OnChestBought += Check;
        shop.OnReleased += Leave;
    }

    public string changeAlgorithm => "move_user_opponents_range_right";
    public string changeAlgorithmArgs => "";

    private void Check(IPremiumChest chest)
    {
        if (chest.price?.GetCurrencyAmount("gold") >= 1)
            OnSatisfied?.Invoke(this);
    }

    private void Leave()
    {
        shop.OnChestBought -= Check;
        shop.OnReleased -= Leave;
        OnReleased?.Invoke(this);
    }
}
