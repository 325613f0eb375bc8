namespace Viruzurive.PlayerView.Ads;

/// <summary>Seconds.</summary>
public interface IBattleAdsBannersTimeConfig : IConfig
{
    int firstBattleAdsBannerDelay { get; }
    int battleAdsBannerPresentationDelay { get; }
    int betweenBattleAdsBannersDelay { get; }
}
