using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>A price with the sign of its currency, or one in money. What the player can't pay is red.</summary>
public sealed class ProductPricePanel : ComponentUnderProfiler
{
    public required Label currencyPrice { get; init; }
    public required Label moneyPrice { get; init; }
    public required Image spriteIcon { get; init; }

    public void FillWith(IProductPriceInfo info)
    {
        // On a button, one label serves for both kinds of price.
        (Label shown, Label hidden) = info.inRealMoney ? (moneyPrice, currencyPrice) : (currencyPrice, moneyPrice);
        hidden.sceneObject.active = false;
        shown.sceneObject.active = true;
        spriteIcon.sceneObject.active = !info.inRealMoney;
        spriteIcon.sprite = info.spriteIcon;
        if (info.bill is { } bill)
            shown.ShowPrice(bill.currenciesNames.First(), bill.GetCurrencyAmount(bill.currenciesNames.First()));
        else
            shown.ShowInPlaceOfPrice(info.priceString);
    }

    public void ShowText(string text)
    {
        currencyPrice.sceneObject.active = spriteIcon.sceneObject.active = false;
        moneyPrice.sceneObject.active = true;
        moneyPrice.ShowInPlaceOfPrice(text);
    }
}
