using Viruzurive.Core.Device;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// Chooses the store in which the player pays, by the first store's currency and the player's country. This happens once in each run, and
/// nothing is sold before.
/// </summary>
/// <param name="nativeMarket">The device's own store, asked first.</param>
/// <param name="alternativeMarket">The store for players who pay in roubles; none where there is no such store.</param>
public sealed class GeoLocationDependentMarket(
    IUserGeoLocation? geoLocation,
    IMarketService nativeMarket,
    IMarketService? alternativeMarket
) : ObjectUnderProfiler, IMarketService
{
    private IMarketService? activeMarket;
    private Action? marketConnectedCallback;

    public event Action<IPaymentTransaction>? OnTransactionFinished;

    public bool canMakePayments => activeMarket?.canMakePayments ?? false;
    public bool supportsCustomEmailReceipts => activeMarket?.supportsCustomEmailReceipts ?? false;
    public bool userNeedsCustomEmailReceipts => activeMarket?.userNeedsCustomEmailReceipts ?? false;
    public bool takesMoney => activeMarket?.takesMoney ?? true;
    public string noticeId => activeMarket?.noticeId ?? "";

    public void SwitchUserNeedsReceiptsState() => activeMarket?.SwitchUserNeedsReceiptsState();

    public void Connect(Action? connectedCallback)
    {
        marketConnectedCallback = connectedCallback;
        nativeMarket.Connect(ContinueMarketSelection);
    }

    public void Disconnect()
    {
        if (activeMarket is null)
            return;
        // The store outlives this object, and must not report to both it and its successor.
        activeMarket.OnTransactionFinished -= Tell;
        activeMarket.Disconnect();
    }

    public string? GetProductPrice(string productId) => activeMarket?.GetProductPrice(productId);

    public IMarketProduct? GetProductById(string productId) => activeMarket?.GetProductById(productId);

    public void AddPayment(string productId) => activeMarket?.AddPayment(productId);

    public void FinishTransaction(IPaymentTransaction transaction) => activeMarket?.FinishTransaction(transaction);

    public string? GetCurrencyIsoCode() => activeMarket?.GetCurrencyIsoCode();

    public string GetQuestionId(int discount) => activeMarket?.GetQuestionId(discount) ?? "";

    public string GetRefusalId(int productIndex, int discount) => activeMarket?.GetRefusalId(productIndex, discount) ?? "";

    private void ContinueMarketSelection()
    {
        string? code = nativeMarket.GetCurrencyIsoCode();
        Log.Info($"===> Currency code {code}");
        bool paysInRoubles = code == "RUB" || string.IsNullOrEmpty(code) && geoLocation?.countryCode == "RU";
        Action? connected = marketConnectedCallback;
        marketConnectedCallback = null;
        if (activeMarket is not null)
            activeMarket.OnTransactionFinished -= Tell;
        activeMarket = paysInRoubles && alternativeMarket is not null ? alternativeMarket : nativeMarket;
        activeMarket.OnTransactionFinished += Tell;
        Log.Info(activeMarket == nativeMarket ? "===> Native market connected" : "===> Alternative market connected");
        if (activeMarket == nativeMarket)
            connected?.Invoke();
        else
            activeMarket.Connect(connected);
    }

    private void Tell(IPaymentTransaction transaction) => OnTransactionFinished?.Invoke(transaction);
}
