using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>
/// The pictures of a sheet, all on one texture. Each goes there when it is first drawn: of most sheets a scene shows a small part.
/// </summary>
public sealed class SpriteAtlas : IReleasable
{
    private const float Growth = 1.25f;
    private const float Usual = .25f;   // of a sheet is shown
    private const int LongUnseen = 100; // frames

    private readonly Textures textures;
    private readonly bool smooth;
    private readonly Dictionary<string, Sprite> sprites;
    private readonly List<Sprite> shown = [];
    private Func<Atlas> open;
    private Atlas? sheet;
    private Packer? packer;
    private int framesUnseen;
    private bool isReleased;

    /// <param name="open">Called whenever pictures are wanted and the sheet is not open. It must always hold the same ones.</param>
    /// <param name="smooth">For pictures that turn or grow. Others are sharper, and faster, without.</param>
    public SpriteAtlas(Textures textures, Func<Atlas> open, bool smooth = true)
    {
        (this.textures, this.open, this.smooth) = (textures, open, smooth);
        sheet = open();
        name = sheet.Name;
        sprites = sheet.Pictures.ToDictionary(picture => picture.Name, picture => new Sprite(this, picture), StringComparer.Ordinal);
    }

    public string name { get; }
    public IReadOnlyCollection<Sprite> all => sprites.Values;

    /// <summary>None before something is drawn.</summary>
    internal Texture? Texture { get; private set; }

    public Sprite? Find(string picture) => sprites.GetValueOrDefault(picture);
    public Sprite Get(string picture) => Find(picture) ?? throw new KeyNotFoundException($"The atlas \"{name}\" has no picture \"{picture}\".");

    /// <summary>
    /// A frame's pictures are complete. The sheet takes memory while it is open, and a texture that nobody has seen for long leaves the driver's,
    /// though many may hold its pictures: it comes back when one of them is drawn.
    /// </summary>
    public void Close()
    {
        sheet?.Dispose();
        sheet = null;
        if (++framesUnseen < LongUnseen || Texture is null) return;
        StartAnew();
        foreach (Sprite sprite in shown) sprite.Hide();
        shown.Clear();
    }

    /// <summary>The same pictures, baked for another size of the screen.</summary>
    public void Replace(Func<Atlas> newOpen)
    {
        Close();
        open = newOpen;
        sheet = open();
        StartAnew();
        shown.Clear();
        foreach (Picture picture in sheet.Pictures)
            if (sprites.TryGetValue(picture.Name, out Sprite? sprite)) sprite.Replace(picture);
            else sprites.Add(picture.Name, new(this, picture));
    }

    public void Release()
    {
        Close();
        Texture?.Release();
        isReleased = true;
    }

    /// <summary>One of its pictures is drawn in this frame.</summary>
    internal void Draw() => framesUnseen = 0;

    /// <returns>Where it lies on the texture.</returns>
    internal PixelArea Show(Sprite sprite)
    {
        ObjectDisposedException.ThrowIf(isReleased, this);
        sheet ??= open();
        packer ??= Packer.For([.. sheet.Pictures.Select(picture => (picture.Cell.Width, picture.Cell.Height))], Usual);
        PixelArea cell = sheet.Get(sprite.name).Cell, place = packer.Place(cell.Width, cell.Height);
        if (Texture is null || packer.Height > Texture.height) Grow();
        textures.Fill(Texture!, place, sheet.Sheet, cell);
        shown.Add(sprite);
        return place;
    }

    private void StartAnew()
    {
        packer = null;
        Texture?.Release();
        Texture = null;
    }

    // What is drawn already keeps its place, and the old texture lives until all that was drawn with it has gone to the driver.
    private void Grow()
    {
        Texture? old = Texture;
        PixelSheet pixels = sheet!.Sheet;
        int roomForAll = pixels.Width * pixels.Height / packer!.Width, more = (int)((old?.height ?? 0) * Growth);
        Texture = textures.CreateEmpty(packer.Width, Math.Max(packer.Height, Math.Min(more, roomForAll)), smooth);
        foreach (Sprite sprite in shown) textures.Fill(Texture, sprite.area, pixels, sheet.Get(sprite.name).Cell);
        old?.Release();
    }
}
