/*
 * Settles a payment with a film from the ads provider, and reports through the callback whether
 * the player earned the reward.
 */
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.PlayerView.Money.Payments;

/// <summary>Lets the player pay by watching a film.</summary>
public sealed class AdsInGamePaymentMethod(IAdsProvider adsProvider, IMessageDialog messageDialog)
    : ObjectUnderProfiler,
        IInGamePaymentMethod
{
    public void DoPayment(IInGamePayment payment, InGamePaymentPerformedDelegate performedCallback)
    {
        if (!adsProvider.IsReady(payment.adsPlacement))
        {
            // With no film ready the payment fails at once. The caller learns of it before the
            // message opens, so whatever it does in response comes first.
            performedCallback(new AdsPaymentTransactionResult(success: false));
            messageDialog.ShowMessageId("shop/ID_CHEST_ADS_WILL_BE_AVAILABLE_SOON", null);
            return;
        }
        adsProvider.Watch(payment.adsPlacement, rewarded => performedCallback(new AdsPaymentTransactionResult(rewarded)));
    }

    public sealed record AdsPaymentTransactionResult(bool success) : IPaymentTransactionResult
    {
        /// <summary>
        /// A film costs no currency, so there is no bill, and readers of the result must expect
        /// null.
        /// </summary>
        public IBill? spentCurrencies => null;
        public InGamePaymentMethodType paymentMethodType => InGamePaymentMethodType.Ads;
    }
}
