/*
 * Checks the speaker device against a real clock: that voices end when they should, that quiet
 * updates allocate nothing, and that a broken file ends its voice with an error. Voices change
 * their state while the test keeps calling Update, so the tests wait for a condition rather than
 * for a fixed time.
 */
using System.Diagnostics;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

/// <summary>The real device, with a driver that keeps time and throws the samples away.</summary>
public sealed class SpeakerDeviceTests
{
    private static readonly ContentFolder content = ContentFolder.Find();

    [Fact]
    public void Sounds_end_after_their_length_and_quiet_frames_allocate_nothing()
    {
        long start = Stopwatch.GetTimestamp();
        double Now() => Stopwatch.GetElapsedTime(start).TotalSeconds;
        using IAudioDevice device = SpeakerDevice.Open(Now, "dummy");
        // Open returns the interface, so this makes sure that the speaker device itself is being
        // measured.
        Assert.IsType<SpeakerDevice>(device);
        AudioClip clip = new("click", content.PathOf("audio/effects/button-a.ogg"));
        AudioChannel channel = new();

        IVoice effect = device.Play(clip, channel);
        IVoice song = device.Play(clip, channel, loops: true);
        // Starts at the highest value, so a run without any measurement fails. The least of all
        // updates counts, because those that have something to do may allocate.
        long garbage = long.MaxValue;
        OtherThreads.WaitUntil(() => effect.ended && song.seconds > 0, () => garbage = Math.Min(garbage, Garbage.Of(device.Update)));
        // The effect must not end early, and the looping voice outlives the length of the same
        // clip.
        Assert.True(Now() >= clip.lengthSeconds);
        Assert.False(song.ended);
        Assert.Equal(0, garbage);

        song.Stop();
        OtherThreads.WaitUntil(() => song.ended, device.Update);
    }

    [Fact]
    public void A_broken_file_is_named_and_ends_at_once()
    {
        string file = Path.GetTempFileName();
        byte[] half = File.ReadAllBytes(content.PathOf("audio/effects/button-a.ogg"));
        // The first 200 bytes stay whole and the 2000 after them become zeros, so the damage lies
        // inside the file.
        half.AsSpan(200, 2000).Clear();
        File.WriteAllBytes(file, half);
        using IAudioDevice device = SpeakerDevice.Open(() => 0, "dummy");
        IVoice voice = device.Play(new("broken", file), new());
        OtherThreads.WaitUntil(() => voice.ended, device.Update);
        File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None).Dispose(); // nobody holds it any more
        File.Delete(file);
        Assert.Contains(file, Assert.Single(LoggedErrors.Take()));
    }
}
