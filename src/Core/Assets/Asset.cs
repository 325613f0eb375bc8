/*
 * Holds a loaded asset until Release passes it to the unloader; a second Release finds null and
 * does nothing.
 */
namespace Viruzurive.Core.Assets;

public sealed class Asset<T>(T? asset, string resourcePath, IAssetsUnloader unloader) : IAsset<T>
    where T : class
{
    public T? asset { get; private set; } = asset;
    public string resourcePath { get; } = resourcePath;

    public void Release()
    {
        if (asset is not null)
            unloader.UnloadAsset(asset);
        asset = null;
    }
}
