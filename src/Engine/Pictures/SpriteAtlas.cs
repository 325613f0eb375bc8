using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>
/// The pictures of a sheet, all on one texture. Each goes there when it is first drawn: of most sheets a scene shows a small part.
/// </summary>
public sealed class SpriteAtlas : IReleasable
{
    private const int LongUnseen = 100,
        LongForLarge = 20; // frames
    private const int ManyPixels = 1_000_000;

    private readonly Textures textures;
    private readonly bool smooth;
    private readonly Dictionary<string, Sprite> sprites;
    private Func<Atlas> open;
    private Atlas? sheet;
    private GrowingTexture<Sprite>? shown;
    private int framesUnseen;
    private bool isReleased;

    /// <param name="open">
    /// Opens the sheet. Called whenever pictures are wanted while it is closed; it must always hold the same ones.
    /// </param>
    /// <param name="smooth">
    /// Whether the texture is read smoothly, for pictures that turn or grow. Others are sharper, and faster, without.
    /// </param>
    public SpriteAtlas(Textures textures, Func<Atlas> open, bool smooth = true)
    {
        (this.textures, this.open, this.smooth) = (textures, open, smooth);
        sheet = open();
        name = sheet.Name;
        sprites = sheet.Pictures.ToDictionary(picture => picture.Name, picture => new Sprite(this, picture), StringComparer.Ordinal);
    }

    public string name { get; }
    public IReadOnlyCollection<Sprite> all => sprites.Values;

    /// <summary>The texture with the pictures; null before one is drawn.</summary>
    internal Texture? Texture => shown?.texture;

    public Sprite? Find(string picture) => sprites.GetValueOrDefault(picture);

    public Sprite Get(string picture) =>
        Find(picture) ?? throw new KeyNotFoundException($"The atlas \"{name}\" has no picture \"{picture}\".");

    /// <summary>
    /// Called when a frame's pictures are complete. Closes the sheet, which takes memory while it is open, and takes a texture that nobody
    /// has seen for long out of the driver's memory, large ones first. It comes back when one of its pictures is drawn.
    /// </summary>
    public void Close()
    {
        CloseSheet();
        framesUnseen++;
        if (Texture is not { } texture || framesUnseen < (texture.width * texture.height < ManyPixels ? LongUnseen : LongForLarge))
            return;
        Leave();
    }

    /// <summary>Takes the texture out of the driver's memory. It comes back when one of its pictures is drawn.</summary>
    internal void Leave()
    {
        if (shown is null)
            return;
        foreach (Sprite sprite in shown.pictures)
            sprite.Hide();
        StartAnew();
    }

    /// <summary>Takes the same pictures, baked for another size of the screen.</summary>
    public void Replace(Func<Atlas> newOpen)
    {
        Close();
        open = newOpen;
        sheet = open();
        StartAnew();
        textures.Rebakes++;
        foreach (Picture picture in sheet.Pictures)
            if (sprites.TryGetValue(picture.Name, out Sprite? sprite))
                sprite.Replace(picture);
            else
                sprites.Add(picture.Name, new(this, picture));
    }

    public void Release()
    {
        Close();
        shown?.Release();
        isReleased = true;
    }

    /// <summary>Notes that one of the pictures is drawn in this frame.</summary>
    internal void Draw() => framesUnseen = 0;

    /// <returns>Where the picture lies on the texture.</returns>
    internal PixelArea Show(Sprite sprite)
    {
        ObjectDisposedException.ThrowIf(isReleased, this);
        sheet ??= open();
        shown ??= new(
            textures,
            [.. sheet.Pictures.Select(static picture => (picture.Cell.Width, picture.Cell.Height))],
            Find,
            smooth,
            CloseSheet
        );
        return shown.Add(sprite);
    }

    private void CloseSheet()
    {
        sheet?.Dispose();
        sheet = null;
    }

    private (PixelSheet, PixelArea) Find(Sprite sprite)
    {
        sheet ??= open();
        return (sheet.Sheet, sheet.Get(sprite.name).Cell);
    }

    private void StartAnew()
    {
        shown?.Release();
        shown = null;
    }
}
