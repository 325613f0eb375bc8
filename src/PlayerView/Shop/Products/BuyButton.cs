using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>The button of a product. It bears the price, or says that the goods are on their way; while the store doesn't hand it out, it is off and says why.</summary>
public sealed class BuyButton : ComponentUnderProfiler
{
    private const float SecondsBetweenLooks = 1;

    private IProductPriceInfo? info;
    private bool isOnItsWay;
    private string refusalId = "";
    private float untilNextLook;

    public required Button button { get; init; }
    public required ProductPricePanel price { get; init; }

    public void FillWith(IProductPriceInfo newInfo)
    {
        info = newInfo;
        Write();
    }

    /// <summary>Paid, and not delivered yet. It can still be pressed: whoever sells says what he waits for.</summary>
    public void ShowOnItsWay(bool shown)
    {
        isOnItsWay = shown;
        Write();
    }

    protected override void Frame()
    {
        untilNextLook -= world.time.realDelta;
        if (untilNextLook <= 0) LookAgain();
    }

    private void Write()
    {
        if (isOnItsWay) price.ShowText(Localization.Loc("shop/ID_ON_ITS_WAY"));
        else if (info is not null) price.FillWith(info);
        LookAgain();
    }

    // A day's share may be used up by another product's button, and midnight comes by itself.
    private void LookAgain()
    {
        untilNextLook = SecondsBetweenLooks;
        string newRefusalId = isOnItsWay ? "" : info?.refusalId ?? "";
        if (newRefusalId == refusalId) return;
        refusalId = newRefusalId;
        button.interactable = refusalId.Length == 0;
        button.offReason = refusalId.Length == 0 ? null : new(Localization.Loc(refusalId), "");
    }
}
