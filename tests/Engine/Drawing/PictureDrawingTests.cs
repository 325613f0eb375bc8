/*
 * Draws small lettered pictures through a batch and reads the result back as rows of letters, so
 * that each expected row can be compared at a glance. The constructor has already begun a black
 * frame, so a test only draws and then creates a Seen, which flushes. Covered are pictures with
 * fixed edges and a stretched middle, middles filled with repeated grain, and mirrored pictures
 * with a bleed around them.
 */
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Tests.Engine.Drawing;

public sealed class PictureDrawingTests : IDisposable
{
    private readonly Screen screen = Screen.OpenOffscreen(40, 12);
    private readonly Batch batch;

    public PictureDrawingTests()
    {
        batch = new(screen);
        batch.Begin(Tint.Black);
    }

    public void Dispose() => screen.Dispose();

    [Theory]
    [InlineData(12, "rrggggggggrr")]
    [InlineData(5, "rrgrr")]
    [InlineData(4, "rrrr")]
    [InlineData(3, "rrr")]
    public void Only_the_middle_is_stretched(int width, string row)
    {
        // The side edges take two pixels each. Width 12 leaves eight for the middle, width 4
        // leaves none, and at width 3 the edges themselves must shrink.
        Draw(["rrgrr", "rrgrr", "gbbbg", "rrgrr"], new Cut(2, 2, 2, 1), new Rectangle(3, 2, width, 7));

        using Seen seen = new(screen, batch);
        Assert.Equal("." + row + ".", Row(seen, 2, 2, width + 2)); // the edge below the middle, one pixel high
        Assert.Equal("." + row + ".", Row(seen, 2, 8, width + 2));
        Assert.Equal('.', Row(seen, 3, 1, 1)[0]);
        Assert.Equal('.', Row(seen, 3, 9, 1)[0]);
        if (width > 4)
            Assert.Equal("gb", Row(seen, 3, 5, 2));
    }

    [Theory]
    [InlineData(4, "rwwr")]
    [InlineData(9, "r" + "rgb" + "w" + "gbr" + "r")]
    [InlineData(19, "r" + "rgb" + "w" + "gbr" + "brg" + "rgb" + "w" + "gbr" + "r")]
    public void Grain_is_repeated_whole(int width, string row)
    {
        // With one pixel of edge on each side, width 9 leaves seven: two whole grains of three and
        // one white pixel. Width 4 leaves two, too few for a grain, so both are white.
        Draw(["r" + "ww" + "rgb" + "gbr" + "brg" + "ww" + "r"], new Cut(1, 0, 1, 0, Grain: 3), new Rectangle(0, 0, width, 1));

        using Seen seen = new(screen, batch);
        Assert.Equal(row + ".", Row(seen, 0, 0, width + 1));
    }

    [Fact]
    public void A_mirrored_picture_turns_about_its_pivot()
    {
        // The picture is only "rgb"; the bleed of 1 also draws the ring around it, hence the white
        // pixel beside it and the blue one at the upper right.
        Picture picture = new("p", new(1, 1, 3, 1), new(0, 0), 1) { Bleed = 1 };
        Texture texture = batch.textures.Create(Sheets.Of("....b", "wrgb.", "....."));
        batch.Draw(texture, picture, Matrix3x2.CreateTranslation(10.4f, 5.3f), Look.Plain);
        batch.Draw(texture, picture, Matrix3x2.CreateScale(-1, 1) * Matrix3x2.CreateTranslation(30, 5), Look.Plain);

        using Seen seen = new(screen, batch);
        Assert.Equal((".wrgb.", ".....b"), (Row(seen, 8, 5, 6), Row(seen, 8, 6, 6)));
        // Mirrored about x = 30, red falls on pixel 29 and the white bleed on pixel 30.
        Assert.Equal((".bgrw.", ".b...."), (Row(seen, 26, 5, 6), Row(seen, 25, 6, 6)));
    }

    private void Draw(string[] rows, Cut cut, Rectangle box)
    {
        Picture picture = new("part", new(0, 0, rows[0].Length, rows.Length), default, 1) { Cut = cut };
        batch.Draw(batch.textures.Create(Sheets.Of(rows)), picture, box, Matrix3x2.Identity, Look.Plain);
    }

    private static string Row(Seen seen, int x, int y, int length) =>
        string.Concat(
            Enumerable
                .Range(x, length)
                .Select(at =>
                    seen[at, y] switch
                    {
                        "FF0000" => 'r',
                        "00FF00" => 'g',
                        "0000FF" => 'b',
                        "FFFFFF" => 'w',
                        "000000" => '.',
                        _ => '?',
                    }
                )
        );
}
