using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Shop;

/// <summary>Marks a payment in a record of the content: "gold:25", or the store's index of a product for money.</summary>
public sealed class PaymentAttribute : HoldsIdsAttribute
{
    public override object? Read(string text) => text.Contains(':') ? new PriceAttribute().Read(text) : null;
}
