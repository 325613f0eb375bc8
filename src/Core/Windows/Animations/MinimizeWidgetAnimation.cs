/*
 * Shrinks a widget's part almost to nothing. It sets no starting scale, so it goes on from
 * whatever size the part has now.
 */
namespace Viruzurive.Core.Windows.Animations;

public sealed class MinimizeWidgetAnimation : WidgetAnimation
{
    private const float Gone = .0001f; // at 0 the way back would be lost

    public float duration { get; init; } = 1;

    protected override IAnimationController CreateTweenerFor(IWidgetAnimationTarget target) =>
        new TweenAnimationController(
            world.tweens.To(() => target.scale, value => target.scale = value, new Vector3(Gone), duration).For(target)
        );
}
