using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Pictures;

public interface ISpritesSheet : IReleasable
{
    Sprite? GetSpriteBy(string name);
}

/// <summary>Loaded pictures by their names.</summary>
/// <param name="sprites">Sheets in the order in which they are searched. None for a sheet without pictures.</param>
public sealed class SpritesSheet(params IAsset<Sprite>[]?[] sprites) : ISpritesSheet
{
    public Sprite? GetSpriteBy(string name)
    {
        foreach (IAsset<Sprite>[]? sheet in sprites)
            if (sheet is not null && Array.Find(sheet, asset => asset.asset?.name == name) is { } found)
                return found.asset;
        return null;
    }

    public void Release()
    {
        foreach (IAsset<Sprite>[]? sheet in sprites)
        foreach (IAsset<Sprite> asset in sheet ?? [])
            asset.Release();
    }
}
