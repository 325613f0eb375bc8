namespace Viruzurive.Player.Shop;

/// <summary>What a pack or an offer consists of. The numbers stand in the profile.</summary>
public enum PackProductType
{
    TinyCoinsPack = 0,
    SmallCoinsPack = 1,
    OrdinaryCoinsPack = 2,
    BigCoinsPack = 3,
    VeryBigCoinsPack = 4,
    LargeCoinsPack = 5,
    Lootbox = 6,
    Inventory = 7,
}
