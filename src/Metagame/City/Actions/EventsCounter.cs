using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>
/// Shows on a badge how many errands wait in the town. The badge on the map counts all of them, the one on a house's button only those of
/// that house.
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

    private void UpdateEventsMarker() => marker.SetEventsTotal(errands.Count(static errand => errand.waits));
}
