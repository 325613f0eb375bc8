/*
 * Writes seconds into the label beside it through TimerTexts, and only when the number differs
 * from the last one.
 */
namespace Viruzurive.Core.Time;

/// <summary>Shows a number of seconds as people say it.</summary>
public sealed class TextTimerView : Component
{
    /// <summary>
    /// Null until the first assignment, so that even an initial 0 is written.
    /// </summary>
    private int? shown;

    public enum Format
    {
        Chars = 0,
        Colon2 = 1,
        Colon3 = 2,
    }

    public Format format { get; init; }

    public int time
    {
        set
        {
            if (shown == value)
                return;
            shown = value;
            Get<ITextLabel>().text = TimerTexts.Write(value, format);
        }
    }
}
