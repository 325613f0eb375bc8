/*
 * Amounts of saved-up currency, added to and read by the currency's name.
 */
namespace Viruzurive.Player.Statistics;

public interface ICurrenciesStatistics
{
    event Action OnCurrenciesStatisticsChanged;

    void AddCurrencySavedUpAmount(string currencyName, int amount);
    int GetCurrencySavedUpAmount(string currencyName);
}
