/*
 * Draws shapes through a batch onto an offscreen screen of 20 by 10 pixels and compares single
 * pixels with colours worked out by hand. Layers and fading groups are painted first, between
 * their own begin and end, and drawn into a frame that is begun afterwards. Creating a Seen
 * flushes the batch, so it must come after the last drawing and before any pixel or draw call
 * count is checked.
 */
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Tests.Engine.Drawing;

public sealed class LayerTests : IDisposable
{
    private static readonly Tint green = Tint.Parse("#00FF00");

    private readonly Screen screen = Screen.OpenOffscreen(20, 10);
    private readonly Batch batch;

    public LayerTests() => batch = new(screen);

    public void Dispose() => screen.Dispose();

    [Fact]
    public void A_cover_shows_what_lies_below_its_holes()
    {
        Layer cover = new(batch);
        cover.Begin(Tint.Black);
        batch.blend = Blend.Erase;
        batch.Fill(new(2, 3, 4, 4), Tint.White);
        batch.Fill(new(4, 3, 4, 4), Tint.White.Faded(.5f));
        batch.blend = Blend.Normal;
        cover.End();

        batch.Begin(green);
        cover.Draw(Tint.White.Faded(.8f));

        using Seen seen = new(screen, batch);
        // At .8 the black cover lets a fifth of the green through, 255 * .2 = 51 = 33 in hex.
        // Where half was erased it covers .5 * .8 = .4, which leaves 153 = 99. The full hole also
        // wins at x = 5, where both fills overlap.
        Assert.Equal(("003300", "00FF00", "00FF00", "009900"), (seen[1, 4], seen[2, 4], seen[5, 4], seen[7, 4]));
        Assert.Equal(("003300", "00FF00", "003300"), (seen[2, 2], seen[2, 3], seen[2, 7]));
        Assert.False(cover.needsPaint);
        screen.Resize(30, 10);
        Assert.True(cover.needsPaint);
    }

    [Fact]
    public void Groups_fade_as_one_picture()
    {
        FadingGroups groups = new(batch);
        List<(FadingGroup Group, Rectangle Place)> painted = [];
        groups.Begin();
        // These groups need more room than a single sheet has.
        foreach (Rectangle place in new Rectangle[] { new(2.5f, 1, 6, 4), new(12, 4, 8, 6), new(-3, 0, 30, 10) })
        {
            painted.Add((groups.Add(place), place));
            batch.Fill(place, green);
            batch.Fill(place, Tint.Parse("#0000FF"));
        }
        groups.End();
        foreach ((FadingGroup group, Rectangle place) in painted)
        {
            batch.Begin(Tint.Black);
            group.Draw(batch, Tint.White.Faded(.5f));
            using Seen seen = new(screen, batch);
            Vector2 middle = Vector2.Clamp(place.Middle, Vector2.Zero, new(19, 9));
            // Blue alone at half strength gives 80. If each fill faded by itself, the green below
            // would show through as well.
            Assert.Equal("000080", seen[(int)middle.X, (int)middle.Y]);
            // The third group starts at -3, so it has no pixel to its left on the screen.
            if (place.Left > 0)
                Assert.Equal("000000", seen[(int)place.Left - 1, (int)middle.Y]);
        }
    }

    [Fact]
    public void A_group_larger_than_all_sheets_of_the_last_frame_is_whole()
    {
        FadingGroups groups = new(batch);
        groups.Begin();
        for (int i = 0; i < 2; i++)
            groups.Add(new(0, 0, 20, 5)); // each fills a sheet
        groups.End();
        groups.Begin();
        FadingGroup large = groups.Add(new(0, 0, 20, 10));
        // Only six of the ten rows are filled; the rest must stay empty, whatever the two groups
        // of the frame before left there.
        batch.Fill(new(0, 0, 20, 6), green);
        groups.End();
        batch.Begin(Tint.Black);
        large.Draw(batch, Tint.White);
        using Seen seen = new(screen, batch);
        Assert.Equal(("00FF00", "000000"), (seen[10, 5], seen[10, 8]));
    }

    [Fact]
    public void Meshes_share_a_draw_call_whatever_their_colours()
    {
        Mesh mesh = new([new(new(0, 0), Tint.White), new(new(0, 8), Tint.White), new(new(8, 0), Tint.White.Faded(0))]);
        batch.Begin(Tint.Black);
        batch.Draw(mesh, Matrix3x2.Identity, green);
        batch.Draw(mesh, Matrix3x2.CreateScale(1, -1) * Matrix3x2.CreateTranslation(10, 10), Tint.Parse("#FF0000"));
        batch.clip = new(0, 9, 20, 1);
        batch.Draw(mesh, Matrix3x2.CreateScale(1, -1) * Matrix3x2.CreateTranslation(0, 10), green);

        using Seen seen = new(screen, batch);
        // The mesh fades from 1 at x = 0 to 0 at x = 8. The middle of the first pixel lies at .5,
        // so its strength is 1 - .5 / 8 = .9375, which makes 239 = EF.
        Assert.Equal(("00EF00", "000000", "EF0000", "000000"), (seen[0, 0], seen[5, 7], seen[10, 9], seen[15, 2]));
        Assert.Equal(("00EF00", "000000"), (seen[0, 9], seen[0, 8]));
        // Neither the colours, the mirroring nor the clip may split the batch.
        Assert.Equal(1, batch.drawCalls);
    }
}
