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

    /// <summary>Raised after every film, whether the player is rewarded for it or not.</summary>
    event Action OnAdClosed;

    bool IsReady(Placement placement);
    void ShowReadyAds(Placement placement);
    void RequestNewAds();
}

public static class AdsWatching
{
    /// <summary>Shows the film that is ready, and sees to the next one.</summary>
    /// <param name="ended">Called once, with whether the player has earned his reward.</param>
    public static void Watch(this IAdsProvider provider, Placement placement, Action<bool>? ended)
    {
        provider.OnAdRewarded += Reward;
        provider.OnAdClosed += Close;
        provider.ShowReadyAds(placement);

        void Reward() => End(rewarded: true);
        void Close() => End(rewarded: false);

        void End(bool rewarded)
        {
            provider.OnAdRewarded -= Reward;
            provider.OnAdClosed -= Close;
            provider.RequestNewAds();
            ended?.Invoke(rewarded);
        }
    }
}
