using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Engine.Controls;

/// <summary>A switch that is on or off. In a group at most one is on.</summary>
public sealed class Toggle : Control, IPointerClickHandler
{
    private bool on;
    private ToggleGroup? together;

    public Action<bool>? changed { get; set; }

    public bool isOn
    {
        get => on;
        set
        {
            if (on == value || !value && together is { allowsNone: false } && together.chosen == this)
                return;
            on = value;
            if (value)
                together?.Choose(this);
            else
                together?.Leave(this);
            if (isAwake)
                ShowState();
            changed?.Invoke(value);
        }
    }

    public ToggleGroup? group
    {
        get => together;
        set
        {
            together?.Leave(this);
            together = value;
            if (on)
                value?.Choose(this);
        }
    }

    /// <summary>Replaces <see cref="Control.look"/> while the toggle is on.</summary>
    public ControlLook? lookWhenOn { get; set; }

    /// <summary>Objects that are shown only while the toggle is on, or only while it is off.</summary>
    public SceneObject? shownWhenOn { get; set; }
    public SceneObject? shownWhenOff { get; set; }

    public void PointerClicked(PointerEventData data)
    {
        if (data.isPrimary && !data.isSecondHalf) // it would only take back the first
            Switch();
    }

    protected internal override bool KeyPressed(Key key, bool isRepeated)
    {
        if (key is not (Key.Enter or Key.KeypadEnter or Key.Space))
            return false;
        if (!isRepeated)
            Switch();
        return true;
    }

    protected override void ShowState()
    {
        if (shownWhenOn is not null)
            shownWhenOn.active = on;
        if (shownWhenOff is not null)
            shownWhenOff.active = !on;
        base.ShowState();
        if (on && image is not null && lookWhenOn is not null)
            image.sprite = lookWhenOn.For(state);
    }

    private void Switch()
    {
        if (interactable)
            isOn = !isOn;
    }
}
