/*
 * Saves the levels of resource limits and acceleration per currency, and the game time at which
 * each acceleration level was unlocked. Keys are a prefix plus the currency id, and the unlock
 * times add the level as well. Levels and unlock times are written by separate calls, and neither
 * updates the other.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Money;

public interface IEconomicsStorage
{
    void SetGlobalResourceLimitLevel(string currencyId, int level);
    int GetGlobalResourceLimitLevel(string currencyId);
    void SetProvincesResourceLimitLevel(string currencyId, int level);
    int GetProvincesResourceLimitLevel(string currencyId);
    void SetResourceAccelerationLevel(string currencyId, int level);
    int GetResourceAccelerationLevel(string currencyId);

    /// <param name="gameTime">Seconds of the game clock.</param>
    void SetResourceAccelerationLevelUnlockTime(string currencyId, int level, int gameTime);

    /// <returns>The game's time at which the level was unlocked; -1 when it is still locked.</returns>
    int GetResourceAccelerationLevelUnlockTime(string currencyId, int level);
}

public sealed class EconomicsStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IEconomicsStorage
{
    public const string STORAGE_ID = "economics";

    /// <summary>
    /// Covers the keys that hold a game time, such as "RALUT_res4_2", and leaves out the plain
    /// levels under "RAL_". Keep the prefix equal to the one in the unlock time methods.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["RALUT_*"];

    public void SetGlobalResourceLimitLevel(string currencyId, int level) => SetInt("GRLL_" + currencyId, level);

    public int GetGlobalResourceLimitLevel(string currencyId) => GetInt("GRLL_" + currencyId);

    public void SetProvincesResourceLimitLevel(string currencyId, int level) => SetInt("PRLL_" + currencyId, level);

    public int GetProvincesResourceLimitLevel(string currencyId) => GetInt("PRLL_" + currencyId);

    public void SetResourceAccelerationLevel(string currencyId, int level) => SetInt("RAL_" + currencyId, level);

    public int GetResourceAccelerationLevel(string currencyId) => GetInt("RAL_" + currencyId);

    /// <summary>
    /// Each level has its own key, so unlocking level 3 of "res4" leaves the time of level 2 in
    /// place.
    /// </summary>
    public void SetResourceAccelerationLevelUnlockTime(string currencyId, int level, int gameTime) =>
        SetInt($"RALUT_{currencyId}_{level}", gameTime);

    /// <summary>
    /// The default of -1 tells a locked level from one that was unlocked at time 0.
    /// </summary>
    public int GetResourceAccelerationLevelUnlockTime(string currencyId, int level) => GetInt($"RALUT_{currencyId}_{level}", -1);
}
