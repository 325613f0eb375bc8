/*
 * Answers each currency query with a fixed neutral value and ignores each change, so that code
 * which requires an ICurrencyRepository can run before the player's money is loaded.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>Stands in for the player's money while he is asked whether to continue an old game, since none is loaded yet.</summary>
public sealed class EmptyCurrenciesRepository : ObjectUnderProfiler, ICurrencyRepository
{
    public event CurrencyAmountChangedDelegate OnCurrencyAmountChanged
    {
        // Handlers are dropped without being stored, which is enough because the amounts here
        // never change.
        add { }
        remove { }
    }

    public int GetCurrencyAmount(string currencyId) => 0;

    /// <summary>
    /// False for every bill, even one that costs nothing.
    /// </summary>
    public bool CanPayBill(IBill bill) => false;

    /// <summary>
    /// Takes nothing and doesn't throw, so a caller can't tell from this call that no payment
    /// happened.
    /// </summary>
    public void PayBill(IBill bill) { }

    public void AddIncome(IIncome income, bool notify, bool playSound) { }

    public void NotifyCurrenciesAmountChanged() { }

    /// <summary>
    /// An empty sequence rather than null, so callers can loop over it.
    /// </summary>
    public IEnumerable<string> GetSupportedCurrencies() => [];

    public Sprite? GetCurrencySprite(string currency, IconPurpose purpose) => null;

    public string GetCurrencyLocalizationNameId(string currency) => "";

    public string GetCurrencyDescription(string currency) => "";

    public CurrencyType GetCurrencyType(string currency) => CurrencyType.None;

    public int GetCurrencyTextIcon(string currency) => -1;

    public string GetCurrencyId(string currencyName) => "";

    public string GetCurrencyName(string currencyId) => "";

    public int GetCurrencyValue(string currency) => 0;

    public string GetCurrencyStorageBuildingName(string currency) => "";
}
