/*
 * Checks that nested shares of a loading bar add up to the whole, whatever number of steps is
 * announced or done.
 */
using Viruzurive.BattleView;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Tests.BattleView;

public sealed class LoaderShareTests
{
    [Fact]
    public void Work_never_takes_more_than_its_share()
    {
        FakeProgressView bar = new() { progress = .5f };
        GameFlowBattleLoaderHelper whole = new(bar, .5f),
            part = whole.GetPart(.4f);
        // The part owns .4 of .5, which is .2, so each of four steps adds .05 and surplus steps
        // stop at .7.
        part.SetSteps(4);
        part.DoStep();
        Assert.Equal(.55f, bar.progress, 1e-5f);
        for (int i = 0; i < 9; i++)
            part.DoStep();
        Assert.Equal(.7f, bar.progress, 1e-5f);

        GameFlowBattleLoaderHelper other = whole.GetPart(.6f);
        // A negative count behaves like one step, which adds the whole .3.
        other.SetSteps(-3);
        other.DoStep();
        Assert.Equal((1f, 0f), (bar.progress, whole.TimeLeft));
    }
}
