using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.Metagame.Products.Chests;

/// <summary>A chest as the market sells it.</summary>
public interface IPremiumChestInfo
{
    string id { get; }
    int price { get; }
    Sprite? priceIcon { get; }
}
