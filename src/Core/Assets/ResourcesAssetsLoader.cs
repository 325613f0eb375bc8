/*
 * Loads assets from the current world's resource library and gives them back to it. Each loaded
 * object is wrapped in an Asset that receives this loader as its unloader. UnloadAsset unloads the
 * object and asks the shared ResourcesAssetsUnloader for a sweep, which follows in that
 * component's LateFrame.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Core.Assets;

/// <summary>Loads from the game's own content.</summary>
/// <param name="playMode">Whether released assets leave the memory.</param>
public sealed class ResourcesAssetsLoader(bool playMode) : ObjectUnderProfiler, IAssetsLoader, IAssetsUnloader
{
    /// <summary>
    /// Taken once at construction, so a current world must exist by then, and this loader stays
    /// with it.
    /// </summary>
    private readonly ResourceLibrary resources = World.current.resources;
    private readonly ResourcesAssetsUnloader? unloader = playMode ? ResourcesAssetsUnloader.Create() : null;

    public IAssetLoadingOperation<T> LoadAssetAt<T>(string assetPath)
        where T : class => new ResourceLoadingOperation<T>(assetPath, this, resources);

    public IAsset<T>[]? LoadAllAssetsAt<T>(string path)
        where T : class
    {
        IReadOnlyList<T> found = resources.LoadAll<T>(path);
        // An empty result becomes null, so callers test for null and not for length. All the
        // handles carry the folder's path, not one of their own.
        return found.Count == 0 ? null : [.. found.Select(asset => new Asset<T>(asset, path, this))];
    }

    public void UnloadAsset<T>(T obj)
        where T : class
    {
        // Outside play mode there is no unloader, and the object stays in memory.
        if (unloader is null)
            return;
        resources.Unload(obj);
        unloader.ForceUnload();
    }

    private sealed class ResourceLoadingOperation<T>(string resourcePath, IAssetsUnloader unloader, ResourceLibrary resources)
        : IAssetLoadingOperation<T>
        where T : class
    {
        private ResourceRequest<T>? request;
        private Asset<T>? asset;

        public float progress => request?.progress ?? 0;

        public void Run(Action<IAssetLoadingOperation<T>> loadedCallback) => request = resources.LoadLater<T>(resourcePath, ended =>
            {
                // Stored before the callback, since SendAssetThrough throws as long as there is no
                // asset.
                asset = new(ended.result, resourcePath, unloader);
                loadedCallback(this);
            });

        /// <summary>
        /// Each consumer gets the same handle, and nothing is counted here; CachedAssetsLoader adds
        /// the counting.
        /// </summary>
        public void SendAssetThrough(Action<IAsset<T>> assetDependency) =>
            assetDependency(asset ?? throw new InvalidOperationException($"[{resourcePath}] is still being loaded."));
    }
}
