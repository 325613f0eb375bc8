/*
 * Sets a widget's part to a tiny scale and grows it to the target's maxScale, which the target
 * supplies, so no end size is configured here.
 */
namespace Viruzurive.Core.Windows.Animations;

/// <summary>Grows the window from a point to its full size.</summary>
public sealed class RestoreWidgetAnimation : WidgetAnimation
{
    private const float Start = .001f;

    public float duration { get; init; } = 1;

    protected override IAnimationController CreateTweenerFor(IWidgetAnimationTarget target)
    {
        target.scale = new(Start);
        return new TweenAnimationController(
            world.tweens.To(() => target.scale, value => target.scale = value, target.maxScale, duration).For(target)
        );
    }
}
