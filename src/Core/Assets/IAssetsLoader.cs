/*
 * Starts the load of one asset, or fetches all at a path.
 */
namespace Viruzurive.Core.Assets;

public interface IAssetsLoader
{
    IAssetLoadingOperation<T> LoadAssetAt<T>(string assetPath)
        where T : class;
    IAsset<T>[]? LoadAllAssetsAt<T>(string path)
        where T : class;
}
