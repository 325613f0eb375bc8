/*
 * Keeps sale labels in step with the kinds of products on sale. Views register through AddLabel
 * and drop out by their OnViewDestroyed event, while the other public methods change the list of
 * visible kinds and pass the change on to the registered labels. Because the kinds are remembered,
 * a label added after its sale began is shown at once.
 */
namespace Viruzurive.Player.Shop;

public interface ISalesLabelsRepository
{
    void AddLabel(ISaleLabelView view);
    void ShowSalesLabelsFor(SaleProductType productType);
    void HidSalesLabelsFor(SaleProductType productType);
    void HideAllSalesLabels();
}

/// <summary>Shows the labels of the kinds of products that are on sale, in whatever view they are.</summary>
public sealed class SalesLabelsRepository : ObjectUnderProfiler, ISalesLabelsRepository
{
    private readonly List<ISaleLabelView> labels = [];
    private readonly List<SaleProductType> visibleProducts = [];

    public void AddLabel(ISaleLabelView view)
    {
        if (labels.Contains(view))
            return;
        labels.Add(view);
        view.Show(visibleProducts.Contains(view.labelProduct));
        // Without this the list would keep destroyed views and go on calling Show on them. The
        // check above prevents a second subscription.
        view.OnViewDestroyed += Remove;
    }

    public void ShowSalesLabelsFor(SaleProductType productType)
    {
        // Keeps a kind in the list only once, so the single Remove in HidSalesLabelsFor is enough
        // to end it.
        if (visibleProducts.Contains(productType))
            return;
        visibleProducts.Add(productType);
        Show(productType, true);
    }

    public void HidSalesLabelsFor(SaleProductType productType)
    {
        visibleProducts.Remove(productType);
        Show(productType, false);
    }

    public void HideAllSalesLabels()
    {
        visibleProducts.Clear();
        foreach (ISaleLabelView label in labels)
            label.Show(false);
    }

    private void Show(SaleProductType productType, bool show)
    {
        foreach (ISaleLabelView label in labels)
            if (label.labelProduct == productType)
                label.Show(show);
    }

    private void Remove(ISaleLabelView view)
    {
        view.OnViewDestroyed -= Remove;
        labels.Remove(view);
    }
}
