/*
 * Builds a short burst of light from three sprites and reports when it is over. Create makes a top
 * object with an Animator and hangs the sprites below it; the end of the clip raises OnFinished,
 * on which UnitView destroys the whole object. UnitView calls ApplySortingIndex after creating it
 * and whenever the fighter's drawing order changes.
 */
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Units;

/// <summary>A light in which a fighter steps onto the field.</summary>
public sealed class UnitRevealAnimation : ComponentUnderProfiler
{
    private const string Start = "start",
        Ring = "ring",
        Wave = "wave",
        Light = "light";

    /// <summary>
    /// The wave stays unseen until .35, when the ring has nearly opened. Wave and light reach alpha
    /// 0 at 1 and the ring at 1.1, so nothing visible is cut off at the end.
    /// </summary>
    private static readonly ClipSet clips = new(
        new Clip(Start, 1.1f)
            .Grow(Ring, (0, new(20)), (.3f, new(84)), (1.1f, new(92)))
            .Fade(Ring, (0, 0), (.2f, 1), (.7f, 1), (1.1f, 0))
            .Turn(Ring, (0, 0))
            .Grow(Wave, (0, new(20)), (.35f, new(20)), (1, new(130)))
            .Fade(Wave, (0, 0), (.35f, 0), (.45f, .9f), (1, 0))
            .Grow(Light, (0, new(30, 0)), (.3f, new(80, 110)), (.6f, new(70, 118)), (1, new(10, 124)))
            .Fade(Light, (0, 0), (.2f, .9f), (.6f, .8f), (1, 0))
    );

    public event Action? OnFinished;

    public required IReadOnlyList<SpriteRenderer> renderers { get; init; }

    /// <summary>The pictures of the light that lie on the ground, below the fighter's feet.</summary>
    public required IReadOnlyList<SpriteRenderer> floor { get; init; }

    public static UnitRevealAnimation Create(Transform parent, BattlePictures pictures)
    {
        SceneObject top = new("reveal", parent);
        UnitRevealAnimation made = top.Add(
            new UnitRevealAnimation
            {
                floor = [Show(Ring, "effect/bless circle"), Show(Wave, "effect/bless wave")],
                renderers = [Show(Light, "effect/bless light")],
            }
        );
        Animator animator = top.Add<Animator>();
        // The ended state needn't be checked, since the set holds only one clip.
        animator.OnStateEnded += _ => made.OnRevealAnimationFinished();
        animator.clips = clips;
        return made;

        SpriteRenderer Show(string name, string picture)
        {
            SpriteRenderer renderer = new SceneObject(name, top.transform).Add<SpriteRenderer>();
            (renderer.sprite, renderer.sortingLayer, renderer.alpha) = (pictures.Get(picture), BattleLayers.Ground, 0);
            return renderer;
        }
    }

    /// <summary>
    /// Expects the fighter's order plus SortingReveal. For a fighter at 40 the index is 50: the
    /// light gets 50, the floor 40, and the figure at 42 stands between them.
    /// </summary>
    public void ApplySortingIndex(int index)
    {
        foreach (SpriteRenderer renderer in renderers)
            renderer.sortingOrder = index;
        foreach (SpriteRenderer renderer in floor)
            renderer.sortingOrder = index - UnitView.SortingReveal;
    }

    public void OnRevealAnimationFinished() => OnFinished?.Invoke();
}
