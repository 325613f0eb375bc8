/*
 * Lets an item's picture put itself into a portrait, whose icon and frame are asked for by
 * component type and may be missing.
 */
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Pictures;

public interface IInventoryResource
{
    void ConnectToPortrait(IInventoryPortrait portrait);
    ILootboxItemRenderer ToLootboxItemRenderer();
    Sprite? GetInventorySprite();
}

public interface IInventoryPortrait
{
    T? GetIconRenderingComponent<T>()
        where T : class;
    T? GetFrameRenderingComponent<T>()
        where T : class;
}
