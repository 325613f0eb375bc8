/*
 * Shows the subscription's daily income, price and trial line, and reports a click on the buy
 * button. The view decides nothing: its owner sets the values, calls Open and listens to
 * OnActivateSubscription.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Premium;

public sealed record PremiumSubscriptionIncomeInfo(Sprite? currencySprite, int currencyAmount);

public interface IPremiumSubscriptionView
{
    event Action? OnActivateSubscription;

    void Open();
    void Close();
    void SetPerDayIncome(IReadOnlyList<PremiumSubscriptionIncomeInfo> income);
    void ShowForFreeActivation(bool show);
    void SetSubscriptionPrice(string price);
}

public sealed class PremiumSubscriptionView : Widget, IPremiumSubscriptionView
{
    public required StoreNotice storeNotice { get; init; }
    public required SceneObject freeSubscriptionItem { get; init; }
    public required LocalizedText priceLabel { get; init; }
    public required LocalizedText priceInfo { get; init; }
    public required PremiumSubscriptionIncomeLabel[] incomeLabels { get; init; }
    public required CustomScrollRect infoScrollRect { get; init; }

    public event Action? OnActivateSubscription;

    /// <summary>
    /// Pairs labels and entries by position and stops at the shorter list: with two labels and
    /// three entries the third isn't shown, and with one entry the second label stays as it was.
    /// </summary>
    public void SetPerDayIncome(IReadOnlyList<PremiumSubscriptionIncomeInfo> income)
    {
        foreach ((PremiumSubscriptionIncomeLabel label, PremiumSubscriptionIncomeInfo info) in incomeLabels.Zip(income))
            label.FillWith(info);
    }

    public void ShowForFreeActivation(bool show) => freeSubscriptionItem.active = show;

    /// <summary>
    /// The price stands both on the button and in the description, so both texts must get the same
    /// value.
    /// </summary>
    public void SetSubscriptionPrice(string price)
    {
        priceLabel.SetParameter("PRICE", price);
        priceInfo.SetParameter("PRICE", price);
    }

    public void ActivateSubscriptionButtonClicked() => OnActivateSubscription?.Invoke();

    protected override void OnBecameInactive()
    {
        base.OnBecameInactive();
        // Scrolls the description back to its top, so that the next showing starts at the
        // beginning.
        infoScrollRect.verticalNormalizedPosition = 1;
    }
}

public sealed class PremiumSubscriptionIncomeLabel : ComponentUnderProfiler
{
    public required Image currencyIcon { get; init; }
    public required Label currencyAmount { get; init; }

    public void FillWith(PremiumSubscriptionIncomeInfo info)
    {
        currencyIcon.sprite = info.currencySprite;
        // The invariant culture keeps the digits the same in every language: 1500 becomes "1500",
        // without a separator.
        currencyAmount.text = info.currencyAmount.ToString(CultureInfo.InvariantCulture);
    }
}
