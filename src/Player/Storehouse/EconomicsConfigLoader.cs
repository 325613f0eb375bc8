/*
 * Turns the lists of the economics config into tables by currency id and answers questions about
 * limits and speed from them. The loader wraps the parsed parameters in an EconomicsConfig, whose
 * field initializers read all four lists at once, so a currency listed twice stops the loading
 * instead of showing up later. After that nothing changes. Levels count from 1, and each bonus
 * belongs to one level alone: the caller adds up the levels that the player has.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Storehouse;

/// <summary>How much the player can hold, and how much faster provinces work. A list of levels begins with level 1.</summary>
public sealed record EconomicsParametersConfig(
    CurrencyEconomicsBonus[] initialGlobalStorageCapacity,
    EconomicsLevelBonuses[] globalStorageCapacityBonuses,
    EconomicsLevelBonuses[] provincesStorageCapacityBonuses,
    EconomicsLevelBonuses[] resourcesAcceleratorBonuses
);

public sealed record EconomicsLevelBonuses(CurrencyEconomicsBonus[] resourcesBonuses);

/// <param name="bonusValue">An amount, or percents of speed.</param>
public sealed record CurrencyEconomicsBonus([IdOf<Kind.CurrencyId>] string currencyId, int bonusValue);

public interface IEconomicsConfig
{
    /// <returns>-1 for a currency without a limit.</returns>
    int GetCurrencyGlobalInitialLimit(string currencyId);
    /// <summary>
    /// The bonus of this level only, without those of the levels below it; 0 for an unknown level
    /// or a currency that the level doesn't mention.
    /// </summary>
    int GetCurrencyGlobalLimitBonus(string currencyId, int level);
    int GetCurrencyProvinceLimitBonus(string currencyId, int level);
    int storageLevelsTotal { get; }
    int speedUpLevelsTotal { get; }
    /// <summary>
    /// In percents: 25 means a quarter faster. 0 for an unknown level or currency.
    /// </summary>
    int GetCurrencySpeedUpFactor(string currencyId, int level);
}

public sealed class EconomicsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<EconomicsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(EconomicsParametersConfig parameters) => new EconomicsConfig(parameters);

    public sealed class EconomicsConfig(EconomicsParametersConfig parameters) : BaseConfig(remoteConfigLoader: null), IEconomicsConfig
    {
        /// <summary>
        /// A single table without levels. A currency that is missing from it has no limit, which is
        /// different from one listed with 0.
        /// </summary>
        private readonly Dictionary<string, int> initialLimits = Read(
            parameters.initialGlobalStorageCapacity,
            nameof(parameters.initialGlobalStorageCapacity)
        );
        private readonly Dictionary<string, int>[] globalLimitsBonuses = Read(
            parameters.globalStorageCapacityBonuses,
            nameof(parameters.globalStorageCapacityBonuses)
        );
        private readonly Dictionary<string, int>[] provincesLimitsBonuses = Read(
            parameters.provincesStorageCapacityBonuses,
            nameof(parameters.provincesStorageCapacityBonuses)
        );
        private readonly Dictionary<string, int>[] resourcesSpeedUpBonuses = Read(
            parameters.resourcesAcceleratorBonuses,
            nameof(parameters.resourcesAcceleratorBonuses)
        );

        /// <summary>
        /// The global and the province list may differ in length. The longer one counts, since Find
        /// gives 0 for levels past the end of the shorter one.
        /// </summary>
        public int storageLevelsTotal => Math.Max(globalLimitsBonuses.Length, provincesLimitsBonuses.Length);
        public int speedUpLevelsTotal => resourcesSpeedUpBonuses.Length;

        public int GetCurrencyGlobalInitialLimit(string currencyId) => initialLimits.GetValueOrDefault(currencyId, -1);

        public int GetCurrencyGlobalLimitBonus(string currencyId, int level) => Find(globalLimitsBonuses, currencyId, level);

        public int GetCurrencyProvinceLimitBonus(string currencyId, int level) => Find(provincesLimitsBonuses, currencyId, level);

        public int GetCurrencySpeedUpFactor(string currencyId, int level) => Find(resourcesSpeedUpBonuses, currencyId, level);

        // A profile may know a level that the game no longer has.
        private static int Find(Dictionary<string, int>[] levels, string currencyId, int level) =>
            level < 1 || level > levels.Length ? 0 : levels[level - 1].GetValueOrDefault(currencyId);

        /// <summary>
        /// Index 0 holds level 1. The index goes into the field name, so that an error points to
        /// the entry, such as "globalStorageCapacityBonuses[2]" for level 3.
        /// </summary>
        private static Dictionary<string, int>[] Read(EconomicsLevelBonuses[] levels, string field) =>
            [.. levels.Select((level, i) => Read(level.resourcesBonuses, $"{field}[{i}]"))];

        /// <summary>
        /// Ids are compared exactly, with regard to case. A repeated id throws, because neither of
        /// its two values could be preferred.
        /// </summary>
        private static Dictionary<string, int> Read(CurrencyEconomicsBonus[] bonuses, string field)
        {
            Dictionary<string, int> read = new(StringComparer.Ordinal);
            foreach (CurrencyEconomicsBonus bonus in bonuses)
                if (!read.TryAdd(bonus.currencyId, bonus.bonusValue))
                    throw new ContentException($"{field}: \"{bonus.currencyId}\" comes twice.");
            return read;
        }
    }
}
