using Viruzurive.Engine.Tweens;

namespace Viruzurive.Core.Windows.Animations;

public interface IAnimationController
{
    event Action OnComplete;

    /// <summary>Jumps to the end, which is reported within the call.</summary>
    void Stop();

    /// <summary>Ends the animation where it is, without a report, because something else moves the part now.</summary>
    void Drop();
}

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
