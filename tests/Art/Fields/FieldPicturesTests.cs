using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Fields;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tests.Art.Fields;

public sealed class FieldPicturesTests
{
    private const float Scale = .3f;

    /// <summary>
    /// A battle places the land's picture by its pivot. If the pivot were wrong, fighters would wade through a stream that belongs to
    /// another cell.
    /// </summary>
    [Fact]
    public void EveryCellLiesWhereTheBattleLooksForIt()
    {
        FieldMap map = Read(
            """
            ---....
            ---~...
            ...~...
            ...~~~~
            .......
            .~~~...
            .~~~~..
            ...~~..
            .......
            """
        );
        using Atlas atlas = FieldPictures.BakeGround("plain", map, Scale);
        Picture ground = atlas.Get("ground");
        for (int x = 0; x < map.Columns; x++)
        for (int y = 0; y < map.Rows; y++)
        {
            // A step along the columns leads to the lower right, one along the rows to the upper right.
            Vector2 place = new Vector2(143 * (x + y), 93 * (x - y)) * ground.PixelsPerUnit;
            SKColor colour = At(
                atlas.Sheet,
                new Vector2(ground.Pivot.X * ground.Area.Width, (1 - ground.Pivot.Y) * ground.Area.Height) + place
            );
            string where = $"{x}, {y}: {colour}";
            if (!map[x, y].IsLand)
                Assert.True(x > 0 || colour.Alpha == 0, where); // blades of the coast may reach into the next cell
            else
                Assert.True(colour.Alpha == 255 && colour.Blue > colour.Red == map[x, y].IsWater, where);
        }
    }

    /// <summary>
    /// Draws random maps. They have islands, lakes, holes, single cells and cells that touch at a corner, and also cases that nobody would
    /// think of.
    /// </summary>
    [Theory]
    [InlineData("plain", 1, 1)]
    [InlineData("desert", 5, 14)]
    [InlineData("pass", 13, 6)]
    [InlineData("embers", 26, 26)]
    public void AnyMapHasAPicture(string land, int columns, int rows)
    {
        Random chance = new(columns);
        string[] things = [.. FieldPictures.ThingsOf(land).Select(thing => thing.Name)];
        FieldMap map = new(columns, rows);
        for (int x = 0; x < columns; x++)
        for (int y = 0; y < rows; y++)
            map[x, y] = new(
                x + y == 0 || chance.Next(5) > 0,
                chance.Next(4) == 0,
                chance.Next(2) == 0,
                chance.Next(6) == 0 ? things[chance.Next(things.Length)] : null
            );
        using Atlas ground = FieldPictures.BakeGround(land, map, Scale);
        Assert.InRange(ground.Sheet.Bytes.Length / PixelSheet.BytesPerPixel, 1000, 9_000_000);
    }

    [Fact]
    public void EveryLandDrawsAllThatItNames()
    {
        foreach (string land in FieldPictures.Lands)
        {
            using Atlas standing = Baker.Bake(land, [.. FieldPictures.Standing(land), .. FieldPictures.Effects], Scale);
            foreach ((string name, _, _) in FieldPictures.ThingsOf(land))
                Assert.NotNull(standing.Find($"thing/{name}"));
        }
    }

    /// <summary>Waves are drawn along the shores, so every lake and every island in it needs one.</summary>
    [Fact]
    public void LakesAndTheirIslandsHaveShores()
    {
        FieldMap map = Read(
            """
            .~~~~~...
            .~~~~~.~~
            .~~.~~.~~
            .~~~~~...
            .~~~~~.~~
            """
        );
        IReadOnlyList<Vector2[]> shores = FieldPictures.ShoresOf(map);
        Assert.Equal(3, shores.Count);
        Vector2 island = new(143 * (3 + 2), 93 * (2 - 3));
        Assert.Single(shores, shore => shore.All(at => Vector2.Distance(at, island) < 230));
    }

    [Fact]
    public void AStreamIsOneLineFromTheHillsToItsFall()
    {
        FieldMap map = Read(
            """
            .~...
            .~~..
            ..~~~
            .....
            """
        );
        Vector2[] stream = Assert.Single(FieldPictures.StreamsOf(map));
        Assert.All(stream.Zip(stream.Skip(1)), step => Assert.InRange(Vector2.Distance(step.First, step.Second), .1f, 160));
        foreach ((int x, int y) in ((int, int)[])[(1, 3), (1, 2), (2, 2), (2, 1), (3, 1), (4, 1)])
            Assert.Contains(stream, at => Vector2.Distance(at, new(143 * (x + y), 93 * (y - x))) < 60);
        Assert.True(stream[0].Y > stream[^1].Y);
    }

    private static FieldMap Read(string text)
    {
        string[] rows = text.ReplaceLineEndings("\n").Split('\n');
        FieldMap map = new(rows[0].Length, rows.Length);
        for (int x = 0; x < map.Columns; x++)
        for (int y = 0; y < map.Rows; y++)
            map[x, y] = new(rows[^(y + 1)][x] != '-', rows[^(y + 1)][x] == '~');
        return map;
    }

    private static SKColor At(PixelSheet sheet, Vector2 pixel)
    {
        ReadOnlySpan<byte> at = sheet.Bytes[((int)pixel.Y * sheet.Stride + (int)pixel.X * PixelSheet.BytesPerPixel)..];
        return new(at[0], at[1], at[2], at[3]);
    }
}
