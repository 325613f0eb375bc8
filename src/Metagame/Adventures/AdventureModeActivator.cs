/*
 * Compares the city level once on construction and, while it is too low, listens for changes until
 * the adventure timer can be started.
 */
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.Adventures;

/// <summary>Starts the adventures once the town has reached the level for them.</summary>
public sealed class AdventureModeActivator : ListeningObject
{
    private readonly int desiredCityLevel;
    private readonly IAdventureSchedulerStarter schedulerStarter;

    public AdventureModeActivator(int desiredCityLevel, ICityLevelProvider cityLevelProvider, IAdventureSchedulerStarter schedulerStarter)
    {
        (this.desiredCityLevel, this.schedulerStarter) = (desiredCityLevel, schedulerStarter);
        // Reaching the level is enough: with 5 desired, level 5 starts the timer now and level 4
        // waits.
        if (cityLevelProvider.currentCityLevel >= desiredCityLevel)
            schedulerStarter.StartAdventureTimer();
        else
            Listen(
                () => cityLevelProvider.OnCityLevelChanged += StartWhenLargeEnough,
                () => cityLevelProvider.OnCityLevelChanged -= StartWhenLargeEnough
            );
    }

    private void StartWhenLargeEnough(int cityLevel)
    {
        if (cityLevel < desiredCityLevel)
            return;
        schedulerStarter.StartAdventureTimer();
        // The timer has to be started only once, so later level changes are of no interest.
        StopListening();
    }
}
