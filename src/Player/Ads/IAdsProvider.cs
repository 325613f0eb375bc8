namespace Viruzurive.Player.Ads;

/// <summary>What a film is watched for.</summary>
public enum Placement
{
    None = 0,
    Achievement = 1,
    Quest = 2,
    TowerReward = 3,
    Telescope = 4,
    Chest = 5,
    HeroSkin = 6,
    HealHero = 7,
    WarmodeTips = 8,
    DoubleXP = 9,
}

/// <summary>Shows films that are watched for a reward.</summary>
public interface IAdsProvider
{
    event Action OnAdRewarded;

    /// <summary>Comes after every film, also after a rewarded one.</summary>
    event Action OnAdClosed;

    bool IsReady(Placement placement);
    void ShowReadyAds(Placement placement);
    void RequestNewAds();
}
