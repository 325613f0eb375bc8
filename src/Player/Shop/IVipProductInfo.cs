using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Shop;

/// <summary>Something that the shop for subscribers sells.</summary>
public interface IVipProductInfo
{
    string vipProductId { get; }

    /// <summary>What it is: a chest's id, for one.</summary>
    string productId { get; }
    int price { get; }
    string priceCurrency { get; }
    Sprite? priceCurrencyIcon { get; }
}
