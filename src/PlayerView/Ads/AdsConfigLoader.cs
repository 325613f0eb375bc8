/*
 * Builds the advertising settings from the local file and lets remote data replace parts of them
 * later. AdsConfig keeps all values in one object, and each getter reads from it at the time of
 * the call, so a remote update shows at once to those who ask again. Limits and chances come in
 * tiers by ad points, and Find picks the tier for both lookups.
 */
using System.Text.Json;

namespace Viruzurive.PlayerView.Ads;

/// <summary>The times of the banners in battles, in seconds.</summary>
public interface IBattleAdsBannersTimeConfig : IConfig
{
    int firstBattleAdsBannerDelay { get; }
    int battleAdsBannerPresentationDelay { get; }
    int betweenBattleAdsBannersDelay { get; }
}

/// <summary>When and how often the player is offered a film for a reward.</summary>
public interface IAdsConfig : IConfig
{
    int adsUnlockCityLevel { get; }
    int bannerUnlockCityLevel { get; }

    /// <summary>Days after which the counting begins anew.</summary>
    int periodLength { get; }
    IAdsFrequencyConfig GetFrequencyConfigFor(int adsPointsAmount);
    IAdsChancesConfig GetChancesConfigFor(int adsPointsAmount);
}

public sealed class AdsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<AdsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>
    /// Refuses a local file without tiers while loading, so the mistake shows at the start and not
    /// as a game without films.
    /// </summary>
    protected override IConfig CreateConfig(AdsParametersConfig parameters) =>
        parameters.appearanceConfigs.Length > 0
            ? new AdsConfig(remoteConfigLoader, parameters)
            : throw new ContentException("appearanceConfigs needs a tier for those without points.");

    public sealed class AdsConfig(IRemoteConfigLoader? remoteConfigLoader, AdsParametersConfig config)
        : BaseConfig(remoteConfigLoader),
            IAdsConfig,
            IBattleAdsBannersTimeConfig
    {
        /// <summary>The settings when no tiers are configured: no adverts at all.</summary>
        private static readonly AdsAppearanceParametersConfig none = new();

        /// <summary>
        /// Replaced as a whole and never changed in place, so a reader sees either the old set or
        /// the new one.
        /// </summary>
        private AdsParametersConfig values = config;

        public override string remoteName => "AdsConfig";

        public int adsUnlockCityLevel => values.adsUnlockCityLevel;
        public int bannerUnlockCityLevel => values.bannerUnlockCityLevel;
        public int periodLength => values.periodLength;
        public int firstBattleAdsBannerDelay => values.firstBattleAdsBannerDelay;
        public int battleAdsBannerPresentationDelay => values.battleAdsBannerPresentationDelay;
        public int betweenBattleAdsBannersDelay => values.betweenBattleAdsBannersDelay;

        /// <summary>
        /// Takes the tier with the highest minimum that the points reach: with tiers at 0, 100 and
        /// 500, 250 points give the tier at 100. If none is reached, as with 50 points and tiers at
        /// 100 and 500, the first configured tier serves. Ask again after a remote update, since a
        /// tier already handed out stays as it was.
        /// </summary>
        public IAdsFrequencyConfig GetFrequencyConfigFor(int adsPointsAmount) => Find(adsPointsAmount);

        public IAdsChancesConfig GetChancesConfigFor(int adsPointsAmount) => Find(adsPointsAmount);

        public override void UpdateConfigDataFrom(string remoteData)
        {
            try
            {
                // A JSON null changes nothing. Names must match those of RemoteValues in upper and
                // lower case too, and the tiers are called appearanceConfig there, without the s
                // of the local name.
                if (JsonSerializer.Deserialize<RemoteValues>(remoteData) is { } remote)
                    values = remote.Over(values);
            }
            catch (JsonException wrong)
            {
                Log.Warning($"AdsConfig.UpdateConfigDataFrom ~ values that can't be read change nothing: {wrong.Message}");
            }
        }

        // Tiers stand in no particular order; the first of equal ones counts.
        private AdsAppearanceParametersConfig Find(int points) =>
            values
                .appearanceConfigs.Where(tier => tier.minAdsPointsAmount >= 0 && tier.minAdsPointsAmount <= points)
                .MaxBy(tier => tier.minAdsPointsAmount)
            ?? values.appearanceConfigs.FirstOrDefault()
            ?? none;
    }

    /// <summary>The values that the remote configuration may override. Those that it leaves out keep their local value.</summary>
    private sealed record RemoteValues(
        int? adsUnlockCityLevel,
        int? bannerUnlockCityLevel,
        int? periodLength,
        int? firstBattleAdsBannerDelay,
        int? battleAdsBannerPresentationDelay,
        int? betweenBattleAdsBannersDelay,
        AdsAppearanceParametersConfig?[]? appearanceConfig
    )
    {
        /// <summary>
        /// A value that is sent counts even if it is 0; only a missing one falls back. Tiers aren't
        /// merged: a sent list replaces the old one, and a field left out of a sent tier becomes 0.
        /// Null entries are dropped, so an empty list or one with only nulls leaves no tiers, and
        /// Find then returns none.
        /// </summary>
        public AdsParametersConfig Over(AdsParametersConfig old) =>
            new(
                adsUnlockCityLevel ?? old.adsUnlockCityLevel,
                bannerUnlockCityLevel ?? old.bannerUnlockCityLevel,
                periodLength ?? old.periodLength,
                firstBattleAdsBannerDelay ?? old.firstBattleAdsBannerDelay,
                battleAdsBannerPresentationDelay ?? old.battleAdsBannerPresentationDelay,
                betweenBattleAdsBannersDelay ?? old.betweenBattleAdsBannersDelay,
                appearanceConfig?.OfType<AdsAppearanceParametersConfig>().ToArray() ?? old.appearanceConfigs
            );
    }
}
