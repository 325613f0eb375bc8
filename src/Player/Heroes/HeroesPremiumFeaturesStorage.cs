/*
 * Keeps two flags of the player under the fixed keys "PLU" and "SRU"; each getter and its setter
 * must share a key, and renaming one would leave the value saved under the old key unread.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Heroes;

public interface IHeroesPremiumFeaturesStorage
{
    bool premiumLevelUpUsed { get; set; }
    bool skillsRerollUsed { get; set; }
}

public sealed class HeroesPremiumFeaturesStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IHeroesPremiumFeaturesStorage
{
    public const string STORAGE_ID = "heroes_premium";

    public bool premiumLevelUpUsed
    {
        get => GetNumericFlag("PLU");
        set => SetFlag("PLU", value);
    }
    public bool skillsRerollUsed
    {
        get => GetNumericFlag("SRU");
        set => SetFlag("SRU", value);
    }
}
