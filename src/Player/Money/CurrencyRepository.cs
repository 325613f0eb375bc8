/*
 * Keeps the balances in memory by currency id and copies each new balance to the purse. Payments
 * and incomes turn names into ids through the dictionary and then meet in UpdateCurrency, which
 * limits the balance, saves it and either raises the event or notes the change.
 * NotifyCurrenciesAmountChanged reports the noted changes, so whoever adds income without
 * notifying must call it for listeners to hear of it.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Player.Money;

/// <summary>
/// The player's wallet. Only this class changes the amounts, and each change is written to the profile before listeners are told.
/// </summary>
public sealed class CurrencyRepository : ObjectUnderProfiler, ICurrencyRepository
{
    private readonly Dictionary<string, int> currenciesAmounts = new(StringComparer.Ordinal);
    private readonly ICurrencyDictionary currencyDictionary;
    private readonly IPurse purse;
    private readonly ICurrenciesStatistics statistics;

    // Changes that listeners haven't been told yet.
    private UniversalIncome updateHistory = new();

    public event CurrencyAmountChangedDelegate? OnCurrencyAmountChanged;

    /// <summary>
    /// Balances are read from the purse just once, here. A currency that is added to the dictionary
    /// later has no entry, and UpdateCurrency ignores it.
    /// </summary>
    public CurrencyRepository(ICurrencyDictionary currencyDictionary, IPurse purse, ICurrenciesStatistics statistics)
    {
        (this.currencyDictionary, this.purse, this.statistics) = (currencyDictionary, purse, statistics);
        foreach (string id in currencyDictionary.GetGameCurrenciesIds())
            currenciesAmounts[id] = purse.GetCurrencyAmount(id);
    }

    /// <summary>
    /// Tries the text as an id first, then as a name: "res2" is found directly, "gold" by way of
    /// its id. An unknown currency gives 0.
    /// </summary>
    public int GetCurrencyAmount(string currency) =>
        currenciesAmounts.TryGetValue(currency, out int amount) ? amount : currenciesAmounts.GetValueOrDefault(GetCurrencyId(currency));

    public bool CanPayBill(IBill bill)
    {
        foreach (string name in bill.currenciesNames)
            if (GetCurrencyAmount(GetCurrencyId(name)) < bill.GetCurrencyAmount(name))
                return false;
        return true;
    }

    /// <summary>
    /// Doesn't check the balance itself, so ask CanPayBill first; a price above the balance would
    /// just empty it.
    /// </summary>
    public void PayBill(IBill bill)
    {
        foreach (string name in bill.currenciesNames)
        {
            string id = GetCurrencyId(name);
            // A name that the dictionary doesn't know gives an empty id, which counts as infinite,
            // so it is skipped here too.
            if (currencyDictionary.IsCurrencyInfinite(id))
                continue;
            int amount = bill.GetCurrencyAmount(name);
            UpdateCurrency(id, -amount, notify: true, playSound: false);
            purse.SetSpentAmountTotal(id, purse.GetSpentAmountTotal(id) + amount);
        }
    }

    public void AddIncome(IIncome income, bool notify, bool playSound)
    {
        foreach (string key in income.currenciesMix)
        {
            string id = this.IdOf(key);
            int amount = income.GetCurrencyAmount(key);
            // The statistics take the currency's name, while the balances go by id.
            statistics.AddCurrencySavedUpAmount(GetCurrencyName(id), amount);
            UpdateCurrency(id, amount, notify, playSound);
        }
    }

    public void NotifyCurrenciesAmountChanged()
    {
        UniversalIncome changes = updateHistory;
        // Replaced before anyone is told, so that a listener who adds silent income writes to the
        // new history and not to the one being walked through.
        updateHistory = new();
        foreach (string id in changes.currenciesMix)
            OnCurrencyAmountChanged?.Invoke(
                id,
                GetCurrencyAmount(id) - changes.GetCurrencyAmount(id),
                GetCurrencyAmount(id),
                playSound: false
            );
    }

    public IEnumerable<string> GetSupportedCurrencies() => currencyDictionary.GetGameCurrenciesIds();

    public Sprite? GetCurrencySprite(string currency, IconPurpose purpose) =>
        currencyDictionary.GetCurrencySprite(this.IdOf(currency), purpose);

    /// <summary>
    /// The text key is built from the id even when a name is given: "gold" becomes
    /// "default/ID_RES2". CurrencyConfigLoader lists its text keys in the same form, so change both
    /// together.
    /// </summary>
    public string GetCurrencyLocalizationNameId(string currency) => "default/ID_" + this.IdOf(currency).ToUpperInvariant();

    public string GetCurrencyDescription(string currency) => currencyDictionary.GetCurrencyDescription(this.IdOf(currency));

    public CurrencyType GetCurrencyType(string currency) => currencyDictionary.GetCurrencyType(this.IdOf(currency));

    public int GetCurrencyTextIcon(string currency) => currencyDictionary.GetCurrencyTextIcon(this.IdOf(currency));

    public string GetCurrencyId(string currencyName) => currencyDictionary.GetIdFor(currencyName);

    public string GetCurrencyName(string currencyId) => currencyDictionary.GetNameFor(currencyId);

    public int GetCurrencyValue(string currency) => currencyDictionary.GetCurrencyValue(this.IdOf(currency));

    public string GetCurrencyStorageBuildingName(string currency) => currencyDictionary.GetCurrencyStorageBuildingName(this.IdOf(currency));

    private void UpdateCurrency(string id, int change, bool notify, bool playSound)
    {
        if (!currenciesAmounts.TryGetValue(id, out int old))
            return;
        // Taking more than there is stops at zero: with 30 left, a change of -50 becomes -30, and
        // the history notes what was really taken. The cast to long keeps the negation of
        // int.MinValue from overflowing.
        if (change < 0 && old < -(long)change)
            change = -old;
        // Adds as long, so that a sum beyond int.MaxValue stays at that limit instead of wrapping
        // to a negative balance.
        int now = (int)Math.Min((long)old + change, int.MaxValue);
        currenciesAmounts[id] = now;
        purse.SetCurrencyAmount(id, now);
        if (notify)
            OnCurrencyAmountChanged?.Invoke(id, old, now, playSound);
        else
            updateHistory.AddCurrency(id, updateHistory.GetCurrencyAmount(id) + change);
    }
}
