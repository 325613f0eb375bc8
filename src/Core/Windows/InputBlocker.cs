/*
 * Blocks input by means of its own object: locking switches it on and puts it last among its
 * siblings, unlocking reverses both. The object's active flag is the whole state, and inputBlocked
 * reads it.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows;

public interface IInputStatusProvider
{
    bool inputBlocked { get; }
}

public sealed class InputBlocker : ComponentUnderProfiler, IInputBlocker, IInputStatusProvider
{
    public bool inputBlocked => sceneObject.active;

    public void LockInput()
    {
        sceneObject.active = true;
        transform.SetAsLastSibling();
    }

    public void UnlockInput()
    {
        transform.SetAsFirstSibling();
        sceneObject.active = false;
    }
}
