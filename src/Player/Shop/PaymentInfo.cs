using Viruzurive.Player.Money;

namespace Viruzurive.Player.Shop;

public enum PaymentType
{
    InGameCurrency = 0,
    RealMoney = 1,

    /// <summary>Paid by doing a task for an advertiser, which the offer wall lists.</summary>
    Ads = 2,
}

/// <summary>How something in the shop is paid.</summary>
public interface IPaymentInfo
{
    PaymentType type { get; }

    /// <summary>
    /// The product's index in <see cref="MarketProducts"/>, or the place where the advertiser's task is offered; empty for a price in the
    /// game's currencies.
    /// </summary>
    string productId { get; }

    /// <summary>The price in the game's own currencies; none for other kinds of payment.</summary>
    IBill? bill { get; }
}

/// <param name="paymentInfo">
/// The payment as configurations write it: "gold:25", a product's index such as "3", or the place where an advertiser's task is offered.
/// </param>
public sealed class PaymentInfo(PaymentType type, string paymentInfo) : IPaymentInfo
{
    public PaymentType type { get; } = type;
    public string productId { get; } = type == PaymentType.InGameCurrency ? "" : paymentInfo;
    public IBill? bill { get; } = type == PaymentType.InGameCurrency ? UniversalBill.Parse(paymentInfo, "paymentInfo") : null;

    /// <exception cref="ContentException">The text doesn't say how to pay.</exception>
    public static void Check(PaymentType type, string paymentInfo, string owner)
    {
        if (type == PaymentType.InGameCurrency)
            UniversalBill.Parse(paymentInfo, $"the price of {owner}");
        else if (
            type == PaymentType.RealMoney
            && !(int.TryParse(paymentInfo, out int index) && index >= 0 && index < MarketProducts.productsList.Count)
        )
            throw new ContentException($"the price of {owner} is \"{paymentInfo}\", which is no product of the store.");
    }
}
