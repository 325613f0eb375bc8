using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Animations;

/// <summary>How a window comes or goes. The manager's own serve every window that has none.</summary>
public abstract class WidgetAnimation : ComponentUnderProfiler
{
    public WidgetAnimationStage stage { get; init; }
    public WidgetAnimationStage animationStage => stage;

    /// <summary>Runs the animation on a target. An earlier run that still goes on for it ends without a report.</summary>
    public void RunOn(IWidgetAnimationTarget target)
    {
        target.controller?.Drop();
        IAnimationController controller = CreateTweenerFor(target);
        target.controller = controller;
        controller.OnComplete += () =>
        {
            target.controller = null;
            target.OnWidgetAnimationFinished(stage);
        };
    }

    protected abstract IAnimationController CreateTweenerFor(IWidgetAnimationTarget target);
}
