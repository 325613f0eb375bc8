/*
 * Shows the exchange window and remembers the panel chosen on each side, while rates, limits and
 * amounts are given to it from outside. Choosing a resource to spend blanks the rates and raises
 * an event; its handler is expected to fill in the rates and call SetExchangeInfo, which marks the
 * received resource and resets the slider. Each change of the slider raises
 * OnExchangeAmountChanged, to be answered with SetExchangeAmounts. A resource to spend must be
 * chosen before SetExchangeInfo is called, because that method relies on its panel.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.Shop.Exchange;

public interface IResourcesShopView
{
    event Action<string> OnSpendResourceSelected;
    event Action<string, string> OnReceiveResourceSelected;
    /// <summary>
    /// Carries the spent resource, the received one and the number of batches, which the listener
    /// has to multiply by the rate.
    /// </summary>
    event Action<string, string, int> OnExchangeAmountChanged;
    event Action<string, string, int> OnTryExchange;

    void Open();
    void SetResourceAmount(IAvailableResourceInfo info);
    void SelectFirstResourcesToExchange();
    void SetExchangeRate(IResourceExchangeRateInfo info);
    void SetExchangeInfo(IResourcesExchangeInfo info);
    void SetExchangeAmounts(int spendAmount, int receiveAmount);
}

/// <summary>The window of the exchange: what the player has on the left, what he gets on the right, and the scales between them.</summary>
public sealed class ResourcesShopView : Widget, IResourcesShopView
{
    /// <summary>
    /// Null until SelectSpendResource first runs. The panel on the right follows later, when
    /// SetExchangeInfo names it.
    /// </summary>
    private AvailableResourcePanel? spendResourcePanel;
    private ResourceExchangeRatePanel? receiveResourcePanel;

    public event Action<string>? OnSpendResourceSelected;
    public event Action<string, string>? OnReceiveResourceSelected;
    public event Action<string, string, int>? OnExchangeAmountChanged;
    public event Action<string, string, int>? OnTryExchange;

    public required AvailableResourcePanel[] userResourcesPanels { get; init; }
    public required ResourceExchangeRatePanel[] exchangeRatesPanels { get; init; }
    public required Scales scales { get; init; }
    public required LocalizedText exchangeNotAvailableWarning { get; init; }
    public required SceneObject exchangeControls { get; init; }
    public required Slider exchangeSlider { get; init; }
    public required Label spendResourcesAmount { get; init; }
    public required Label receivedResourcesAmount { get; init; }

    /// <summary>
    /// Adding a half before the cut rounds to the nearest whole number: 2.6 becomes 3 and 2.4
    /// becomes 2.
    /// </summary>
    private int Batches => (int)(exchangeSlider.value + .5f);

    /// <summary>
    /// Has to come before the first selection, because SetExchangeInfo passes the large icons on to
    /// the scales and they are null until now.
    /// </summary>
    public void ShowIcons(ICurrencyRepository currencies)
    {
        foreach (ResourcePanel panel in (ResourcePanel[])[.. userResourcesPanels, .. exchangeRatesPanels])
        {
            panel.icon.sprite = currencies.GetCurrencySprite(panel.resourceId, IconPurpose.BuildingPrice);
            panel.largeIcon = currencies.GetCurrencySprite(panel.resourceId, IconPurpose.ShopPackIcon);
            panel.button.Called(currencies.GetCurrencyLocalizationNameId(panel.resourceId));
        }
    }

    public void SetResourceAmount(IAvailableResourceInfo info) =>
        Array.Find(userResourcesPanels, panel => panel.resourceId == info.resourceId)?.SetAmount(info.resourceAmount);

    public void SetExchangeRate(IResourceExchangeRateInfo info) =>
        Array.Find(exchangeRatesPanels, panel => panel.resourceId == info.resourceId)?.SetRate(info.amountSpend, info.amountReceive);

    /// <summary>
    /// Bypasses the check in SpendResourceChanged, so the rates and limits are asked for again even
    /// if the first panel is still chosen.
    /// </summary>
    public void SelectFirstResourcesToExchange() => SelectSpendResource(userResourcesPanels[0]);

    public void SpendResourceChanged(AvailableResourcePanel panel)
    {
        // A click on the chosen panel changes nothing; selecting it again would put the slider
        // back to 1.
        if (panel != spendResourcePanel)
            SelectSpendResource(panel);
    }

    public void ReceiveResourceChanged(ResourceExchangeRatePanel panel)
    {
        // Just asks. The mark moves when the answer reaches SetExchangeInfo.
        if (panel != receiveResourcePanel)
            OnReceiveResourceSelected?.Invoke(spendResourcePanel!.resourceId, panel.resourceId);
    }

    public void SetExchangeInfo(IResourcesExchangeInfo info)
    {
        if (Array.Find(exchangeRatesPanels, panel => panel.resourceId == info.receiveResourceId) is { } receive)
        {
            // The old mark goes first, since both may be the same panel, which would otherwise end
            // up unmarked.
            receiveResourcePanel?.Select(false);
            receiveResourcePanel = receive;
            receive.Select(true);
            scales.Show(spendResourcePanel!.largeIcon, receive.largeIcon);
        }
        exchangeNotAvailableWarning.sceneObject.active = !info.exchangeAvailable;
        exchangeControls.active = info.exchangeAvailable;
        if (!info.exchangeAvailable)
        {
            exchangeNotAvailableWarning.key = info.exchangeUnavailableReason!;
            // Levels the scales and leaves the slider alone, as there is no range to give it: the
            // maximum is 0 here.
            scales.Tip(0);
            return;
        }
        (exchangeSlider.minValue, exchangeSlider.maxValue) = (1, info.maxSliderValue);
        exchangeSlider.value = 1;
        // Called directly, so the amounts are refreshed for the new pair even if the slider
        // already stood at 1.
        ExchangeSliderValueChanged();
    }

    public void SetExchangeAmounts(int spendAmount, int receiveAmount) =>
        (spendResourcesAmount.text, receivedResourcesAmount.text) = (
            spendAmount.ToString(CultureInfo.InvariantCulture),
            receiveAmount.ToString(CultureInfo.InvariantCulture)
        );

    public void ExchangeSliderValueChanged()
    {
        // Without a resource on both sides there is no pair to ask about.
        if (spendResourcePanel is null || receiveResourcePanel is null)
            return;
        scales.Tip(exchangeSlider.share);
        OnExchangeAmountChanged?.Invoke(spendResourcePanel.resourceId, receiveResourcePanel.resourceId, Batches);
    }

    /// <summary>
    /// Doesn't refresh the amounts itself; that is left to the slider's own change callback.
    /// </summary>
    public void ChangeSliderValueButtonClicked(bool increase) => exchangeSlider.value += increase ? 1 : -1;

    public void ExchangeButtonClicked() => OnTryExchange?.Invoke(spendResourcePanel!.resourceId, receiveResourcePanel!.resourceId, Batches);

    private void SelectSpendResource(AvailableResourcePanel panel)
    {
        // Blanked before the event, because its handler fills in just the rates that exist.
        // Otherwise those of the previous resource would remain.
        foreach (ResourceExchangeRatePanel rate in exchangeRatesPanels)
            rate.SetRate(0, 0);
        spendResourcePanel?.Select(false);
        spendResourcePanel = panel;
        panel.Select(true);
        // Comes last, since the handler calls back into SetExchangeInfo, which reads the panel
        // stored above.
        OnSpendResourceSelected?.Invoke(panel.resourceId);
    }
}

/// <summary>The panel of one resource on either side of the scales.</summary>
public abstract class ResourcePanel : ComponentUnderProfiler
{
    private const float Pale = .45f;

    /// <summary>
    /// The window finds a panel by this id, so it must match the ids that the model sends.
    /// </summary>
    public required string resourceId { get; init; }
    public required Button button { get; init; }
    public required Image icon { get; init; }
    public required Label text { get; init; }
    public Sprite? largeIcon { get; set; }

    public void Select(bool select) => button.ShowChosen(select);

    /// <param name="isPale">Whether the number is pale, because there is nothing to exchange.</param>
    protected void Write(string value, bool isPale)
    {
        text.text = value;
        icon.alpha = text.alpha = isPale ? Pale : 1;
    }
}

public sealed class AvailableResourcePanel : ResourcePanel
{
    public void SetAmount(int amount) => Write(amount.ToString(CultureInfo.InvariantCulture), amount == 0);
}

public sealed class ResourceExchangeRatePanel : ResourcePanel
{
    /// <summary>
    /// Stands, in pale, for a spent amount below 1. Amounts of 10 and 3 are written as 10:3 at full
    /// strength.
    /// </summary>
    private const string NO_RATE = "-:-";

    /// <param name="amountSpend">0 for what can't be had: nobody swaps a thing for itself.</param>
    public void SetRate(int amountSpend, int amountReceive) =>
        Write(amountSpend < 1 ? NO_RATE : string.Create(CultureInfo.InvariantCulture, $"{amountSpend}:{amountReceive}"), amountSpend < 1);
}
