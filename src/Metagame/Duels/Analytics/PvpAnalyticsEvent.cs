/*
 * Connects the duels' analytics events with the general analytics tracker. A concrete event calls
 * Raise, which names the arguments and invokes OnRaised, and PvpAnalyticsTracker has subscribed
 * IAnalyticsTracker to that. Releasing the event invokes OnReleased, on which the tracker drops
 * its subscriptions. Track does the joining: it registers the event as a service and hands it to
 * the tracker.
 */
namespace Viruzurive.Metagame.Duels.Analytics;

public delegate void PvpAnalyticsEventRaisedDelegate(string eventId, IReadOnlyDictionary<string, object> args);

public delegate void PvpAnalyticsEventReleasedDelegate(IPvpAnalyticsEvent evt);

/// <summary>An event in the duels that analytics count.</summary>
public interface IPvpAnalyticsEvent
{
    event PvpAnalyticsEventRaisedDelegate OnRaised;
    event PvpAnalyticsEventReleasedDelegate OnReleased;
}

public abstract class PvpAnalyticsEvent : ListeningObject, IPvpAnalyticsEvent
{
    public event PvpAnalyticsEventRaisedDelegate? OnRaised;
    public event PvpAnalyticsEventReleasedDelegate? OnReleased;

    protected void Raise(string eventId, params ReadOnlySpan<(string Name, object Value)> args)
    {
        Dictionary<string, object> named = [];
        // Add throws on a name that is already there, so the argument names within one event must
        // differ.
        foreach ((string name, object value) in args)
            named.Add(name, value);
        OnRaised?.Invoke(eventId, named);
    }

    /// <summary>
    /// Passes the event itself along, so the tracker can unsubscribe without keeping a list of
    /// events.
    /// </summary>
    protected override void Released() => OnReleased?.Invoke(this);
}

public interface IPvpAnalyticsTracker
{
    /// <summary>Reports the event whenever it is raised, until it is released.</summary>
    void RegisterEvent(IPvpAnalyticsEvent evt);
}

public sealed class PvpAnalyticsTracker(IAnalyticsTracker tracker) : ObjectUnderProfiler, IPvpAnalyticsTracker
{
    public void RegisterEvent(IPvpAnalyticsEvent evt)
    {
        // Registering the same event twice would subscribe twice and report it twice.
        evt.OnRaised += tracker.TrackEvent;
        evt.OnReleased += Forget;
    }

    private void Forget(IPvpAnalyticsEvent evt)
    {
        evt.OnRaised -= tracker.TrackEvent;
        evt.OnReleased -= Forget;
    }
}

internal static class PvpAnalyticsExtensions
{
    /// <summary>Has analytics count the event for as long as the metagame is there.</summary>
    public static void Track(this IGameServicesProvider services, PvpAnalyticsEvent evt)
    {
        services.Register(evt, SubsystemIdentity.RELEASABLE, GameData.Metagame);
        services.Require<IPvpAnalyticsTracker>().RegisterEvent(evt);
    }
}
