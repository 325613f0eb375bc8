using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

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

/// <summary>An amount of one currency, for sale.</summary>
public interface ICoinsPack
{
    string id { get; }
    string nameId { get; }
    IPaymentInfo paymentInfo { get; }
    IIncome income { get; }
}

public interface ICoinsPacksRepository
{
    /// <returns>None for what isn't on sale.</returns>
    ICoinsPack? GetPackBy(string packId);
    IEnumerable<ICoinsPack> packs { get; }

    /// <returns>A heap of that size; for a currency that isn't sold in heaps, its own picture.</returns>
    Sprite? GetPackIcon(IconPurpose iconPurpose, CoinsPackType packType, string coinsId);
}
