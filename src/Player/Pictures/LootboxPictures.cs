/*
 * Puts ready sprites into the images of whatever portrait is handed in. The portrait is asked for
 * a component by type and may answer null, in which case that part is skipped. An item fills its
 * icon and its frame independently, while a chest has a single picture.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Pictures;

/// <summary>Draws a thing from a chest, in the frame of its rarity.</summary>
public interface ILootboxItemRenderer
{
    void AttachTo(ILootboxItemPortrait portrait);
}

public interface ILootboxItemPortrait
{
    T? GetRenderingComponent<T>()
        where T : class;
    T? GetFrameRenderingComponent<T>()
        where T : class;
}

/// <summary>Draws a chest.</summary>
public interface ILootboxResource
{
    void ConnectToPortrait(ILootboxPortrait portrait);
}

public interface ILootboxPortrait
{
    T? GetRenderingComponent<T>()
        where T : class;
}

public sealed class SpriteLootboxItemRenderer(Sprite? icon, Sprite? frame) : ObjectUnderProfiler, ILootboxItemRenderer
{
    public void AttachTo(ILootboxItemPortrait portrait)
    {
        // A null sprite is assigned too, so the picture of an earlier item doesn't stay in a
        // portrait that is used again.
        if (portrait.GetRenderingComponent<Image>() is { } image)
            image.sprite = icon;
        if (portrait.GetFrameRenderingComponent<Image>() is { } frameImage)
            frameImage.sprite = frame;
    }
}

public sealed class SpriteLootboxResource(Sprite? sprite) : ObjectUnderProfiler, ILootboxResource
{
    public void ConnectToPortrait(ILootboxPortrait portrait)
    {
        // The colour is set along with the sprite, so a tint left on the image doesn't carry over
        // to the chest.
        if (portrait.GetRenderingComponent<Image>() is not { } image)
            return;
        (image.sprite, image.color) = (sprite, Vector4.One);
    }
}
