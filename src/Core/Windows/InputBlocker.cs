using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Core.Windows;

public sealed class InputBlocker : ComponentUnderProfiler, IInputBlocker, IInputStatusProvider, IPointerClickHandler
{
    private Action? clicked;

    public bool inputBlocked => sceneObject.active;

    public void LockInput()
    {
        sceneObject.active = true;
        transform.SetAsLastSibling();
    }

    public void LockInput(Action clicked)
    {
        LockInput();
        this.clicked = clicked;
    }

    public void UnlockInput()
    {
        clicked = null;
        transform.SetAsFirstSibling();
        sceneObject.active = false;
    }

    public void PointerClicked(PointerEventData data)
    {
        if (data.isPrimary)
            clicked?.Invoke();
    }
}
