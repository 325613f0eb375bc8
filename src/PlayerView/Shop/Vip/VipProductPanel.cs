/*
 * Shows one album product and turns clicks into callbacks that carry its id. FillWith has to come
 * first: it stores the product and names the scene object after it, and the click handlers read
 * the id back from that name. ShowPurchaseAnimation uses the stored product and the icon that is
 * on screen.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Vip;

/// <summary>The panel of a product in the album. Its object has the product's id as its name.</summary>
public sealed class VipProductPanel : ComponentUnderProfiler
{
    /// <summary>
    /// Null until the first FillWith; a purchase animation asked for before then just calls back.
    /// </summary>
    private VipProduct? shown;

    public Action<string>? OnBuy { get; set; }
    public Action<string>? OnClicked { get; set; }

    public required Label vipPoints { get; init; }
    public required Label title { get; init; }
    public required Label amount { get; init; }
    public required Image icon { get; init; }
    public required ProductTypePortrait productTypeIcon { get; init; }
    public required Image priceCurrencyIcon { get; init; }
    public required Label price { get; init; }
    public required ReducedPrice reducedPrice { get; init; }

    /// <summary>The button for details, which only chests have. A click on the rest of their panel does the same.</summary>
    public required SceneObject infoButton { get; init; }
    public required Button card { get; init; }

    /// <summary>
    /// Sets every element on each call, so the same panel can be filled again for another product
    /// or a changed price.
    /// </summary>
    public void FillWith(VipProduct info)
    {
        shown = info;
        sceneObject.name = info.vipProductId;
        vipPoints.text = string.Create(CultureInfo.InvariantCulture, $"+{info.vipPoints}");
        bool isChest = info.productType == PackProductType.Lootbox;
        title.text = Localization.Loc(info.titleId);
        icon.sprite = info.icon;
        // One chest needs no number, so 1 chest hides both elements and 3 chests show them. Other
        // products show them even for an amount of 1.
        productTypeIcon.sceneObject.active = amount.sceneObject.active = !isChest || info.amount > 1;
        amount.text = info.amount.ToString(CultureInfo.InvariantCulture);
        info.typeIcon.ConnectTo(productTypeIcon);
        priceCurrencyIcon.sprite = info.priceCurrencyIcon;
        price.ShowPrice(info.priceCurrency, info.price);
        reducedPrice.Show(info.oldPrice);
        // Has to be switched off as well as on, since the panel may have shown a chest before.
        infoButton.active = card.enabled = card.Get<ClickableElement>().enabled = isChest;
    }

    public void BuyButtonClicked() => OnBuy?.Invoke(sceneObject.name);

    public void InfoButtonClicked() => OnClicked?.Invoke(sceneObject.name);

    /// <param name="animator">Lets the product fly to its place; none while the window isn't visible.</param>
    public void ShowPurchaseAnimation(IResourceCollectAnimator? animator, Action animationFinishedCallback)
    {
        // Relies on the order of PackProductType: only kinds declared before Lootbox fly.
        // Otherwise the callback runs at once; it must run either way, because the stamps are
        // updated in it.
        if (animator is not null && shown is { productType: < PackProductType.Lootbox } coins)
            animator.ShowWithCurrencyId(
                coins.productId,
                icon.sprite,
                new(icon.rectangle.worldMiddle, 0),
                particlesScale: 1,
                coins.amount,
                blockInput: true,
                animationFinishedCallback
            );
        else
            animationFinishedCallback();
    }
}
