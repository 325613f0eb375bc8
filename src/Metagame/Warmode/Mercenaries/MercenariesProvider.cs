/*
 * Connects the choice of a mercenary with the stored war state and decides whether mercenaries are
 * unlocked. A choice goes from SelectMercenary to the selector, and the answer comes back through
 * a callback that writes the storage before the caller hears of it. The unlock conditions share
 * one interface, so they can be combined, and they are evaluated anew at each reading. A separate
 * listener reports hirings to analytics.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Mercenaries;

public delegate void MercenarySelectedDelegate(string heroId);

/// <summary>What the attack window knows of the mercenaries: who is chosen, and how to choose another.</summary>
public interface IMercenariesProvider
{
    bool mercenariesUnlocked { get; }

    /// <summary>The id of the chosen mercenary; empty while nobody is chosen.</summary>
    string selectedMercenaryId { get; }
    void SelectMercenary(MercenarySelectedDelegate selectedCallback);
}

/// <summary>Lets the player choose one of those on offer.</summary>
public interface IMercenariesSelector
{
    void Show(string selectedMercenaryId, MercenarySelectedDelegate selectedCallback);
}

public sealed class MercenariesProvider(
    IMercenariesUnlockCondition unlockCondition,
    IMercenariesSelector selector,
    IWarmodeStorage warmodeStorage
) : ObjectUnderProfiler, IMercenariesProvider
{
    public bool mercenariesUnlocked => unlockCondition.satisfied;
    public string selectedMercenaryId => warmodeStorage.selectedMercenaryId;

    /// <summary>
    /// Hands the current choice to the selector so that it can be marked. Nothing is stored unless
    /// the selector calls back.
    /// </summary>
    public void SelectMercenary(MercenarySelectedDelegate selectedCallback) => selector.Show(selectedMercenaryId, heroId =>
        {
            // The storage is written before the caller is told, so a callback that reads
            // selectedMercenaryId already gets the new id.
            warmodeStorage.selectedMercenaryId = heroId;
            warmodeStorage.mercenariesUsed = true;
            selectedCallback(heroId);
        });
}

public interface IMercenariesUnlockCondition
{
    bool satisfied { get; }
}

public sealed class MercenariesUnlockLevelAchievedCondition(int desiredCityLevel, ICityLevelProvider cityLevelProvider)
    : IMercenariesUnlockCondition
{
    public bool satisfied => cityLevelProvider.currentCityLevel >= desiredCityLevel;
}

/// <summary>Fulfilled when there are mercenaries to choose from, or when the player knows them already.</summary>
public sealed class MercenariesReadyForTutorialUnlockCondition(IWarmodeStorage storage, IUnlockedMercenariesRepository mercenaries)
    : IMercenariesUnlockCondition
{
    /// <summary>
    /// Once mercenariesUsed is set by a first choice, the condition holds even if the number of
    /// unlocked heroes is below the limit.
    /// </summary>
    public bool satisfied => storage.mercenariesUsed || mercenaries.unlockedHeroesMinLimitAchieved;
}

public sealed class MercenariesUnlockMultipleCondition(params IMercenariesUnlockCondition[] conditions) : IMercenariesUnlockCondition
{
    /// <summary>
    /// Stops at the first unfulfilled condition. With no conditions given, the result is true.
    /// </summary>
    public bool satisfied => conditions.All(condition => condition.satisfied);
}

public sealed class MercenaryHiredAnalyticsEvent : ListeningObject
{
    public MercenaryHiredAnalyticsEvent(
        IWarmodeStorage warmodeStorage,
        IAnalyticsTracker analyticsTracker,
        ICityLevelProvider cityLevelProvider
    )
    {
        // Subscribing and unsubscribing are handed over as a pair and must name the same handler.
        // The city level is read when the event fires, not when the listener is created.
        Listen(() => warmodeStorage.OnMercenaryHired += Track, () => warmodeStorage.OnMercenaryHired -= Track);

        void Track() =>
            analyticsTracker.TrackEvent(
                "MercenaryHired",
                new Dictionary<string, object> { ["cityLevel"] = cityLevelProvider.currentCityLevel }
            );
    }
}
