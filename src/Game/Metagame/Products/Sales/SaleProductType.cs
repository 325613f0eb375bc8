/*
 * Tells the kinds of product on sale apart; the default value is None.
 */
namespace Viruzurive.Game.Metagame.Products.Sales;

public enum SaleProductType
{
    None = 0,
    Coins = 1,
    Packs = 2,
}
