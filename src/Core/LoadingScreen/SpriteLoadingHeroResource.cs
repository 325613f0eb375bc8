using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.LoadingScreen;

/// <param name="heroSprite">None when it couldn't be loaded: the screen does without.</param>
public sealed class SpriteLoadingHeroResource(Sprite? heroSprite) : ObjectUnderProfiler, ILoadingHeroResource
{
    public void ConnectToPortrait(ILoadingHeroPortrait portrait)
    {
        if (portrait.GetHeroRenderingComponent<Image>() is not { } image)
            return;
        image.sprite = heroSprite;
        if (heroSprite is not null)
            image.rectangle.pivot = heroSprite.pivot;
    }
}
