using Viruzurive.Engine.Tweens;

namespace Viruzurive.Core.Windows.Animations;

public sealed class TweenAnimationController : ObjectUnderProfiler, IAnimationController
{
    private Tween? tween;

    public TweenAnimationController(Tween tween)
    {
        this.tween = tween;
        tween.OnCompleted += Complete;
    }

    public event Action? OnComplete;

    public void Stop() => tween?.Kill(complete: true);

    public void Drop()
    {
        tween?.Kill();
        tween = null;
    }

    private void Complete()
    {
        tween = null;
        OnComplete?.Invoke();
    }
}
