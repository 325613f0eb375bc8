/*
 * Turns the state of an adventure into the texts and numbers of its window and tells the window
 * when they change. AdventureUiRefreshEvents gathers the events of the task, the adventure and the
 * price provider behind one interface, and AdventureInfo listens to them there. It keeps its own
 * goal, hero, state and price, starting from the constructor's values and replaced by the events,
 * while the time left is read from the scheduler. The Take methods store the new value before they
 * raise an event, because the window answers by reading the properties again.
 */
using System.Globalization;
using Viruzurive.Metagame.Adventures.Goals;
using Viruzurive.Metagame.Adventures.Participants;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Metagame.Adventures.Window;

/// <summary>The events after which the adventure's window has to show something else.</summary>
public interface IAdventureUiRefreshEvents
{
    event AdventureTaskGoalChangedDelegate OnGoalChanged;
    event AdventureTaskHeroSelectedDelegate OnParticipantChanged;
    event AdventureStateChangedDelegate OnStateChanged;
    event AdventureTaskInterruptionPriceChanged OnInterruptionPriceChanged;
    event AdventureTimeChangedDelegate OnTimeChanged;
}

/// <summary>
/// Stores no handlers itself: adding or removing one goes straight to the source. The sources
/// therefore raise these events directly, and a handler must be removed with the same method that
/// was added.
/// </summary>
public sealed class AdventureUiRefreshEvents(
    IAdventureTask task,
    IAdventure adventure,
    IAdventureTaskInterruptionPriceProvider priceProvider
) : ObjectUnderProfiler, IAdventureUiRefreshEvents
{
    public event AdventureTaskGoalChangedDelegate OnGoalChanged
    {
        add => task.OnGoalChanged += value;
        remove => task.OnGoalChanged -= value;
    }
    public event AdventureTaskHeroSelectedDelegate OnParticipantChanged
    {
        add => task.OnHeroSelected += value;
        remove => task.OnHeroSelected -= value;
    }
    public event AdventureStateChangedDelegate OnStateChanged
    {
        add => adventure.OnStateChanged += value;
        remove => adventure.OnStateChanged -= value;
    }
    public event AdventureTaskInterruptionPriceChanged OnInterruptionPriceChanged
    {
        add => priceProvider.OnInterruptionPriceChanged += value;
        remove => priceProvider.OnInterruptionPriceChanged -= value;
    }
    public event AdventureTimeChangedDelegate OnTimeChanged
    {
        add => adventure.OnTimeChanged += value;
        remove => adventure.OnTimeChanged -= value;
    }
}

/// <summary>The texts, times and prices that the adventure's window shows.</summary>
public interface IAdventureInfo
{
    event Action<int> OnTimeChanged;
    event Action OnInfoChanged;
    /// <summary>
    /// Separate from OnInfoChanged because the price is told again whenever the time left changes,
    /// and that shouldn't redraw the whole window.
    /// </summary>
    event Action<string> OnInterruptPriceChanged;

    AdventureType adventureType { get; }
    string experienceReward { get; }

    /// <summary>The seconds that the hero is away.</summary>
    int duration { get; }
    string restrictions { get; }
    string description { get; }

    /// <summary>The text that the hero sends; empty until he is on his way.</summary>
    string postcard { get; }

    /// <summary>The text that tells how the adventure ended; empty until the hero is back.</summary>
    string outcome { get; }
    AdventureState adventureState { get; }
    int secondsTillNextState { get; }

    /// <summary>The price in gold for replacing the goal by another one.</summary>
    string refreshPrice { get; }
    /// <summary>
    /// "0" means free, and the view compares with exactly that text.
    /// </summary>
    string interruptionPrice { get; }

    /// <summary>The hero's picture; null while nobody has been chosen.</summary>
    IHeroResource? participantAvatar { get; }
}

public sealed class AdventureInfo : ListeningObject, IAdventureInfo
{
    private readonly IAdventureScheduler scheduler;
    /// <summary>
    /// Null until there is a goal; the properties below then fall back to None, zero or an empty
    /// text, so the window can be filled without one.
    /// </summary>
    private IAdventureTaskGoal? goal;
    private IHero? participant;

    public event Action<int>? OnTimeChanged;
    public event Action? OnInfoChanged;
    public event Action<string>? OnInterruptPriceChanged;

    public AdventureInfo(
        IAdventureUiRefreshEvents events,
        IAdventureTaskGoal? goal,
        IHero? participant,
        AdventureState state,
        int interruptionPrice,
        int refreshPrice,
        IAdventureScheduler scheduler
    )
    {
        (this.goal, this.participant, this.scheduler, adventureState) = (goal, participant, scheduler, state);
        (this.interruptionPrice, this.refreshPrice) = (Write(interruptionPrice), Write(refreshPrice));
        // The events tell only of changes, so the values passed to the constructor have to be
        // current. Listen gets each subscription together with the step that undoes it.
        Listen(() => events.OnGoalChanged += TakeGoal, () => events.OnGoalChanged -= TakeGoal);
        Listen(() => events.OnParticipantChanged += TakeParticipant, () => events.OnParticipantChanged -= TakeParticipant);
        Listen(() => events.OnStateChanged += TakeState, () => events.OnStateChanged -= TakeState);
        Listen(() => events.OnInterruptionPriceChanged += TakePrice, () => events.OnInterruptionPriceChanged -= TakePrice);
        Listen(() => events.OnTimeChanged += TellTime, () => events.OnTimeChanged -= TellTime);
    }

    public AdventureType adventureType => goal?.adventureType ?? AdventureType.None;
    public string experienceReward => Write(goal?.reward ?? 0);
    public int duration => goal?.duration ?? 0;
    public string restrictions => goal?.restrictions.Localize() ?? "";
    public string description => goal?.description ?? "";
    /// <summary>
    /// The two states form one pattern, so the check for a goal applies to both: a running
    /// adventure without a goal gives an empty text, not an exception.
    /// </summary>
    public string postcard =>
        adventureState is AdventureState.InProgress or AdventureState.Completed && goal is not null ? goal.postcard : "";
    /// <summary>
    /// Stricter than the postcard: while the adventure is in progress this stays empty, so the
    /// window can't give away the ending.
    /// </summary>
    public string outcome => adventureState == AdventureState.Completed && goal is not null ? goal.outcome : "";
    public AdventureState adventureState { get; private set; }
    /// <summary>
    /// Read afresh on each call, so a full redraw shows the present time and not that of the last
    /// event.
    /// </summary>
    public int secondsTillNextState => scheduler.secondsTillAdventureStateEnd;
    /// <summary>
    /// Set once in the constructor; unlike the interruption price, no event changes it.
    /// </summary>
    public string refreshPrice { get; }
    public string interruptionPrice { get; private set; }

    /// <summary>The hero's large picture with his whole figure, since the window has room for it.</summary>
    public IHeroResource? participantAvatar => participant?.avatarResource;

    private void TakeGoal(IAdventureTaskGoal newGoal, AdventureTaskGoalChangedReason reason)
    {
        goal = newGoal;
        // Only a switch that the player paid for is heard; a goal that changes for another reason
        // arrives silently. Without an audio player the sound is skipped and the window is still
        // told.
        if (reason == AdventureTaskGoalChangedReason.PaidSwitch)
            UIManager.main.audioPlayer?.PlaySound("change_quest");
        OnInfoChanged?.Invoke();
    }

    private void TakeParticipant(IHero hero)
    {
        participant = hero;
        OnInfoChanged?.Invoke();
    }

    /// <summary>
    /// Moves the story along: reaching InProgress brings out the postcard and reaching Completed
    /// the outcome, as both depend on the stored state.
    /// </summary>
    private void TakeState(AdventureState state)
    {
        // The hero is dropped when the adventure ends; otherwise the next one would open with his
        // picture in place of the notice. The goal stays until TakeGoal replaces it.
        if (state == AdventureState.NotActive)
            participant = null;
        adventureState = state;
        OnInfoChanged?.Invoke();
    }

    private void TakePrice(int price)
    {
        // Stored as well as passed on, so that a later redraw for another reason shows the same
        // price.
        interruptionPrice = Write(price);
        OnInterruptPriceChanged?.Invoke(interruptionPrice);
    }

    /// <summary>
    /// Passes the seconds on without storing them, since secondsTillNextState asks the scheduler.
    /// </summary>
    private void TellTime(int seconds) => OnTimeChanged?.Invoke(seconds);

    /// <summary>
    /// Independent of the player's language, because the view parses the prices with the invariant
    /// culture and looks for "0".
    /// </summary>
    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);
}
