using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.Metagame.Heroes.Portraits;

/// <summary>A hero's picture, which puts itself where it is wanted.</summary>
public interface IHeroResource
{
    void ConnectToPortrait(IHeroPortrait portrait);
    Sprite? GetHeroSprite();
    Vector4 GetHeroBackColor();
}

/// <summary>A place for a hero's picture. It gives its images to whoever asks for an <see cref="Image"/>.</summary>
public interface IHeroPortrait
{
    T? GetRenderingComponent<T>() where T : class;

    /// <returns>None for a place without a back.</returns>
    T? GetBackRenderingComponent<T>() where T : class;
}

public sealed class SpriteHeroResource(Sprite? sprite, Vector4 backColor) : ObjectUnderProfiler, IHeroResource
{
    public void ConnectToPortrait(IHeroPortrait portrait)
    {
        if (portrait.GetRenderingComponent<Image>() is { } image) (image.sprite, image.color) = (sprite, Vector4.One);
        if (portrait.GetBackRenderingComponent<Image>() is { } back) back.color = backColor;
    }

    public Sprite? GetHeroSprite() => sprite;
    public Vector4 GetHeroBackColor() => backColor;
}
