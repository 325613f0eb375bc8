/*
 * Turns adventure happenings into analytics. An event object subscribes to its source through
 * Listen, filters what it hears and raises OnRaised with its event id. AdventureAnalyticsTracker
 * forwards that to the analytics service, but only after RegisterEvent; an event raised earlier
 * has no listener and is lost. On release the event announces itself through OnReleased, and the
 * tracker drops both of its subscriptions.
 */
using Viruzurive.Metagame.Adventures.Participants;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.Adventures;

public delegate void AdventureAnalyticsEventRaised(string eventId, IReadOnlyDictionary<string, object>? args);
public delegate void AdventureAnalyticsEventReleased(IAdventureAnalyticsEvent evt);

public interface IAdventureAnalyticsEvent
{
    event AdventureAnalyticsEventRaised OnRaised;
    event AdventureAnalyticsEventReleased OnReleased;
}

public interface IAdventureAnalyticsTracker
{
    void RegisterEvent(IAdventureAnalyticsEvent evt);
}

public sealed class AdventureAnalyticsTracker(IAnalyticsTracker tracker) : ObjectUnderProfiler, IAdventureAnalyticsTracker
{
    public void RegisterEvent(IAdventureAnalyticsEvent evt)
    {
        evt.OnRaised += tracker.TrackEvent;
        evt.OnReleased += Forget;
    }

    private void Forget(IAdventureAnalyticsEvent evt)
    {
        // Delegates made from the same method and target are equal, so this removes exactly what
        // RegisterEvent added.
        evt.OnRaised -= tracker.TrackEvent;
        evt.OnReleased -= Forget;
    }
}

public abstract class AdventureAnalyticsEvent(string eventId) : ListeningObject, IAdventureAnalyticsEvent
{
    public event AdventureAnalyticsEventRaised? OnRaised;
    public event AdventureAnalyticsEventReleased? OnReleased;

    protected void Raise() => OnRaised?.Invoke(eventId, null);

    /// <summary>Raises the event only for payments that were made with the player's own money.</summary>
    protected void RaiseFor(IPaymentTransactionResult payment)
    {
        // Only a first amount above zero is reported: 5 sends currencyAmount = 5, while 0 or null
        // sends nothing at all, not even an event without arguments.
        if (payment.spentCurrencies.FirstAmount() is > 0 and int amount)
            OnRaised?.Invoke(eventId, new Dictionary<string, object> { ["currencyAmount"] = amount });
    }

    /// <summary>
    /// Passes itself along, because the tracker needs the instance to unsubscribe from it.
    /// </summary>
    protected override void Released() => OnReleased?.Invoke(this);
}

public sealed class AdventureRerollAnalyticsEvent : AdventureAnalyticsEvent
{
    public AdventureRerollAnalyticsEvent(IAdventureTask task)
        : base("AdventureReroll") => Listen(() => task.OnGoalChanged += Check, () => task.OnGoalChanged -= Check);

    /// <summary>
    /// PaidSwitch comes from AdventureTask.SelectGoal when a goal was already there, so the first
    /// goal of an adventure is not counted as a reroll.
    /// </summary>
    private void Check(Viruzurive.Metagame.Adventures.Goals.IAdventureTaskGoal goal, AdventureTaskGoalChangedReason reason)
    {
        if (reason == AdventureTaskGoalChangedReason.PaidSwitch)
            Raise();
    }
}

public sealed class AdventureEndAnalyticsEvent : AdventureAnalyticsEvent
{
    public AdventureEndAnalyticsEvent(IAdventureTask task)
        : base("AdventureEnd") => Listen(() => task.OnFinished += Check, () => task.OnFinished -= Check);

    /// <summary>
    /// TimeElapsed means that an offer ran out without a hero; rewarded or interrupted adventures
    /// finish with other reasons and are not counted here.
    /// </summary>
    private void Check(AdventureTaskFinishedReason reason)
    {
        if (reason == AdventureTaskFinishedReason.TimeElapsed)
            Raise();
    }
}

public sealed class AdventureHealAnalyticsEvent : AdventureAnalyticsEvent
{
    public AdventureHealAnalyticsEvent(IAdventureParticipantHealer healer)
        : base("AdventureHeal") =>
        Listen(() => healer.OnAdventureHeroHealthRestored += Tell, () => healer.OnAdventureHeroHealthRestored -= Tell);

    private void Tell(string heroId, IPaymentTransactionResult result) => RaiseFor(result);
}

public sealed class AdventureInterruptedAnalyticsEvent : AdventureAnalyticsEvent
{
    public AdventureInterruptedAnalyticsEvent(IAdventureTaskInterrupter interrupter)
        : base("AdventureGold") =>
        Listen(() => interrupter.OnAdventureTaskInterrupted += RaiseFor, () => interrupter.OnAdventureTaskInterrupted -= RaiseFor);
}
