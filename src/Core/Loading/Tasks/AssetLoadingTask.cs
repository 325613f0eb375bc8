/*
 * Loads prefabs and pictures through an assets provider. AssetLoadingTask.Perform fixes the order:
 * Begin starts the load, the growth of its progress is reported in each frame, and Finish then
 * decides between OnTaskFailed and the last portion followed by TellLoaded. The subclasses leave
 * their result in a field while loading, and null in it means failure. SpritesArrayLoader stands
 * apart from the tasks: it goes from picture to picture by callbacks and reports no progress.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Loading.Tasks;

/// <summary>A loading task that watches the progress of an asset, frame by frame.</summary>
public abstract class AssetLoadingTask(string tag) : ObjectUnderProfiler, ILoadingTask
{
    public event LoadingTaskProgressDelegate? OnTaskProgress;
    public event LoadingTaskFailedDelegate? OnTaskFailed;

    /// <summary>
    /// Reports differences, not totals. If the load stands at .3 in one frame and at .7 in the next
    /// before it is done, the portions are .3, .4 and at last 1 - .7 = .3, which make 1.
    /// </summary>
    public IEnumerator Perform()
    {
        IAsyncOperation load = Begin();
        float told = 0;
        while (!load.done)
        {
            OnTaskProgress?.Invoke(this, tag, load.progress - told);
            told = load.progress;
            yield return null;
        }
        if (Finish() is { } fault)
        {
            // The rest of the share isn't reported after a failure, so the portions stay at what
            // was told until then.
            OnTaskFailed?.Invoke(this, fault);
            yield break;
        }
        // A load that is done from the start skips the loop, and its whole share of 1 is told
        // here.
        OnTaskProgress?.Invoke(this, tag, 1 - told);
        TellLoaded();
    }

    protected abstract IAsyncOperation Begin();

    /// <returns>What is wrong, if anything is.</returns>
    protected abstract string? Finish();
    protected abstract void TellLoaded();
}

public sealed class PrefabLoadingTask(string prefabPath, IAssetsProvider assetsProvider) : AssetLoadingTask($"Loading prefab {prefabPath}")
{
    private ITemplate? template;

    public event Action<ITemplate>? OnPrefabLoaded;

    /// <summary>
    /// The callback has to have run by the time the load is done, since Finish takes an empty
    /// template for a failure.
    /// </summary>
    protected override IAsyncOperation Begin() => assetsProvider.LoadAsset<ITemplate>(prefabPath, loaded => template = loaded.asset);

    protected override string? Finish() => template is null ? $"Cannot load prefab at {prefabPath}" : null;

    /// <summary>
    /// Perform comes here only when Finish has found no fault, so the template is set.
    /// </summary>
    protected override void TellLoaded() => OnPrefabLoaded?.Invoke(template!);
}

public abstract class SpritesLoadingTask(string pathToSprites, IAssetsProvider assetsProvider)
    : AssetLoadingTask($"Load sprite at {pathToSprites}")
{
    public event Action<ISpritesSheet>? OnSpritesLoaded;

    /// <summary>The loaded pictures; none until they are there, and after a failure.</summary>
    protected abstract ISpritesSheet? spritesManager { get; }

    protected sealed override IAsyncOperation Begin() => LoadSprites(pathToSprites, assetsProvider);

    protected sealed override string? Finish() => spritesManager is null ? $"Cannot load sprites at {pathToSprites}." : null;

    protected sealed override void TellLoaded() => OnSpritesLoaded?.Invoke(spritesManager!);

    protected abstract IAsyncOperation LoadSprites(string path, IAssetsProvider assetsProvider);
}

/// <summary>A whole sheet of pictures. It is there at once: each picture is read when it is first drawn.</summary>
public sealed class SpritesAtlasLoadingTask(string pathToSprites, IAssetsProvider assetsProvider)
    : SpritesLoadingTask(pathToSprites, assetsProvider)
{
    private SpritesSheet? atlas;

    protected override ISpritesSheet? spritesManager => atlas;

    protected override IAsyncOperation LoadSprites(string path, IAssetsProvider assetsProvider)
    {
        // Without an answer the atlas stays null, and Finish makes the fault of it.
        if (assetsProvider.LoadAllAssets<Sprite>(path) is { } sprites)
            atlas = new(sprites);
        // Nothing is left to wait for, but Perform needs an operation to ask; this one is done at
        // once.
        return new Done();
    }

    private sealed class Done : IAsyncOperation
    {
        public bool done => true;
        public float progress => 1;
    }
}

/// <summary>Loads single pictures, one after another.</summary>
public sealed class SpritesArrayLoader(string[] pathsToSprites, IAssetsProvider assetsProvider) : ObjectUnderProfiler
{
    /// <summary>
    /// Its count is also the index of the next path to load, so each answer has to add exactly one
    /// entry.
    /// </summary>
    private readonly List<IAsset<Sprite>> loadedSprites = new(pathsToSprites.Length);

    /// <param name="callback">Gets the pictures once all are loaded. Missing ones are left out.</param>
    public void Load(Action<ISpritesSheet> callback)
    {
        // An empty list of paths ends here at once with an empty sheet, and so does a later call
        // once all is loaded, with the same pictures.
        if (loadedSprites.Count == pathsToSprites.Length)
        {
            callback(new SpritesSheet([.. loadedSprites]));
            return;
        }
        assetsProvider.LoadAsset<Sprite>(pathsToSprites[loadedSprites.Count], loaded =>
        {
            loadedSprites.Add(loaded);
            Load(callback);
        });
    }
}
