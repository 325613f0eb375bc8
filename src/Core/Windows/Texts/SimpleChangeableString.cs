/*
 * Holds a string and raises OnChanged after each assignment, even of an equal one, with the new
 * value already readable.
 */
namespace Viruzurive.Core.Windows.Texts;

public sealed class SimpleChangeableString(string str) : IChangeableString
{
    private string currentValue = str;

    public event Action? OnChanged;

    public string value
    {
        get => currentValue;
        set
        {
            currentValue = value;
            OnChanged?.Invoke();
        }
    }
}
