using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.MainScreen;

/// <summary>A small mark on a button that leads to something on sale.</summary>
public sealed class SaleLabelView : ComponentUnderProfiler, ISaleLabelView
{
    public event SalesLabelViewDestroyedDelegate? OnViewDestroyed;

    public required SaleProductType saleProductType { get; init; }

    public SaleProductType labelProduct => saleProductType;

    public void Show(bool show) => sceneObject.active = show;

    protected override void Destroyed()
    {
        base.Destroyed();
        OnViewDestroyed?.Invoke(this);
    }
}

public static class SaleLabels
{
    /// <summary>Adds the label to a button that leads to products of this type.</summary>
    /// <param name="isLeft">Puts the label at the left corner, for buttons that have a badge at the right one.</param>
    public static SaleLabelView AddSaleLabel(this Transform button, SaleProductType productType, bool isLeft = false)
    {
        Label label = button.AddBadge("Sale");
        label.text = "%";
        SceneObject badge = label.transform.parent!.sceneObject;
        if (isLeft)
            (badge.rectangle.anchorMin, badge.rectangle.anchorMax, badge.rectangle.anchoredPosition) = (new(0, 1), new(0, 1), new(6, -4));
        badge.active = false;
        return badge.Add(new SaleLabelView { saleProductType = productType });
    }

    /// <summary>Registers all sale labels of a new view. From then on, they appear and disappear with the sales.</summary>
    public static void AddSaleLabels(this IGameServicesProvider services, Component view)
    {
        if (services.Get<ISalesLabelsRepository>() is not { } repository)
            return;
        foreach (SaleLabelView label in view.sceneObject.FindAll<SaleLabelView>(inactiveToo: true))
            repository.AddLabel(label);
    }
}
