/*
 * Splits what a map shows from what decides: the player's touches and exits go out as events,
 * while provinces, currencies and messages come in as calls, with provinces and currencies named
 * by their ids.
 */
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Warmode.Map;

public interface IConquestMapView : IMetagameView
{
    event Action OnExit;
    event Action<int> OnProvinceTouched;
    event Action OnViewDestroyed;

    void Open();
    void Close();
    void UpdateProvincesBoundaries();
    void AddProvinceCurrency(int provinceId, string currencyId, int limit);
    void SetProvinceCurrencyAmount(int provinceId, string currencyId, int amount);
    void SetProvinceBelongToUser(int provinceId, bool belong);
    void ShowMessageId(string messageId, Action? messageClosedCallback);
    void ShowMessage(string message, Action? messageClosedCallback);
    void ShowQuestion(string questionId, Action<bool> answeredCallback);
}
