/*
 * Shows coloured squares, fog and cameras on a stage of 200 by 100 pixels and compares single
 * pixels. The camera sees ten units of height, so a unit is ten pixels and the world's origin lies
 * at pixel (100, 50). Middle takes a step of the stage before it reads, so each use draws a new
 * frame with all changes made since the last, while At only reads what is already there.
 */
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Tests.Engine.Drawing;

namespace Viruzurive.Tests.Engine.Pictures;

public sealed class WorldRendererTests : IDisposable
{
    private readonly Stage stage = new(200, 100);
    private readonly SpriteAtlas squares;
    private readonly Sprite square;
    private readonly Camera camera;

    public WorldRendererTests()
    {
        squares = new(stage.machine.batch.textures, static () => Bake("wwww"), smooth: false);
        square = squares.Get("square");
        camera = new SceneObject("camera").Add<Camera>();
        camera.orthographicSize = 5;
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Layer_order_and_age_decide_who_lies_on_top()
    {
        stage.world.renderers.layers.Add("high");
        Show("red", new(1, 0, 0, 1), 5);
        Show("green", new(0, 1, 0, 1), 5);
        SpriteRenderer blue = Show("blue", new(0, 0, 1, 1), -3);
        // Red and green share the order 5, so the younger one, green, lies on top; blue lies below
        // both at -3.
        Assert.Equal((0, 255, 0), Middle());
        blue.sortingOrder = 6;
        Assert.Equal((0, 0, 255), Middle());
        blue.sortingOrder = -3;
        Assert.Equal((0, 255, 0), Middle());
        blue.sortingLayer = "high";
        // The order is still -3, so the layer counts before the order.
        Assert.Equal((0, 0, 255), Middle());
    }

    [Fact]
    public void Places_in_the_world_are_found_again_on_the_screen()
    {
        camera.transform.position = new(100, 50, 0);
        Show("red", new(1, 0, 0, 1), 0).transform.position = new(104, 52, 0);
        stage.Step();
        Vector2 pixel = camera.WorldToScreen(new(104, 52));
        Assert.Equal(new Vector2(140, 70), pixel);
        Assert.Equal(new Vector2(104, 52), camera.ScreenToWorld(pixel));
        Assert.Equal((255, 0, 0), At((int)pixel.X, (int)pixel.Y));
        // The mirrored height must be black, or a picture drawn upside down would go unnoticed.
        Assert.Equal((0, 0, 0), At((int)pixel.X, 100 - (int)pixel.Y));
    }

    [Fact]
    public void What_is_tidied_away_is_not_missed()
    {
        Show("red", new(1, 0, 0, 1), 0);
        Assert.Equal((255, 0, 0), Middle());
        stage.machine.Tidy(isElsewhere: true);
        // What Tidy has freed must be brought back by the next frame on its own.
        Assert.Equal((255, 0, 0), Middle());
    }

    /// <summary>The second camera must cover the first one's picture, or the same objects would show twice, at two sizes.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 255)]
    public void A_second_camera_hides_the_first_ones_picture_unless_its_own_ground_is_clear(float opacity, int red)
    {
        Show("red", new(1, 0, 0, 1), 0);
        Camera second = new SceneObject("second").Add(new Camera { depth = 1, backgroundColor = new(0, 0, 0, opacity) });
        // Nothing stands at x = 1000, so the second camera adds only its ground: opaque black
        // hides the red square, a clear one leaves it.
        second.transform.position = new(1000, 0, 0);
        Assert.Equal((red, 0, 0), Middle());
    }

    [Fact]
    public void What_stands_is_kept_and_still_follows_its_changes()
    {
        SpriteRenderer ground = Show("ground", new(1, 0, 0, 1), -10);
        ground.stands = true;
        // Several frames without a change give the renderer the chance to keep the picture and
        // draw from what it kept.
        for (int i = 0; i < 4; i++)
            Assert.Equal((255, 0, 0), Middle());
        ground.color = new(0, 1, 0, 1);
        Assert.Equal((0, 255, 0), Middle());
        // The first frame after the change has to paint anew; the second shows that the new
        // picture, not the old one, is kept.
        Assert.Equal((0, 255, 0), Middle());
        ground.color = Vector4.One;
        Assert.Equal((255, 255, 255), Middle());
        squares.Replace(static () => Bake("bbbb"));
        // The renderer still holds the sprite fetched before the exchange, which must now show the
        // new atlas. White leaves the picture's colours as they are, so blue comes through.
        Assert.Equal((0, 0, 255), Middle());
        camera.transform.position = new(50, 0, 0);
        Assert.Equal((0, 0, 0), Middle());
    }

    [Fact]
    public void Fog_covers_all_but_its_holes()
    {
        // Fifty units cover the whole view of 20 by 10, so red shows wherever the fog is open.
        Show("ground", new(1, 0, 0, 1), 0).transform.localScale = new(50, 50, 1);
        FogRenderer fog = new SceneObject("fog").Add<FogRenderer>();
        (fog.sortingOrder, fog.color) = (5, new(0, 0, 1, 1));
        Assert.Equal((0, 0, 255), Middle());
        FogHole hole = new SceneObject("hole", fog.transform).Add<FogHole>();
        hole.bites = [new(default, .5f)];
        Assert.Equal((255, 0, 0), Middle());
        // Pixel (100, 70) is two units above the hole's middle, well outside a bite of half a
        // unit.
        Assert.Equal((0, 0, 255), At(100, 70));
        camera.transform.position = new(0, 2, 0);
        Assert.Equal((0, 0, 255), Middle());
        // The camera rose by two units, so the hole sinks by 20 pixels, from 50 to 30.
        Assert.Equal((255, 0, 0), At(100, 30));
        hole.sceneObject.active = false;
        camera.transform.position = default;
        Assert.Equal((0, 0, 255), Middle());
        stage.Run(11); // still for so long, it keeps only what is seen
        Assert.Equal((0, 0, 255), Middle());
        hole.sceneObject.active = true;
        // The hole opens again after the long rest, so whatever the fog gave up meanwhile must be
        // made anew.
        Assert.Equal(((255, 0, 0), (0, 0, 255)), (Middle(), At(100, 70)));
    }

    /// <summary>
    /// Four equal rows make a picture of 4 by 4 pixels. At four pixels to a unit it is one unit
    /// wide, ten pixels on the screen, with its pivot in the middle.
    /// </summary>
    private static Atlas Bake(string row) =>
        new("squares", Sheets.Of(row, row, row, row), [new("square", new(0, 0, 4, 4), new(.5f, .5f), 4)]);

    private SpriteRenderer Show(string name, Vector4 colour, int order)
    {
        SpriteRenderer renderer = new SceneObject(name).Add<SpriteRenderer>();
        renderer.sprite = square;
        (renderer.color, renderer.sortingOrder) = (colour, order);
        return renderer;
    }

    private (int Red, int Green, int Blue) Middle()
    {
        stage.Step();
        return At(100, 50);
    }

    private (int, int, int) At(int x, int y)
    {
        using PixelSheet seen = stage.Read();
        // Rows are stored from the top while y counts from the bottom, so y = 0 is row 99.
        ReadOnlySpan<byte> pixel = seen.Bytes[((99 - y) * seen.Stride + x * 4)..];
        return (pixel[0], pixel[1], pixel[2]);
    }
}
