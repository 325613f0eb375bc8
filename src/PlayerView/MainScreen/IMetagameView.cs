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

    /// <summary>The last window above the screen has closed.</summary>
    event Action OnFocusReceived;
    event Action OnLockedNameChange;
    event Action OnShowUserPvpRank;
    event Action OnStatisticsButtonClicked;

    void SetCityName(string value, bool allowChange);
    void ShowStatisticsMarker(bool show);
    void SetCurrencyAmount(string currencyId, int amount, CurrencyChangedAnimation changedAnimation);
    void SetCityLevel(int value);

    /// <summary>Shows or hides the plus buttons beside the coins.</summary>
    void ShowMoreCoins(bool show);
    IOffersQuickAccessView GetOffersQuickAccessView();

    /// <summary>The parent of windows that leave the screen's counters visible; none for a screen without such a place.</summary>
    Transform? GetLinkRoot();

    /// <returns>0, 0, 0 for a currency that isn't shown.</returns>
    Vector3 GetCurrencyIconPosition(string currency);

    /// <summary>Announces an amount that is still flying to its counter. The counter waits for it.</summary>
    void ExpectCurrency(string currencyId, int amount);
    void ReceiveCurrency(string currencyId, int amount);
}
