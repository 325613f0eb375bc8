/*
 * Gives out the fire texture under the single path it knows. The first Load draws it, and later
 * ones share it for as long as it hasn't been released; after that the next Load draws it anew.
 * Each user hands his texture back through Unload.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Core.Pictures;

/// <summary>The fire that burning pictures are covered with. All of them share one texture.</summary>
public sealed class FlameTextures(Textures textures) : IResourceSource<Texture>
{
    private const string Path = "FlameTexture";

    private Texture? fire;

    public Texture? Load(string path)
    {
        if (path != Path)
            return null;
        // The field still holds the texture after its release, so a check for null alone would
        // hand out a dead one.
        if (fire is { isReleased: false })
            return fire.Share();
        using PixelSheet drawn = FirePattern.Draw();
        return fire = textures.Create(drawn, smooth: true, repeats: true);
    }

    public IReadOnlyList<Texture> LoadAll(string folder) => [];

    public void Unload(Texture resource) => resource.Release();
}
