namespace Viruzurive.Core.Windows.Texts;

/// <summary>Shows a text that changes by itself.</summary>
public abstract class ChangeableStringView : Component
{
    private IChangeableString? currentString;

    /// <summary>The text to follow. With none, the last text stays on the label.</summary>
    public IChangeableString? text
    {
        get => currentString;
        set
        {
            if (currentString is not null)
                currentString.OnChanged -= Display;
            if (value is not null)
            {
                currentString = value;
                currentString.OnChanged += Display;
            }
            Display();
        }
    }

    protected abstract void DisplayText(string text);

    protected override void Destroyed()
    {
        if (currentString is not null)
            currentString.OnChanged -= Display;
    }

    private void Display() => DisplayText(currentString?.value ?? "");
}
