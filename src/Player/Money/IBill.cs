namespace Viruzurive.Player.Money;

/// <summary>A price, by the names of its currencies.</summary>
public interface IBill
{
    IEnumerable<string> currenciesNames { get; }
    int GetCurrencyAmount(string name);
}
