/*
 * Checks that an atlas brings its sprites into a driver texture only when they are drawn, and that
 * this texture can grow and start again without mixing up pictures. The source is a sheet of 300
 * squares, a hundred for each colour, made by Open, which counts how often it is asked. The local
 * Draw paints sprites by name in three columns, one for each colour, so a sprite taken from the
 * wrong place in the texture shows as a wrong colour.
 */
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Screens;
using Viruzurive.Tests.Engine.Drawing;

namespace Viruzurive.Tests.Engine.Pictures;

public sealed class SpriteAtlasTests : IDisposable
{
    private const int Side = 40;

    private readonly Screen screen = Screen.OpenOffscreen(3 * Side, Side);
    private readonly Batch batch;
    private int opened;

    public SpriteAtlasTests()
    {
        batch = new(screen);
    }

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Pictures_come_to_the_driver_as_they_are_drawn_and_stay_themselves_while_it_makes_room()
    {
        SpriteAtlas atlas = new(batch.textures, Open, smooth: false);
        int before = batch.textures.count;
        Assert.Equal(new(Side), atlas.Get("r0").size);
        // Asking for a sprite and its size must not create a texture yet.
        Assert.Equal(before, batch.textures.count);

        Draw("r0", "g0", "b0");
        int least = atlas.Get("r0").texture.height;
        atlas.Close();
        // When the texture gets too small in the middle of a frame, the first half of the frame must be drawn before it grows.
        Draw(["r0", .. from letter in "rgb" from i in Enumerable.Range(0, 100) select $"{letter}{i}", "g0", "b0"]);
        Assert.True(atlas.Get("r0").texture.height > least);
        Assert.Equal(before + 1, batch.textures.count);
        // After Close, drawing new sprites had to open the source a second time.
        Assert.Equal(2, opened);

        atlas.Replace(Open);
        Draw("r99", "g99", "b99");
        // A replaced source starts over with a texture for three squares instead of keeping the
        // grown one.
        Assert.Equal(least, atlas.Get("r99").texture.height);

        // Draws the sprites on top of each other, at one place for each colour.
        void Draw(params string[] names)
        {
            batch.Begin(Tint.Black);
            foreach (string name in names)
            {
                Sprite sprite = atlas.Get(name);
                batch.Draw(
                    sprite.texture,
                    sprite.picture,
                    new Rectangle("rgb".IndexOf(name[0], StringComparison.Ordinal) * Side, 0, Side, Side),
                    Matrix3x2.Identity,
                    Look.Plain
                );
            }
            Assert.Equal(before + 1, batch.textures.count); // hundreds that come at once leave no textures behind that were too small
            using Seen seen = new(screen, batch);
            // The last sprite drawn in a column is the one seen. In the long run g0 and b0 come
            // again at the end, after the texture has grown.
            Assert.Equal(["FF0000", "00FF00", "0000FF"], from i in Enumerable.Range(0, 3) select seen[i * Side + Side / 2, Side / 2]);
        }
    }

    private Atlas Open()
    {
        opened++;
        // The sheet is 4000 by 120 pixels. Its rows run from the top, and so do the places of the
        // pictures, so red lies at y = 0.
        string[] rows = [.. from letter in "rgb" from row in Enumerable.Range(0, Side) select new string(letter, Side * 100)];
        return new(
            "colours",
            Sheets.Of(rows),
            from letter in Enumerable.Range(0, 3)
            from i in Enumerable.Range(0, 100)
            select new Picture($"{"rgb"[letter]}{i}", new(i * Side, letter * Side, Side, Side), default, 1)
        );
    }
}
