/*
 * Takes the sum of the heroes' levels as the level of the city, and passes it on to listeners and
 * analytics whenever a hero's level changes.
 */
using Viruzurive.Player.City;

namespace Viruzurive.Player.Heroes;

public sealed class CityLevelProvider : ListeningObject, ICityLevelProvider
{
    private readonly IHeroesLevelProvider heroesLevelProvider;
    private readonly IAnalyticsTracker analyticsTracker;

    public event Action<int>? OnCityLevelChanged;

    public CityLevelProvider(IHeroesLevelProvider heroesLevelProvider, IAnalyticsTracker analyticsTracker)
    {
        (this.heroesLevelProvider, this.analyticsTracker) = (heroesLevelProvider, analyticsTracker);
        // The second action undoes the first, so both have to name the same handler.
        Listen(() => heroesLevelProvider.OnHeroLevelChanged += Tell, () => heroesLevelProvider.OnHeroLevelChanged -= Tell);
        // Reports the level at the start, before any hero has changed.
        analyticsTracker.SetUserLevel(currentCityLevel);
    }

    /// <summary>
    /// Summed anew at each reading: heroes at 3, 5 and 2 make 10.
    /// </summary>
    public int currentCityLevel => heroesLevelProvider.heroesLevels.Sum();

    private void Tell(IHero hero)
    {
        // Read once, so that listeners and analytics get the same number.
        int level = currentCityLevel;
        OnCityLevelChanged?.Invoke(level);
        analyticsTracker.TrackEvent("LevelUp", new Dictionary<string, object> { ["level"] = level });
        analyticsTracker.SetUserLevel(level);
    }
}
