/*
 * Shows a window that asks how to pay and reports the answer as a payment method type. ShowWith
 * takes over a content, fills the window from it and follows its price changes until the window
 * becomes inactive or gets another content, when the old one is released. The two buttons only
 * report the choice and leave closing to the listener, while closing the window reports None.
 */
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.PlayerView.Money.Payments;

public sealed class InGamePaymentView : Widget, IInGamePaymentView
{
    /// <summary>
    /// Null while nothing is shown. ShowWith sets it, and Forget clears it before the release, so
    /// each content taken over is released once.
    /// </summary>
    private IInGamePaymentViewContent? viewContent;

    public event Action<InGamePaymentMethodType>? OnPaymentMethodSelected;

    public required Label message { get; init; }
    public required Label amount { get; init; }
    public required Label freeLabel { get; init; }
    public required Image currencyIcon { get; init; }

    /// <summary>The medallion on the upper edge, which shows what is paid with.</summary>
    public required Image sign { get; init; }
    public required Button adsButton { get; init; }

    public void ShowWith(IInGamePaymentViewContent content) =>
        WhenFree(() =>
        {
            // The content shown before has to go first, or its price changes would go on updating
            // this window.
            Forget();
            // Has to be set before UpdatePrice, which returns at once when there is no content.
            viewContent = content;
            UpdatePrice();
            message.text = content.paymentDescription;
            adsButton.sceneObject.active = content.adsMethodSupported;
            currencyIcon.sprite = content.currencyIcon;
            // Without an icon in the content, the medallion keeps the sprite it has, whereas the
            // icon beside the price becomes empty.
            sign.sprite = content.currencyIcon ?? sign.sprite;
            content.OnPaymentChanged += UpdatePrice;
            Open();
        });

    public void BuyClicked() => OnPaymentMethodSelected?.Invoke(InGamePaymentMethodType.Paid);

    public void AdsClicked() => OnPaymentMethodSelected?.Invoke(InGamePaymentMethodType.Ads);

    /// <summary>The back key and a click beside the window count as its close button, so the caller always gets an answer.</summary>
    public override void Close()
    {
        // A window that is already leaving has given its answer, so a second Close reports
        // nothing.
        if (!isLeaving)
            OnPaymentMethodSelected?.Invoke(InGamePaymentMethodType.None);
        if (!isLeaving)
            base.Close(); // who listens may have closed it
    }

    protected override void OnBecameInactive() => Forget();

    /// <summary>
    /// Runs when the window is filled and again whenever the content's price changes. An amount of
    /// 0 hides the number and the icon and shows the free label; an amount of 50 does the reverse.
    /// </summary>
    private void UpdatePrice()
    {
        if (viewContent is not { } content)
            return;
        // ShowWith has set the description already, so only a text that can change with the price
        // is read again.
        if (content.dynamicMessageText)
            message.text = content.paymentDescription;
        bool isFree = content.currencyAmount == 0;
        (amount.sceneObject.active, currencyIcon.sceneObject.active, freeLabel.sceneObject.active) = (!isFree, !isFree, isFree);
        if (isFree)
            return;
        amount.ShowPrice(content.currency, content.currencyAmount);
        currencyIcon.sprite = content.currencyIcon;
    }

    /// <summary>
    /// Can be called repeatedly, since the second call finds no content. The field is cleared
    /// before Release, so a release that leads back here does nothing.
    /// </summary>
    private void Forget()
    {
        if (viewContent is not { } content)
            return;
        viewContent = null;
        content.OnPaymentChanged -= UpdatePrice;
        content.Release();
    }
}
