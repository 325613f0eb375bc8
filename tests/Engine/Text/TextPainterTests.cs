/*
 * Draws text blocks on a small offscreen screen and checks the pixels that come out. The
 * constructor begins the batch on black, so a test can draw at once; Lit then finds the rectangle
 * of bright pixels, which is compared with the block's own measures. Tests that draw several
 * frames begin and flush the batch themselves, and look at the number of textures or at the
 * allocated memory instead of the pixels.
 */
using Viruzurive.Common.Content;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Screens;
using Viruzurive.Tests.Engine.Drawing;

namespace Viruzurive.Tests.Engine.Text;

public sealed class TextPainterTests : IDisposable
{
    private static readonly Fonts fonts = new(ContentFolder.Find());
    private static readonly TextStyle style = new(Face.Bold, 20, Tint.White);

    private readonly Screen screen = Screen.OpenOffscreen(120, 60);
    private readonly Batch batch;
    private readonly TextPainter painter;

    public TextPainterTests()
    {
        batch = new(screen);
        painter = new(batch, fonts);
        batch.Begin(Tint.Black);
    }

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Letters_stand_on_their_line()
    {
        // An area without size acts as a point: the text starts at x = 30 and is centred on y =
        // 20.
        TextBlock block = new(fonts, style)
        {
            text = "HIH",
            area = new(30, 20, 0, 0),
            align = new(0, .5f),
        };
        painter.Draw(block, Matrix3x2.Identity, Look.Plain);
        Rectangle seen = Lit();
        Assert.Equal(20, seen.Middle.Y, 1f);
        Assert.Equal(CapHeight, seen.Height, 1f);
        // The tolerance is wide because the block's width also counts the empty margins beside the
        // outer strokes.
        Assert.Equal(block.width, seen.Width, 4f);
        Assert.InRange(seen.Left, 30, 33);
    }

    [Fact]
    public void A_turned_text_is_the_same_text()
    {
        TextBlock block = new(fonts, style)
        {
            text = "HIH",
            area = new(0, 0, 0, 0),
            align = new(.5f, .5f),
        };
        // The order matters: the block is centred on the origin, turned there, and only then moved
        // to the middle of the screen. Width and height change places in the checks below.
        painter.Draw(block, Matrix3x2.CreateRotation(MathF.PI / 2) * Matrix3x2.CreateTranslation(60, 30), Look.Plain);
        Rectangle seen = Lit();
        Assert.Equal(CapHeight, seen.Width, 2f);
        Assert.Equal(block.width, seen.Height, 4f);
        Assert.Equal(30, seen.Middle.Y, 1.5f);
    }

    [Fact]
    public void Pages_never_run_out()
    {
        TextBlock block = new(fonts, style) { text = "WMÖЩЖ" };
        // Fifty sizes from 100 to 884, each with five letters. The textures must stay at 20 or
        // fewer, so space for letters has to be used again rather than added for each size.
        for (int size = 100; size < 900; size += 16)
        {
            batch.Begin(Tint.Black);
            painter.Draw(block, Matrix3x2.CreateScale(size / 20f), Look.Plain);
            batch.Flush();
        }
        Assert.InRange(batch.textures.count, 2, 20);
    }

    [Fact]
    public void Drawing_leaves_no_garbage()
    {
        TextBlock block = new(fonts, style with { Halo = Tint.Parse("#2A1B2E") }) { text = "12 <color=#FF0000>345</color>" };
        // Draws a few frames first, so that what is made on first use does not count as garbage in
        // the measured ones.
        for (int i = 0; i < 3; i++)
            Draw();
        Assert.Equal(
            0,
            Garbage.Of(() =>
            {
                for (int i = 0; i < 10; i++)
                    Draw();
            })
        );

        void Draw()
        {
            batch.Begin(Tint.Black);
            painter.Draw(block, Matrix3x2.Identity, Look.Plain);
            batch.Flush();
        }
    }

    [Fact]
    public void Pictures_stand_between_letters()
    {
        // A plain red square of 18 by 18 pixels, so that its middle is surely FF0000.
        string[] red = [.. Enumerable.Repeat(new string('r', 18), 18)];
        Sprite coin = new SpriteAtlas(
            batch.textures,
            () => new("coins", Sheets.Of(red), [new("coin", new(0, 0, 18, 18), default, 1)]),
            smooth: false
        ).Get("coin");
        TextBlock block = new(fonts, style, new Pictures(coin))
        {
            text = "I<sprite=\"currencies\" index=2>I",
            area = new(10, 20, 0, 0),
            align = new(0, .5f),
        };
        painter.Draw(block, Matrix3x2.Identity, Look.Plain);
        Letter picture = block.letters[1];
        Assert.Same(coin, picture.Picture);
        using Seen seen = new(screen, batch);
        // Places are relative to the area, so its lower corner is added to get a pixel on the
        // screen.
        Vector2 middle = picture.Place.Middle + block.area.Lower;
        Assert.Equal("FF0000", seen[(int)middle.X, (int)middle.Y]);
        Assert.Equal(20, middle.Y, .5f);
        Assert.True(block.letters[2].Place.Left > picture.Place.Right);

        // A letter after a picture keeps a gap, but a full stop follows it directly.
        block.text = "I<sprite=\"currencies\" index=2>.";
        Assert.Equal(block.letters[1].Place.Right, block.letters[2].Place.Left, .01f);
    }

    /// <summary>
    /// Height in pixels of a capital in the bold face at size 20; it has to change together with
    /// the style above.
    /// </summary>
    private const float CapHeight = 14.3f;

    /// <summary>
    /// Colours are compared as hexadecimal text, so red decides first: "5FFFFF" is dark and
    /// "610000" is lit, which is enough for white on black. Right and top lie one past the last lit
    /// pixel, so that the differences are true sizes. If nothing is lit, the size becomes negative
    /// and the checks fail.
    /// </summary>
    private Rectangle Lit()
    {
        using Seen seen = new(screen, batch);
        (int left, int bottom, int right, int top) = (int.MaxValue, int.MaxValue, 0, 0);
        for (int y = 0; y < screen.height; y++)
        for (int x = 0; x < screen.width; x++)
            if (string.CompareOrdinal(seen[x, y], "600000") > 0)
                (left, bottom, right, top) = (Math.Min(left, x), Math.Min(bottom, y), Math.Max(right, x + 1), Math.Max(top, y + 1));
        return new(left, bottom, right - left, top - bottom);
    }

    private sealed class Pictures(Sprite coin) : IInlinePictures
    {
        /// <summary>
        /// The index in the tag arrives as text, hence "2" and not a number.
        /// </summary>
        public Sprite? Find(string sheet, string picture) => (sheet, picture) == ("currencies", "2") ? coin : null;
    }
}
