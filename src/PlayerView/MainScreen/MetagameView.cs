/*
 * Puts the top bar behind the interface through which controllers see a main screen. Commands are
 * handed to infoPanel, and whoever subscribes to a click or name event here is subscribed directly
 * to the panel's own event, with nothing stored in between. Only OnFocusReceived arises here, when
 * the screen moves to the foreground.
 */
namespace Viruzurive.PlayerView.MainScreen;

/// <summary>The base of the main screens, that of the city and that of war mode: both have the same bar at the top.</summary>
public abstract class MetagameView : Widget, IMetagameView
{
    public event Action? OnFocusReceived;

    public event Action<string> OnCityNameEntered
    {
        add => infoPanel.OnNameChanged += value;
        remove => infoPanel.OnNameChanged -= value;
    }
    public event Action OnTryChangeCityCrest
    {
        add => infoPanel.OnTryChangeCityCrest += value;
        remove => infoPanel.OnTryChangeCityCrest -= value;
    }
    public event Action<string> OnTryIncreaseResource
    {
        add => infoPanel.OnTryIncreaseResource += value;
        remove => infoPanel.OnTryIncreaseResource -= value;
    }
    public event Action OnSettingsButtonClicked
    {
        add => infoPanel.OnSettingsButtonClicked += value;
        remove => infoPanel.OnSettingsButtonClicked -= value;
    }
    public event Action OnLockedNameChange
    {
        add => infoPanel.OnLockedNameChange += value;
        remove => infoPanel.OnLockedNameChange -= value;
    }
    public event Action OnShowUserPvpRank
    {
        add => infoPanel.OnShowUserPvpRank += value;
        remove => infoPanel.OnShowUserPvpRank -= value;
    }
    public event Action OnStatisticsButtonClicked
    {
        add => infoPanel.OnStatisticsButtonClicked += value;
        remove => infoPanel.OnStatisticsButtonClicked -= value;
    }

    /// <summary>
    /// Has to be set before anyone subscribes, as the event accessors above reach straight into it.
    /// </summary>
    public required CityInfoPanel infoPanel { get; init; }
    public override bool isScreen => true;

    public void SetCityName(string value, bool allowChange) => infoPanel.SetCityName(value, allowChange);

    public void ShowStatisticsMarker(bool show) => infoPanel.ShowStatisticsMarker(show);

    public void SetCurrencyAmount(string currencyId, int amount, CurrencyChangedAnimation changedAnimation) =>
        infoPanel.SetResourceAmount(currencyId, amount, changedAnimation);

    public void SetCityLevel(int value) => infoPanel.SetCityLevel(value);

    public void ShowMoreCoins(bool show) => infoPanel.ShowMoreCoins(show);

    /// <summary>
    /// The button is its own view, so callers control it through the interface without knowing the
    /// bar.
    /// </summary>
    public IOffersQuickAccessView GetOffersQuickAccessView() => infoPanel.offersQuickAccessButton;

    public Transform? GetLinkRoot() => infoPanel.linkRoot;

    public Vector3 GetCurrencyIconPosition(string currency) => infoPanel.GetCurrencyIconPosition(currency);

    /// <summary>
    /// Each announced amount has to be followed by ReceiveCurrency with the same amount, or the
    /// counter stays too low by the difference. Both calls do nothing for a currency that has no
    /// counter here.
    /// </summary>
    public void ExpectCurrency(string currencyId, int amount) => infoPanel.Find(currencyId)?.Expect(amount);

    public void ReceiveCurrency(string currencyId, int amount) => infoPanel.Find(currencyId)?.Receive(amount);

    /// <summary>
    /// The base call comes first, so that the move is done before listeners act on it.
    /// MetagameController answers the event with the model's PrepareForUserInput, which asks for
    /// the extra sale of inventories.
    /// </summary>
    public override void MoveForeground()
    {
        base.MoveForeground();
        OnFocusReceived?.Invoke();
    }
}
