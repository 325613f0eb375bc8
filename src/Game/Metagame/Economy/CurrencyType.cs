/*
 * Tells coins from resources; an unset value reads as None, since that is zero.
 */
namespace Viruzurive.Game.Metagame.Economy;

public enum CurrencyType
{
    None = 0,
    Coins = 1,
    Resources = 2,
}
