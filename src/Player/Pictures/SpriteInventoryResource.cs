/*
 * Holds an item's picture and frame as ready sprites and gives the same pair to an inventory
 * portrait or to a lootbox renderer, so that the item looks alike in both.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Pictures;

public sealed class SpriteInventoryResource(Sprite? avatar, Sprite? frame) : ObjectUnderProfiler, IInventoryResource
{
    public void ConnectToPortrait(IInventoryPortrait portrait)
    {
        if (portrait.GetIconRenderingComponent<Image>() is { } icon)
            icon.sprite = avatar;
        if (portrait.GetFrameRenderingComponent<Image>() is { } around)
            around.sprite = frame;
    }

    /// <summary>
    /// Each call makes a new renderer, which shares these sprites.
    /// </summary>
    public ILootboxItemRenderer ToLootboxItemRenderer() => new SpriteLootboxItemRenderer(avatar, frame);

    public Sprite? GetInventorySprite() => avatar;
}
