/*
 * Keeps a list of running loads, so that a second request for the same path and type joins the
 * first. LoadAsset either adds its callback to a running job or starts a new one; when the loader
 * reports completion, the job leaves the list and sends the asset to each waiting callback.
 * Finished assets aren't kept, so a later request loads again. The list has no lock.
 */
namespace Viruzurive.Core.Assets;

/// <summary>Loads assets. If several callers ask for the same one while it is being loaded, it is loaded only once.</summary>
public sealed class AssetsProvider(IAssetsLoader assetsLoader) : ObjectUnderProfiler, IAssetsProvider
{
    private readonly List<IJob> jobs = [];

    public IAsyncOperation LoadAsset<T>(string path, Action<IAsset<T>> loadedCallback)
        where T : class
    {
        if (loadedCallback is null)
            throw new ArgumentException("Asset loaded callback cannot be null.");
        if (path is null)
            throw new ArgumentException("Asset path cannot be null.");
        // The type has to match as well: the same path asked for as another type gets a job of its
        // own.
        foreach (IJob running in jobs)
            if (running is Job<T> same && same.assetPath == path)
            {
                same.AddAssetLoadedCallback(loadedCallback);
                return same;
            }
        Job<T> job = new(path, loadedCallback, finished => jobs.Remove(finished));
        // Has to come before RunWith: a load that completes at once removes its job, and one added
        // afterwards would stay in the list and swallow later callbacks.
        jobs.Add(job);
        job.RunWith(assetsLoader.LoadAssetAt<T>(path));
        return job;
    }

    public IAsset<T>[]? LoadAllAssets<T>(string path)
        where T : class => assetsLoader.LoadAllAssetsAt<T>(path);

    /// <summary>Drops all loads that are under way, because the game begins anew and their callers are gone.</summary>
    public void Forget()
    {
        // The loads themselves run on. Without callbacks their completion reaches nobody.
        foreach (IJob job in jobs)
            job.Forget();
        jobs.Clear();
    }

    private interface IJob : IAsyncOperation
    {
        void Forget();
    }

    private sealed class Job<T>(string assetPath, Action<IAsset<T>> first, Action<Job<T>> finishedCallback) : ObjectUnderProfiler, IJob
        where T : class
    {
        private readonly List<Action<IAsset<T>>> assetLoadedCallbacks = [first];
        private IAssetLoadingOperation<T>? operation;

        public string assetPath { get; } = assetPath;
        public bool done { get; private set; }
        public float progress => operation?.progress ?? 0;

        public void AddAssetLoadedCallback(Action<IAsset<T>> callback)
        {
            assetLoadedCallbacks.Add(callback);
            if (assetLoadedCallbacks.Count == 2)
                Log.Info("oh!");
        }

        public void Forget() => assetLoadedCallbacks.Clear();

        public void RunWith(IAssetLoadingOperation<T> op)
        {
            operation = op;
            op.Run(OnLoadingCompleted);
        }

        private void OnLoadingCompleted(IAssetLoadingOperation<T> op)
        {
            // Leaves the list first, so that a callback that asks for the same asset starts a new
            // load. Otherwise it would add to the list that the loop is walking, which throws.
            finishedCallback(this);
            foreach (Action<IAsset<T>> callback in assetLoadedCallbacks)
                op.SendAssetThrough(callback);
            assetLoadedCallbacks.Clear();
            // Set only after the callbacks, so while they run the job still counts as not done.
            done = true;
        }
    }
}
