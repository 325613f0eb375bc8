using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Drawing;

/// <summary>
/// A texture to which pictures are added one by one, when they are first drawn: of most sheets a scene shows a small part. It only grows
/// when the driver needs it, since a land's first frame brings hundreds of pictures and would leave a dozen textures behind that were too
/// small.
/// </summary>
/// <param name="cells">The sizes of all pictures that may be added.</param>
/// <param name="find">
/// Finds the sheet and the place on it from which a picture is copied. Asked when the picture is added and whenever the texture grows.
/// </param>
/// <param name="close">Called when the driver has got all pictures that were added.</param>
internal sealed class GrowingTexture<T>(
    Textures textures,
    IReadOnlyCollection<(int Width, int Height)> cells,
    Func<T, (PixelSheet Sheet, PixelArea Cell)> find,
    bool smooth,
    Action? close = null
) : IReleasable
{
    private const float Growth = 1.25f;
    private const float Usual = .25f; // of a sheet is shown
    private const int ManyPixels = 1_000_000;

    private readonly Packer packer = Packer.For(cells, Usual);
    private readonly List<(T Picture, PixelArea Place)> shown = [];
    private int filled; // so many of them are there

    /// <summary>The texture that holds the pictures; null before one has been added.</summary>
    public Texture? texture { get; private set; }

    public IEnumerable<T> pictures => shown.Select(static picture => picture.Picture);

    /// <returns>Where the picture lies on the texture from now on.</returns>
    public PixelArea Add(T picture)
    {
        texture ??= textures.Promise(packer.Width, smooth, Fill);
        PixelArea cell = find(picture).Cell,
            place = packer.Place(cell.Width, cell.Height);
        shown.Add((picture, place));
        return place;
    }

    public void Release()
    {
        texture?.Release();
        texture = null;
    }

    private void Fill()
    {
        if (filled == shown.Count)
            return;
        if (packer.Height > texture!.height)
        {
            int needed = packer.Height,
                roomForAll = cells.Sum(static cell => cell.Width * cell.Height) / packer.Width,
                more = (int)(texture.height * Growth);
            // The texture may always become an eighth higher than it has to be now: pictures leave gaps, so all of them need more room than
            // their areas add up to.
            textures.Enlarge(texture, Math.Clamp(more, needed, Math.Max(roomForAll, needed + needed / 8)));
            filled = 0;
        }
        int read = 0;
        HashSet<PixelSheet> opened = [];
        for (; filled < shown.Count; filled++)
        {
            (T picture, PixelArea place) = shown[filled];
            (PixelSheet sheet, PixelArea cell) = find(picture);
            Copy(sheet, cell, place);
            opened.Add(sheet);
            if ((read += sheet.Width * cell.Height) < ManyPixels)
                continue;
            // The opened sheets are forgotten again: otherwise a whole land, or all fighters of a battle, would be in the memory twice.
            foreach (PixelSheet one in opened)
                one.Forget();
            opened.Clear();
            read = 0;
        }
        close?.Invoke();
    }

    // Smooth reading looks one pixel beyond a picture. Where a sheet has room around it, nothing is there; a picture that fills its sheet
    // gets a frame.
    private void Copy(PixelSheet sheet, PixelArea cell, PixelArea place)
    {
        PixelArea around = cell.Grown(1);
        if (around.X < 0 || around.Y < 0 || around.X + around.Width > sheet.Width || around.Y + around.Height > sheet.Height)
        {
            textures.Frame(texture!, place);
            textures.Fill(texture!, place, sheet, cell);
        }
        else
            textures.Fill(texture!, place.Grown(1), sheet, around);
    }
}
