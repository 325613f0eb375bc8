using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Animations;

/// <summary>How a window comes or goes. The manager's own serve every window that has none.</summary>
public abstract class WidgetAnimation : ComponentUnderProfiler
{
    public WidgetAnimationStage stage { get; init; }
    public WidgetAnimationStage animationStage => stage;

    /// <summary>A run that is still going on for this target ends unheard.</summary>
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
