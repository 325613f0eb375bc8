using Viruzurive.Engine.Text;

namespace Viruzurive.Core.Time;

/// <summary>Shows a number of seconds as people say it.</summary>
public sealed class TextTimerView : Component
{
    private int? shown;

    public enum Format
    {
        Chars = 0,
        Colon2 = 1,
        Colon3 = 2,
    }

    public Format format { get; init; }

    /// <summary>
    /// The words in which the time is told in place of a format, for what the player has time for: those of <see cref="WaitTexts"/>.
    /// </summary>
    public Func<int, int, string>? words
    {
        get;
        set
        {
            if (field == value)
                return;
            (field, shown) = (value, null);
        }
    }

    public int time
    {
        set
        {
            if (shown == value)
                return;
            shown = value;
            Get<ITextLabel>().text = words?.Invoke(value, UIManager.main.localTime) ?? TimerTexts.Write(value, format);
        }
    }
}
