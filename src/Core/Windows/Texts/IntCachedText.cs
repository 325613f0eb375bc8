using System.Globalization;

namespace Viruzurive.Core.Windows.Texts;

/// <summary>Writes a number that is set in every frame, and makes a new text only when it has changed.</summary>
public sealed class IntCachedText(ITextLabel text) : ObjectUnderProfiler
{
    private int currentValue = int.MinValue;

    public void SetIntCached(int value)
    {
        if (value == currentValue)
            return;
        currentValue = value;
        text.text = value.ToString(CultureInfo.InvariantCulture);
    }
}
