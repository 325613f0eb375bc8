using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>An atlas that the driver holds. Who uses its texture for longer than the atlas lives shares it.</summary>
public sealed class SpriteAtlas : IReleasable
{
    private readonly Dictionary<string, Sprite> sprites;

    /// <param name="smooth">For pictures that turn or grow. Others are sharper, and faster, without.</param>
    public SpriteAtlas(Textures textures, Atlas atlas, bool smooth = true)
    {
        name = atlas.Name;
        texture = textures.Create(atlas.Sheet, smooth);
        sprites = atlas.Pictures.ToDictionary(picture => picture.Name, picture => new Sprite(texture, picture), StringComparer.Ordinal);
    }

    public string name { get; }
    public Texture texture { get; private set; }
    public IReadOnlyCollection<Sprite> all => sprites.Values;

    public Sprite? Find(string picture) => sprites.GetValueOrDefault(picture);
    public Sprite Get(string picture) => Find(picture) ?? throw new KeyNotFoundException($"The atlas \"{name}\" has no picture \"{picture}\".");

    /// <summary>The same pictures, baked for another size of the screen.</summary>
    public void Replace(Textures textures, Atlas atlas, bool smooth = true)
    {
        Texture old = texture;
        texture = textures.Create(atlas.Sheet, smooth);
        foreach (Picture picture in atlas.Pictures)
            if (sprites.TryGetValue(picture.Name, out Sprite? sprite)) sprite.Replace(texture, picture);
            else sprites.Add(picture.Name, new(texture, picture));
        old.Release();
    }

    public void Release() => texture.Release();
}
