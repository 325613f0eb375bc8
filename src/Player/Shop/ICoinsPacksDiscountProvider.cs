namespace Viruzurive.Player.Shop;

/// <summary>For a while after some purchases, gold that is bought for money is multiplied.</summary>
public interface ICoinsPacksDiscountProvider
{
    /// <summary>Raised when the bonus begins, and also when a running one starts anew.</summary>
    event Action OnDiscountActivated;

    /// <summary>The bonus's factor; 1 when there is none.</summary>
    int activeDiscountBonus { get; }

    /// <summary>When the bonus ends, in seconds of the game clock. The time may be over already; 0 when there was no bonus.</summary>
    int activeDiscountEndTime { get; }
}
