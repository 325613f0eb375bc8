using Viruzurive.Art.Baking;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Game.Core.Pictures;

/// <summary>Draws pictures, or takes them from the cache of an earlier start.</summary>
public sealed class PictureBaker(string cacheFolder)
{
    public PictureCache cache { get; } = new(cacheFolder);

    /// <summary>A list that never changes within a build. It isn't even made when its pictures are there.</summary>
    public Atlas GetWhole(string name, Func<IReadOnlyCollection<Artwork>> list, float pixelsPerUnit) =>
        cache.Get(name, FormattableString.Invariant($"{pixelsPerUnit}"), () => Baker.Bake(name, list(), pixelsPerUnit));
}
