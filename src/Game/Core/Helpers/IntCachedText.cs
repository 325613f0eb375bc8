using System.Globalization;
using Viruzurive.Common.Lifetime;
using Viruzurive.Engine.Text;

namespace Viruzurive.Game.Core.Helpers;

/// <summary>A label that shows a number and is written only when the number changes.</summary>
public sealed class IntCachedText(ITextLabel text) : ObjectUnderProfiler
{
    private int currentValue = int.MinValue;

    public void SetIntCached(int value)
    {
        if (value == currentValue) return;
        currentValue = value;
        text.text = value.ToString(CultureInfo.InvariantCulture);
    }
}
