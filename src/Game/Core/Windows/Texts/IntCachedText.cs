using System.Globalization;
using Viruzurive.Common.Lifetime;
using Viruzurive.Engine.Text;

namespace Viruzurive.Game.Core.Windows.Texts;

/// <summary>Writes a number that is set in every frame, and makes a new text only when it has changed.</summary>
public sealed class IntCachedText(ITextLabel label) : ObjectUnderProfiler
{
    private int? written;

    public void SetIntCached(int value)
    {
        if (written == value) return;
        written = value;
        label.text = value.ToString(CultureInfo.InvariantCulture);
    }
}
