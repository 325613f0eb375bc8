namespace Viruzurive.Player.Shop;

/// <summary>For a while after some purchases, gold that is bought for money is multiplied.</summary>
public interface ICoinsPacksDiscountProvider
{
    /// <summary>Also when the one that runs begins anew.</summary>
    event Action OnDiscountActivated;

    /// <summary>The factor; 1 when there is none.</summary>
    int activeDiscountBonus { get; }

    /// <summary>In game time. It may have passed; 0 when there was none.</summary>
    int activeDiscountEndTime { get; }
}
