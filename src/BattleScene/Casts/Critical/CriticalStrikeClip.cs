/*
 * Runs the look of a critical strike on top of the battle. Play sets the title, creates the rays
 * behind the caster, times the strike and slides the bars and title in. The rays live under the
 * ground view and not under the clip, so alpha has to be passed on to them and Destroyed has to
 * remove them.
 */
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Casts.Critical;

/// <summary>
/// The clip of a critical strike: the caster strikes in front of shooting rays, between two dark bars, with the spell's name below.
/// </summary>
public sealed class CriticalStrikeClip : ComponentUnderProfiler
{
    /// <summary>The time in the clip at which the caster's weapon comes down.</summary>
    private const float BlowSeconds = .55f;

    /// <summary>
    /// Null until Play has run.
    /// </summary>
    private SpeedRays? rays;

    public float length { get; init; } = 1.15f;
    public required Vector4 rayColor { get; init; }
    public required CanvasGroup group { get; init; }
    public required Label title { get; init; }
    public required RectTransform upper { get; init; }
    public required RectTransform lower { get; init; }

    /// <summary>The opacity of everything in the clip but the caster.</summary>
    public float alpha
    {
        get => group.alpha;
        set
        {
            group.alpha = value;
            if (rays is not null)
                rays.alpha = value;
        }
    }

    public void Play(Spell spell, UnitView caster)
    {
        title.text = Localization.Loc(spell.locId, Localization.Dir.skill);
        UnitAnimator animator = caster.animator;
        rays = new SceneObject("rays", caster.groundView.transform).Add<SpeedRays>();
        // Half the scaled height of the figure above its feet, so the rays spread from the middle
        // of the body.
        rays.transform.position = caster.transform.position + new Vector3(0, animator.gameHeight * animator.modelScale / 2, 0);
        rays.sortingLayer = BattleLayers.Ground;
        rays.sortingOrder = GroundView.CoverSortingIndex + 1;
        // Starts transparent, as the group does in the template, until alpha is set.
        rays.color = rayColor with { W = 0 };
        // Fits the blow to the clip: a mark at 1.1 seconds gives 1.1 / .55 = 2, so the animation
        // runs twice as fast and strikes at .55.
        if (animator.Play(animator.GetActionAnimationName(), null) is { } blow)
            blow.timeScale = HitOf(blow) / BlowSeconds;
        SlideIn(upper, new(0, upper.sizeDelta.Y));
        SlideIn(lower, new(0, -lower.sizeDelta.Y));
        SlideIn(title.rectangle, new(-600, 0));
    }

    protected override void Destroyed()
    {
        // The rays may be null, or already gone together with the ground.
        if (rays.Exists())
            rays.sceneObject.Destroy();
    }

    private static float HitOf(TrackEntry blow)
    {
        foreach (Viruzurive.Common.Figures.Mark mark in blow.animation.Marks)
            if (mark.Name == SpellState.Blow)
                return mark.Seconds;
        // Without a mark the time scale becomes 1 and the animation keeps its speed.
        return BlowSeconds;
    }

    private void SlideIn(RectTransform part, Vector2 away)
    {
        // Read before the shift, since this is where the part returns to; it must be at rest when
        // called.
        Vector2 place = part.anchoredPosition;
        part.anchoredPosition += away;
        world.tweens.To(() => part.anchoredPosition, at => part.anchoredPosition = at, place, .35f).Ease(Easing.OutCubic).For(this);
    }
}
