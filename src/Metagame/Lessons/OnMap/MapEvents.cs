/*
 * Defines the events on the map that can start a scenario. TutorialParts finds each class by its
 * attribute and constructs it; the constructor looks up its services and hands Listen a pair of
 * actions that subscribe and unsubscribe. The handler then checks its condition and calls Raise.
 */
using System.Globalization;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.Warmode.Mercenaries;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Metagame.Lessons.OnMap;

[TutorialEvent("Warmode", "Warmode Started")]
public sealed class WarmodeStartedEvent : SingleEvent
{
    /// <param name="parameters">How many provinces the player owns.</param>
    public WarmodeStartedEvent(IGameServicesProvider services, string parameters)
    {
        IWarmodeStatusProvider status = services.Require<IWarmodeStatusProvider>();
        IProvincesProvider provinces = services.Require<IProvincesProvider>();
        ITutorialStorage storage = services.Require<ITutorialStorage>();
        // Text that isn't a number throws here, and TutorialLoadingOperation then leaves the
        // scenario out.
        int provincesOwned = int.Parse(parameters, CultureInfo.InvariantCulture);
        Listen(() => status.OnStarted += Started, () => status.OnStarted -= Started);

        void Started()
        {
            // The count must match exactly: with "2" the event comes at a start with two
            // provinces, but not with one or three. Once the main tutorial is completed it no
            // longer comes.
            if (!storage.mainTutorialCompleted && provinces.GetUserProvinces().Count() == provincesOwned)
                Raise();
        }
    }
}

/// <summary>
/// Checked when the map starts, so mercenaries unlocked while it is open are noticed at the next
/// start.
/// </summary>
[TutorialEvent("Warmode", "Mercenaries Unlocked")]
public sealed class MercenariesUnlockedEvent : SingleEvent
{
    public MercenariesUnlockedEvent(IGameServicesProvider services)
    {
        IWarmodeStatusProvider status = services.Require<IWarmodeStatusProvider>();
        IMercenariesProvider mercenaries = services.Require<IMercenariesProvider>();
        ITutorialStorage storage = services.Require<ITutorialStorage>();
        Listen(() => status.OnStarted += Started, () => status.OnStarted -= Started);

        void Started()
        {
            // Unlike WarmodeStartedEvent, this one waits until the main tutorial is over.
            if (mercenaries.mercenariesUnlocked && storage.mainTutorialCompleted)
                Raise();
        }
    }
}

[TutorialEvent("Warmode", "Booster Unlocked")]
public sealed class BoosterUnlockedEvent : SingleEvent
{
    /// <param name="parameters">The booster's index, from 0.</param>
    public BoosterUnlockedEvent(IGameServicesProvider services, string parameters)
    {
        IBoostersStatusProvider boosters = services.Require<IBoostersStatusProvider>();
        int boosterIndex = int.Parse(parameters, CultureInfo.InvariantCulture);
        Listen(() => boosters.OnBoosterUnlocked += Unlocked, () => boosters.OnBoosterUnlocked -= Unlocked);

        void Unlocked(int unlocked)
        {
            // Other boosters are ignored: with "1" the event comes for the second booster alone.
            if (unlocked == boosterIndex)
                Raise();
        }
    }
}

[TutorialEvent("Warmode", "Spellbook Open")]
public sealed class WarmodeSpellbookOpenEvent : SingleEvent
{
    public WarmodeSpellbookOpenEvent(IGameServicesProvider services)
    {
        ISpellBookController book = services.Require<ISpellBookController>();
        // Opening the book has no further condition, so Raise is subscribed directly.
        Listen(() => book.OnOpen += Raise, () => book.OnOpen -= Raise);
    }
}
