using System.Globalization;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>Shows a price with its picture, or as the store writes it. Both texts may be the same label.</summary>
public sealed class ProductPricePanel : ComponentUnderProfiler
{
    public required Label currencyPrice { get; init; }
    public required Label moneyPrice { get; init; }
    public required Image spriteIcon { get; init; }

    public void FillWith(IProductPriceInfo info)
    {
        (Label shown, Label hidden) = info.inRealMoney ? (moneyPrice, currencyPrice) : (currencyPrice, moneyPrice);
        hidden.sceneObject.active = false;
        shown.sceneObject.active = true;
        spriteIcon.sceneObject.active = !info.inRealMoney;
        spriteIcon.sprite = info.spriteIcon;
        if (info.currency.Length > 0) shown.ShowPrice(info.currency, int.Parse(info.priceString, CultureInfo.InvariantCulture));
        else shown.ShowInPlaceOfPrice(info.priceString);
    }
}
