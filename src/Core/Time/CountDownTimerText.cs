/*
 * Keeps a number of seconds together with its short text, and tells listeners whenever timeLeft is
 * assigned.
 */
using Viruzurive.Core.Windows.Texts;

namespace Viruzurive.Core.Time;

public sealed class CountDownTimerText(int initialTime) : ObjectUnderProfiler, IChangeableString
{
    public event Action? OnChanged;

    public string value { get; private set; } = TimerTexts.WriteShort(initialTime);
    public int intValue { get; private set; } = initialTime;

    public int timeLeft
    {
        set
        {
            (this.value, intValue) = (TimerTexts.WriteShort(value), value);
            // Raised after both values are set, even if the text stayed the same.
            OnChanged?.Invoke();
        }
    }
}
