/*
 * Checks when routines go on, how errors travel between them and what ends them. A Probe on one
 * scene object owns the routines, and its OnFrame lets a test start one from inside a frame. Time
 * moves only through world.Step, so each test decides how many frames pass and how long they are.
 * The routines are local functions which report through the list heard or a captured variable.
 */
using Viruzurive.Common.Routines;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Tests.Engine.Routines;

public sealed class RoutineTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> heard = [];
    private readonly Probe owner;

    public RoutineTests()
    {
        // The world already exists here, since field initializers run before the constructor's
        // body.
        owner = new SceneObject("owner").Add<Probe>();
    }

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(25)]
    [InlineData(60)]
    [InlineData(144)]
    public void Waits_follow_each_other_without_a_gap(int framesPerSecond)
    {
        double endedAt = 0;
        owner.StartRoutine(TenWaits());
        // The routine itself sets endedAt in its last step, which ends this loop.
        while (endedAt == 0)
            world.Step(1f / framesPerSecond);
        // Ten waits may be late by one frame in all, not by one frame each. At 25 frames per
        // second a wait rounded up to whole frames would take .12 seconds and the ten 1.2, while
        // the limit is 1.041.
        Assert.InRange(endedAt, .999, 1.001 + 1.0 / framesPerSecond);

        IEnumerator TenWaits()
        {
            for (int i = 0; i < 10; i++)
                yield return Wait.Seconds(.1f);
            endedAt = world.time.now;
        }
    }

    [Fact]
    public void The_first_part_runs_inside_the_start_and_the_next_in_the_next_frame()
    {
        owner.OnFrame = () =>
        {
            // Without this condition every frame would start another routine.
            if (world.time.frame == 1)
                owner.StartRoutine(Steps());
        };
        world.Step(.02f);
        Assert.Equal(["begun"], heard);
        world.Step(.02f);
        // Both waits end within frame 2: the null in its course, EndOfFrame when it closes. The
        // second EndOfFrame, asked for at the end of frame 2, then lasts until the end of frame 3.
        Assert.Equal(["begun", "next frame", "end of frame 2"], heard);
        world.Step(.02f);
        Assert.Equal(["begun", "next frame", "end of frame 2", "end of frame 3"], heard);

        IEnumerator Steps()
        {
            heard.Add("begun");
            yield return null;
            heard.Add("next frame");
            yield return Wait.EndOfFrame;
            heard.Add($"end of frame {world.time.frame}");
            yield return Wait.EndOfFrame;
            heard.Add($"end of frame {world.time.frame}");
        }
    }

    [Fact]
    public void An_error_ends_the_routine_and_those_that_wait_for_it_but_no_other()
    {
        Routine failing = owner.StartRoutine(Failing());
        Routine waiting = owner.StartRoutine(WaitingFor(failing));
        // The routines live on the owner, so it has to outlast the scene load that is started
        // below.
        world.scenes.SurviveLoads(owner.sceneObject);
        world.scenes.Register("Broken", () => throw new InvalidOperationException("broken"));
        Routine arriving = owner.StartRoutine(WaitingFor(world.scenes.LoadOverFrames("Broken")));
        Routine guarding = owner.StartRoutine(Guarding());
        for (int i = 0; i < 4; i++)
            world.Step(.02f);

        Assert.NotNull(failing.error);
        Assert.NotNull(waiting.error);
        Assert.NotNull(arriving.error);
        // Guarded hands the inner error to its callback, so the routine around it goes on and has
        // no error itself.
        Assert.Null(guarding.error);
        // "never" is missing, so neither of the waiting routines went on after its wait had
        // failed.
        Assert.Equal(["guarded: broken", "went on"], heard);
        Assert.Contains("owner:Probe", LoggedErrors.Take()[0]);

        IEnumerator Failing()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }

        IEnumerator WaitingFor(IRoutineHandle other)
        {
            yield return other;
            heard.Add("never");
        }

        IEnumerator Guarding()
        {
            yield return new Guarded(Failing(), error => heard.Add("guarded: " + error.Message));
            heard.Add("went on");
        }
    }

    [Fact]
    public void Routines_end_with_their_component_and_when_it_is_switched_off()
    {
        Routine first = owner.StartRoutine(Endless());
        owner.sceneObject.active = false;
        // Switching off ends the routine at once, with no step in between; after Destroy the test
        // steps once before it looks.
        Assert.True(first.ended);

        owner.sceneObject.active = true;
        Routine second = owner.StartRoutine(Endless());
        owner.sceneObject.Destroy();
        world.Step(.02f);
        Assert.True(second.ended);

        static IEnumerator Endless()
        {
            while (true)
                yield return null;
        }
    }
}
