/*
 * Saves the progress of each skin's task under a key of its own and reads the skins granted by the
 * server from one comma-separated text. The constructor first moves entries from the older common
 * list to the separate keys, so that Read finds them.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Heroes.Equipment.Skins;

public interface IHeroSkinStorage
{
    /// <returns>None when nothing was saved for this skin.</returns>
    HeroSkinTaskContent? Read(string rewardId);

    /// <summary>The skins that the game server has granted.</summary>
    IReadOnlyList<string> ReadServerUnlockRewards();
    void ClearServerUnlockRewards();
    void Write(string rewardId, HeroSkinTaskContent save);
}

public sealed class HeroSkinStorage : UserDataStorage, IHeroSkinStorage
{
    public const string STORAGE_ID = "hero_skins";

    protected override IReadOnlyList<string> moments => ["JD_*"];

    private const string OldListKey = "JS";

    public HeroSkinStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
        : base(data, disk, STORAGE_ID)
    {
        // The old list is emptied only after its entries are written. Once emptied, it can't
        // overwrite newer progress at the next start.
        HeroSkinTaskSave[] old = GetJson<HeroSkinTaskSave[]>(OldListKey) ?? [];
        foreach (HeroSkinTaskSave save in old)
            Write(save.id, save.Extract());
        if (old.Length > 0)
            SetKey(OldListKey, "[]");
    }

    public HeroSkinTaskContent? Read(string rewardId) => GetJson<HeroSkinTaskContent>("JD_" + rewardId);

    public void Write(string rewardId, HeroSkinTaskContent save) => SetJson("JD_" + rewardId, save);

    public IReadOnlyList<string> ReadServerUnlockRewards() => GetKey("U", "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    public void ClearServerUnlockRewards() => SetKey("U", "");
}
