/*
 * Bakes small drawings with known paper coordinates into an atlas and checks single pixels of its
 * sheet. The tests fetch a picture by name, use its area, and where needed its pivot, to find
 * where a point of the paper has landed, and read the colour there through At. Expected positions
 * grow with the baking scale, so several tests run at uneven scales, where rounding shows.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tests.Art.Baking;

public sealed class BakerTests
{
    /// <summary>
    /// Its red part of 200 is the middle of the range that the edge test allows; change both
    /// together.
    /// </summary>
    private static readonly SKColor red = new(200, 40, 30);

    [Theory]
    [InlineData(1, 1)]
    [InlineData(.66f, 1.77f)]
    [InlineData(2, 1)]
    public void AStandingPictureKnowsWhereItsFootIs(float pixelsPerUnit, float unitsPerPaper)
    {
        StandingDrawing post = new("post", pen => pen.Fill("-10,0! 30,0! 30,-120! -10,-120!", red)) { UnitsPerPaper = unitsPerPaper };
        using Atlas atlas = Baker.Bake("test", [post], pixelsPerUnit);
        Picture picture = atlas.Get("post");

        // The foot is the paper's point 0,0. The pivot is a share of the area counted from below,
        // while the sheet's rows count from above, hence the 1 - Y.
        Vector2 foot = new(
            picture.Area.X + picture.Pivot.X * picture.Area.Width,
            picture.Area.Y + (1 - picture.Pivot.Y) * picture.Area.Height
        );
        float scale = pixelsPerUnit * unitsPerPaper;
        // Both points lie just inside opposite corners of the post, 2 units from its sides and 4
        // from its ends, so a shifted foot or a wrong scale misses one of them.
        Assert.Equal(red, At(atlas, foot + new Vector2(-8, -4) * scale));
        Assert.Equal(red, At(atlas, foot + new Vector2(28, -116) * scale));
        // The lowest row must be empty, so the foot can't simply be taken as the lower edge of the
        // area.
        Assert.Equal(0, At(atlas, new(foot.X, picture.Area.Y + picture.Area.Height - 1)).Alpha);
        Assert.InRange(picture.Area.Height, 120 * scale, 135 * scale + 4);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.07f)]
    [InlineData(1.5f)]
    [InlineData(2)]
    public void ABoxHasSharpBordersAndOnlyPlainColourBetweenItsCuts(float scale)
    {
        BoxDrawing panel = BoxDrawing.Nine("panel", Edges.All(16), 5, (pen, box) =>
        {
            pen.Soft(Shapes.Box(box), Palette.Ink, .4f, 1.5f);
            pen.Fill(Shapes.Box(box, 4), Palette.Ink);
            pen.Fill(Shapes.Box(pen.Inner(box, 2.4f), 2), red);
        });
        using Atlas atlas = Baker.Bake("test", [panel], scale);
        Picture picture = atlas.Get("panel");
        PixelArea area = picture.Area;
        // The ink must fill whole pixels: 2.4 units become 2 pixels at scale 1, 3 at 1.07, 4 at
        // 1.5 and 5 at 2. The very next column must be pure red, with no mixed one between.
        int border = (int)MathF.Round(2.4f * scale),
            middle = area.Y + area.Height / 2;

        for (int x = 0; x < border; x++)
            Assert.Equal(Palette.Ink, At(atlas, new(area.X + x + .5f, middle)));
        Assert.Equal(red, At(atlas, new(area.X + border + .5f, middle)));
        Assert.InRange(At(atlas, new(area.X - 1.5f, middle)).Alpha, 1, 200); // the shadow stands over the box
        Assert.Equal((int)MathF.Round(16 * scale, MidpointRounding.AwayFromZero), picture.Cut.Left);
        // Between the cuts each column must equal the first one row by row, so that stretching the
        // middle sideways changes nothing. Rows may still differ from each other.
        for (int x = picture.Cut.Left; x < area.Width - picture.Cut.Right; x++)
        for (int y = 0; y < area.Height; y++)
            Assert.Equal(
                At(atlas, new(area.X + picture.Cut.Left + .5f, area.Y + y + .5f)),
                At(atlas, new(area.X + x + .5f, area.Y + y + .5f))
            );
    }

    [Fact]
    public void ColoursReachBeyondTheEdgeSoThatNoDarkHairShows()
    {
        StandingDrawing disc = new("disc", pen => pen.Dot(0, -30, 30, red));
        using Atlas atlas = Baker.Bake("test", [disc], 1);
        PixelArea area = atlas.Get("disc").Area;
        for (int y = area.Y; y < area.Y + area.Height; y++)
        for (int x = area.X + 1; x < area.X + area.Width - 1; x++)
        {
            // A pixel counts when it isn't opaque but a neighbour to its left or right is clearly
            // visible. Even at alpha 0 it must hold the disc's red, since smoothing between pixels
            // mixes in the colour of hidden ones. The loop leaves out the outer columns to keep
            // both neighbours inside the area.
            bool nearEdge =
                At(atlas, new(x, y)).Alpha < 255 && (At(atlas, new(x - 1, y)).Alpha > 100 || At(atlas, new(x + 1, y)).Alpha > 100);
            if (nearEdge)
                Assert.InRange(At(atlas, new(x, y)).Red, 190, 210);
        }
    }

    /// <summary>Objects on a land are drawn in the order of their lower edges, so trimming must not move the lower edge.</summary>
    [Fact]
    public void TrimmedPicturesLieWhereTheyWouldAndTakeNoRoomForWhatIsEmpty()
    {
        Artwork[] drawings =
        [
            new AreaDrawing("post", new(100, 100, 500, 400), pen => pen.Fill("200,150! 230,150! 230,300! 200,300!", red)),
            new AreaDrawing("nothing", new(100, 100, 500, 400), _ => { }),
        ];
        using Atlas whole = Baker.Bake("test", drawings, 1),
            trimmed = Baker.BakeTrimmed("test", drawings, 1);
        // Trimming must save more than three quarters of the sheet.
        Assert.True(trimmed.Sheet.Height * trimmed.Sheet.Width * 4 < whole.Sheet.Height * whole.Sheet.Width);
        foreach (Atlas atlas in (Atlas[])[whole, trimmed])
        {
            Picture post = atlas.Get("post");
            // This is the paper's point 0,0, which lies outside the drawn area, so the pivot may
            // exceed 1.
            Vector2 corner = new(post.Area.X + post.Pivot.X * post.Area.Width, post.Area.Y + (1 - post.Pivot.Y) * post.Area.Height);
            Assert.Equal(red, At(atlas, corner + new Vector2(201, 151)));
            Assert.Equal(red, At(atlas, corner + new Vector2(229, 299)));
            Assert.Equal(0, At(atlas, corner + new Vector2(229, 302)).Alpha);
            // The distance from the paper's origin down to the lower edge stays 400, though the
            // post ends at 300 and the other drawing is empty.
            Assert.All(atlas.Pictures, static picture => Assert.Equal(400, picture.Pivot.Y * picture.Area.Height, 2f));
        }
    }

    [Fact]
    public void FaultsNameTheDrawing()
    {
        // The text of the whole exception is searched, so the name may also stand in an inner one.
        // An empty standing drawing must fail, unlike the empty area drawing above.
        Assert.Contains(
            "'nothing'",
            Assert.ThrowsAny<Exception>(() => Baker.Bake("test", [new StandingDrawing("nothing", _ => { })], 1)).ToString()
        );
        Assert.Contains(
            "'giant'",
            Assert
                .ThrowsAny<Exception>(() => Baker.Bake("test", [new StandingDrawing("giant", pen => pen.Dot(0, 0, 900, red))], 1))
                .ToString()
        );
    }

    private static SKColor At(Atlas atlas, Vector2 pixel)
    {
        // The casts cut off fractions, so x + .5 and x read the same pixel. Rows are Stride bytes
        // apart, and the four bytes are taken as red, green, blue and alpha.
        ReadOnlySpan<byte> at = atlas.Sheet.Bytes[((int)pixel.Y * atlas.Sheet.Stride + (int)pixel.X * PixelSheet.BytesPerPixel)..];
        return new(at[0], at[1], at[2], at[3]);
    }
}
