namespace Viruzurive.Player.Shop;

public delegate void SalesLabelViewDestroyedDelegate(ISaleLabelView view);

/// <summary>A small label on a button that leads to products on sale.</summary>
public interface ISaleLabelView
{
    event SalesLabelViewDestroyedDelegate OnViewDestroyed;

    SaleProductType labelProduct { get; }
    void Show(bool show);
}
