/*
 * Fades a widget's part from alphaStart to alphaEnd. RunOn of the base class calls it and reports
 * the end to the target.
 */
namespace Viruzurive.Core.Windows.Animations;

public sealed class FadeWidgetAnimation : WidgetAnimation
{
    public float alphaStart { get; init; }
    public float alphaEnd { get; init; } = 1;
    public float duration { get; init; } = 1;

    protected override IAnimationController CreateTweenerFor(IWidgetAnimationTarget target)
    {
        // Set at once, because the tween starts from the current value.
        target.alpha = alphaStart;
        return new TweenAnimationController(
            world.tweens.To(() => target.alpha, value => target.alpha = value, alphaEnd, duration).For(target)
        );
    }
}
