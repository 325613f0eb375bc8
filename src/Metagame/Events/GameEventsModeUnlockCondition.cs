/*
 * Tells whether the city has reached the level that opens the events mode, and raises OnSatisfied
 * when a later level change gets it there.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Events;

namespace Viruzurive.Metagame.Events;

public sealed class GameEventsModeUnlockCondition : ListeningObject, IGameEventsModeUnlockCondition
{
    private readonly int unlockCityLevel;
    private readonly ICityLevelProvider cityLevelProvider;

    public event GameEventsModeUnlockConditionSatisfiedDelegate? OnSatisfied;

    public GameEventsModeUnlockCondition(int unlockCityLevel, ICityLevelProvider cityLevelProvider)
    {
        (this.unlockCityLevel, this.cityLevelProvider) = (unlockCityLevel, cityLevelProvider);
        // If the level is already reached, nothing is listened to and OnSatisfied stays silent, so
        // callers must read satisfied first.
        if (!satisfied)
            Listen(
                () => cityLevelProvider.OnCityLevelChanged += CityLevelChanged,
                () => cityLevelProvider.OnCityLevelChanged -= CityLevelChanged
            );
    }

    public bool satisfied => cityLevelProvider.currentCityLevel >= unlockCityLevel;

    private void CityLevelChanged(int cityLevel)
    {
        // With unlockCityLevel 5, a change to 4 returns here and a change to 5 goes on. The check
        // reads the provider, not cityLevel, so currentCityLevel must be up to date before the
        // provider raises its event.
        if (!satisfied)
            return;
        StopListening();
        OnSatisfied?.Invoke();
    }
}
