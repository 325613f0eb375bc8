using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Animations;

/// <summary>The animation with which a window opens or closes. Windows without one of their own use the manager's.</summary>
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
