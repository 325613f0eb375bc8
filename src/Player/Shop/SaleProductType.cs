/*
 * Names the kinds of products by which sale labels are switched.
 */
namespace Viruzurive.Player.Shop;

public enum SaleProductType
{
    None = 0,
    Coins = 1,
    Packs = 2,
}
