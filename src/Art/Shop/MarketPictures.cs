using Viruzurive.Art.Baking;

namespace Viruzurive.Art.Shop;

/// <summary>What the market's windows show.</summary>
public static class MarketPictures
{
    /// <summary>Each once for its own card, and once small and with fewer coins.</summary>
    public static readonly IReadOnlyList<Artwork> Coins = [.. GoldHeaps.All, .. SilverHeaps.All];

    /// <summary>The stalls, and what stands on some of them.</summary>
    public static readonly IReadOnlyList<Artwork> Stalls = [.. MarketStalls.All, .. ScalesPictures.All, .. AlbumPictures.All];
}
