using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>
/// Shows on a badge how much waits in the town. The badge on the map counts all of it, the one on a house's button only what waits in that
/// house.
/// </summary>
public sealed class EventsCounter : ListeningObject
{
    private readonly EventMarker marker;
    private readonly TownErrand[] errands;

    public EventsCounter(EventMarker marker, params IEnumerable<TownErrand> errands)
    {
        (this.marker, this.errands) = (marker, [.. errands]);
        foreach (TownErrand errand in this.errands)
            Listen(() => errand.OnChanged += UpdateEventsMarker, () => errand.OnChanged -= UpdateEventsMarker);
        UpdateEventsMarker();
    }

    private void UpdateEventsMarker() => marker.SetEventsTotal(errands.Sum(static errand => errand.amount));
}
