/*
 * Registers sale labels, then shows or hides them by their product type.
 */
namespace Viruzurive.Player.Shop;

public interface ISalesLabelsRepository
{
    void AddLabel(ISaleLabelView view);
    void ShowSalesLabelsFor(SaleProductType productType);
    void HidSalesLabelsFor(SaleProductType productType);
    void HideAllSalesLabels();
}
