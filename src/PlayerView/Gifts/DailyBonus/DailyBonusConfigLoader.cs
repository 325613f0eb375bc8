/*
 * Reads the gift calendar and gives it out day by day. The loader turns the parsed parameters into
 * a DailyBonusConfig, refusing a calendar that isn't made of whole weeks, and names the text keys
 * that the days use. Readers then go through IDailyBonusConfig with day indices that start at
 * zero.
 */
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

/// <summary>The calendar of gifts, in whole weeks.</summary>
public sealed record DailyBonusParametersConfig(DayParameters[] days);

public sealed record DayParameters(string nameId, [RewardText] string reward) : IDailyBonusDayConfig;

public interface IDailyBonusConfig
{
    int totalDays { get; }
    IDailyBonusDayConfig GetDay(int dayIndex);
}

public interface IDailyBonusDayConfig
{
    string nameId { get; }
    string reward { get; }
}

public sealed class DailyBonusConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<DailyBonusParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>
    /// The model cuts the calendar into runs of seven days, so a broken last week would ask for
    /// days that don't exist. 14 days pass; 10 or none throw.
    /// </summary>
    protected override IConfig CreateConfig(DailyBonusParametersConfig parameters) =>
        parameters.days.Length > 0 && parameters.days.Length % DailyBonusModel.WeekDays == 0
            ? new DailyBonusConfig(parameters)
            : throw new ContentException($"days are {parameters.days.Length}, which makes no whole weeks.");

    protected override IEnumerable<string> ListTextKeys(DailyBonusParametersConfig parameters) => parameters.days.Select(day => day.nameId);

    public sealed class DailyBonusConfig(DailyBonusParametersConfig source) : BaseConfig(remoteConfigLoader: null), IDailyBonusConfig
    {
        public int totalDays => source.days.Length;

        /// <summary>
        /// Valid from 0 to totalDays - 1; any other index throws.
        /// </summary>
        public IDailyBonusDayConfig GetDay(int dayIndex) => source.days[dayIndex];
    }
}
