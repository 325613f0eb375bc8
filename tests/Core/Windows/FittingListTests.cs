/*
 * Builds a window with a fitting list above a row of buttons, fills the list with different
 * numbers of rows and measures the frame. Fill replaces the rows, lets the game run and lays out
 * the canvases, so sizes must be read after it.
 */
namespace Viruzurive.Tests.Core.Windows;

/// <summary>Windows that are as high as what their lists hold.</summary>
public sealed class FittingListTests : IDisposable
{
    private const float Most = 500,
        RowHeight = 60;

    private readonly WindowStage game = new();
    private readonly KitWindow window;
    private readonly CustomScrollRect list;
    private readonly Row buttons;

    public FittingListTests()
    {
        window = new("Window", game.Manager.transform, 600, mostHeight: Most);
        list = window.content.AddList().Fitting(least: 100);
        buttons = window.AddButtons();
        game.Run(.1f);
    }

    private RectTransform Frame => window.column.rectangle;
    /// <summary>
    /// Half the height is added because the position is that of the frame's middle.
    /// </summary>
    private float Top => Frame.anchoredPosition.Y + Frame.size.Y / 2;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_window_grows_with_its_list_until_the_list_has_to_scroll()
    {
        Fill(0);
        Assert.Equal(100, list.sceneObject.rectangle.size.Y, 1);
        Fill(2);
        float two = Frame.size.Y;
        Fill(3);
        // A third row adds 66 to the frame: its own height of 60 and 6 more.
        Assert.Equal(two + RowHeight + 6, Frame.size.Y, 1);
        Assert.False(list.verticalScrollbar!.sceneObject.active);
        Fill(30);
        Assert.Equal(Most, Frame.size.Y, 1);
        Assert.True(list.verticalScrollbar.sceneObject.active);
        RectTransform last = buttons.rectangle;
        // Position less height times pivot is the lower edge of the buttons. It has to stay inside
        // even when the list scrolls.
        Assert.True(last.anchoredPosition.Y - last.size.Y * last.pivot.Y >= KitWindow.Edge - 1, "the buttons have left the window");
    }

    [Fact]
    public void What_was_clicked_at_the_top_of_a_window_stays_there_until_it_is_opened_again()
    {
        Fill(30);
        // At its full 500 the window is centred, so its top is at 250 and stays there when it
        // shrinks.
        Assert.Equal(Most / 2, Top, 1);
        Fill(1);
        Assert.Equal(Most / 2, Top, 1);
        CanvasGroup whole = window.top.Get<CanvasGroup>();
        // Running with an alpha of 0 counts as closing. After that the window is centred anew,
        // with its top at half its new height.
        whole.alpha = 0;
        game.Run(.1f);
        whole.alpha = 1;
        Fill(2);
        Assert.Equal(Frame.size.Y / 2, Top, tolerance: 1f);
    }

    private void Fill(int rows)
    {
        list.content.DestroyChildren();
        for (int i = 0; i < rows; i++)
            list.content.AddListRow(RowHeight);
        game.Run(.1f);
        game.Stage.world.canvases.LayOut();
    }
}
