/*
 * Creates two AudioManagers on one stage to check that the first stays the instance, then switches
 * its music off and on and reads the mixer's channel volumes.
 */
using Viruzurive.BattleScene.Audio;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Tests.Engine.Sound;

namespace Viruzurive.Tests.BattleScene.Audio;

public sealed class AudioManagerTests
{
    [Fact]
    public void Channels_are_switched_and_there_is_one_manager()
    {
        using Stage stage = new();
        HeardDevice device = new();
        SoundSystem sound = new(ContentFolder.Find(), device, new RandomGenerator(1));
        AudioManager Make(string name) =>
            new SceneObject(name).Add(new AudioManager { MasterMixer = sound.mixer, m_sfxAudioSource = sound.CreateSource() });
        AudioManager first = Make("first");
        Make("second");
        // The second manager doesn't throw but logs an error. Take collects it, so it can be
        // compared here.
        Assert.Equal(["Attempt to initialize singleton second second time."], LoggedErrors.Take());
        Assert.Same(first, AudioManager.Instance);

        first.SetMusic(false);
        // Switching the music off silences that channel alone; the effects keep their volume of 1.
        Assert.Equal((0f, 1f), (sound.mixer.music.volume, sound.mixer.effects.volume));
        first.SetMusic(true);
        Assert.Equal(1f, sound.mixer.music.volume);
    }
}
