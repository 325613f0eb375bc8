namespace Viruzurive.Core.Assets;

public interface IAssetsProvider
{
    /// <param name="loadedCallback">Called in a later step, never within the call.</param>
    IAsyncOperation LoadAsset<T>(string path, Action<IAsset<T>> loadedCallback)
        where T : class;

    /// <summary>Loads all assets at the path at once; null when there is none of this type.</summary>
    IAsset<T>[]? LoadAllAssets<T>(string path)
        where T : class;
}
