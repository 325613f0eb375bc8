/*
 * Keeps assets in memory by id and type, with at most one asset for each pair. An id leads to a
 * list, because the same path may be cached as several types, and FindAsset picks the entry of the
 * type asked for. CacheAsset and RemoveAsset both rely on that search and throw on a duplicate or
 * a missing entry.
 */
namespace Viruzurive.Core.Assets;

public interface IAssetsCache
{
    void CacheAsset<T>(string assetId, IAsset<T> asset)
        where T : class;
    IAsset<T>? FindAsset<T>(string assetId)
        where T : class;
    void RemoveAsset<T>(string assetId)
        where T : class;
}

public sealed class SimpleAssetsCache : ObjectUnderProfiler, IAssetsCache
{
    /// <summary>
    /// Ordinal comparison makes ids case-sensitive.
    /// </summary>
    private readonly Dictionary<string, List<object>> cachedAssets = new(StringComparer.Ordinal);

    public void CacheAsset<T>(string assetId, IAsset<T> asset)
        where T : class
    {
        if (asset is null)
            throw new ArgumentException("Cannot cache null asset.");
        if (assetId is null)
            throw new ArgumentException("Cannot cache asset with null id.");
        if (FindAsset<T>(assetId) is not null)
            throw new ArgumentException($"The asset with id {assetId} and type {typeof(T)} already cached.");
        if (!cachedAssets.TryGetValue(assetId, out List<object>? cached))
            cachedAssets[assetId] = cached = [];
        cached.Add(asset);
    }

    /// <summary>
    /// IAsset is invariant, so the type must match exactly: what was cached as
    /// IAsset&lt;AudioClip&gt; isn't found as IAsset&lt;object&gt;. A null id finds nothing here,
    /// while the other two methods throw on it.
    /// </summary>
    public IAsset<T>? FindAsset<T>(string assetId)
        where T : class =>
        assetId is not null && cachedAssets.TryGetValue(assetId, out List<object>? cached)
            ? cached.OfType<IAsset<T>>().FirstOrDefault()
            : null;

    public void RemoveAsset<T>(string assetId)
        where T : class
    {
        if (assetId is null)
            throw new ArgumentException("Cannot remove asset with null id.");
        IAsset<T> asset = FindAsset<T>(assetId)
            ?? throw new ArgumentException($"The asset with id {assetId} and type {typeof(T)} is not cached.");
        // Only this type's entry goes; the same id's assets of other types stay.
        cachedAssets[assetId].Remove(asset);
    }
}
