using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Engine.Controls;

/// <summary>Something on a canvas that the player uses, by pointer or keyboard. It answers in the frame in which it is touched.</summary>
public abstract class Control : Component, IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler, IPointerUpHandler
{
    private bool isOn = true;
    private bool isOver;
    private bool isHeld;
    private bool? shownPressed;

    public bool interactable
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            if (!isAwake)
                return;
            ShowState();
            // The hint that says why the control was off is no longer true.
            if (isOn)
                world.keyboard.hints?.Hide(this);
        }
    }

    /// <summary>The reason why the control is off. It is shown when the player presses the control or rests the pointer on it.</summary>
    public Hint? offReason { get; set; }

    /// <summary>The control's name, for one that has only a sign. It is shown when the pointer rests on it.</summary>
    public Func<string>? called { get; set; }

    /// <summary>The picture that changes with the state.</summary>
    public Image? image { get; set; }
    public ControlLook? look { get; set; }

    /// <summary>Called with every state that is shown, for things that change besides the picture.</summary>
    public Action<ControlState>? stateShown { get; set; }

    public RectTransform rectangle => sceneObject.rectangle;

    public ControlState state
    {
        get
        {
            if (!isOn)
                return ControlState.Off;
            if (shownPressed ?? (isHeld && isOver))
                return ControlState.Pressed;
            return isOver ? ControlState.Over : ControlState.Normal;
        }
    }

    /// <summary>Shows the control pressed or not, whatever the pointer does; with null it follows the pointer again.</summary>
    public void ShowPressed(bool? pressed)
    {
        shownPressed = pressed;
        ShowState();
    }

    public virtual void PointerEntered(PointerEventData data)
    {
        isOver = true;
        ShowState();
        if (!IsNearest(data.hovered))
            return;
        if ((isOn ? null : offReason) is { } reason)
            world.keyboard.hints?.Show(this, reason);
        else if (called is not null)
            world.keyboard.hints?.Show(this, new(called(), ""));
    }

    public virtual void PointerLeft(PointerEventData data)
    {
        isOver = false;
        ShowState();
        world.keyboard.hints?.Hide(this);
    }

    public virtual void PointerDown(PointerEventData data)
    {
        if (!data.isPrimary)
            return;
        isHeld = true;
        ShowState();
        if (isOn)
            world.keyboard.hints?.Hide(this);
    }

    public virtual void PointerUp(PointerEventData data)
    {
        isHeld = false;
        ShowState();
    }

    /// <summary>Whether Tab and the arrows can lead to this control.</summary>
    protected internal virtual bool takesKeyboard => true;

    /// <summary>Called for each key that is pressed while this control has the keyboard.</summary>
    /// <returns>Whether the control has used the key.</returns>
    protected internal virtual bool KeyPressed(Key key, bool isRepeated) => false;

    protected internal virtual void TextTyped(string text) { }

    protected internal virtual void KeyboardCame() { }

    protected internal virtual void KeyboardLeft() { }

    /// <summary>
    /// Whether this control is the nearest one above the object under the pointer. A button that unfolds from another shows its own hint.
    /// </summary>
    private bool IsNearest(SceneObject? hovered)
    {
        for (Transform? at = hovered?.transform; at is not null; at = at.parent)
            if (at.sceneObject.components.OfType<Control>().FirstOrDefault() is { } control)
                return control == this;
        return true;
    }

    protected virtual void ShowState()
    {
        if (image is not null && look is not null)
            image.sprite = look.For(state);
        stateShown?.Invoke(state);
    }

    protected override void Enabled() => ShowState();

    protected override void Disabled()
    {
        world.keyboard.Forget(this);
        (isOver, isHeld) = (false, false);
        world.keyboard.hints?.Hide(this);
    }
}
