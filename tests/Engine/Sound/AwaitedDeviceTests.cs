/*
 * Checks a device that keeps voices going while there is no output and hands them over once the
 * opening function returns one. The test moves a shared clock and calls Update, which is when the
 * output is looked for.
 */
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

public sealed class AwaitedDeviceTests
{
    [Fact]
    public void Music_begins_when_headphones_are_plugged_in_and_what_has_ended_stays_silent()
    {
        double now = 0;
        HeardDevice? headphones = null;
        using AwaitedDevice device = new(() => now, () => headphones, static () => { });
        IVoice music = Play("music"),
            stopped = Play("stopped");
        device.Play(new("click", ContentFolder.Find().PathOf("audio/effects/button-a.ogg")), new());
        stopped.Stop();
        Pass(10);
        headphones = new(() => now);
        // The headphones are there, but no Update has run since: the voice has counted its seconds
        // without any output.
        Assert.Equal(10, music.seconds);
        Pass(2);
        Play("later");
        // The click ran out during the ten seconds and "stopped" was stopped, so neither is handed
        // over.
        Assert.Equal(["music", "later"], headphones.heard.Select(static sound => sound.Clip));
        // The music starts from its beginning on the new output, at second 12 of the clock.
        Assert.Equal(0, music.seconds);

        IVoice Play(string name) => device.Play(new(name, ""), new(), loops: true);

        void Pass(double seconds)
        {
            now += seconds;
            device.Update();
        }
    }
}
