using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>What stands on a product's button.</summary>
public interface IProductPriceInfo
{
    /// <summary>Empty for what nobody sells at the moment.</summary>
    string priceString { get; }

    /// <summary>The text says all; no picture belongs to it.</summary>
    bool inRealMoney { get; }
    Sprite? spriteIcon { get; }

    /// <summary>For the game's own money: its name.</summary>
    string currency => "";

    /// <summary>Why nobody gets it now although it is sold, as a text's key; empty as a rule.</summary>
    string refusalId => "";
}

public interface IProductPriceInfoBuilder
{
    /// <param name="paymentInfo">As configurations write it.</param>
    /// <param name="priceMultiplier">1 but for a price to compare with.</param>
    IProductPriceInfo BuildFrom(PaymentType paymentType, string paymentInfo, double priceMultiplier, IconPurpose iconPurpose);
}

public sealed class ProductPriceInfoBuilder(ICurrencyRepository currencyRepository, IMarketPriceProvider marketPriceProvider, IInterpreter interpreter)
    : ObjectUnderProfiler, IProductPriceInfoBuilder
{
    private const float NoMultiplier = .01f;

    public IProductPriceInfo BuildFrom(PaymentType paymentType, string paymentInfo, double priceMultiplier, IconPurpose iconPurpose)
    {
        if (paymentType == PaymentType.RealMoney) return new ProductPriceInRealMoney(int.Parse(paymentInfo, CultureInfo.InvariantCulture), priceMultiplier, marketPriceProvider);
        if (paymentType != PaymentType.InGameCurrency) return new ProductPriceInGameCurrency(interpreter.Translate("default/ID_COMPLETE_ACTION_FREE"));
        string[] price = paymentInfo.Split(':');
        string amount = Math.Abs(priceMultiplier) > NoMultiplier
            ? ((int)(int.Parse(price[1], CultureInfo.InvariantCulture) * priceMultiplier)).ToString(CultureInfo.InvariantCulture)
            : price[1];
        return new ProductPriceInGameCurrency(currencyRepository.GetCurrencySprite(price[0], iconPurpose), amount) { currency = price[0] };
    }

    public sealed class ProductPriceInGameCurrency : IProductPriceInfo
    {
        public ProductPriceInGameCurrency(Sprite? spriteIcon, string priceString) => (this.spriteIcon, this.priceString) = (spriteIcon, priceString);
        public ProductPriceInGameCurrency(string priceString) => (this.priceString, inRealMoney) = (priceString, true);

        public string priceString { get; }
        public bool inRealMoney { get; }
        public Sprite? spriteIcon { get; }
        public string currency { get; init; } = "";
    }

    /// <summary>Always as the store has it now.</summary>
    public sealed class ProductPriceInRealMoney(int productIndex, double priceMultiplier, IMarketPriceProvider marketPriceProvider) : IProductPriceInfo
    {
        public string priceString => marketPriceProvider.GetMarketPrice(productIndex, priceMultiplier);
        public bool inRealMoney => true;
        public Sprite? spriteIcon => null;
        public string refusalId => marketPriceProvider.GetRefusalId(productIndex);
    }
}
