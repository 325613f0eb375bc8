/*
 * Brings sales to the player when the main screen runs its automatic events. SalesAutoEvent asks
 * for the active sales, has SalesDecorations label the buttons and announce unseen sales, and then
 * shows the sales one after another. The labels outlive the event: the decorations listen to the
 * game clock and take each label away when its last sale ends. Each path of an event ends in
 * OnEventShown, which reports it as finished.
 */
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Shop.Packs;

namespace Viruzurive.PlayerView.Shop.Sales;

public delegate void SalesDecorationsShownDelegate();

public interface ISalesDecorations
{
    void ShowFor(IReadOnlyList<ISale> sales, SalesDecorationsShownDelegate? shownCallback);
}

/// <summary>Puts labels on the buttons that lead to a sale for as long as it runs, and announces new sales once.</summary>
public sealed class SalesDecorations(ISalesLabelsRepository labelsRepository, IClock clock, IMessageDialog messageDialog)
    : ListeningObject,
        ISalesDecorations
{
    private readonly List<ISale> activeSales = [];

    public void ShowFor(IReadOnlyList<ISale> sales, SalesDecorationsShownDelegate? shownCallback)
    {
        // Undoes the previous call first. Otherwise EndSales would be subscribed twice, and labels
        // of sales that are no longer in the list would stay.
        StopListening();
        activeSales.Clear();
        labelsRepository.HideAllSalesLabels();
        foreach (ISale sale in sales)
        {
            labelsRepository.ShowSalesLabelsFor(sale.productType);
            activeSales.Add(sale);
        }
        if (activeSales.Count > 0)
            Listen(() => clock.OnGameTimeChanged += EndSales, () => clock.OnGameTimeChanged -= EndSales);
        // Must be asked before the sales are shown, since showing one marks it as watched. The
        // callback waits for the dialog if there is one.
        if (sales.Any(static sale => !sale.watchedByUser))
            messageDialog.ShowMessageId("shop/ID_SALES2", () => shownCallback?.Invoke());
        else
            shownCallback?.Invoke();
    }

    protected override void Released() => activeSales.Clear();

    private void EndSales(int gameTime)
    {
        // Runs backwards, because removing a sale shifts only those after it, which were already
        // checked.
        for (int i = activeSales.Count - 1; i >= 0; i--)
        {
            if (gameTime < activeSales[i].endTime)
                continue;
            SaleProductType type = activeSales[i].productType;
            activeSales.RemoveAt(i);
            // Sales of one type share their labels. If two coin sales end at 100 and 200, the
            // first is removed at 100 but the labels stay until 200.
            if (!activeSales.Exists(sale => sale.productType == type))
                labelsRepository.HidSalesLabelsFor(type);
        }
    }
}

/// <summary>Asks the server for today's sales, and leads the player to the new ones.</summary>
public sealed class SalesAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    ISalesProvider salesProvider,
    ISalesDecorations decorations,
    ITutorialStorage tutorialStorage
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        // Before the main tutorial is completed, the server isn't asked and the event ends at
        // once.
        if (!tutorialStorage.mainTutorialCompleted)
            OnEventShown();
        else
            salesProvider.GetActiveSales(sales => decorations.ShowFor(sales, () => Show(sales, 0)));
    }

    /// <summary>
    /// Shows the sale at the index and goes on to the next from its callback, so that only one shop
    /// is open at a time. An empty list ends the event directly.
    /// </summary>
    private void Show(IReadOnlyList<ISale> sales, int index)
    {
        if (index >= sales.Count)
            OnEventShown();
        else
            sales[index].Show(() => Show(sales, index + 1));
    }
}

/// <summary>
/// Removes the reductions that sales have added to both shops. As a sale adds its own when it is
/// constructed, this has to run before new sales are created.
/// </summary>
public sealed class ClearSalesAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    ICoinsController coinsController,
    IPacksShopController packsController
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        coinsController.ClearSales();
        packsController.ClearSales();
        OnEventShown();
    }
}
