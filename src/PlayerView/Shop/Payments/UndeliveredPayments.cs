using Viruzurive.Common.Stores;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// Tells the player, once, about paid products that no feature sells any more. It runs when all sellers are loaded; the payments stay open
/// at the store.
/// </summary>
public sealed class UndeliveredPayments(Seller seller, IPreferences preferences, IMessageDialog messageDialog) : ObjectUnderProfiler
{
    private const string Told = "UNDELIVERED_PAYMENTS_TOLD";

    /// <param name="toldCallback">Called at once when there is nothing new.</param>
    public void Tell(Action toldCallback)
    {
        string[] told = preferences.GetText(Told).Split(';'),
            waiting = [.. seller.waitingPayments.Select(static payment => payment.id)];
        if (!waiting.Except(told).Any())
        {
            toldCallback();
            return;
        }
        preferences.SetText(Told, string.Join(';', waiting));
        messageDialog.ShowMessageId("shop/ID_PAYMENT_WITHOUT_PRODUCT", toldCallback);
    }
}

public sealed class UndeliveredPaymentsAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, UndeliveredPayments payments)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => payments.Tell(OnEventShown);
}
