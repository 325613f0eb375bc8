namespace Viruzurive.Player.Money;

public sealed class UniversalIncome : ObjectUnderProfiler, IIncome
{
    private readonly OrderedDictionary<string, int> currencies = new(StringComparer.Ordinal);

    public IEnumerable<string> currenciesMix => currencies.Keys;

    /// <summary>Sets the amount: what was there under that key is forgotten.</summary>
    public void AddCurrency(string currency, int amount) => currencies[currency] = amount;
    public int GetCurrencyAmount(string key) => currencies.GetValueOrDefault(key);
}
