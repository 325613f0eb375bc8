using Viruzurive.Common.Figures;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Figures;

/// <summary>
/// The fighters' pictures that the driver holds. Each piece is added when it is first drawn. All share one texture, so that a whole battle
/// is one draw call.
/// </summary>
public sealed class FigureCast : IReleasable
{
    private readonly Textures textures;
    private readonly Dictionary<PieceArea, PixelArea> places = [];
    private GrowingTexture<PieceArea> shown = null!;

    public FigureCast(Textures textures, FigureAtlas atlas)
    {
        this.textures = textures;
        Take(atlas);
    }

    /// <summary>The drawings of all fighters. Replaced by another atlas whenever they are drawn anew.</summary>
    internal FigureAtlas atlas { get; private set; } = null!;

    /// <summary>Takes the same fighters, drawn for another size of the screen.</summary>
    public void Replace(FigureAtlas drawn)
    {
        shown.Release();
        places.Clear();
        Take(drawn);
    }

    public FigureLook? Find(string fighter, FigureSide side) => atlas.Find(fighter, side);

    public FigureLook Get(string fighter, FigureSide side) => atlas.Get(fighter, side);

    /// <summary>Called when a frame's pieces are complete: frees the memory of the drawn sheets until another piece is wanted.</summary>
    public void Close() => atlas.Dispose();

    /// <param name="share">The point to look at, from the piece's lower left corner, as a share of its size.</param>
    internal bool IsDrawnAt(in PieceArea piece, Vector2 share)
    {
        const int Opacity = 3,
            Seen = 128;
        PixelArea area = piece.Area;
        int x = Math.Clamp((int)(share.X * area.Width), 0, area.Width - 1),
            down = Math.Clamp((int)((1 - share.Y) * area.Height), 0, area.Height - 1);
        PixelSheet sheet = atlas.Open(piece.Sheet);
        return sheet.Bytes[(area.Y + down) * sheet.Stride + (area.X + x) * PixelSheet.BytesPerPixel + Opacity] >= Seen;
    }

    public void Release()
    {
        Close();
        shown.Release();
    }

    internal void Draw(Batch batch, in PieceArea piece, in Corners to, in Look look)
    {
        if (!places.TryGetValue(piece, out PixelArea place))
            places.Add(piece, place = shown.Add(piece));
        batch.Draw(shown.texture!, place, to, look);
    }

    private void Take(FigureAtlas drawn)
    {
        atlas = drawn;
        shown = new(
            textures,
            [.. drawn.Pictures.Select(static picture => (picture.Area.Width, picture.Area.Height))],
            piece => (drawn.Open(piece.Sheet), piece.Area),
            smooth: true
        );
    }
}
