namespace Viruzurive.Player.Gifts;

public delegate void ReturnersGiftsSessionEndTimeChangedDelegate();

public interface IReturnersGiftsStorage
{
    event ReturnersGiftsSessionEndTimeChangedDelegate OnSessionEndTimeChanged;

    /// <summary>Seconds of the game clock; -1 before the first session has ended.</summary>
    int lastSessionEndTime { get; set; }
    void LockGift(string giftId);
    bool IsGiftLocked(string giftId);
    string activeGiftId { get; set; }
}
