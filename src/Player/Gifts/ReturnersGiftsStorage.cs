/*
 * Keeps when the player's last session ended, which gift is active and which gifts are locked,
 * each under a key of its own in one storage. Only a change of the session's end is announced.
 */
using Viruzurive.Player.Storage;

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

public sealed class ReturnersGiftsStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IReturnersGiftsStorage
{
    public const string STORAGE_ID = "returners_gifts";

    /// <summary>
    /// Names the key whose value is a point in time.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["LSET"];

    public event ReturnersGiftsSessionEndTimeChangedDelegate? OnSessionEndTimeChanged;

    public string activeGiftId
    {
        get => GetKey("AGI", "");
        set => SetKey("AGI", value);
    }

    public int lastSessionEndTime
    {
        get => GetInt("LSET", -1);
        // Saves first, so that listeners who read the property get the new time. They are told
        // even if the value is the same as before.
        set
        {
            SetInt("LSET", value);
            OnSessionEndTimeChanged?.Invoke();
        }
    }

    /// <summary>
    /// Each gift has its own flag, and nothing here takes it back.
    /// </summary>
    public void LockGift(string giftId) => SetFlag("LG_" + giftId, true);

    public bool IsGiftLocked(string giftId) => GetFlag("LG_" + giftId);
}
