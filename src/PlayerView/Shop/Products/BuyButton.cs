using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>
/// The button of a product. It shows the price, or that the goods are on their way. While the store refuses the product, the button is off
/// and says why.
/// </summary>
public sealed class BuyButton : ComponentUnderProfiler
{
    private const float SecondsBetweenLooks = 1;

    private IProductPriceInfo? info;
    private bool isOnItsWay;
    private string refusalId = "",
        refusalPrice = "";
    private float untilNextLook;

    public required Button button { get; init; }
    public required SceneObject courier { get; init; }
    public required ProductPricePanel price { get; init; }

    /// <summary>Whether the product is paid, but not delivered yet. The button still works then: pressing it explains the delay.</summary>
    public Func<bool>? waits { get; set; }

    public void FillWith(IProductPriceInfo newInfo)
    {
        info = newInfo;
        isOnItsWay = waits?.Invoke() ?? false;
        Write();
    }

    // The state is checked in every frame, since payments, other products' buttons and midnight can all change it.
    protected override void Frame()
    {
        if (info is null)
            return;
        untilNextLook -= world.time.realDelta;
        if (waits?.Invoke() == !isOnItsWay)
            FillWith(info);
        else if (untilNextLook <= 0)
            ShowRefusal();
    }

    private void Write()
    {
        courier.active = isOnItsWay;
        if (isOnItsWay)
            price.ShowText(Localization.Loc("shop/ID_ON_ITS_WAY"));
        else
            price.FillWith(info!);
        ShowRefusal();
    }

    private void ShowRefusal()
    {
        untilNextLook = SecondsBetweenLooks;
        string newRefusalId = isOnItsWay ? "" : info!.refusalId,
            newPrice = newRefusalId.Length > 0 ? info!.priceString : ""; // a closed store says there when it opens
        if ((newRefusalId, newPrice) == (refusalId, refusalPrice))
            return;
        (refusalId, refusalPrice) = (newRefusalId, newPrice);
        if (!isOnItsWay)
            price.FillWith(info!);
        button.interactable = refusalId.Length == 0;
        button.offReason = refusalId.Length == 0 ? null : new(Localization.Loc(refusalId), "");
    }
}
