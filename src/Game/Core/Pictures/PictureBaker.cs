using Viruzurive.Art.Baking;

namespace Viruzurive.Game.Core.Pictures;

/// <summary>Draws pictures, or takes them from the cache of an earlier start.</summary>
public sealed class PictureBaker(string cacheFolder)
{
    public PictureCache cache { get; } = new(cacheFolder);
}
