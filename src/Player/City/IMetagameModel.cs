namespace Viruzurive.Player.City;

public delegate void CityNameShownDelegate(string name, bool allowChange);

/// <param name="newAmount">The new amount, part of which may still be flying to its counter.</param>
public delegate void ShownCurrencyChangedDelegate(string currencyId, int oldAmount, int newAmount);

/// <summary>The data that the town's screen and the map's screen share.</summary>
public interface IMetagameModel : IReleasable
{
    event CityNameShownDelegate OnCityNameChanged;
    event Action<int> OnCityLevelChanged;
    event ShownCurrencyChangedDelegate OnCurrencyAmountChanged;
    event Action OnMarketVisited;
    event Action OnReleased;

    string cityName { get; }
    int cityLevel { get; }

    /// <summary>Whether the player can still name his city: that is possible only once.</summary>
    bool allowChangeName { get; }
    IEnumerable<string> supportedCurrencies { get; }
    int GetCurrencyAmount(string currencyId);

    /// <summary>Whether the player has been in the market. The way to more coins isn't shown before.</summary>
    bool marketVisited { get; }

    void IncreaseCurrency(string currencyId);
    void TryChangeUserName(Action? attemptCallback);
    void SetCityName(string newName);
    void ChangeCityCrest();

    /// <summary>Called when the player is back on the screen.</summary>
    void PrepareForUserInput();
    void ShowPvpRank();
    void ShowStatistics();
    bool statisticsWatched { get; }
}
