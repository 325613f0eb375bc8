using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>
/// Shows on a badge how many of some errands wait: all on the map's way back to the town, a house's own on its button there.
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
