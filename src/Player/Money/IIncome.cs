namespace Viruzurive.Player.Money;

/// <summary>An income, by the names or ids of its currencies.</summary>
public interface IIncome
{
    IEnumerable<string> currenciesMix { get; }
    int GetCurrencyAmount(string key);
}
