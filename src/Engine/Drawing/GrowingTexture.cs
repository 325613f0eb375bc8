using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Drawing;

/// <summary>Pictures come to it one by one, when they are first drawn: of most sheets a scene shows a small part. It grows with them.</summary>
/// <param name="cells">How large all are that may come.</param>
/// <param name="find">Where a picture is taken from, now and whenever it grows.</param>
internal sealed class GrowingTexture<T>(Textures textures, IReadOnlyCollection<(int Width, int Height)> cells, Func<T, (PixelSheet Sheet, PixelArea Cell)> find, bool smooth) : IReleasable
{
    private const float Growth = 1.5f;
    private const float Usual = .25f;   // of a sheet is shown

    private readonly Packer packer = Packer.For(cells, Usual);
    private readonly List<(T Picture, PixelArea Place)> shown = [];

    /// <summary>None before something is drawn.</summary>
    public Texture? texture { get; private set; }

    public IEnumerable<T> pictures => shown.Select(static picture => picture.Picture);

    /// <returns>Where it lies from now on.</returns>
    public PixelArea Add(T picture)
    {
        (PixelSheet sheet, PixelArea cell) = find(picture);
        PixelArea place = packer.Place(cell.Width, cell.Height);
        if (texture is null || packer.Height > texture.height) Grow();
        textures.Fill(texture!, place, sheet, cell);
        shown.Add((picture, place));
        return place;
    }

    public void Release()
    {
        texture?.Release();
        texture = null;
    }

    // What is drawn already keeps its place, and the old texture lives until all that was drawn with it has gone to the driver.
    private void Grow()
    {
        Texture? old = texture;
        int roomForAll = cells.Sum(static cell => cell.Width * cell.Height) / packer.Width, more = (int)((old?.height ?? 0) * Growth);
        texture = textures.CreateEmpty(packer.Width, Math.Max(packer.Height, Math.Min(more, roomForAll)), smooth);
        foreach ((T picture, PixelArea place) in shown)
        {
            (PixelSheet sheet, PixelArea cell) = find(picture);
            textures.Fill(texture, place, sheet, cell);
        }
        old?.Release();
    }
}
