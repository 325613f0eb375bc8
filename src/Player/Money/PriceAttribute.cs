using Viruzurive.Common.Content;

namespace Viruzurive.Player.Money;

/// <summary>Marks a price such as "gold:25" in a record of the content.</summary>
public sealed class PriceAttribute : HoldsIdsAttribute
{
    public override object Read(string text) =>
        UniversalBill.Parse(text, "It").currenciesNames.Select(name => new Id<Kind.CurrencyName>(name)).ToArray();
}
