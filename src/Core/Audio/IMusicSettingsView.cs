/*
 * Reports clicks on the two sound switches and shows their states.
 */
namespace Viruzurive.Core.Audio;

public interface IMusicSettingsView
{
    event Action OnMusicButtonClicked;
    event Action OnSoundsButtonClicked;

    void SetMusicButton(int musicState);
    void SetSoundsButton(int soundsState);
}
