/*
 * Takes back an asset's object once its user has finished with it.
 */
namespace Viruzurive.Core.Assets;

public interface IAssetsUnloader
{
    void UnloadAsset<T>(T obj)
        where T : class;
}
