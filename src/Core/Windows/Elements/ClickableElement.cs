using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Core.Windows.Elements;

/// <summary>Plays the sound of a click when its object is pressed.</summary>
public sealed class ClickableElement : ComponentUnderProfiler, IPointerDownHandler
{
    private const string Sound = "click";

    public void PointerDown(PointerEventData data)
    {
        if (data.isPrimary)
            UIManager.Existing(world)?.audioPlayer?.PlaySound(Sound); // some buttons are there before any window can be
    }
}
