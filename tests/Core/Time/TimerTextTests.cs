/*
 * Writes the same number of seconds through each format of TextTimerView and through
 * CountDownTimerText, and compares the texts. The words come from the game's own text sheets, so
 * Localization.table has to be filled first.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Tests.Core.Time;

public sealed class TimerTextTests
{
    /// <summary>
    /// The two-part format changes its units at an hour: 60 and 3600 both give "01:00". From a day
    /// on, both colon formats show only days. The shortest text keeps the largest unit, so 3599 is
    /// "59 min".
    /// </summary>
    [Theory]
    [InlineData(0, "", "00:00", "00:00:00", "")]
    [InlineData(59, "59 s", "00:59", "00:00:59", "59 s")]
    [InlineData(60, "1 min", "01:00", "00:01:00", "1 min")]
    [InlineData(3599, "59 min 59 s", "59:59", "00:59:59", "59 min")]
    [InlineData(3600, "1 h", "01:00", "01:00:00", "1 h")]
    [InlineData(3660, "1 h 1 min", "01:01", "01:01:00", "1 h")]
    [InlineData(86400, "1 d", "1 d", "1 d", "1 d")]
    [InlineData(90061, "1 d 1 h", "1 d", "1 d", "1 d")]
    public void Seconds_are_written_as_people_say_them(int seconds, string words, string two, string three, string shortest)
    {
        using World world = new();
        Localization.table = new TextSheets(ContentFolder.Find());
        try
        {
            Assert.Equal(
                [words, two, three],
                [Write(TextTimerView.Format.Chars), Write(TextTimerView.Format.Colon2), Write(TextTimerView.Format.Colon3)]
            );
            Assert.Equal(shortest, new CountDownTimerText(seconds).value);
        }
        finally
        {
            // The table is static and would otherwise stay set for later tests, even after a
            // failure here.
            Localization.table = null;
        }

        string Write(TextTimerView.Format format)
        {
            SceneObject label = new("label", rectangle: true);
            ITextLabel text = label.Add<Viruzurive.Engine.Canvas.Label>();
            // Setting the time writes the text at once, so no step of the world is needed.
            label.Add(new TextTimerView { format = format }).time = seconds;
            return text.text;
        }
    }
}
