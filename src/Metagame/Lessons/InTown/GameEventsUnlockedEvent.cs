/*
 * Raises a tutorial event when game events are unlocked and at least one of them is listed. The
 * start of the town and a change of the city level both lead to Check, because either can be the
 * moment at which the two conditions first hold together. The config value that IsListed needs is
 * read once, in the constructor.
 */
using Viruzurive.Metagame.Events;
using Viruzurive.Player.City;
using Viruzurive.Player.Events;

namespace Viruzurive.Metagame.Lessons.InTown;

/// <summary>The town is large enough for game events, and there is one to be seen.</summary>
[TutorialEvent("Game Events", "Game Events Unlocked")]
public sealed class GameEventsUnlockedEvent : SingleEvent
{
    public GameEventsUnlockedEvent(IGameServicesProvider serviceProvider, string parameters)
    {
        ICityBuilderStatusProvider city = serviceProvider.Require<ICityBuilderStatusProvider>();
        ICityLevelProvider level = serviceProvider.Require<ICityLevelProvider>();
        IGameEventsModeUnlockCondition unlockCondition = serviceProvider.Require<IGameEventsModeUnlockCondition>();
        IGameEventsRepository events = serviceProvider.Require<IGameEventsRepository>();
        int openTimeTillStart = serviceProvider.Require<IConfigsRepository>().GetConfig<IGameEventsConfig>("")!.gameEventOpenTimeTillStart;
        Listen(() => city.OnStarted += Check, () => city.OnStarted -= Check);
        Listen(() => level.OnCityLevelChanged += LevelChanged, () => level.OnCityLevelChanged -= LevelChanged);

        // Adapts the signal to Check. The new level is dropped, and the unlock condition is asked
        // afresh.
        void LevelChanged(int newLevel) => Check();

        void Check()
        {
            if (unlockCondition.satisfied && events.allEvents.Any(evt => evt.IsListed(openTimeTillStart)))
                Raise();
        }
    }
}
