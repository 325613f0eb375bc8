namespace Viruzurive.Player.Gifts;

public delegate void ReturnersGiftsSessionEndTimeChangedDelegate();

public interface IReturnersGiftsStorage
{
    event ReturnersGiftsSessionEndTimeChangedDelegate OnSessionEndTimeChanged;

    /// <summary>When the player's last session ended, in seconds of the game clock; -1 before the first has ended.</summary>
    int lastSessionEndTime { get; set; }
    void LockGift(string giftId);
    bool IsGiftLocked(string giftId);
    string activeGiftId { get; set; }
}
