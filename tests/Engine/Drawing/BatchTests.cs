/*
 * Draws small textures and plain fills through a Batch onto an offscreen screen of 40 by 30 and
 * compares single pixels as hex colours. Every test begins on black, which the constructor sets,
 * and makes its Seen after the last drawing, to read the pixels back. Several also count draw
 * calls, since the batch should join what it can without changing the picture.
 */
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Tests.Engine.Drawing;

public sealed class BatchTests : IDisposable
{
    private static readonly Tint red = Tint.Parse("#FF0000");
    private static readonly Tint green = Tint.Parse("#00FF00");
    private static readonly Tint blue = Tint.Parse("#0000FF");

    private readonly Screen screen = Screen.OpenOffscreen(40, 30);
    private readonly Batch batch;

    public BatchTests()
    {
        batch = new(screen);
        batch.Begin(Tint.Black);
    }

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Corners_land_where_y_up_says()
    {
        // The first string is the upper row. With y pointing up, blue from the lower row lands at
        // (10, 5) and red at (10, 8); the picture covers x 10 to 13 and y 5 to 8.
        Texture texture = batch.textures.Create(Sheets.Of("rg", "bw"));
        batch.Draw(texture, new(0, 0, 2, 2), new Rectangle(10, 5, 4, 4), Look.Plain);

        using Seen seen = new(screen, batch);
        Assert.Equal(("0000FF", "FFFFFF", "FF0000", "00FF00"), (seen[10, 5], seen[13, 5], seen[10, 8], seen[13, 8]));
        Assert.Equal(("000000", "000000", "000000"), (seen[9, 5], seen[10, 4], seen[10, 9]));
    }

    [Fact]
    public void Clipping_cuts_pictures_and_not_the_batch()
    {
        Texture texture = batch.textures.Create(Sheets.Of("rgbw"));
        // Each of the four colours is 2 wide, from x = 10 on. The clip leaves x 12 to 16 and y 5
        // to 14, so red is gone and half of white remains.
        batch.clip = new(12, 5, 5, 10);
        batch.Draw(texture, new(0, 0, 4, 1), new Rectangle(10, 0, 8, 20), Look.Plain);
        // The square is turned about (30, 15) and reaches about 7.07 to each side. The clip cuts
        // off its left half and all from x = 34 on.
        batch.clip = new(30, 0, 4, 30);
        batch.Draw(
            batch.textures.Create(Sheets.Of("r")),
            new(0, 0, 1, 1),
            new Corners(new Rectangle(-5, -5, 10, 10), Matrix3x2.CreateRotation(MathF.PI / 4) * Matrix3x2.CreateTranslation(30, 15)),
            Look.Plain
        );

        using Seen seen = new(screen, batch);
        Assert.Equal(
            ("000000", "00FF00", "0000FF", "FFFFFF", "000000"),
            (seen[11, 10], seen[13, 10], seen[15, 10], seen[16, 10], seen[17, 10])
        );
        Assert.Equal(("000000", "00FF00", "00FF00", "000000"), (seen[12, 4], seen[12, 5], seen[12, 14], seen[12, 15]));
        Assert.Equal(("000000", "FF0000", "FF0000", "000000"), (seen[29, 15], seen[30, 15], seen[33, 15], seen[34, 15]));
        Assert.Equal(("FF0000", "000000"), (seen[30, 21], seen[33, 21])); // the turned square ends in a point
        Assert.Equal(2, batch.drawCalls); // one for each texture
    }

    [Fact]
    public void Every_look_shares_the_draw_call()
    {
        batch.Fill(new(0, 0, 40, 30), Tint.Parse("#404040"));
        // Light is added: 80 + 40 = C0 in red. Grey turns red into its brightness, 4C. The flash
        // covers about half, giving 7F and 80. The faded red mixes half of FF with half of 40,
        // which makes A0.
        Draw(0, new(Tint.Parse("#800000")) { IsLight = true });
        Draw(1, new(red) { Grey = 255 });
        Draw(2, new(red) { Flash = Tint.Parse("#0000FF80") });
        Draw(3, new(red.Faded(.5f)));

        using Seen seen = new(screen, batch);
        Assert.Equal(("C04040", "4C4C4C", "7F0080", "A02020"), (seen[0, 0], seen[1, 0], seen[2, 0], seen[3, 0]));
        Assert.Equal(1, batch.drawCalls);

        void Draw(int x, Look look) => batch.Fill(new(x, 0, 1, 1), look);
    }

    [Fact]
    public void Things_beside_each_other_share_draw_calls_and_what_lies_above_stays_there()
    {
        Texture card = batch.textures.Create(Sheets.Of("r")),
            sign = batch.textures.Create(Sheets.Of("g"));
        for (int x = 0; x < 40; x += 10)
        {
            Draw(card, new(x, 0, 8, 20));
            Draw(sign, new(x + 2, 2, 4, 4));
        }
        // Four cards and four signs are drawn in turn, but no sign touches another card, so all
        // cards may go first and all signs after them: two calls instead of eight.
        int before = batch.drawCalls;
        batch.Flush();
        Assert.Equal(2, batch.drawCalls - before);
        Draw(card, new(0, 0, 8, 20));
        // Here the order counts: moving the last card to the first would put the sign above it,
        // and (11, 12) would be green instead of red.
        Draw(sign, new(6, 10, 8, 8)); // lies over this card and under the next one
        Draw(card, new(10, 0, 8, 20));

        using Seen seen = new(screen, batch);
        Assert.Equal(("00FF00", "00FF00", "FF0000", "00FF00"), (seen[7, 12], seen[9, 12], seen[11, 12], seen[23, 3]));

        void Draw(Texture texture, Rectangle to) => batch.Draw(texture, new(0, 0, 1, 1), to, Look.Plain);
    }

    [Fact]
    public void What_was_drawn_into_a_layer_looks_the_same_from_there()
    {
        Texture layer = batch.textures.CreateTarget(10, 10);
        // The same two half-transparent squares go into the layer and straight onto green. They
        // match only if the layer starts empty and keeps how much each pixel covers, not just its
        // colour.
        batch.Into(layer);
        Paint();
        batch.ToScreen();
        batch.Fill(new(0, 0, 40, 30), green);
        Paint();
        batch.Draw(layer, new(0, 0, 10, 10), new Rectangle(20, 0, 10, 10), Look.Plain);

        using Seen seen = new(screen, batch);
        Assert.Equal(("807F00", "403F80"), (seen[2, 2], seen[4, 4]));
        // The points lie outside, in red alone, in both squares, in blue alone and outside again.
        foreach ((int x, int y) in new[] { (0, 0), (2, 2), (4, 4), (6, 6), (8, 8) })
            Assert.Equal(seen[x, y], seen[x + 20, y]);

        void Paint()
        {
            batch.Fill(new(1, 1, 5, 5), red.Faded(.5f));
            batch.Fill(new(3, 3, 5, 5), blue.Faded(.5f));
        }
    }

    [Fact]
    public void The_last_user_frees_a_texture()
    {
        int before = batch.textures.count;
        Texture texture = batch.textures.Create(Sheets.Of("r"));
        // Create counts as the first user and Share adds a second, so the first Release leaves the
        // texture usable and the next one frees it. A third has nobody left to release and throws.
        texture.Share();
        texture.Release();
        batch.Draw(texture, new(0, 0, 1, 1), new Rectangle(0, 0, 1, 1), Look.Plain);
        texture.Release();
        using Seen seen = new(screen, batch);
        Assert.Equal("FF0000", seen[0, 0]); // it was drawn before its end
        Assert.Equal(before, batch.textures.count);
        Assert.Throws<ObjectDisposedException>(texture.Release);
    }
}
