namespace Viruzurive.Game.Metagame.Economy;

/// <summary>A price, by the names of its currencies.</summary>
public interface IBill
{
    IEnumerable<string> currenciesNames { get; }
    int GetCurrencyAmount(string name);
}
