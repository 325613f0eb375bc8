/*
 * Collects the arena's events, their notification regulators and one optional extra unlocker in
 * memory, so that callers can list them or look an event up by mode and id. Whoever builds the
 * arena fills it through the Add methods of the class, which the interface doesn't offer.
 */
namespace Viruzurive.Player.Arenas;

/// <summary>All events of the arena, and what in them asks for attention.</summary>
public interface IArenaModeEventsRepository
{
    IEnumerable<IArenaEventAccessProvider> AllEvents { get; }
    IEnumerable<IArenaModeNotificationRegulator> NotificationRegulators { get; }

    /// <summary>All that opens when the arena is built.</summary>
    IEnumerable<IArenaModeAccessUnlocker> AccessUnlockers { get; }

    /// <returns>None for an event that is gone.</returns>
    IArenaEventAccessProvider? GetEventForMode(ArenaMode mode, string eventId);
}

public sealed class ArenaModeEventsRepository : ObjectUnderProfiler, IArenaModeEventsRepository
{
    private readonly List<IArenaEventAccessProvider> events = [];
    private readonly List<IArenaModeNotificationRegulator> regulators = [];

    public IEnumerable<IArenaEventAccessProvider> AllEvents => events;
    public IEnumerable<IArenaModeNotificationRegulator> NotificationRegulators => regulators;
    /// <summary>
    /// Without the extra unlocker this is the live list of events; with it, each read builds a new
    /// list with the unlocker last, which later additions don't reach.
    /// </summary>
    public IEnumerable<IArenaModeAccessUnlocker> AccessUnlockers => GladiatorUnlocker is null ? events : [.. events, GladiatorUnlocker];
    public IArenaModeAccessUnlocker? GladiatorUnlocker { get; private set; }

    public void AddArenaModeEvent(IArenaEventAccessProvider provider) => events.Add(provider);

    public void AddGladiatorAccessUnlocker(IArenaModeAccessUnlocker unlocker) => GladiatorUnlocker = unlocker;

    public void AddArenaModeEventNotificationRegulator(IArenaModeNotificationRegulator regulator) => regulators.Add(regulator);

    /// <summary>
    /// The mode is compared too, so two modes may use the same id. Of two events equal in both, the
    /// one added first is found.
    /// </summary>
    public IArenaEventAccessProvider? GetEventForMode(ArenaMode mode, string eventId) =>
        events.Find(one => one.mode == mode && one.id == eventId);
}
