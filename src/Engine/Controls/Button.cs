using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Engine.Controls;

public sealed class Button : Control, IPointerClickHandler
{
    /// <summary>The listeners to a click: adding one keeps the others, setting the property replaces them all.</summary>
    public Action? clicked { get; set; }

    /// <summary>
    /// What a key press does, for buttons whose pointer events are handled elsewhere. Without it a key clicks the button.
    /// </summary>
    public Action? keyed { get; set; }

    /// <summary>
    /// Whether a double click counts as one: where each click spends something of the player's, or takes back what the one before it did.
    /// </summary>
    public bool countsDoubleAsOne { get; set; }

    /// <summary>Whether Enter presses the button when no other control needs the key. It is set for the main button of a dialog.</summary>
    public bool isDefault { get; set; }

    public void Click()
    {
        if (interactable)
            clicked?.Invoke();
        else if (offReason is not null)
            world.keyboard.hints?.Show(this, offReason);
    }

    public void PointerClicked(PointerEventData data)
    {
        if (data.isPrimary && !(countsDoubleAsOne && data.isSecondHalf))
            Click();
    }

    protected internal override bool KeyPressed(Key key, bool isRepeated)
    {
        if (key is not (Key.Enter or Key.KeypadEnter or Key.Space))
            return false;
        if (isRepeated)
            return true;
        if (interactable && keyed is not null)
            keyed();
        else
            Click();
        return true;
    }
}
