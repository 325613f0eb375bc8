namespace Viruzurive.Player.Money;

/// <summary>A price, by the names of its currencies.</summary>
public interface IBill
{
    IEnumerable<string> currenciesNames { get; }
    int GetCurrencyAmount(string name);
}

public static class BillExtensions
{
    /// <summary>Of a price in one currency; 0 for none.</summary>
    public static int FirstAmount(this IBill? bill) =>
        bill?.currenciesNames.FirstOrDefault() is { } currency ? bill.GetCurrencyAmount(currency) : 0;
}
