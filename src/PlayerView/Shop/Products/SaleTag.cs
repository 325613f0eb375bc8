using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>On a product that costs less for a while: what it cost, struck out, and how long that holds.</summary>
public sealed class SaleTag : ComponentUnderProfiler
{
    public required ProductPricePanel oldPrice { get; init; }
    public required TextTimerView timer { get; init; }

    /// <summary>The hourglass and the time.</summary>
    public required SceneObject timerPlace { get; init; }

    /// <summary>The panel's own surface. Its paper is paler during a sale.</summary>
    public required Image paper { get; init; }

    /// <param name="price">None when there is no sale.</param>
    public void Show(IProductPriceInfo? price)
    {
        sceneObject.active = price is not null;
        paper.sprite = world.Picture(price is null ? "window/panel" : "window/panel/sale");
        if (price is not null) oldPrice.FillWith(price);
    }
}
