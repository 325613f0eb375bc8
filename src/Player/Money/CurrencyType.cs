/*
 * Groups currencies into coins and resources; None is what CurrencyDictionary reports for an
 * unknown id.
 */
namespace Viruzurive.Player.Money;

public enum CurrencyType
{
    None = 0,
    Coins = 1,
    Resources = 2,
}
