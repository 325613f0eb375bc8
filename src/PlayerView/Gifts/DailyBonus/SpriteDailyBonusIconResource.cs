/*
 * Puts a gift's picture into a portrait that offers an Image to draw with; a portrait without one
 * is left as it is.
 */
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

public interface IDailyBonusIconResource
{
    void ConnectToPortrait(IDailyBonusIconPortrait portrait);
}

public interface IDailyBonusIconPortrait
{
    T? GetIconRenderingComponent<T>()
        where T : class;
}

/// <param name="width">0 for the picture's own size.</param>
public sealed class SpriteDailyBonusIconResource(Sprite? sprite, int width = 0, int height = 0)
    : ObjectUnderProfiler,
        IDailyBonusIconResource
{
    public void ConnectToPortrait(IDailyBonusIconPortrait portrait)
    {
        if (portrait.GetIconRenderingComponent<Image>() is not { } image)
            return;
        // The sprite comes first, because SetNativeSize takes the size from it.
        image.sprite = sprite;
        // Both sizes must be given: 80 by 0 falls back to the picture's own size.
        if (width != 0 && height != 0)
            image.rectangle.size = new(width, height);
        else
            image.SetNativeSize();
    }
}
