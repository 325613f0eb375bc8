/*
 * Stores loaded assets by id and type, so one id can be asked for per type.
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
