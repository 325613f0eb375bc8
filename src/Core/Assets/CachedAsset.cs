/*
 * Counts the handles given out for one loaded asset and drops it from the cache with the last of
 * them. The constructor enters the object under the inner asset's path, CreateRef hands out the
 * same object again, and Release counts down.
 */
namespace Viruzurive.Core.Assets;

/// <summary>An asset that is released with the last of its handles.</summary>
public sealed class CachedAsset<T> : IAsset<T>
    where T : class
{
    private readonly IAssetsCache cache;
    private readonly IAsset<T> cachedAsset;

    public CachedAsset(IAssetsCache cache, IAsset<T> cachedAsset)
    {
        (this.cache, this.cachedAsset) = (cache, cachedAsset);
        cache.CacheAsset(cachedAsset.resourcePath, this);
    }

    public int refsTotal { get; private set; }
    public T? asset => cachedAsset.asset;
    public string resourcePath => cachedAsset.resourcePath;

    public IAsset<T> CreateRef()
    {
        refsTotal++;
        return this;
    }

    public void Release()
    {
        // With two CreateRef calls behind it, the first Release leaves 1 and returns; the second
        // reaches 0, so the cache entry goes before the inner asset is released.
        if (--refsTotal > 0)
            return;
        cache.RemoveAsset<T>(resourcePath);
        cachedAsset.Release();
    }
}
