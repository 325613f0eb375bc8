using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.PlayerView.Money.Payments;

/// <summary>Takes a watched film for a price.</summary>
public sealed class AdsInGamePaymentMethod(IAdsProvider adsProvider, IMessageDialog messageDialog) : ObjectUnderProfiler, IInGamePaymentMethod
{
    private InGamePaymentPerformedDelegate? adsWatchedCallback;

    public void DoPayment(IInGamePayment payment, InGamePaymentPerformedDelegate performedCallback)
    {
        if (!adsProvider.IsReady(payment.adsPlacement))
        {
            performedCallback(new AdsPaymentTransactionResult(success: false));
            messageDialog.ShowMessageId("shop/ID_CHEST_ADS_WILL_BE_AVAILABLE_SOON", null);
            return;
        }
        adsWatchedCallback = performedCallback;
        adsProvider.OnAdClosed += Close;
        adsProvider.OnAdRewarded += Reward;
        adsProvider.ShowReadyAds(payment.adsPlacement);
    }

    private void Close() => End(success: false);
    private void Reward() => End(success: true);

    private void End(bool success)
    {
        adsProvider.OnAdClosed -= Close;
        adsProvider.OnAdRewarded -= Reward;
        adsProvider.RequestNewAds();
        InGamePaymentPerformedDelegate? callback = adsWatchedCallback;
        adsWatchedCallback = null;
        callback?.Invoke(new AdsPaymentTransactionResult(success));
    }

    public sealed record AdsPaymentTransactionResult(bool success) : IPaymentTransactionResult
    {
        public IBill? spentCurrencies => null;
        public InGamePaymentMethodType paymentMethodType => InGamePaymentMethodType.Ads;
    }
}
