namespace Viruzurive.Core.Windows.Texts;

/// <summary>Shows a text that changes by itself.</summary>
public abstract class ChangeableStringView : Component
{
    private IChangeableString? currentString;

    /// <summary>None only stops the following: what was shown last stays.</summary>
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
