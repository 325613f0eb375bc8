using Viruzurive.Common.Texts;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>The players' store. It knows no money: whatever others sell, it gives as a present, and asks first whether the player wants it.</summary>
public sealed class PresentStore : DesktopStore
{
    private const string NoCurrency = "XXX"; // its code in ISO 4217

    /// <summary>The limits on what the store gives. They belong to the player's profile.</summary>
    public required DailyPresent present { get; set; }

    public override bool takesMoney => false;
    public override string noticeId => "shop/ID_PRESENTS";

    public override IMarketProduct? GetProductById(string productId) =>
        Carries(productId)
            ? new MarketProduct(
                productId,
                Localization.Loc(
                    present.IsTaken(MarketProducts.FindIndex(productId), MarketProducts.FindDiscount(productId)) ? "shop/ID_TOMORROW"
                    : MarketProducts.FindIndex(productId) == MarketProducts.ARENA_ENTRANCE ? "shop/ID_PRESENT_CLIMB" // no parcel says what it is
                    : "shop/ID_PRESENT"
                ),
                NoCurrency
            )
            : null;

    public override string? GetCurrencyIsoCode() => null;

    public override string GetQuestionId(int discount) => discount > 0 ? "shop/ID_SALE_PRESENT_QUESTION" : "shop/ID_PRESENT_QUESTION";

    public override string GetRefusalId(int productIndex, int discount) => present.GetRefusalId(productIndex, discount);

    // Nobody takes a handful of gold where a cart costs the same. Only a sale may name a smaller heap, since that comes on top.
    private static bool Carries(string productId) =>
        MarketProducts.productsList.Contains(productId)
        && (MarketProducts.FindIndex(productId) >= MarketProducts.CHEST_OF_GOLD_PRODUCT || MarketProducts.FindDiscount(productId) > 0);

    protected override void Count(int productIndex, int discount) => present.Take(productIndex, discount);
}
