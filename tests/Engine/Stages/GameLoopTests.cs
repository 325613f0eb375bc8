using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests.Engine.Stages;

public sealed class GameLoopTests
{
    [Fact]
    public void A_game_in_which_nothing_happens_leaves_no_garbage()
    {
        using Machine machine = new(Screen.OpenOffscreen(64, 64));
        GameLoop loop = new(machine);
        long before = 0,
            least = long.MaxValue;
        int frame = 0;
        // The lowest of several measurements counts, since on a busy machine the runtime still compiles code meanwhile, which allocates
        // too.
        machine.world.hooks.OnInput += () =>
        {
            // In so many frames the loop also looks at its memory.
            if (++frame % 30 != 0)
                return;
            if (frame > 30)
                least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
            if (least == 0 || frame > 1000)
                loop.End();
            before = GC.GetAllocatedBytesForCurrentThread();
        };
        loop.Run();
        Assert.Equal(0, least);
    }

    /// <summary>Windows counts the time in which the machine slept.</summary>
    [Fact]
    public void Hardly_any_time_passes_while_the_game_stands_still()
    {
        using Machine machine = new(Screen.OpenOffscreen(64, 64));
        GameLoop loop = new(machine);
        machine.world.hooks.OnInput += () =>
        {
            if (machine.world.time.frame == 2)
                new ManualResetEventSlim().Wait(2000);
            if (machine.world.time.frame == 3)
                loop.End();
        };
        loop.Run();
        Assert.InRange(machine.world.time.realNow, 1, 1.9);
    }
}
