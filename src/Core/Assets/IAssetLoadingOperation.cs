namespace Viruzurive.Core.Assets;

public interface IAssetLoadingOperation<T>
    where T : class
{
    void Run(Action<IAssetLoadingOperation<T>> loadedCallback);

    /// <summary>Hands the loaded asset to one consumer.</summary>
    void SendAssetThrough(Action<IAsset<T>> assetDependency);
    float progress { get; }
}
