using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Money;

public delegate void CurrencyAmountChangedDelegate(string currencyId, int oldAmount, int newAmount, bool playSound);

/// <summary>
/// The player's wallet, and what there is to know of each currency. "currency" stands for a name or an id; prices know only names.
/// </summary>
public interface ICurrencyRepository
{
    event CurrencyAmountChangedDelegate OnCurrencyAmountChanged;

    /// <returns>0 for a currency that nobody knows.</returns>
    int GetCurrencyAmount(string currency);
    bool CanPayBill(IBill bill);
    void PayBill(IBill bill);
    void AddIncome(IIncome income, bool notify, bool playSound);
    void NotifyCurrenciesAmountChanged();
    IEnumerable<string> GetSupportedCurrencies();
    Sprite? GetCurrencySprite(string currency, IconPurpose purpose);
    string GetCurrencyLocalizationNameId(string currency);
    string GetCurrencyDescription(string currency);
    CurrencyType GetCurrencyType(string currency);
    int GetCurrencyTextIcon(string currency);

    /// <returns>Empty when no currency has that name, as for an id: <see cref="CurrencyIds.IdOf"/> takes both.</returns>
    string GetCurrencyId(string currencyName);
    string GetCurrencyName(string currencyId);
    int GetCurrencyValue(string currency);
    string GetCurrencyStorageBuildingName(string currency);
}
