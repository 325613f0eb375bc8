using Viruzurive.Art.Baking;

namespace Viruzurive.Art.Shop;

/// <summary>The pictures in the market's windows.</summary>
public static class MarketPictures
{
    /// <summary>Heaps of coins, each once for its own card, and once small and with fewer coins.</summary>
    public static readonly IReadOnlyList<Artwork> Coins = [.. GoldHeaps.All, .. SilverHeaps.All];

    /// <summary>The stalls, and what stands on some of them.</summary>
    public static readonly IReadOnlyList<Artwork> Stalls = [.. MarketStalls.All, .. ScalesPictures.All, .. AlbumPictures.All];
}
