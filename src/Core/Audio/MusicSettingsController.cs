/*
 * Connects the two sound switches of a view to the model. A click changes the model first, and the
 * button is then set from the status read back from it.
 */
namespace Viruzurive.Core.Audio;

/// <summary>The two switches that the settings and the pause menu share.</summary>
public abstract class MusicSettingsController : ObjectUnderProfiler
{
    protected abstract IMusicSettingsView musicSettingsView { get; }
    protected abstract IMusicSettingsModel musicSettingsModel { get; }

    /// <summary>
    /// Needs the view and the model to be there already. Call it once: a second call would attach
    /// the handlers twice, and each click would switch forth and back.
    /// </summary>
    protected void InitializeMusic()
    {
        musicSettingsView.OnMusicButtonClicked += SwitchMusic;
        musicSettingsView.OnSoundsButtonClicked += SwitchSounds;
    }

    private void SwitchMusic()
    {
        musicSettingsModel.ChangeMusicVolume();
        musicSettingsView.SetMusicButton(musicSettingsModel.musicStatus);
    }

    private void SwitchSounds()
    {
        musicSettingsModel.ChangeSoundsVolume();
        musicSettingsView.SetSoundsButton(musicSettingsModel.soundsStatus);
    }
}
