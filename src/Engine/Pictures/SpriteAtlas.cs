using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Pictures;

/// <summary>An atlas that the driver holds. Whoever uses it longer than its maker shares the texture.</summary>
public sealed class SpriteAtlas : IReleasable
{
    private readonly Dictionary<string, Sprite> sprites;

    public SpriteAtlas(Textures textures, Atlas atlas, bool smooth = true)
    {
        name = atlas.Name;
        texture = textures.Create(atlas.Sheet, smooth);
        sprites = atlas.Pictures.ToDictionary(picture => picture.Name, picture => new Sprite(texture, picture), StringComparer.Ordinal);
    }

    public string name { get; }
    public Texture texture { get; }
    public IReadOnlyCollection<Sprite> all => sprites.Values;

    public Sprite? Find(string picture) => sprites.GetValueOrDefault(picture);
    public Sprite Get(string picture) => Find(picture) ?? throw new KeyNotFoundException($"The atlas \"{name}\" has no picture \"{picture}\".");

    public void Release() => texture.Release();
}
