namespace Viruzurive.Core.Windows.Animations;

public interface IAnimationController
{
    event Action OnComplete;

    /// <summary>Jumps to the end, which is reported within the call.</summary>
    void Stop();

    /// <summary>Ends the animation where it is, without a report, because something else moves the part now.</summary>
    void Drop();
}
