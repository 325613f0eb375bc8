/*
 * Checks that only one offscreen screen is open at a time and that a new size arrives both as an
 * input record and in the picture.
 */
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Tests.Engine.Screens;

public sealed class ScreenTests
{
    [Fact]
    public void One_screen_is_open_at_a_time()
    {
        using ManualResetEventSlim opened = new();
        Thread other = new(() =>
        {
            using Screen late = Screen.OpenOffscreen(8, 8);
            opened.Set();
        });
        using (Screen first = Screen.OpenOffscreen(8, 8))
        {
            // A second screen on the same thread throws, since waiting there could never end;
            // another thread waits for its turn instead.
            Assert.Throws<InvalidOperationException>(() => Screen.OpenOffscreen(8, 8));
            other.Start();
            Assert.False(opened.Wait(50, TestContext.Current.CancellationToken));
        }
        // The join stands after the block because the thread gets its screen only when the first
        // is disposed; inside the block both would wait for ever.
        other.Join();
        Assert.True(opened.IsSet);
    }

    [Fact]
    public void A_new_size_is_input_and_shows_in_the_picture()
    {
        using Screen screen = Screen.OpenOffscreen(8, 8);
        screen.Resize(20, 10);
        // The new size becomes a record only when the input is taken.
        screen.TakeInput();
        Assert.Equal([InputRecord.Resized(new Vector2(20, 10))], screen.input.records.ToArray());
        using PixelSheet picture = screen.Read();
        Assert.Equal((20, 10), (picture.Width, picture.Height));
    }
}
