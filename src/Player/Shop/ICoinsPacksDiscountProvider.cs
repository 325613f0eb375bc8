namespace Viruzurive.Player.Shop;

/// <summary>For a while after some purchases, gold that is bought for money is multiplied.</summary>
public interface ICoinsPacksDiscountProvider
{
    /// <summary>Raised when the bonus begins, and also when a running one starts anew.</summary>
    event Action OnDiscountActivated;

    /// <summary>The factor; 1 when there is none.</summary>
    int activeDiscountBonus { get; }

    /// <summary>In game time. It may have passed; 0 when there was none.</summary>
    int activeDiscountEndTime { get; }
}
