using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.Shop.Coins;

public enum CoinsPackType
{
    Tiny = 0,
    Small = 1,
    Ordinary = 2,
    Big = 3,
    VeryBig = 4,
    Large = 5,
}

/// <summary>The coins that the market sells, from a handful to a cart.</summary>
public interface ICoinsPacksRepository
{
    /// <returns>None for a currency that isn't sold by itself.</returns>
    Sprite? GetPackIcon(IconPurpose iconPurpose, CoinsPackType packType, string coinsId);
}
