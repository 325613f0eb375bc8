/*
 * Receives the type and id of a currency that the player lacks.
 */
namespace Viruzurive.Player.Money.Payments;

public interface ICurrenciesLackHandler
{
    void HandleCurrenciesLack(CurrencyType currencyType, string currencyId);
}
