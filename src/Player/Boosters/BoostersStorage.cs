/*
 * Keeps one flag for the boosters as a whole and two for each booster, unlocked and bought. Each
 * flag has its own key, made of a prefix and, where needed, the booster's index.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Boosters;

public interface IBoostersStorage
{
    bool firstTimeShown { get; set; }
    bool BoosterUnlocked(int boosterIndex);
    void SetBoosterUnlocked(int boosterIndex, bool unlocked);
    bool BoosterBought(int boosterIndex);
    void SetBoosterBought(int boosterIndex, bool bought);
}

public sealed class BoostersStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IBoostersStorage
{
    public const string STORAGE_ID = "boosters";

    public bool firstTimeShown
    {
        get => GetFlag("FTS");
        set => SetFlag("FTS", value);
    }

    /// <summary>
    /// Booster 3 is read from "BU_3" and its purchase from "BB_3"; setting one leaves the other
    /// alone, and the index isn't checked against a range.
    /// </summary>
    public bool BoosterUnlocked(int boosterIndex) => GetFlag($"BU_{boosterIndex}");

    public void SetBoosterUnlocked(int boosterIndex, bool unlocked) => SetFlag($"BU_{boosterIndex}", unlocked);

    public bool BoosterBought(int boosterIndex) => GetFlag($"BB_{boosterIndex}");

    public void SetBoosterBought(int boosterIndex, bool bought) => SetFlag($"BB_{boosterIndex}", bought);
}
