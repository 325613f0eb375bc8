/*
 * Turns on the healing flag in the ads storage when the city level reaches the threshold, checking
 * once at construction and then at each level change until Release.
 */
using Viruzurive.Player.Ads;
using Viruzurive.Player.City;

namespace Viruzurive.Player.Heroes.Health;

/// <summary>Lets the player heal heroes by watching a film, from a certain city level on. Once unlocked it stays so.</summary>
public sealed class HealHeroAdsUnlock : ObjectUnderProfiler, IReleasable
{
    private readonly int desiredUnlockCityLevel;
    private readonly ICityLevelProvider cityLevelProvider;
    private readonly IAdsStorage adsStorage;

    public HealHeroAdsUnlock(int desiredUnlockCityLevel, ICityLevelProvider cityLevelProvider, IAdsStorage adsStorage)
    {
        (this.desiredUnlockCityLevel, this.cityLevelProvider, this.adsStorage) = (desiredUnlockCityLevel, cityLevelProvider, adsStorage);
        Check(cityLevelProvider.currentCityLevel);
        // The subscription is needed only while the flag is still off after the first check.
        if (!adsStorage.heroesHealingAdsAvailable)
            cityLevelProvider.OnCityLevelChanged += Check;
    }

    /// <summary>
    /// Also fine if nothing was subscribed, since removing an absent handler does nothing.
    /// </summary>
    public void Release() => cityLevelProvider.OnCityLevelChanged -= Check;

    private void Check(int cityLevel)
    {
        if (cityLevel >= desiredUnlockCityLevel && !adsStorage.heroesHealingAdsAvailable)
            adsStorage.heroesHealingAdsAvailable = true;
    }
}
