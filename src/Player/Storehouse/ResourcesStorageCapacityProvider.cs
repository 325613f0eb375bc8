/*
 * Calculates how much of a currency fits into the player's stores and into a province. The levels
 * are kept in the economics storage and the bonuses in the config, and each request adds them up
 * anew, so a new level counts from the next call. SetLevel saves the level and then tells
 * listeners that limits they show may be out of date.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

/// <summary>How much of a currency the player can take in, and how much a province keeps until it is fetched.</summary>
public interface IResourcesStorageCapacityProvider
{
    event Action OnLevelChanged;

    void SetLevel(IEnumerable<string> currencyIds, int level);

    /// <returns>The largest number when there is no limit.</returns>
    int GetGlobalResourceLimit(string currencyId);
    int GetProvinceResourceLimit(string currencyId, int baseLimit);
}

public sealed class ResourcesStorageCapacityProvider(IEconomicsStorage economicsStorage, IEconomicsConfig economicsConfig)
    : ObjectUnderProfiler,
        IResourcesStorageCapacityProvider
{
    public event Action? OnLevelChanged;

    /// <summary>
    /// Sets the global and the province level together. The given level replaces the saved one
    /// without a comparison.
    /// </summary>
    public void SetLevel(IEnumerable<string> currencyIds, int level)
    {
        foreach (string id in currencyIds)
        {
            economicsStorage.SetGlobalResourceLimitLevel(id, level);
            economicsStorage.SetProvincesResourceLimitLevel(id, level);
        }
        OnLevelChanged?.Invoke();
    }

    public int GetGlobalResourceLimit(string currencyId)
    {
        int limit = economicsConfig.GetCurrencyGlobalInitialLimit(currencyId);
        // Returned before bonuses are added, since adding to the largest int would overflow.
        if (limit < 0)
            return int.MaxValue;
        // Sums the bonuses of all levels reached: an initial 100 with bonuses of 50 and 70 gives
        // 220 at level 2. At level 0 the initial limit stays.
        for (int level = Known(economicsStorage.GetGlobalResourceLimitLevel(currencyId)); level > 0; level--)
            limit += economicsConfig.GetCurrencyGlobalLimitBonus(currencyId, level);
        return limit;
    }

    public int GetProvinceResourceLimit(string currencyId, int baseLimit)
    {
        int limit = baseLimit;
        for (int level = Known(economicsStorage.GetProvincesResourceLimitLevel(currencyId)); level > 0; level--)
            limit += economicsConfig.GetCurrencyProvinceLimitBonus(currencyId, level);
        return limit;
    }

    /// <summary>
    /// A saved level may be higher than the config has. Levels beyond it add nothing, so the loops
    /// needn't visit them.
    /// </summary>
    private int Known(int level) => Math.Min(level, economicsConfig.storageLevelsTotal);
}
