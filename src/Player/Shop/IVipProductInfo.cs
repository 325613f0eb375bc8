using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Shop;

/// <summary>Something that the shop for subscribers sells.</summary>
public interface IVipProductInfo
{
    string vipProductId { get; }

    /// <summary>The id of what is sold, such as a chest's id.</summary>
    string productId { get; }
    int price { get; }
    string priceCurrency { get; }
    Sprite? priceCurrencyIcon { get; }
}
