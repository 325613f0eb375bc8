using Viruzurive.Player.Ads;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Ads;

/// <summary>
/// Whether advertisements may stand over battles: from some town level on, and never again once the player has paid for anything.
/// </summary>
public sealed class BattleAdsBannerUnlock : ListeningObject
{
    private readonly int desiredUnlockCityLevel;
    private readonly IUserPayingStatusProvider userPayingStatusProvider;
    private readonly IAdsStorage adsStorage;

    public BattleAdsBannerUnlock(
        int desiredUnlockCityLevel,
        ICityLevelProvider cityLevelProvider,
        IUserPayingStatusProvider userPayingStatusProvider,
        IAdsStorage adsStorage
    )
    {
        this.desiredUnlockCityLevel = desiredUnlockCityLevel;
        this.userPayingStatusProvider = userPayingStatusProvider;
        this.adsStorage = adsStorage;
        if (userPayingStatusProvider.userHasPurchases)
            Lock();
        else
            TryUnlock(cityLevelProvider.currentCityLevel);
        Listen(() => cityLevelProvider.OnCityLevelChanged += TryUnlock, () => cityLevelProvider.OnCityLevelChanged -= TryUnlock);
        Listen(
            () => userPayingStatusProvider.OnUserPayingStatusChanged += Lock,
            () => userPayingStatusProvider.OnUserPayingStatusChanged -= Lock
        );
    }

    private void TryUnlock(int cityLevel)
    {
        if (!adsStorage.battleAdsBannersAvailable && !userPayingStatusProvider.userHasPurchases && cityLevel >= desiredUnlockCityLevel)
            adsStorage.battleAdsBannersAvailable = true;
    }

    private void Lock()
    {
        if (adsStorage.battleAdsBannersAvailable)
            adsStorage.battleAdsBannersAvailable = false;
    }
}

public enum AdsBannerPosition
{
    AtScreenTop = 0,
    AtScreenBottom = 1,
}

/// <summary>An advertising network that shows banners at the edge of the screen. There is none on a desktop.</summary>
public interface IAdsBanner
{
    /// <param name="width">Pixels.</param>
    void ShowBanner(AdsBannerPosition position, int width);
    void HideBanner();
}
