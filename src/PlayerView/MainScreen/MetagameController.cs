/*
 * Connects the two halves of a main screen. Changes in the model flow to the view, and what the
 * player does in the view becomes calls on the model. The constructor subscribes first and then
 * copies the current state over, because the model's events tell only of later changes. The
 * settings come separately, through SetSettingsController.
 */
using Viruzurive.Player.City;

namespace Viruzurive.PlayerView.MainScreen;

/// <summary>Binds a main screen to its model. Both are released with the section of the game that they belong to.</summary>
public class MetagameController<TModel, TView> : ObjectUnderProfiler
    where TModel : IMetagameModel
    where TView : IMetagameView
{
    private ISettingsController? settingsController;

    public MetagameController(TModel model, TView view)
    {
        (this.model, this.view) = (model, view);
        model.OnCityLevelChanged += view.SetCityLevel;
        model.OnCurrencyAmountChanged += UpdateCurrencyAmount;
        model.OnCityNameChanged += view.SetCityName;
        model.OnMarketVisited += ShowMoreCoins;
        view.OnTryIncreaseResource += model.IncreaseCurrency;
        view.OnTryChangeCityCrest += model.ChangeCityCrest;
        view.OnCityNameEntered += model.SetCityName;
        // The field is read at the click, not here, because SetSettingsController can only be
        // called after this constructor. Until then a click does nothing.
        view.OnSettingsButtonClicked += () => settingsController?.Show();
        view.OnFocusReceived += model.PrepareForUserInput;
        view.OnLockedNameChange += () => model.TryChangeUserName(null);
        view.OnShowUserPvpRank += model.ShowPvpRank;
        view.OnStatisticsButtonClicked += model.ShowStatistics;
        FillView();
    }

    protected TModel model { get; }
    protected TView view { get; }

    public void SetSettingsController(ISettingsController controller) => settingsController = controller;

    private void FillView()
    {
        foreach (string currencyId in model.supportedCurrencies)
        {
            int amount = model.GetCurrencyAmount(currencyId);
            // Old and new amount are the same, so the counters are filled without an animation.
            UpdateCurrencyAmount(currencyId, amount, amount);
        }
        view.SetCityLevel(model.cityLevel);
        view.SetCityName(model.cityName, model.allowChangeName);
        view.ShowStatisticsMarker(!model.statisticsWatched);
        ShowMoreCoins();
    }

    private void ShowMoreCoins() => view.ShowMoreCoins(model.marketVisited);

    /// <summary>
    /// The direction comes from comparing the amounts: 50 to 80 gives Increase, 80 to 50 gives
    /// Decrease, and equal amounts give None.
    /// </summary>
    private void UpdateCurrencyAmount(string currencyId, int oldAmount, int newAmount) =>
        view.SetCurrencyAmount(
            currencyId,
            newAmount,
            newAmount < oldAmount ? CurrencyChangedAnimation.Decrease
                : newAmount > oldAmount ? CurrencyChangedAnimation.Increase
                : CurrencyChangedAnimation.None
        );
}
