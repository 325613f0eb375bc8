/*
 * Shows a page of products together with the player's VIP points. Data comes in through FillWith,
 * SetDiscountTime and SetVipPointsAmount, and clicks go out as events, so moving to a neighbouring
 * page only asks for it and leaves the shown one as it is until FillWith is called. The points
 * animation is shared state: while it is running, BuyProduct raises no event.
 */
using System.Globalization;
using Viruzurive.Engine.Tweens;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Vip;

public interface IVipShopView
{
    event Action OnMovePreviousVipSection;
    event Action OnMoveNextVipSection;
    event Action<string> OnBuyProduct;
    event Action<string> OnShowProductInfo;
    event Action OnVipPointsAnimationFinished;

    void SetVipPointsAmount(int value, bool animate);
    void FillWith(IVipSectionInfo info);
    void SetDiscountTime(string productId, int seconds);
    void AnimateProductPurchase(string packId, Action animationFinishedCallback);
    void Open();
}

/// <summary>The window of the album. It shows one page at a time, with the corners of the neighbouring ones.</summary>
public sealed class VipShopView : Widget, IVipShopView
{
    private const float SecondsOfGrowing = 1,
        Grown = 1.5f;

    private Sequence? vipPointsAnimation;
    private Vector4 vipPointsDefaultColor;

    public event Action? OnMovePreviousVipSection;
    public event Action? OnMoveNextVipSection;
    public event Action<string>? OnBuyProduct;
    public event Action<string>? OnShowProductInfo;
    public event Action? OnVipPointsAnimationFinished;

    public required LocalizedText currentSection { get; init; }
    public required Label vipPoints { get; init; }
    public required Vector4 vipPointsAnimatedColor { get; init; }
    public required VipSectionPanel previousSectionPanel { get; init; }
    public required VipSectionPanel nextSectionPanel { get; init; }
    public required ProductRow<VipProductPanel> productPanels { get; init; }
    public IResourceCollectAnimator? resourceCollectAnimator { private get; set; }

    public void SetVipPointsAmount(int value, bool animate)
    {
        // The new amount appears at once, with or without the animation.
        vipPoints.text = value.ToString(CultureInfo.InvariantCulture);
        if (!animate)
            return;
        vipPoints.color = vipPointsAnimatedColor;
        // A second change during the animation starts it anew. Otherwise two sequences would scale
        // the same label, and the end of the older one would clear the field while the newer one
        // is still running.
        vipPointsAnimation?.Kill();
        Transform label = vipPoints.transform;
        Tween To(float size) =>
            world.tweens.To(() => label.localScale, scale => label.localScale = scale, new Vector3(size), SecondsOfGrowing);
        // The label grows from 1 to 1.5 in one second and shrinks back in another. The field is
        // cleared before the event is raised, so a listener can already buy again.
        vipPointsAnimation = world.tweens.Sequence();
        vipPointsAnimation
            .Append(To(Grown))
            .Append(To(1))
            .Then(() =>
            {
                vipPointsAnimation = null;
                vipPoints.color = vipPointsDefaultColor;
                OnVipPointsAnimationFinished?.Invoke();
            });
    }

    public void FillWith(IVipSectionInfo info)
    {
        // The page's own level is derived from the next one: with a next level of 4, the title
        // shows 3.
        currentSection.SetParameter("LEVEL", (info.nextSectionLevel - 1).ToString(CultureInfo.InvariantCulture));
        // Levels start at 1, so a previous level of 0 means that this is the first page, and its
        // left corner is hidden.
        previousSectionPanel.sceneObject.active = info.previousSectionLevel > 0;
        previousSectionPanel.FillWith(info.previousSectionLevel);
        nextSectionPanel.FillWith(info.nextSectionLevel);
        productPanels.Fill([.. Enumerable.Range(0, info.productsTotal).Select(info.GetProductInfoAt)], static (panel, product) =>
            panel.FillWith(product)
        );
    }

    public void SetDiscountTime(string productId, int seconds) => productPanels.Find(productId)?.reducedPrice.SetTime(seconds);

    public void AnimateProductPurchase(string packId, Action animationFinishedCallback)
    {
        // Without an active panel for this id, nothing is played and the callback isn't called
        // from here. A window that isn't opened passes no collect animator to the panel.
        if (productPanels.Find(packId) is { sceneObject.active: true } panel)
            panel.ShowPurchaseAnimation(state == State.Opened ? resourceCollectAnimator : null, animationFinishedCallback);
    }

    public void MovePreviousSection() => OnMovePreviousVipSection?.Invoke();

    public void MoveNextSection() => OnMoveNextVipSection?.Invoke();

    public void ShowProductInfo(string productId) => OnShowProductInfo?.Invoke(productId);

    public void BuyProduct(string productId)
    {
        if (vipPointsAnimation is null)
            OnBuyProduct?.Invoke(productId);
    }

    protected override void Created()
    {
        base.Created();
        // This has to be read while the label still has its normal colour, because the animation
        // returns to it at its end.
        vipPointsDefaultColor = vipPoints.color;
    }
}

/// <summary>The corner of a neighbouring page.</summary>
public sealed class VipSectionPanel : Core.Lifetime.ComponentUnderProfiler
{
    public required Label vipSectionBadge { get; init; }

    public void FillWith(int level) => vipSectionBadge.text = level.ToString(CultureInfo.InvariantCulture);
}
