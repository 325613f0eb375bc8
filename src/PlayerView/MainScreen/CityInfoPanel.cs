/*
 * Stands between the widgets of the top bar and the main screen that owns them. Clicks and typed
 * text come in through public methods, which TopBar wires to the widgets, and leave as events that
 * MetagameView passes on; values come back through the setters. The panel decides nothing about a
 * name or a purchase: it asks, and shows what it is told. It remembers the last name it was given,
 * so that unfinished typing can be undone.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.MainScreen;

/// <summary>The bar at the top of the main screens.</summary>
public sealed class CityInfoPanel : ComponentUnderProfiler
{
    private const int HighestShownLevel = 999;

    /// <summary>
    /// The name last set from outside, as opposed to what is being typed into the field.
    /// </summary>
    private string settledName = "";

    public event Action<string>? OnTryIncreaseResource;
    public event Action? OnTryChangeCityCrest;
    public event Action<string>? OnNameChanged;
    public event Action? OnLockedNameChange;
    public event Action? OnShowUserPvpRank;
    public event Action? OnSettingsButtonClicked;
    public event Action? OnStatisticsButtonClicked;

    public required LocalizedText level { get; init; }
    public required TextField cityName { get; init; }
    public required ResourcePanel[] resourcePanels { get; init; }

    /// <summary>The button that explains why the city's name can't be changed any more.</summary>
    public required Button cityNameLock { get; init; }

    /// <summary>The sign that the player may still name the city.</summary>
    public required SceneObject cityNamePencil { get; init; }
    public Transform? linkRoot { get; init; }
    public required OffersQuickAccessButton offersQuickAccessButton { get; init; }
    public required SceneObject statisticsMarker { get; init; }

    public void ChangeCrest() => OnTryChangeCityCrest?.Invoke();

    public void CityNameChanged(string name) => OnNameChanged?.Invoke(name);

    public void ChangeLockedCityName() => OnLockedNameChange?.Invoke();

    public void OnSettingsButtonClick() => OnSettingsButtonClicked?.Invoke();

    public void PvpRankButtonClicked() => OnShowUserPvpRank?.Invoke();

    /// <summary>
    /// Hides the marker at the click itself, without waiting for the statistics window to report
    /// that it was opened.
    /// </summary>
    public void LevelPanelClicked()
    {
        ShowStatisticsMarker(false);
        OnStatisticsButtonClicked?.Invoke();
    }

    /// <summary>
    /// Caps only the shown number: level 1200 appears as 999, while the model keeps the real one.
    /// </summary>
    public void SetCityLevel(int value) =>
        level.SetParameter("VALUE", Math.Min(value, HighestShownLevel).ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Also settles the name that DropTypedName returns to. Lock and pencil exclude each other:
    /// just one of them is visible, depending on allowChange.
    /// </summary>
    public void SetCityName(string value, bool allowChange)
    {
        cityName.text = settledName = value;
        cityName.interactable = allowChange;
        (cityNameLock.sceneObject.active, cityNamePencil.active) = (!allowChange, allowChange);
    }

    public void TypeCityName() => world.keyboard.Give(cityName, seen: true);

    public void DropTypedName() => cityName.text = settledName;

    public void SetResourceAmount(string currencyId, int amount, CurrencyChangedAnimation animation) =>
        Find(currencyId)?.SetAmount(amount, animation);

    public Vector3 GetCurrencyIconPosition(string currencyId) => Find(currencyId)?.iconPosition ?? default;

    public void ShowStatisticsMarker(bool show) => statisticsMarker.active = show;

    public void ShowMoreCoins(bool show)
    {
        foreach (ResourcePanel panel in resourcePanels)
            panel.ShowMore(show);
    }

    /// <summary>Takes the plus away while a window lies above the screen: a click on it would only close that.</summary>
    public void LetReachMoreCoins(bool reachable)
    {
        foreach (ResourcePanel panel in resourcePanels)
            panel.LetReachMore(reachable);
    }

    /// <summary>
    /// Gives null for a currency without a counter on this screen, so callers have to expect that
    /// and skip it.
    /// </summary>
    public ResourcePanel? Find(string currencyId) => Array.Find(resourcePanels, panel => panel.currencyId == currencyId);

    protected override void Created()
    {
        // The panels have to be in place before this runs, since a panel added later would have a
        // plus that nobody hears.
        foreach (ResourcePanel panel in resourcePanels)
            panel.OnAddButtonClicked += currencyId => OnTryIncreaseResource?.Invoke(currencyId);
    }
}
