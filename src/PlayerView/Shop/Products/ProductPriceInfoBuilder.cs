using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>A product's price as the shops show it.</summary>
public interface IProductPriceInfo
{
    string priceString { get; }

    /// <summary>Whether the price is in real money. Its text then needs no currency icon.</summary>
    bool inRealMoney { get; }

    /// <summary>The icon of the currency in which the product is paid.</summary>
    Sprite? spriteIcon { get; }

    /// <summary>The bill; none for prices in real money.</summary>
    IBill? bill { get; }

    /// <summary>The key of the reason why the store refuses the product at the moment; empty when it sells it.</summary>
    string refusalId => "";
}

/// <summary>
/// The reduced price of a product on sale. The store may name it late, so it is read anew each time.
/// </summary>
/// <param name="discount">The number of the store's cheaper variant.</param>
public sealed class ReducedPriceInfo(IMarketPriceProvider store, int productIndex, int discount) : ObjectUnderProfiler, IProductPriceInfo
{
    public string priceString => store.GetMarketPrice(productIndex, discount);
    public bool inRealMoney => true;
    public Sprite? spriteIcon => null;
    public IBill? bill => null;
    public string refusalId => store.refusalId;
}

public interface IProductPriceInfoBuilder
{
    /// <param name="priceMultiplier">The factor for the price: more than 1 for the old price that a sale shows struck out.</param>
    IProductPriceInfo BuildFrom(PaymentType paymentType, string paymentInfo, double priceMultiplier, IconPurpose iconPurpose);
}

public sealed class ProductPriceInfoBuilder(
    ICurrencyRepository currencies,
    IMarketPriceProvider marketPriceProvider,
    IInterpreter interpreter
) : ObjectUnderProfiler, IProductPriceInfoBuilder
{
    private const double LeastMultiplier = .01f;

    public IProductPriceInfo BuildFrom(PaymentType paymentType, string paymentInfo, double priceMultiplier, IconPurpose iconPurpose)
    {
        switch (paymentType)
        {
            case PaymentType.InGameCurrency:
                UniversalBill asked = UniversalBill.Parse(paymentInfo, "The price"),
                    shown = new();
                string currency = asked.currenciesNames.First();
                int amount = asked.GetCurrencyAmount(currency);
                shown.AddCurrency(currency, Math.Abs(priceMultiplier) > LeastMultiplier ? (int)(amount * priceMultiplier) : amount);
                return new ProductPriceInGameCurrency(
                    shown.GetCurrencyAmount(currency).ToString(CultureInfo.InvariantCulture),
                    currencies.GetCurrencySprite(currency, iconPurpose),
                    shown
                );
            case PaymentType.RealMoney:
                return new ProductPriceInRealMoney(
                    int.Parse(paymentInfo, CultureInfo.InvariantCulture),
                    priceMultiplier,
                    marketPriceProvider
                );
            default:
                return new ProductPriceInGameCurrency(interpreter.Translate("default/ID_COMPLETE_ACTION_FREE"), null, null);
        }
    }

    private sealed record ProductPriceInGameCurrency(string priceString, Sprite? spriteIcon, IBill? bill) : IProductPriceInfo
    {
        public bool inRealMoney => bill is null;
    }

    /// <summary>A price in real money. It is read anew each time, since the store may change it while it is shown.</summary>
    private sealed class ProductPriceInRealMoney(int productIndex, double priceMultiplier, IMarketPriceProvider marketPriceProvider)
        : IProductPriceInfo
    {
        public string priceString => marketPriceProvider.GetMarketPrice(productIndex, priceMultiplier);
        public bool inRealMoney => true;
        public Sprite? spriteIcon => null;
        public IBill? bill => null;
        public string refusalId => marketPriceProvider.refusalId;
    }
}
