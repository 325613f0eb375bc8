namespace Viruzurive.Player.Money.Payments;

public delegate void InGamePaymentMethodSelectedDelegate(IInGamePaymentMethod? method);

public interface IInGamePaymentMethodSelector
{
    /// <param name="selectedCallback">
    /// Gets the chosen way to pay; none when the player doesn't want to pay, or when that way isn't available.
    /// </param>
    void SelectMethodFor(IInGamePayment payment, InGamePaymentMethodSelectedDelegate selectedCallback);
    void Hide();
}

/// <summary>
/// Lets the player choose how to pay, if the payment has a window for it. Otherwise it takes the first way that the payment allows.
/// </summary>
public sealed class InGamePaymentMethodSelector(IInGamePaymentViewLoader viewLoader, IInGamePaymentMethodsProvider paymentMethodsProvider)
    : ObjectUnderProfiler,
        IInGamePaymentMethodSelector
{
    private readonly KeptView<IInGamePaymentView> window = new(viewLoader.LoadView);
    private InGamePaymentMethodSelectedDelegate? methodSelectedCallback;

    public void SelectMethodFor(IInGamePayment payment, InGamePaymentMethodSelectedDelegate selectedCallback)
    {
        if (!payment.hasViewContent)
        {
            selectedCallback(
                paymentMethodsProvider.GetPaymentMethod(
                    payment.SupportMethod(InGamePaymentMethodType.Paid) ? InGamePaymentMethodType.Paid
                    : payment.SupportMethod(InGamePaymentMethodType.Ads) ? InGamePaymentMethodType.Ads
                    : InGamePaymentMethodType.None
                )
            );
            return;
        }
        methodSelectedCallback = selectedCallback;
        window.Use(
            shown =>
            {
                if (methodSelectedCallback == selectedCallback)
                    shown.ShowWith(payment.viewContent!);
            },
            loaded => loaded.OnPaymentMethodSelected += PaymentMethodSelected
        );
    }

    public void Hide()
    {
        methodSelectedCallback = null;
        window.view?.Close();
    }

    private void PaymentMethodSelected(InGamePaymentMethodType type) =>
        methodSelectedCallback?.Invoke(paymentMethodsProvider.GetPaymentMethod(type));
}
