/*
 * Plays a click for the primary pointer, through the audio player that FirstFrame takes from the
 * UI manager.
 */
using Viruzurive.Engine.Pointers;
using Viruzurive.Game.Core.Audio;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.Core.Windows.Elements;

/// <summary>Clicks audibly when it is pressed.</summary>
public sealed class ClickableElement : ComponentUnderProfiler, IPointerDownHandler
{
    private const string Sound = "click";

    private IAudioPlayer? audioPlayer;

    public void PointerDown(PointerEventData data)
    {
        // A press before the first frame finds no player yet and stays silent.
        if (data.isPrimary) audioPlayer?.PlaySound(Sound);
    }

    protected override void FirstFrame() => audioPlayer = UIManager.main.audioPlayer;
}
