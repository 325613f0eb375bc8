/*
 * Works out, from the saved end time and the clock, which phase the adventure has reached, and
 * saves the end of that phase.
 */
using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures;

public interface IAdventureGameTimeSynchronizer
{
    /// <summary>Passes over the offers and pauses that went by while nobody played.</summary>
    /// <returns>The state in which the adventure is now.</returns>
    AdventureState RewindTime(AdventureState lastState);
}

public sealed class AdventureGameTimeSynchronizer(IAdventureSchedulerStorage storage, IClock clock, IAdventuresTimeConfig config)
    : IAdventureGameTimeSynchronizer
{
    public AdventureState RewindTime(AdventureState lastState)
    {
        int end = storage.adventureStateEndTime;
        // With 0 no phase has been laid out yet, so the first offer begins now.
        if (end == 0)
        {
            storage.adventureStateEndTime = clock.gameTime + config.autoEndDuration;
            return AdventureState.WaitingForHero;
        }
        // Both durations must be positive, or the loop cannot pass the clock. With offers of 50,
        // pauses of 30, a pause ending at 100 and the clock at 190, end goes 150, 180, 230: an
        // offer is open.
        while (clock.gameTime >= end)
        {
            bool wasPause = lastState == AdventureState.NotActive;
            end += wasPause ? config.autoEndDuration : config.cooldownBetweenAdventures;
            lastState = wasPause ? AdventureState.WaitingForHero : AdventureState.NotActive;
        }
        storage.adventureStateEndTime = end;
        return lastState;
    }
}
