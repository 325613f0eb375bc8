namespace Viruzurive.PlayerView.MainScreen;

public enum CurrencyChangedAnimation
{
    None = 0,
    Increase = 1,
    Decrease = 2,
}

/// <summary>The screen of the city or of war mode, which lies beneath all other windows.</summary>
public interface IMetagameView
{
    event Action<string> OnCityNameEntered;
    event Action OnTryChangeCityCrest;
    event Action<string> OnTryIncreaseResource;
    event Action OnSettingsButtonClicked;

    /// <summary>No window covers it any more.</summary>
    event Action OnFocusReceived;
    event Action OnLockedNameChange;
    event Action OnShowUserPvpRank;
    event Action OnStatisticsButtonClicked;

    void SetCityName(string value, bool allowChange);
    void ShowStatisticsMarker(bool show);
    void SetCurrencyAmount(string currencyId, int amount, CurrencyChangedAnimation changedAnimation);
    void SetCityLevel(int value);

    /// <summary>Those behind which more can be had.</summary>
    void ShowAddButtons(bool show);

    IOffersQuickAccessView GetOffersQuickAccessView();

    /// <summary>Where windows hang that leave the screen's own counters in sight; none for a screen without such a place.</summary>
    Transform? GetLinkRoot();

    /// <returns>0, 0, 0 for a currency that isn't shown.</returns>
    Vector3 GetCurrencyIconPosition(string currency);

    /// <summary>So much of what the player has is still in the air: its counter waits for it.</summary>
    void ExpectCurrency(string currencyId, int amount);
    void ReceiveCurrency(string currencyId, int amount);
}
