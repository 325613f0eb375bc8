using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Text;

namespace Viruzurive.Tests.Core.Time;

public sealed class TimerTextTests
{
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
            Localization.table = null;
        }

        string Write(TextTimerView.Format format)
        {
            SceneObject label = new("label", rectangle: true);
            ITextLabel text = label.Add<Viruzurive.Engine.Canvas.Label>();
            label.Add(new TextTimerView { format = format }).time = seconds;
            return text.text;
        }
    }

    /// <summary>It is Thursday, eight in the evening, where the player lives.</summary>
    [Theory]
    [InlineData(0, "", "", "")]
    [InlineData(1, "in 1 min", "for 00:01", "через 1 мин")]
    [InlineData(1200, "in 20 min", "for 20:00", "через 20 мин")]
    [InlineData(3599, "in 59 min", "for 59:59", "через 59 мин")]
    [InlineData(3600, "later today", "for today", "сегодня")]
    [InlineData(4 * 3600, "tomorrow", "for today", "завтра")] // at midnight the new comes, and the old has gone
    [InlineData(5 * 3600, "tomorrow", "until tomorrow", "завтра")]
    [InlineData(28 * 3600, "in 2 days", "until tomorrow", "через 2 дня")]
    [InlineData(5 * 86400, "in 5 days", "for 5 more days", "через 5 дней")]
    [InlineData(21 * 86400, "in 21 days", "for 21 more days", "через 21 день")]
    [InlineData(int.MaxValue, "in 24855 days", "for 24855 more days", "через 24855 дней")]
    public void Waits_are_told_by_the_players_own_day(int seconds, string comes, string stays, string russian)
    {
        const int Evening = 20_000 * 86400 + 20 * 3600;
        TextSheets texts = new(ContentFolder.Find());
        Localization.table = texts;
        try
        {
            Assert.Equal((comes, stays), (WaitTexts.Comes(seconds, Evening), WaitTexts.Stays(seconds, Evening)));
            Assert.Equal(["59 min", "1 h", "5 h"], ((int[])[3599, 3600, 16980]).Select(WaitTexts.Takes));
            texts.language = "ru";
            Assert.Equal(russian, WaitTexts.Comes(seconds, Evening));
        }
        finally
        {
            Localization.table = null;
        }
    }
}
