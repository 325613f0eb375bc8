/*
 * Checks tweens by moving a world's time by hand, so that each result depends only on the steps
 * taken. The tweens read and write the value field or a local through the delegates they are
 * given, and callbacks leave their marks in locals. Covered are killing, sequences, repeated
 * rounds and curved paths.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.Tests.Engine.Tweens;

public sealed class TweenTests : IDisposable
{
    private readonly World world = new();
    private float value;

    public void Dispose() => world.Dispose();

    [Fact]
    public void Killed_with_completion_it_jumps_to_its_end_and_calls_back_within_the_call()
    {
        bool told = false;
        Tween tween = world.tweens.To(() => value, v => value = v, 10, 1).Then(() => told = true);
        world.Step(.5f);
        // No easing is chosen here, and the default one starts fast: 1 - (1 - .5)² = .75 of the
        // way to 10. No step follows the kill, so the end value and the callback must come from
        // that call itself.
        Assert.Equal(7.5f, value, 4);
        tween.Kill(complete: true);
        Assert.Equal(10, value);
        Assert.True(told);
    }

    [Fact]
    public void Killed_in_place_it_tells_nobody()
    {
        Tween tween = world.tweens.To(() => value, v => value = v, 10, 1).Ease(Easing.Linear).Then(() => Assert.Fail("called back"));
        world.Step(.5f);
        tween.Kill();
        // Would carry a living tween past its end and set off the callback.
        world.Step(1);
        Assert.Equal(5, value, 4);
    }

    [Fact]
    public void A_sequence_keeps_its_order_even_in_one_long_frame()
    {
        List<string> heard = [];
        Sequence sequence = world.tweens.Sequence();
        sequence
            .Append(world.tweens.To(() => value, v => value = v, 4, .3f).Then(() => heard.Add("first")))
            .AppendCall(() => heard.Add($"call at {value}"))
            .Append(world.tweens.To(() => value, v => value = v, 9, .2f).Then(() => heard.Add("second")));
        sequence.Then(() => heard.Add("end"));
        // One step of 2 seconds covers the whole .5 second sequence. The first tween must still
        // write its 4 before the call reads the value, and the second must start from there.
        world.Step(2);
        Assert.Equal(["first", "call at 4", "second", "end"], heard);
        Assert.Equal(9, value);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 5)]
    [InlineData(LoopKind.Incremental, 25)]
    [InlineData(LoopKind.BackAndForth, 5)]
    public void Rounds_begin_where_their_kind_says(LoopKind kind, float atHalfOfTheThird)
    {
        world.tweens.To(() => value, v => value = v, 10, 1).Ease(Easing.Linear).Loops(Tween.Endless, kind);
        // Five halves make 2.5 rounds. Restart is halfway from 0 to 10 again, Incremental has
        // added two rounds of 10, and BackAndForth has gone there and back and is on its way
        // forward.
        for (int i = 0; i < 5; i++)
            world.Step(.5f);
        Assert.Equal(atHalfOfTheThird, value, 3);
    }

    [Fact]
    public void A_path_passes_through_its_points_and_ends_on_the_last()
    {
        Vector3 at = Vector3.Zero;
        float highest = 0;
        Tween tween = world.tweens.Along(() => at, v => at = v, [new(5, 8, 0), new(10, 0, 0)], 1);
        while (!tween.ended)
        {
            world.Step(.01f);
            highest = MathF.Max(highest, at.Y);
        }
        Assert.Equal(new Vector3(10, 0, 0), at);
        // Frames may miss the very top at 8, and the curve may swing slightly above it.
        Assert.InRange(highest, 7.8f, 8.6f);
    }
}
