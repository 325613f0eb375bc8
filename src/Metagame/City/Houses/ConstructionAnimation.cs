/*
 * Plays a building site, whose scene object and clips are put together by the template below. Play
 * sets a flag on the animator, which leads from the hidden "rest" clip to the looping "build"
 * clip. Stop clears the flag, and the animator goes through "done", whose last moment calls
 * OnAnimationFinished, and then back to "rest". The end is therefore reported a while after Stop,
 * not by it.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.City.Houses;

public interface IConstructionAnimation
{
    /// <summary>Raised when the animation was stopped and has played to its end.</summary>
    event Action OnFinished;

    bool isPlaying { get; }
    void MoveTo(float x, float y);
    void RenderAt(int sortingOrder);
    void Scale(float value);
    void Play();
    void Stop();
    Vector2 position { get; }
}

/// <summary>The animation of a building site: workers hammer until the house is done, and then it is celebrated.</summary>
public sealed class ConstructionAnimation : ComponentUnderProfiler, IConstructionAnimation
{
    /// <summary>
    /// Both names are shared with the template: its clip set waits for Running, and its "done" clip
    /// calls Finished. A name changed on one side alone would cut that link.
    /// </summary>
    internal const string Running = "Running",
        Finished = "OnAnimationFinished";

    private Animator animator = null!;

    public event Action? OnFinished;

    /// <summary>
    /// True from Play until the celebration is over, so it is still true for a while after Stop.
    /// </summary>
    public bool isPlaying { get; private set; }
    public Vector2 position => new(transform.position.X, transform.position.Y);

    /// <summary>
    /// Sets the offset from the parent, while position gives the place in the world.
    /// </summary>
    public void MoveTo(float x, float y) => transform.localPosition = new(x, y, 0);

    public void Scale(float value) => transform.localScale = new(value);

    public void RenderAt(int sortingOrder)
    {
        foreach (Renderer part in sceneObject.FindAll<Renderer>(inactiveToo: true))
            part.sortingOrder = sortingOrder;
    }

    public void Play()
    {
        animator.Set(Running, true);
        isPlaying = true;
    }

    /// <summary>
    /// The way to "done" starts from "build" only, so a site at rest stays hidden and raises no
    /// OnFinished.
    /// </summary>
    public void Stop() => animator.Set(Running, false);

    public void OnAnimationFinished()
    {
        // Cleared before the event, so that a listener that calls Play again leaves it true.
        isPlaying = false;
        OnFinished?.Invoke();
    }

    protected override void Created()
    {
        animator = Get<Animator>();
        animator.Bind(Finished, OnAnimationFinished);
    }
}

internal sealed class ConstructionAnimationTemplate : ViewTemplate<ConstructionAnimation>
{
    private const int Sparks = 14;
    /// <summary>
    /// One stroke of the hammer in seconds; the "build" loop holds two, 1.4 seconds. Party is the
    /// length of "done", and so the delay between its start and OnFinished.
    /// </summary>
    private const float Beat = .7f,
        Party = 1.5f;

    public override string path => "Metagame/CityBuilder/ConstructionAnimation";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ConstructionAnimation", parent);
        Clip rest = new("rest", 0),
            build = new("build", Beat * 2, loop: true),
            done = new("done", Party);
        Add("Site", "site");
        Add("Hammer", "hammer").transform.localPosition = new(-1, 1.5f, 0);
        rest.Show("Site", (0, false)).Show("Hammer", (0, false));
        // Size and alpha of the site are set anew because "done" leaves it flat and transparent,
        // and a second construction would start that way. The hammer turns slowly for .35 seconds
        // and strikes back in about .08. It begins and ends at 34 degrees, so the loop has no
        // jump.
        build
            .Show("Site", (0, true))
            .Show("Hammer", (0, true))
            .Grow("Site", (0, Vector2.One))
            .Fade("Site", (0, 1))
            .Turn(
                "Hammer",
                (0, 34),
                (Beat * .5f, -30),
                (Beat * .62f, 46),
                (Beat, 34),
                (Beat * 1.5f, -30),
                (Beat * 1.62f, 46),
                (Beat * 2, 34)
            );
        // The scaffold sinks away, and stars fly.
        done.Show("Hammer", (0, false))
            .Show("Site", (0, true), (.5f, false))
            .Grow("Site", (0, Vector2.One), (.12f, new(1.06f, 1.08f)), (.5f, new(1.1f, .2f)))
            .Fade("Site", (0, 1), (.2f, 1), (.5f, 0));
        // The puffs start at x -1.4, 0 and 1.4 and are densest after .21, .42 and .63 seconds, so
        // they don't rise as one. In "done" the outer two fly apart, and the middle one goes
        // straight up.
        for (int i = 0; i < 3; i++)
        {
            string dust = $"Dust{i}";
            Add(dust, "puff");
            Vector2 from = new(-1.4f + i * 1.4f, -.2f);
            rest.Show(dust, (0, false));
            build
                .Show(dust, (0, true))
                .Move(dust, (0, from), (Beat * 2, from + new Vector2(.5f, 1.3f)))
                .Fade(dust, (0, 0), (Beat * (.3f + i * .3f), .7f), (Beat * 2, 0))
                .Grow(dust, (0, new(.6f)), (Beat * 2, new(1.7f)));
            done.Show(dust, (0, true))
                .Move(dust, (0, from), (1, from + new Vector2((i - 1) * 1.6f, .5f)))
                .Fade(dust, (0, .9f), (1, 0))
                .Grow(dust, (0, new(1)), (1, new(3.6f)));
        }
        for (int i = 0; i < Sparks; i++)
        {
            string spark = $"Spark{i}";
            Add(spark, i % 3 == 2 ? "heart" : "spark");
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Sparks + .3f);
            // The pieces fly from one point to an ellipse around (0, 2.4), 3.1 to each side and
            // 2.1 up and down, then sink by 1.1 until the party ends.
            Vector2 from = new(0, 1.4f),
                far = from + new Vector2(cos * 3.1f, sin * 2.1f + 1);
            rest.Show(spark, (0, false));
            build.Show(spark, (0, false));
            done.Show(spark, (0, true))
                .Move(spark, (.1f, from), (.6f, far), (Party, far - new Vector2(0, 1.1f)))
                .Fade(spark, (.1f, 0), (.2f, 1), (.9f, 1), (Party, 0))
                .Grow(spark, (.1f, new(.3f)), (.6f, new(1.1f + i % 3 * .25f)), (Party, new(.5f)))
                .Turn(spark, (0, 0), (Party, i % 2 == 0 ? 200 : -200));
        }
        done.Call(Party, ConstructionAnimation.Finished);
        // The Animator goes in before ConstructionAnimation, whose Created gets it from the same
        // object.
        top.Add(
            new Animator
            {
                clips = new ClipSet(rest, build, done)
                    .When(ConstructionAnimation.Running, true, "build")
                    .When(ConstructionAnimation.Running, false, "done", from: "build")
                    .After("done", "rest"),
            }
        );
        top.Add<ConstructionAnimation>();
        return top;

        // The clips find a part by the name given here, so it has to match the name in their Show,
        // Move and Fade calls.
        SceneObject Add(string name, string picture)
        {
            SceneObject part = new(name, top.transform);
            part.Add(new SpriteRenderer { sprite = top.world.resources.LoadPicture(HouseLife.Pictures + picture) });
            return part;
        }
    }
}
