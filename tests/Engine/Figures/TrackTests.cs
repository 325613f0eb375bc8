/*
 * Plays two made-up clips on a track and writes down each event that its entries raise, as the
 * clip's name and what happened. Setting a clip returns its entry, to which Play attaches the
 * listeners; time passes only through Update, which raises the events and works out the pose. The
 * strike holds the torso at 100 while the walk turns it steadily, so the torso's angle alone tells
 * how two movements are mixed.
 */
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Figures;

namespace Viruzurive.Tests.Engine.Figures;

public sealed class TrackTests
{
    // In the walk, the torso's angle is ten times the seconds that have passed, so it tells which moment is shown.
    private static readonly FigureClip walk =
            new("walk", true, new(0, new()), new(1, new() { Torso = 10 }, Ease.Through)) { Marks = [new(0, "left"), new(.5f, "right")] },
        strike = new("strike", false, new(0, new() { Torso = 100 }), new(.4f, new() { Torso = 100 })) { Marks = [new(.4f, "hit")] };

    private readonly Track track = new();
    private readonly List<string> heard = [];

    [Fact]
    public void AMovementReportsItsMarksAndItsEndOnceAndInOrder()
    {
        Play(strike);
        // The first step of 0 is enough for the start. The third reaches .6, past the end at .4,
        // so mark, completion and end come together; the fourth must add nothing.
        foreach (float step in (float[])[0, .3f, .3f, .3f])
            track.Update(step);
        Assert.Equal(["strike start", "strike hit", "strike complete", "strike end"], heard);
        Assert.Equal(100, track.pose.Torso);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(13)]
    [InlineData(250)]
    public void ALoopReportsEveryRoundAtAnyFrameRate(int framesInAll)
    {
        Play(walk, loop: true).timeScale = 2;
        // At double speed 1.26 seconds make 2.52 rounds. The .02 beyond the last mark at .5 keeps
        // rounding in 250 small steps from missing it.
        for (int i = 0; i < framesInAll; i++)
            track.Update(1.26f / framesInAll); // two rounds and a half
        // csharpier-ignore
        Assert.Equal(
            [
                "walk start", "walk left", "walk right", "walk complete", "walk left", "walk right",
                "walk complete", "walk left", "walk right",
            ],
            heard
        );
    }

    [Fact]
    public void AnInterruptedEntrySaysSoItselfAndIsQuietAfterwards()
    {
        TrackEntry first = Play(walk, loop: true);
        track.Update(.1f);
        heard.Clear();
        Play(strike);
        // The strike's start is not heard yet, because an entry starts with the next update.
        Assert.Equal(["walk interrupt", "walk end"], heard);
        Assert.True(first.isEnded);
        track.Update(.4f);
        heard.Clear();
        Play(walk); // what was over can't be interrupted
        Assert.Empty(heard);
    }

    [Fact]
    public void WhatAListenerSetsIsNotOverrunByTheOldMovement()
    {
        Play(strike).Complete += _ => Play(walk);
        track.Update(5);
        Assert.Equal("walk", track.current!.animation.name);
        // The strike takes .4 of the 5 seconds; the rest must not be spent on the walk that the
        // listener has just set.
        Assert.Equal(0, track.current.trackTime);
    }

    [Fact]
    public void AMovementGrowsOutOfThePoseThatWasSeenButNotAfterAClearing()
    {
        Play(walk);
        track.Update(.5f);
        Play(strike).mixDuration = .2f;
        track.Update(.1f);
        // The walk is left at .5 seconds, where the torso stands at 5. Half of the mixing time has
        // passed, so the result is 52.5. Had the walk gone on below, it would be 53, outside the
        // tolerance.
        Assert.Equal((5 + 100) / 2f, track.pose.Torso, .01f);
        track.Update(.1f);
        Assert.Equal(100, track.pose.Torso);

        track.Clear();
        Play(walk);
        track.Update(0);
        // After a clearing there is nothing to grow out of, so the walk shows its own first angle
        // at once instead of 100.
        Assert.Equal(0, track.pose.Torso);
    }

    private TrackEntry Play(FigureClip clip, bool loop = false)
    {
        TrackEntry entry = track.Set(clip, loop);
        entry.Start += Hear("start");
        entry.Interrupt += Hear("interrupt");
        entry.Complete += Hear("complete");
        entry.End += Hear("end");
        entry.Event += (sender, mark) => heard.Add($"{sender.animation.name} {mark}");
        return entry;

        // Names the entry that raises the event, not the current one, so late events of a replaced
        // movement would be noticed.
        Action<TrackEntry> Hear(string what) => sender => heard.Add($"{sender.animation.name} {what}");
    }
}
