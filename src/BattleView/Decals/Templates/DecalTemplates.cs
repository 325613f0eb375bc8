/*
 * Defines the concrete decals as sets of clips over the shared template. What starts a clip
 * depends on the behavior: by default DecalAnimationManager picks a rested decal, whereas the
 * lilies loop from Init on and the puddle keeps its own time. The leaves are picked by the manager
 * too, but run through three clips in turn. Clip sets are static, so decals of a kind share one.
 */
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleView.Decals.Templates;

/// <summary>A plant that bends in the breeze.</summary>
internal abstract class BendingDecal(string name) : DecalTemplate(name)
{
    /// <summary>
    /// Keys pair a time in seconds with an angle. The swing begins and ends at 0, the angle of the
    /// rest clip, so the plant doesn't jump.
    /// </summary>
    private static readonly ClipSet bending = new(
        new Clip(Rest, .1f).Turn(Image, (0, 0)),
        new Clip(Start, 1.9f).Turn(Image, (0, 0), (.35f, -7), (.7f, 2), (1.05f, -5), (1.45f, 1.5f), (1.9f, 0))
    );

    protected sealed override ClipSet clips => bending;
}

internal sealed class FlowersDecal() : BendingDecal("decal/flowers");

internal sealed class BarleyDecal() : BendingDecal("decal/barley");

internal sealed class ReedsDecal() : BendingDecal("decal/water reeds");

internal sealed class GrassDecal() : BendingDecal("decal/grass");

/// <summary>Water lilies that drift on the water.</summary>
internal sealed class LiliesDecal() : DecalTemplate("decal/water lilies")
{
    /// <summary>
    /// First and last keys are equal, which hides the seam between rounds.
    /// </summary>
    private static readonly ClipSet floating = new(
        new Clip(Start, 5, loop: true)
            .Move(Image, (0, default), (1.4f, new(.03f, .02f)), (2.6f, new(.01f, -.02f)), (3.9f, new(-.03f, .01f)), (5, default))
            .Turn(Image, (0, 0), (1.7f, 2.5f), (3.6f, -2.5f), (5, 0))
    );

    protected override ClipSet clips => floating;

    /// <summary>
    /// With forceLoop, Init plays the clip at once and isManaged is false, so the manager leaves
    /// the lilies alone.
    /// </summary>
    protected override SimpleDecalBehavior MakeBehavior() => new() { forceLoop = true };
}

/// <summary>Mushrooms under which a small creature lives.</summary>
internal sealed class MushroomsDecal() : DecalTemplate("decal/mushrooms")
{
    private static readonly ClipSet hopping = new(
        new Clip(Rest, .1f).Grow(Image, (0, Vector2.One)),
        new Clip(Start, .9f).Grow(
            Image,
            (0, Vector2.One),
            (.14f, new(1.1f, .84f)),
            (.3f, new(.94f, 1.12f)),
            (.48f, new(1.05f, .94f)),
            (.66f, new(.99f, 1.03f)),
            (.9f, Vector2.One)
        )
    );

    protected override ClipSet clips => hopping;
}

/// <summary>A sword with sunlight running along its blade.</summary>
internal sealed class SwordDecal() : DecalTemplate("decal/sword")
{
    private const string Glint = "glint";

    /// <summary>
    /// The glint has size zero at rest and at both ends of the start clip, so it shows only while
    /// it runs along the blade.
    /// </summary>
    private static readonly ClipSet gleaming = new(
        new Clip(Rest, .1f).Grow(Glint, (0, default)),
        new Clip(Start, .8f)
            .Move(Glint, (0, new(-.02f, .1f)), (.8f, new(.02f, .42f)))
            .Turn(Glint, (0, 0), (.8f, 90))
            .Grow(Glint, (0, default), (.35f, Vector2.One), (.8f, default))
    );

    protected override ClipSet clips => gleaming;

    protected override void AddMore(SceneObject top) => Add(top, Glint, "effect/glint");
}

/// <summary>A puddle into which a drop falls.</summary>
internal sealed class PuddleDecal() : DecalTemplate("decal/puddle")
{
    private const string Ring = "ring";

    private static readonly ClipSet dripping = new(
        new Clip(Rest, .1f).Fade(Ring, (0, 0)),
        new Clip(Start, 1.1f).Grow(Ring, (0, new(.08f)), (1.1f, new(.5f))).Fade(Ring, (0, .8f), (.4f, .6f), (1.1f, 0))
    );

    protected override ClipSet clips => dripping;

    /// <summary>
    /// The behavior waits 2 to 5 seconds, plays the drop for 1.1 and waits again, so drops begin
    /// 3.1 to 6.1 seconds apart.
    /// </summary>
    protected override SimpleDecalBehavior MakeBehavior() =>
        new()
        {
            overridePlay = true,
            minDelay = 2,
            maxDelay = 5,
        };

    protected override void AddMore(SceneObject top) => Add(top, Ring, "effect/water wave");
}

/// <summary>Leaves that a gust stirs for a while.</summary>
internal sealed class LeavesDecal() : DecalTemplate("decal/leaves")
{
    private const string Loop = "loop",
        End = "end";

    /// <summary>
    /// Each clip starts in the pose in which the one before it ends. The behavior plays only the
    /// first and last by name; After leads from the start into the loop.
    /// </summary>
    private static readonly ClipSet stirring = new ClipSet(
        new Clip(Rest, .1f).Move(Image, (0, default)).Turn(Image, (0, 0)),
        new Clip(Start, .5f).Move(Image, (0, default), (.5f, new(.05f, .06f))).Turn(Image, (0, 0), (.5f, 6)),
        new Clip(Loop, .9f, loop: true)
            .Move(Image, (0, new(.05f, .06f)), (.45f, new(.1f, .03f)), (.9f, new(.05f, .06f)))
            .Turn(Image, (0, 6), (.45f, -5), (.9f, 6))
            .Call(.9f, nameof(LoopedDecalBehavior.OnLoopCb)),
        new Clip(End, .8f).Move(Image, (0, new(.05f, .06f)), (.8f, default)).Turn(Image, (0, 6), (.8f, 0))
    ).After(Start, Loop);

    protected override ClipSet clips => stirring;

    /// <summary>
    /// The end clip is due after .5 + 2 = 2.5 seconds but waits for a round to finish. Rounds
    /// finish at about 1.4, 2.3 and 3.2 seconds, so it begins at about 3.2.
    /// </summary>
    protected override SimpleDecalBehavior MakeBehavior() =>
        new LoopedDecalBehavior
        {
            StartAnimationName = Start,
            LoopAnimationName = Loop,
            EndAnimationName = End,
            loopTime = 2,
        };

    /// <summary>
    /// The cast holds because MakeBehavior above returns this type. Without the binding the loop
    /// would never report a finished round, and the end clip would never play.
    /// </summary>
    protected override void Bind(Animator animator, SimpleDecalBehavior behavior) =>
        animator.Bind(nameof(LoopedDecalBehavior.OnLoopCb), ((LoopedDecalBehavior)behavior).OnLoopCb);
}
