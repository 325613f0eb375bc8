namespace Viruzurive.Core.Assets;

/// <summary>Finds a view's template by its path. Callers instantiate their copies themselves.</summary>
public sealed class PrefabLoader<T>(string pathToPrefab, IAssetsProvider assetsProvider) : ObjectUnderProfiler
    where T : class
{
    /// <param name="loadedCallback">Gets none when there is no template, or one for another kind of view. Templates stay loaded.</param>
    public void Load(Action<IViewTemplate<T>?>? loadedCallback) =>
        assetsProvider.LoadAsset<ITemplate>(pathToPrefab, loaded => loadedCallback?.Invoke(loaded.asset as IViewTemplate<T>));
}
