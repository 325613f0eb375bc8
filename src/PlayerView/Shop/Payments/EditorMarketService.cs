using Viruzurive.Core.Device;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// The test store for developers. Its prices are in dollars, it takes none, and it answers after some seconds as a real store does.
/// </summary>
public sealed class EditorMarketService : DesktopStore
{
    private const string Dollars = "USD",
        WantsReceipts = "CUSTOM_RECEIPTS_EMAIL_ACTIVE";
    private const float Shortest = .5f,
        Longest = 5;

    private static readonly MarketProduct[] productsList =
    [
        .. MarketProducts.productsList.Select(static id => new MarketProduct(id, MarketProducts.GetTestPrice(id), Dollars)),
    ];

    public required IRandom<float> random { get; init; }

    public override bool supportsCustomEmailReceipts => true;
    public override bool userNeedsCustomEmailReceipts => preferences.GetInt(WantsReceipts, 1) == 1;
    public override bool takesMoney => true;
    public override string noticeId => "shop/ID_TEST_STORE";

    protected override float secondsToDeliver => random.Range(Shortest, Longest);

    public override IMarketProduct? GetProductById(string productId) => Array.Find(productsList, product => product.id == productId);

    public override string GetCurrencyIsoCode() => Dollars;

    public override void SwitchUserNeedsReceiptsState() => preferences.SetInt(WantsReceipts, userNeedsCustomEmailReceipts ? 0 : 1);
}
