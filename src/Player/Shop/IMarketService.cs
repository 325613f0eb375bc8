namespace Viruzurive.Player.Shop;

/// <summary>The shop in which things are bought for money.</summary>
public interface IMarketService
{
    bool supportsCustomEmailReceipts { get; }
    bool userNeedsCustomEmailReceipts { get; }
    void SwitchUserNeedsReceiptsState();
}
