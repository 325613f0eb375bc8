/*
 * Queues messages about purchases and shows them one at a time, in the order of their arrival.
 * Show adds to the queue, Activate lets it run, and closing one message leads to the next; when
 * none is left, OnConfirmationsShown reports how many were shown. PurchaseConfirmationAutoEvent
 * makes this a step among the automatic events: it activates the queue and ends with the report.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// Tells the player what he has bought. The message waits while the game loads, and until all other windows of the start are closed.
/// </summary>
public sealed class PurchaseConfirmation : ListeningObject, IPurchaseConfirmation
{
    private readonly IMessageDialog messageDialog;
    private readonly IInterpreter interpreter;
    private readonly Queue<PendingConfirmation> pendingConfirmations = [];
    private bool activated;
    private int confirmationsShown;

    public event Action<int>? OnConfirmationsShown;

    public PurchaseConfirmation(IMessageDialog messageDialog, IWidgetsStatusProvider widgetsStatusProvider, IInterpreter interpreter)
    {
        (this.messageDialog, this.interpreter) = (messageDialog, interpreter);
        Listen(
            () => widgetsStatusProvider.OnWidgetBecameTop += TopWidgetChanged,
            () => widgetsStatusProvider.OnWidgetBecameTop -= TopWidgetChanged
        );
    }

    public void Activate()
    {
        activated = true;
        // An empty queue is reported at once, even with a count of 0, because the auto event waits
        // for a report.
        if (pendingConfirmations.Count > 0)
            ShowPendingConfirmations();
        else
            Report();
    }

    public void Show(string confirmationProduct, string additionalMessage)
    {
        pendingConfirmations.Enqueue(new(confirmationProduct, additionalMessage));
        // With more than one in the queue, an earlier message is open or still waiting, and this
        // one follows when that is closed.
        if (pendingConfirmations.Count == 1)
            ShowPendingConfirmations();
    }

    private void ShowPendingConfirmations()
    {
        // The message stays in the queue; Activate, a closed message or a change of the top widget
        // tries again.
        if (!activated || messageDialog.isBusy)
            return;
        if (pendingConfirmations.TryPeek(out PendingConfirmation? next))
            messageDialog.ShowNews(
                $"{string.Format(CultureInfo.InvariantCulture, interpreter.Translate("default/ID_PRODUCT_HAS_BOUGHT"), next.Product)} {next.AdditionalMessage}",
                () =>
                {
                    pendingConfirmations.Dequeue(); // only now: the answer to a click may take its place
                    confirmationsShown++;
                    ShowPendingConfirmations();
                }
            );
        else if (confirmationsShown > 0)
            Report();
    }

    private void Report()
    {
        // The count is reset before the event, so that whatever a handler sets off counts towards
        // the next report. Two messages closed in a row report 2, and the next count starts at 0.
        int shown = confirmationsShown;
        confirmationsShown = 0;
        OnConfirmationsShown?.Invoke(shown);
    }

    private void TopWidgetChanged(IWidget widget)
    {
        if (widget is IProgressView)
            activated = false;
        else if (activated)
            ShowPendingConfirmations();
    }

    private sealed record PendingConfirmation(string Product, string AdditionalMessage);
}

public sealed class PurchaseConfirmationAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IPurchaseConfirmation purchaseConfirmation)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        // Listening comes before Activate, which reports within the call when the queue is empty.
        Listen(() => purchaseConfirmation.OnConfirmationsShown += Shown, () => purchaseConfirmation.OnConfirmationsShown -= Shown);
        purchaseConfirmation.Activate();
    }

    /// <summary>
    /// The number doesn't matter here: a report of 0 ends the event too.
    /// </summary>
    private void Shown(int confirmations) => OnEventShown();
}
