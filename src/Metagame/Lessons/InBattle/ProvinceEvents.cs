/*
 * Tells lessons about the war mode's battles: boosters applied, the battle for a province started,
 * a province owned. Each constructor looks up its handler and passes Listen a pair of actions, one
 * to subscribe and one to unsubscribe. When the signal comes and fits, the event stops listening
 * and then invokes OnRaised.
 */
using System.Globalization;
using Viruzurive.Metagame.Warmode.Battles;

namespace Viruzurive.Metagame.Lessons.InBattle;

[TutorialEvent("Battle", "Boosters Applied")]
public sealed class BoostersAppliedEvent : ListeningObject, ITutorialEvent
{
    public BoostersAppliedEvent(IGameServicesProvider services)
    {
        // Without a handler nothing is subscribed, and the event stays silent instead of failing.
        if (services.Get<IBoostersApplicationHandler>() is { } handler)
            Listen(() => handler.OnBoostersApplied += Raise, () => handler.OnBoostersApplied -= Raise);
    }

    public event Action? OnRaised;

    private void Raise()
    {
        // Listening ends before the subscribers run, so a signal caused by one of them can't raise
        // the event again.
        StopListening();
        OnRaised?.Invoke();
    }
}

/// <summary>Comes once, in the battle for one province. It never comes outside war mode.</summary>
/// <param name="parameters">The province's id.</param>
public abstract class ProvinceEvent(string parameters) : ListeningObject, ITutorialEvent
{
    /// <summary>
    /// Parsed before the derived constructor subscribes, so Raise never compares with an unset id.
    /// Text that isn't a whole number throws here, when the event is created.
    /// </summary>
    private readonly int provinceId = int.Parse(parameters, CultureInfo.InvariantCulture);

    public event Action? OnRaised;

    protected void Raise(int id)
    {
        // Battles for other provinces leave the event listening: with "12" as the parameter, id 7
        // is passed over and a later 12 raises it.
        if (id != provinceId)
            return;
        StopListening();
        OnRaised?.Invoke();
    }
}

[TutorialEvent("Battle", "Province Battle Started")]
public sealed class ProvinceBattleStartedEvent : ProvinceEvent
{
    public ProvinceBattleStartedEvent(IGameServicesProvider services, string parameters)
        : base(parameters)
    {
        if (services.Get<IAttackedProvinceStatusHandler>() is { } handler)
            Listen(() => handler.OnProvinceBattleStarted += Raise, () => handler.OnProvinceBattleStarted -= Raise);
    }
}

[TutorialEvent("Battle", "Province Owned")]
public sealed class ProvinceOwnedEvent : ProvinceEvent
{
    public ProvinceOwnedEvent(IGameServicesProvider services, string parameters)
        : base(parameters)
    {
        if (services.Get<IAttackedProvinceStatusHandler>() is { } handler)
            Listen(() => handler.OnProvinceOwned += Raise, () => handler.OnProvinceOwned -= Raise);
    }
}
