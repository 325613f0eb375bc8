/*
 * Checks how named sounds are played: who waits for them, which sets must be there, and how volume
 * and variation change when sounds follow closely. The tests set the device's time by hand and
 * read the clips and volumes it was asked for. The random generator has a fixed seed, so the
 * choice of variations is the same in each run.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

public sealed class SoundGroupsTests
{
    private readonly HeardDevice device = new();
    private readonly SoundSystem sound;

    public SoundGroupsTests() => sound = new(ContentFolder.Find(), device, new RandomGenerator(1));

    [Fact]
    public void Who_waits_for_a_sound_goes_on_when_it_has_ended()
    {
        // The test steps the iterator by hand, as a routine would be stepped: true means that the
        // sound still plays at the time the device shows.
        IEnumerator waiting = sound.groups.PlayAndWaitUntilFinished("click");
        Assert.True(waiting.MoveNext());
        device.now = 0.2;
        Assert.True(waiting.MoveNext());
        device.now = 1;
        Assert.False(waiting.MoveNext());
    }

    [Fact]
    public void A_stopped_sound_lets_go_of_who_waits()
    {
        IEnumerator waiting = sound.groups.PlayAndWaitUntilFinished("battle_ui_win");
        Assert.True(waiting.MoveNext());
        sound.groups.StopAll("battle_ui_win");
        device.now = 0.1;
        // The time has hardly moved, so it is the stop that ends the wait and not the length of
        // the sound.
        Assert.False(waiting.MoveNext());
    }

    [Fact]
    public void A_name_can_be_played_while_one_of_its_sets_is_there()
    {
        sound.groups.Play("hit_fire");
        Assert.Empty(device.heard);
        Assert.True(sound.groups.AddSet("hit_fire"));
        // Sets are counted. Two additions need two removals, so the name still plays after the
        // first one and falls silent after the second.
        Assert.True(sound.groups.AddSet("hit_fire"));
        sound.groups.RemoveSet("hit_fire");
        sound.groups.Play("hit_fire");
        Assert.Single(device.heard);
        sound.groups.RemoveSet("hit_fire");
        sound.groups.Play("hit_fire");
        Assert.Single(device.heard);
        Assert.False(sound.groups.AddSet("no such set"));
    }

    [Fact]
    public void A_walk_over_three_pickups_rings_three_times_and_softer()
    {
        sound.groups.AddSet("Battle");
        foreach (string token in (string[])["fire", "water", "earth"])
        {
            sound.groups.Play("resources_get_" + token);
            device.now += .5;
        }
        float alone = device.heard[0].Volume;
        // Each pickup within a short time has three quarters of the volume before it, and .75 *
        // .75 is .5625. The three names differ, so the softening belongs to what they share and
        // not to a single name.
        Assert.Equal([alone, alone * .75f, alone * .5625f], device.heard.Select(static sound => sound.Volume));
        device.now += 2; // somebody else's walk
        sound.groups.Play("resources_get_fire");
        // 2.5 seconds after the last pickup the row is over and the volume is full again.
        Assert.Equal(alone, device.heard[^1].Volume);
    }

    [Fact]
    public void No_variation_comes_twice_in_a_row()
    {
        sound.groups.AddSet("hit_fire");
        for (; device.now < 100; device.now += 2)
            sound.groups.Play("hit_fire");
        // Pairs each sound with the one after it, over 50 plays.
        Assert.All(device.heard.Zip(device.heard.Skip(1)), pair => Assert.NotEqual(pair.First.Clip, pair.Second.Clip));
        // All three variations have to turn up; going back and forth between two would satisfy the
        // line above.
        Assert.Equal(3, device.heard.Select(sound => sound.Clip).Distinct().Count());
    }

    [Fact]
    public void Six_hits_at_once_are_not_six_times_as_loud()
    {
        sound.groups.AddSet("hit_fire");
        for (int hit = 0; hit < 6; hit++)
            sound.groups.Play("hit_fire");
        float alone = device.heard[0].Volume;
        // The sum is what counts: later hits may be softer or left out, but together they stay
        // within twice the first one.
        Assert.InRange(device.heard.Sum(sound => sound.Volume), alone, 2 * alone);
        device.now = 0.2;
        sound.groups.Play("hit_fire");
        // A fifth of a second later a hit is as loud as a single one again.
        Assert.Equal(alone, device.heard[^1].Volume);
    }
}
