using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// The players' store. It knows no money: whatever others sell, it gives as a present. Its prices are the days until the next one, and while it
/// is closed they say when it opens.
/// </summary>
public sealed class PresentStore : DesktopStore
{
    private const string NoCurrency = "XXX"; // its code in ISO 4217

    /// <summary>When the store is open. That belongs to the player's profile.</summary>
    public required NextPresent next { get; set; }

    public override bool takesMoney => false;
    public override string noticeId => "shop/ID_PRESENTS";
    public override string refusalId => next.daysLeft > 0 ? "shop/ID_PRESENT_TAKEN" : "";
    public override int secondsToWait => next.secondsLeft;

    public override IMarketProduct? GetProductById(string productId) =>
        WritePrice(productId, 1) is { } price ? new MarketProduct(productId, price, NoCurrency) : null;

    public override string? GetCurrencyIsoCode() => null;

    public override string? WritePrice(string productId, double multiplier) =>
        next.daysLeft switch
        {
            _ when !MarketProducts.productsList.Contains(productId) => null,
            0 => Write("shop/ID_PRESENT_PRICE", (int)Math.Round(NextPresent.GetPrice(productId) * multiplier)),
            1 => Localization.Loc("shop/ID_TOMORROW"),
            int days => Write("shop/ID_PRESENT_WAITS", days),
        };

    public override string GetQuestion(string productId) => Write("shop/ID_PRESENT_QUESTION", NextPresent.GetPrice(productId));

    protected override void Count(string productId) => next.Take(productId);

    private static string Write(string id, int days) =>
        TextValues.Fill(Localization.Loc(id), "{DAYS}", days.ToString(CultureInfo.InvariantCulture));
}
