namespace Viruzurive.Game.Metagame.Economy;

/// <summary>An income, by the names or ids of its currencies.</summary>
public interface IIncome
{
    IEnumerable<string> currenciesMix { get; }
    int GetCurrencyAmount(string key);
}
