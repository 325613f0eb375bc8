/*
 * Scales a widget's part between two configured sizes. Unlike RestoreWidgetAnimation it ends at
 * scaleEnd, whatever the target's maxScale is.
 */
namespace Viruzurive.Core.Windows.Animations;

public sealed class ScaleWidgetAnimation : WidgetAnimation
{
    /// <summary>
    /// Zero on all axes unless set.
    /// </summary>
    public Vector3 scaleStart { get; init; }
    public Vector3 scaleEnd { get; init; } = Vector3.One;
    public float duration { get; init; } = 1;

    protected override IAnimationController CreateTweenerFor(IWidgetAnimationTarget target)
    {
        target.scale = scaleStart;
        return new TweenAnimationController(
            world.tweens.To(() => target.scale, value => target.scale = value, scaleEnd, duration).For(target)
        );
    }
}
