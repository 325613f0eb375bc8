namespace Viruzurive.Player.Money;

/// <summary>A price, by the names of its currencies.</summary>
public interface IBill
{
    IEnumerable<string> currenciesNames { get; }
    int GetCurrencyAmount(string name);
}

public static class BillExtensions
{
    /// <summary>The amount of a price in one currency; 0 for no price.</summary>
    public static int FirstAmount(this IBill? bill) =>
        bill?.currenciesNames.FirstOrDefault() is { } currency ? bill.GetCurrencyAmount(currency) : 0;
}
