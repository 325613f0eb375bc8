/*
 * Shows the music and sounds switches and passes their clicks on as events. It decides nothing
 * itself: a click only raises the event, and the button changes when a listener answers with
 * SetMusicButton or SetSoundsButton.
 */
namespace Viruzurive.Core.Audio;

public interface IMusicSettingsView
{
    event Action OnMusicButtonClicked;
    event Action OnSoundsButtonClicked;

    void SetMusicButton(int musicState);
    void SetSoundsButton(int soundsState);
}

public abstract class MusicSettingsWidget : Widget, IMusicSettingsView
{
    public event Action? OnMusicButtonClicked;
    public event Action? OnSoundsButtonClicked;

    public required SwitchableButton musicButton { get; init; }
    public required SwitchableButton soundsButton { get; init; }

    public void SetMusicButton(int musicState) => Set(musicButton, musicState);

    public void SetSoundsButton(int soundsState) => Set(soundsButton, soundsState);

    /// <summary>
    /// Does nothing as long as nobody listens, so a click before the controller is connected has no
    /// effect.
    /// </summary>
    public void OnMusicButtonClick() => OnMusicButtonClicked?.Invoke();

    public void OnSoundsButtonClick() => OnSoundsButtonClicked?.Invoke();

    private static void Set(SwitchableButton button, int state)
    {
        // Any state but 0 counts as on.
        if (state != 0)
            button.MakeOn();
        else
            button.MakeOff();
    }
}
