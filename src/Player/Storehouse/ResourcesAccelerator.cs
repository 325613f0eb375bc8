/*
 * Keeps the levels that make provinces faster and the game time at which each was unlocked.
 * SetLevel writes both to the economics storage and then raises OnLevelChanged.
 * GetFactorsForIncome joins the percents of the config with the saved times, so that income can be
 * calculated for periods before and after an unlock.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

/// <summary>How much faster provinces work, and since when.</summary>
public interface IResourcesAccelerator
{
    event Action OnLevelChanged;

    void SetLevel(IEnumerable<string> currencyIds, int level);

    /// <summary>The unlocked levels, up to the first that isn't.</summary>
    IEnumerable<IResourceAccelerationFactor> GetFactorsForIncome(string currencyId);
}

public interface IResourceAccelerationFactor
{
    /// <summary>The gain in speed: 0.25 is a quarter faster.</summary>
    float factor { get; }

    /// <summary>When the level was unlocked, in seconds of the game clock; -1 while it is locked.</summary>
    int unlockGameTime { get; }
}

public sealed class ResourcesAccelerator(IEconomicsStorage economicsStorage, IEconomicsConfig economicsConfig, IClock clock)
    : ObjectUnderProfiler,
        IResourcesAccelerator
{
    /// <summary>
    /// Filled for a currency at its first request. The entries can be kept because they hold only
    /// the fixed factor and read the unlock time from the storage.
    /// </summary>
    private readonly Dictionary<string, ResourceAccelerationFactor[]> accelerationFactors = new(StringComparer.Ordinal);

    public event Action? OnLevelChanged;

    public void SetLevel(IEnumerable<string> currencyIds, int level)
    {
        foreach (string id in currencyIds)
        {
            // A level already reached is left alone, which keeps its first unlock time; writing it
            // again would shift the start of the faster work.
            if (economicsStorage.GetResourceAccelerationLevel(id) >= level)
                continue;
            economicsStorage.SetResourceAccelerationLevel(id, level);
            // Only the given level gets a time, not the ones below it.
            economicsStorage.SetResourceAccelerationLevelUnlockTime(id, level, clock.gameTime);
        }
        // Raised once per call, after all currencies are written, and also when none of them
        // changed.
        OnLevelChanged?.Invoke();
    }

    public IEnumerable<IResourceAccelerationFactor> GetFactorsForIncome(string currencyId)
    {
        // One entry for each level in the config, locked ones included. The config has percents,
        // so 25 becomes 0.25.
        if (!accelerationFactors.TryGetValue(currencyId, out ResourceAccelerationFactor[]? factors))
            accelerationFactors[currencyId] = factors = [
                .. Enumerable
                    .Range(1, economicsConfig.speedUpLevelsTotal)
                    .Select(level => new ResourceAccelerationFactor(
                        currencyId,
                        economicsConfig.GetCurrencySpeedUpFactor(currencyId, level) / 100f,
                        level,
                        economicsStorage
                    )),
            ];
        // Evaluated while the caller enumerates, so a level unlocked later shows up without
        // rebuilding the array. Levels 1 and 2 unlocked and 3 locked give two factors.
        return factors.TakeWhile(static factor => factor.unlockGameTime != -1);
    }

    public sealed class ResourceAccelerationFactor(string currencyId, float value, int economicsLevel, IEconomicsStorage economicsStorage)
        : ObjectUnderProfiler,
            IResourceAccelerationFactor
    {
        public float factor { get; } = value;

        public int unlockGameTime
        {
            get => economicsStorage.GetResourceAccelerationLevelUnlockTime(currencyId, economicsLevel);
            set => economicsStorage.SetResourceAccelerationLevelUnlockTime(currencyId, economicsLevel, value);
        }
    }
}
