using System.Globalization;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Elements;

/// <summary>The badge that says how many things wait behind a button.</summary>
public sealed class EventMarker : ComponentUnderProfiler
{
    public required ITextLabel eventsAmount { get; init; }
    public int minVisibleValue { get; init; } = 1;

    public void SetEventsTotal(int value)
    {
        sceneObject.active = value >= minVisibleValue;
        eventsAmount.text = value.ToString(CultureInfo.InvariantCulture);
    }
}
