/*
 * Leads a small chest through the states Closed, Opening and Open and checks what its Animator
 * does on the way. The constructor builds chest, lid and clips anew for each test and writes calls
 * and ended states into one list, so that their order can be compared. Time passes through
 * world.Step or directly through Advance.
 */
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Tests.Engine.Clips;

public sealed class AnimatorTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> heard = [];
    private readonly Animator animator;
    private readonly Transform lid;

    public AnimatorTests()
    {
        SceneObject chest = new("chest");
        lid = new SceneObject("lid", chest.transform).transform;
        animator = chest.Add<Animator>();
        animator.clips = new ClipSet(
            new Clip("Closed", 1, loop: true),
            new Clip("Opening", .5f).Move("lid", (0, Vector2.Zero), (.5f, new(0, 10))).Call(.1f, "Creak", "old").Call(.4f, "Light"),
            new Clip("Open", 1, loop: true)
        )
            .When("Open", true, "Opening", from: "Closed")
            .After("Opening", "Open")
            .When("Open", false, "Closed");
        animator.Bind("Creak", text => heard.Add("creak " + text));
        animator.Bind("Light", () => heard.Add("light"));
        animator.OnStateEnded += state => heard.Add("end of " + state);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Values_lead_from_state_to_state_and_a_clip_reports_its_own_end()
    {
        // Eight steps of .1 make .8 seconds: enough for Opening, which lasts .5, and for the rule
        // that leads on to Open.
        animator.Set("Open", true);
        for (int i = 0; i < 8; i++)
            world.Step(.1f);
        Assert.Equal("Open", animator.state);
        Assert.Equal(10, lid.localPosition.Y);
        Assert.Equal(["creak old", "light", "end of Opening"], heard);

        animator.Set("Open", false);
        world.Step(.1f);
        Assert.Equal("Closed", animator.state);
    }

    [Fact]
    public void Run_through_in_one_step_it_still_calls_every_mark_in_order()
    {
        // At speed 100 one second leaps far beyond .5, so both marks and the end fall into a
        // single Advance.
        animator.Play("Opening");
        animator.speed = 100;
        animator.Advance(1);
        Assert.Equal(["creak old", "light", "end of Opening"], heard);
    }

    [Fact]
    public void Cut_short_by_another_clip_it_leaves_nothing_half_done()
    {
        // At .2 the lid is still on its way. Closed moves nothing itself, so Play has to leave the
        // lid at Opening's last key.
        animator.Play("Opening");
        animator.Advance(.2f);
        animator.Play("Closed");
        Assert.Equal(10, lid.localPosition.Y);
    }

    [Fact]
    public void A_clip_that_animates_nothing_says_so_once()
    {
        animator.clips = new(new Clip("Opening", 1).Move("lid", (0, default)).Move("box/lid", (0, default)).Fade("lid", (0, 1)));
        animator.Play("Opening");

        Assert.Equal(["Opening: box/lid", "Opening: lid"], animator.FindDeadPaths());
        Assert.Contains("box/lid, lid", Assert.Single(LoggedErrors.Take()), StringComparison.Ordinal);
    }
}
