namespace Viruzurive.PlayerView.Ads;

/// <summary>The times of the banners in battles, in seconds.</summary>
public interface IBattleAdsBannersTimeConfig : IConfig
{
    int firstBattleAdsBannerDelay { get; }
    int battleAdsBannerPresentationDelay { get; }
    int betweenBattleAdsBannersDelay { get; }
}
