using Viruzurive.Core.Windows.Texts;

namespace Viruzurive.Core.Time;

/// <param name="write">Writes the time; its largest unit alone when there is no other way.</param>
public sealed class CountDownTimerText(int initialTime, Func<int, string>? write = null) : ObjectUnderProfiler, IChangeableString
{
    public event Action? OnChanged;

    public string value { get; private set; } = (write ?? TimerTexts.WriteShort)(initialTime);
    public int intValue { get; private set; } = initialTime;

    public int timeLeft
    {
        set
        {
            (this.value, intValue) = ((write ?? TimerTexts.WriteShort)(value), value);
            OnChanged?.Invoke();
        }
    }
}
