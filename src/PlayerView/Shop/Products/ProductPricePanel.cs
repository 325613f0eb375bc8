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
        currencyPrice.sceneObject.active = spriteIcon.sceneObject.active = !info.inRealMoney;
        moneyPrice.sceneObject.active = info.inRealMoney;
        if (info.bill is { } bill)
        {
            string currency = bill.currenciesNames.First();
            spriteIcon.sprite = info.spriteIcon;
            currencyPrice.ShowPrice(currency, bill.GetCurrencyAmount(currency));
        }
        else moneyPrice.text = info.priceString;
    }
}
