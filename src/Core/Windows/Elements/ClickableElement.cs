using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Core.Windows.Elements;

/// <summary>Plays the sound of a click when its object is pressed.</summary>
public sealed class ClickableElement : ComponentUnderProfiler, IPointerDownHandler
{
    private const string Sound = "click";

    private IAudioPlayer? audioPlayer;

    public void PointerDown(PointerEventData data)
    {
        if (data.isPrimary)
            audioPlayer?.PlaySound(Sound);
    }

    protected override void FirstFrame() => audioPlayer = UIManager.main.audioPlayer;
}
