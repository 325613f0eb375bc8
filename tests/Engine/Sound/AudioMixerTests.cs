/*
 * Checks how the mixer lowers the music for important sounds and fades it out. Sounds are played
 * through the sound groups, and the result is read as a ratio of gains. The device has no clock of
 * its own here, so Pass must move its time and update the sound system frame by frame.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

/// <summary>Music that steps back behind what happens, and comes back by itself.</summary>
public sealed class AudioMixerTests
{
    private const float Frame = 1 / 60f;
    private readonly HeardDevice device = new();
    private readonly SoundSystem sound;
    private readonly float full;

    public AudioMixerTests()
    {
        sound = new(ContentFolder.Find(), device, new RandomGenerator(1));
        full = Music;
    }

    /// <summary>
    /// Dividing by the gain of the effects leaves only what happens to the music.
    /// </summary>
    private float Music => sound.mixer.music.gain / sound.mixer.effects.gain;

    [Theory]
    [InlineData("hero_death")]
    [InlineData("critical_attack")]
    public void Music_steps_back_for_a_second_and_the_players_volume_stays(string moment)
    {
        sound.mixer.SetFloat(AudioMixer.MusicVolume, -6);
        float chosen = Music;
        sound.groups.AddSet("Battle");
        sound.groups.Play(moment);
        Pass(.3f);
        // Four decibels less is a factor of 10^(-4/20), about .63.
        Assert.InRange(Music / chosen, .6f, .66f); // four decibels
        sound.groups.Play(moment); // another one falls
        Pass(.9f);
        // 1.2 seconds after the first sound but only .9 after the second, so the second has begun
        // the second anew.
        Assert.InRange(Music / chosen, .6f, .66f);
        Pass(1);
        Assert.Equal(chosen, Music, 4);
        sound.mixer.ClearFloat(AudioMixer.MusicVolume);
        Assert.Equal(full, Music, 4);
    }

    [Fact]
    public void Music_fades_before_the_fanfare_whoever_dies_meanwhile_and_is_there_for_the_next_piece()
    {
        sound.groups.AddSet("Battle");
        sound.groups.Play("hero_death");
        Pass(.2f);
        sound.mixer.FadeMusic(.4f);
        float before = Music;
        for (float passed = 0; passed < .5f; passed += Frame)
        {
            // A window of one frame, so that the sound falls once into the middle of the fade.
            if (passed is > .2f and < .2f + Frame)
                sound.groups.Play("hero_death");
            Pass(Frame);
            // The gain may only fall, although the sound's own lowering begins and ends on top of
            // the fade.
            Assert.InRange(Music, 0, before);
            before = Music;
        }
        Assert.Equal(0, Music);
        Pass(2);
        Assert.Equal(full, Music, 4);
    }

    private void Pass(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Frame)
        {
            // Time moves before the update, so the update sees the end of the frame.
            device.now += Frame;
            sound.Update();
        }
    }
}
