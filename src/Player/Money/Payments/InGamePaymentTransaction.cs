/*
 * Leads a payment from the choice to its end: PerformPayment asks the selector for a way to pay,
 * lets that way do the payment and passes on the result. The finishedCallback hears of a cancelled
 * or a successful payment, but not of a failed one.
 */
namespace Viruzurive.Player.Money.Payments;

public sealed class InGamePaymentTransaction(IInGamePaymentMethodSelector paymentMethodSelector)
    : ObjectUnderProfiler,
        IInGamePaymentTransaction
{
    public void PerformPayment(IInGamePayment payment, InGamePaymentTransactionFinishedDelegate? finishedCallback) =>
        paymentMethodSelector.SelectMethodFor(payment, method =>
        {
            if (method is null)
                End(new CancelledPaymentTransactionResult());
            else
                method.DoPayment(payment, result =>
                {
                    // After a failed payment the window stays open, so that the player can choose again.
                    if (result.success)
                        End(result);
                });

            void End(IPaymentTransactionResult result)
            {
                // Hiding comes first because it clears the selector's callback: done last, it
                // would cancel a new payment that finishedCallback has just begun.
                Hide();
                finishedCallback?.Invoke(result);
            }
        });

    public void Hide() => paymentMethodSelector.Hide();

    public sealed class CancelledPaymentTransactionResult : IPaymentTransactionResult
    {
        public bool success => false;
        public IBill? spentCurrencies => null;
        public InGamePaymentMethodType paymentMethodType => InGamePaymentMethodType.None;
    }
}
