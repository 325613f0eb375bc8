using System.Diagnostics;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

/// <summary>The real device, with a driver that keeps time and throws the samples away.</summary>
public sealed class SpeakerDeviceTests
{
    private static readonly ContentFolder content = ContentFolder.Find();

    [Fact]
    public async Task Sounds_end_after_their_length_and_quiet_frames_allocate_nothing()
    {
        long start = Stopwatch.GetTimestamp();
        double Now() => Stopwatch.GetElapsedTime(start).TotalSeconds;
        using IAudioDevice device = SpeakerDevice.Open(Now, "dummy");
        Assert.IsType<SpeakerDevice>(device);
        AudioClip clip = new("click", content.PathOf("audio/effects/button-a.ogg"));
        AudioChannel channel = new();

        IVoice effect = device.Play(clip, channel);
        IVoice song = device.Play(clip, channel, loops: true);
        long garbage = long.MaxValue;
        while (!effect.ended)
        {
            garbage = Math.Min(garbage, Garbage.Of(device.Update));
            Assert.True(Now() < 30, "The sound doesn't end.");
            await Task.Delay(10, TestContext.Current.CancellationToken);
        }
        Assert.True(Now() >= clip.lengthSeconds);
        Assert.False(song.ended);
        Assert.True(song.seconds > 0);
        Assert.Equal(0, garbage);

        song.Stop();
        double stopped = Now();
        while (!song.ended && Now() < stopped + 30)
        {
            device.Update();
            await Task.Delay(10, TestContext.Current.CancellationToken);
        }
        Assert.True(song.ended);
    }

    [Fact]
    public async Task A_broken_file_is_named_and_ends_at_once()
    {
        string file = Path.GetTempFileName();
        byte[] half = File.ReadAllBytes(content.PathOf("audio/effects/button-a.ogg"));
        half.AsSpan(200, 2000).Clear();
        File.WriteAllBytes(file, half);
        using IAudioDevice device = SpeakerDevice.Open(() => 0, "dummy");
        IVoice voice = device.Play(new("broken", file), new());
        for (int frame = 0; frame < 500 && !voice.ended; frame++)
        {
            device.Update();
            await Task.Delay(10, TestContext.Current.CancellationToken);
        }
        File.Delete(file);
        Assert.True(voice.ended);
        Assert.Contains(file, Assert.Single(LoggedErrors.Take()));
    }
}
