/*
 * Puts a cache in front of another loader, so that a path already held as the same type isn't
 * loaded again. Run looks in the cache first and otherwise runs the inner loader's operation,
 * wrapping its result in a CachedAsset that enters itself in the cache. SendAssetThrough then
 * counts one reference for each consumer it serves.
 */
namespace Viruzurive.Core.Assets;

/// <summary>Keeps assets from another loader in memory as long as somebody holds them.</summary>
public sealed class CachedAssetsLoader(IAssetsCache cache, IAssetsLoader assetsLoader) : ObjectUnderProfiler, IAssetsLoader
{
    public IAssetLoadingOperation<T> LoadAssetAt<T>(string assetPath)
        where T : class => new CachedAssetLoadingOperation<T>(assetPath, assetsLoader, cache);

    /// <summary>
    /// Goes straight to the inner loader: these assets are neither looked up in the cache nor
    /// entered there.
    /// </summary>
    public IAsset<T>[]? LoadAllAssetsAt<T>(string path)
        where T : class => assetsLoader.LoadAllAssetsAt<T>(path);

    private sealed class CachedAssetLoadingOperation<T>(string resourcePath, IAssetsLoader assetsLoader, IAssetsCache cache)
        : IAssetLoadingOperation<T>
        where T : class
    {
        private CachedAsset<T>? asset;
        private IAssetLoadingOperation<T>? operation;

        /// <summary>
        /// Without an inner operation this is 1: before Run, after a cache hit, and once a load has
        /// been handed on.
        /// </summary>
        public float progress => operation?.progress ?? 1;

        public void Run(Action<IAssetLoadingOperation<T>> loadedCallback)
        {
            if (cache.FindAsset<T>(resourcePath) is CachedAsset<T> cached)
            {
                asset = cached;
                // On a hit the callback runs inside Run itself, before Run returns.
                loadedCallback(this);
                return;
            }
            operation = assetsLoader.LoadAssetAt<T>(resourcePath);
            operation.Run(loaded =>
                loaded.SendAssetThrough(inner =>
                {
                    // Must be set before the callback, which may call SendAssetThrough at once and
                    // would get the exception otherwise.
                    asset = new(cache, inner);
                    loadedCallback(this);
                    operation = null;
                })
            );
        }

        public void SendAssetThrough(Action<IAsset<T>> assetDependency) =>
            assetDependency((asset ?? throw new InvalidOperationException($"[{resourcePath}] is still being loaded.")).CreateRef());
    }
}
