/*
 * Checks how Row, Column and Grid place their children, how the canvas scales to the screen, and
 * that frames without changes allocate nothing. A test builds objects through Fingers, lets a
 * frame or a direct LayOut place them, and compares what Places measures from the lower left
 * corner of the parent. Words plays a text whose height depends on the width it is given.
 */
using Viruzurive.Tests.Engine.Pointers;

namespace Viruzurive.Tests.Engine.Canvas;

public sealed class LayoutTests : IDisposable
{
    private readonly Fingers fingers = new();

    public void Dispose() => fingers.Dispose();

    [Fact]
    public void A_row_skips_inactive_children_shares_spare_room_and_lets_texts_give_way()
    {
        SceneObject row = fingers.Add("row", 0, 0, 300, 40);
        row.Add(new Row { margins = new(10, 0), gap = 10 });
        SceneObject icon = fingers.Add("icon", 0, 0, 40, 20, row.transform);
        SceneObject hidden = fingers.Add("hidden", 0, 0, 40, 20, row.transform);
        SceneObject text = fingers.Add("text", 0, 0, 1, 1, row.transform);
        text.Add(new Words { Length = 100 });
        SceneObject rest = fingers.Add("rest", 0, 0, 5, 5, row.transform);
        rest.Add<LayoutItem>().share = 1;
        hidden.active = false;

        fingers.Frame();
        // Of 300 the margins take 20, two gaps 20, the icon 40 and the text 100. The 120 left go
        // to rest, which has the one share. The hidden child gets neither room nor a gap.
        Assert.Equal([new(10, 0, 40, 40), new(60, 0, 100, 40), new(170, 0, 120, 40)], Places(icon, text, rest));

        row.rectangle.size = new(150, 40);
        fingers.Frame();
        // Now 150 - 20 - 20 - 40 leaves 70. The text shrinks to that, rest gets nothing, and the
        // icon keeps its 40.
        Assert.Equal([new(10, 0, 40, 40), new(60, 0, 70, 40), new(140, 0, 0, 40)], Places(icon, text, rest));

        hidden.active = true;
        fingers.World.canvases.LayOut(); // at once, for who needs the places now
        // The third gap and the 40 of the child that was hidden leave the text 150 - 20 - 30 - 80
        // = 20.
        Assert.Equal([new(10, 0, 40, 40), new(60, 0, 40, 40), new(110, 0, 20, 40)], Places(icon, hidden, text));
    }

    [Fact]
    public void A_window_grows_with_the_text_in_its_column()
    {
        SceneObject window = fingers.Add("window", 0, 0, 200, 10);
        window.rectangle.pivot = new(.5f, 1);
        window.Add(
            new Column
            {
                margins = new(20),
                gap = 5,
                growsHigh = true,
            }
        );
        SceneObject text = fingers.Add("text", 0, 0, 1, 1, window.transform);
        Words words = text.Add(new Words { Length = 400 });
        SceneObject buttons = fingers.Add("buttons", 0, 0, 160, 30, window.transform);

        fingers.Frame();
        // The margins leave 160 of the 200, and 400 / 160 rounds up to 3 lines, so the height is
        // 135. Places count from below: the buttons stand at 20 and the text at 20 + 30 + 5 = 55.
        Assert.Equal(20 + 3 * Words.Line + 5 + 30 + 20, window.rectangle.size.Y);
        Assert.Equal([new(20, 55, 160, 3 * Words.Line), new(20, 20, 160, 30)], Places(text, buttons));

        words.Length = 100;
        // Length is a plain field, so a change to it tells the canvas nothing. The mark has the
        // next frame lay the column out again.
        fingers.World.canvases.MarkLayout();
        fingers.Frame();
        Assert.Equal(20 + Words.Line + 5 + 30 + 20, window.rectangle.size.Y);
    }

    [Theory]
    [InlineData(0)] // as many as fit
    [InlineData(1)]
    public void A_grid_fills_its_lines_from_the_top_left(int columns)
    {
        SceneObject grid = fingers.Add("grid", 0, 0, 250, 10);
        grid.Add(
            new Grid
            {
                margins = new(10),
                gap = 10,
                cellSize = new(100, 50),
                columns = columns,
                growsHigh = true,
            }
        );
        SceneObject[] cells = [.. Enumerable.Range(0, 3).Select(i => fingers.Add("cell", 0, 0, 1, 1, grid.transform))];
        fingers.Frame();
        // The margins leave 230. Two cells and their gap need 210, three would need 320, so as
        // many as fit means two. Three cells then take 2 lines and a height of 130, or 3 lines and
        // 190 in a single column.
        int lines = columns == 1 ? 3 : 2;
        Assert.Equal(20 + lines * 50 + (lines - 1) * 10, grid.rectangle.size.Y);
        // The lower edge of the first line: its cells are 50 high and begin 10 below the upper
        // edge.
        float top = grid.rectangle.size.Y - 60;
        Assert.Equal(
            [new(10, top, 100, 50), columns == 1 ? new(10, top - 60, 100, 50) : new(120, top, 100, 50)],
            Places(cells[0], cells[1])
        );
        Assert.Equal([new(10, 10, 100, 50)], Places(cells[2]));
    }

    [Fact]
    public void Quiet_frames_lay_nothing_out_and_make_no_garbage()
    {
        SceneObject column = fingers.Add("column", 0, 0, 300, 400);
        column.Add<Column>();
        for (int i = 0; i < 20; i++)
            fingers.AddListener("row", 0, 0, 100, 20, column.transform);
        // Frames to settle in, so that what is allocated once for the new objects falls outside
        // the measured loop.
        for (int i = 0; i < 20; i++)
            fingers.Frame();
        Assert.Equal(
            0,
            Garbage.Of(() =>
            {
                for (int i = 0; i < 300; i++)
                {
                    fingers.World.input.Advance();
                    fingers.World.Step(.02f);
                }
            })
        );
    }

    [Theory]
    [InlineData(1280, 720, 1, 1280)]
    [InlineData(2560, 1440, 2, 1280)]
    [InlineData(1024, 768, 1.0667f, 960)]
    [InlineData(1280, 1024, 1.3333f, 960)] // narrower than any screen it was made for: the largest window still fits
    [InlineData(600, 900, .625f, 960)]
    public void The_canvas_holds_the_largest_window_on_every_screen(int width, int height, float scale, float units)
    {
        fingers.World.view.Resize(width, height);
        CanvasRoot canvas = fingers.Canvas.sceneObject.Get<CanvasRoot>();
        // The expected scale is the smaller of height / 720 and width / 960. For 1280 by 1024
        // these are 1.422 and 1.333, so the width decides, and 1280 / 1.3333 leaves 960 units.
        Assert.Equal(scale, canvas.scaleFactor, 3);
        Assert.Equal(units, canvas.rectangle.size.X, 1);
        Span<Vector2> corners = stackalloc Vector2[4];
        canvas.rectangle.GetWorldCorners(corners);
        // Whatever the scale, the canvas must reach from corner to corner of the screen in pixels.
        Assert.Equal(Vector2.Zero, corners[0]);
        Assert.Equal(width, corners[2].X, 2);
        Assert.Equal(height, corners[2].Y, 2);
    }

    /// <summary>
    /// Measures from lower corner to lower corner, so the pivots don't matter, and rounds to two
    /// digits to allow an exact comparison. The objects need a RectTransform as their parent, or
    /// this throws.
    /// </summary>
    private static Rectangle[] Places(params SceneObject[] objects) =>
        [
            .. objects.Select(each =>
            {
                RectTransform place = each.rectangle;
                RectTransform parent = (RectTransform)place.parent!;
                Vector2 lower = parent.ToLocal(place.ToWorld(place.rect.Lower)) - parent.rect.Lower;
                return new Rectangle(
                    MathF.Round(lower.X, 2),
                    MathF.Round(lower.Y, 2),
                    MathF.Round(place.size.X, 2),
                    MathF.Round(place.size.Y, 2)
                );
            }),
        ];

    private sealed class Words : Component, IContent
    {
        public const float Line = 20;
        public float Length;

        public float wishedWidth => Length;

        /// <summary>
        /// Counts whole lines: a length of 161 in a width of 160 takes two and is 40 high.
        /// </summary>
        public float WishedHeight(float width) => MathF.Ceiling(Length / width) * Line;
    }
}
