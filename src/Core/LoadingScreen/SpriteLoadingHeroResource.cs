using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.LoadingScreen;

/// <param name="heroSprite">The hero's picture; null when it couldn't be loaded. The loading screen then goes without one.</param>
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
