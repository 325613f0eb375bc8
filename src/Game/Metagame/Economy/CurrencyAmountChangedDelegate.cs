/*
 * Reports one currency's amount before and after a change, so handlers can work out the
 * difference.
 */
namespace Viruzurive.Game.Metagame.Economy;

public delegate void CurrencyAmountChangedDelegate(string currencyId, int oldAmount, int newAmount, bool playSound);
