/*
 * Lets a product tell its kind without the caller knowing whether that is a word or a picture. The
 * caller passes a portrait to ConnectTo, and the resource calls back the one setter that suits
 * what it holds: SetLabelId for a text key, SetIcon for a sprite.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>Says what kind of thing a product is: with a word, or with the sign of a currency.</summary>
public interface IProductTypeResource
{
    void ConnectTo(IProductTypePortrait portrait);
}

public sealed class TextProductTypeResource(string labelId) : ObjectUnderProfiler, IProductTypeResource
{
    public void ConnectTo(IProductTypePortrait portrait) => portrait.SetLabelId(labelId);
}

public sealed class SpriteProductTypeResource(Sprite? sprite) : ObjectUnderProfiler, IProductTypeResource
{
    public void ConnectTo(IProductTypePortrait portrait) => portrait.SetIcon(sprite);
}

public interface IProductTypePortrait
{
    void SetIcon(Sprite? icon);
    void SetLabelId(string labelId);
}

public sealed class ProductTypePortrait : ComponentUnderProfiler, IProductTypePortrait
{
    public required LocalizedText labelText { get; init; }
    public required Image iconImage { get; init; }

    /// <summary>
    /// Both objects are switched in each setter, since a portrait that is filled again would
    /// otherwise show the previous kind beside the new one.
    /// </summary>
    public void SetIcon(Sprite? icon)
    {
        (iconImage.sceneObject.active, labelText.sceneObject.active) = (true, false);
        iconImage.sprite = icon;
    }

    public void SetLabelId(string labelId)
    {
        (iconImage.sceneObject.active, labelText.sceneObject.active) = (false, true);
        labelText.key = labelId;
    }
}
