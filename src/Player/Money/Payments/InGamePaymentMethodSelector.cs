namespace Viruzurive.Player.Money.Payments;

public delegate void InGamePaymentMethodSelectedDelegate(IInGamePaymentMethod? method);

public interface IInGamePaymentMethodSelector
{
    /// <param name="selectedCallback">Gets none when the player doesn't want to pay, or can't that way.</param>
    void SelectMethodFor(IInGamePayment payment, InGamePaymentMethodSelectedDelegate selectedCallback);
    void Hide();
}

/// <summary>Asks the player where he has a choice.</summary>
public sealed class InGamePaymentMethodSelector(IInGamePaymentViewLoader viewLoader, IInGamePaymentMethodsProvider paymentMethodsProvider)
    : ObjectUnderProfiler, IInGamePaymentMethodSelector
{
    private IInGamePaymentView? view;
    private InGamePaymentMethodSelectedDelegate? methodSelectedCallback;

    public void SelectMethodFor(IInGamePayment payment, InGamePaymentMethodSelectedDelegate selectedCallback)
    {
        if (!payment.hasViewContent)
        {
            selectedCallback(paymentMethodsProvider.GetPaymentMethod(
                payment.SupportMethod(InGamePaymentMethodType.Paid) ? InGamePaymentMethodType.Paid
                : payment.SupportMethod(InGamePaymentMethodType.Ads) ? InGamePaymentMethodType.Ads : InGamePaymentMethodType.None));
            return;
        }
        methodSelectedCallback = selectedCallback;
        if (view is not null) view.ShowWith(payment.viewContent!);
        else viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view is null) loaded.OnPaymentMethodSelected += PaymentMethodSelected;
            view = loaded;
            if (methodSelectedCallback == selectedCallback) loaded.ShowWith(payment.viewContent!);
        });
    }

    public void Hide()
    {
        methodSelectedCallback = null;
        view?.Close();
    }

    private void PaymentMethodSelected(InGamePaymentMethodType type) => methodSelectedCallback?.Invoke(paymentMethodsProvider.GetPaymentMethod(type));
}
