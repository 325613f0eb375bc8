/*
 * Holds the advertising settings as one record, whose equality compares appearanceConfigs by
 * reference, not by content.
 */
namespace Viruzurive.PlayerView.Ads;

public sealed record AdsParametersConfig(
    int adsUnlockCityLevel,
    int bannerUnlockCityLevel,
    int periodLength,
    int firstBattleAdsBannerDelay,
    int battleAdsBannerPresentationDelay,
    int betweenBattleAdsBannersDelay,
    AdsAppearanceParametersConfig[] appearanceConfigs
);
