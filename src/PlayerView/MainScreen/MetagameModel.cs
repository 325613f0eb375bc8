/*
 * Gathers what a main screen shows, such as level, currencies and name, and carries out what the
 * player asks for there. Changes in the game's services arrive at handlers, which play a sound
 * where one is due and pass the change on as an event. Naming the city takes the longest path:
 * SetCityName asks a question, then sends a request, and FinishNaming stores the name or reports
 * the failure. Builder fills in the services, calls Initialize and then registers the model, in
 * that order.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.MainScreen;

/// <summary>The base of the city's and war mode's models.</summary>
public abstract class MetagameModel : ListeningObject, IMetagameModel
{
    private ICityLevelProvider cityLevelProvider = null!;
    private IMessageDialog messageDialog = null!;
    private IQuestionDialog questionDialog = null!;
    private IAudioPlayer audioPlayer = null!;
    private IUserInfoStorage userInfoStorage = null!;
    private IChangeCityNameRequest changeCityNameRequest = null!;
    private ICoinsController coinsController = null!;
    private IInventoriesSaleHandler inventoriesSaleHandler = null!;

    // The displays are windows, which a game without a screen doesn't have.
    private IPvpRanksDisplay? pvpRanksDisplay;
    private IUserStatisticsDisplay? statisticsDisplay;

    public event CityNameShownDelegate? OnCityNameChanged;
    public event Action<int>? OnCityLevelChanged;
    public event ShownCurrencyChangedDelegate? OnCurrencyAmountChanged;
    public event Action? OnReleased;

    /// <summary>
    /// Set by Builder after construction, so a subclass can use them from Initialize on, but not in
    /// its constructor.
    /// </summary>
    protected ICurrencyRepository currencyRepository { get; private set; } = null!;
    protected IInterpreter gameInterpreter { get; private set; } = null!;

    /// <summary>
    /// An empty stored name means that the city hasn't been named. The player then sees the
    /// translated default, but the default is never stored, so allowChangeName stays true.
    /// </summary>
    public string cityName =>
        userInfoStorage.cityName is { Length: > 0 } given ? given : gameInterpreter.Translate("default/ID_DEFAULT_CITY_NAME");
    /// <summary>
    /// A city can be named once: as soon as FinishNaming stores a name, its length is no longer 0
    /// and this turns false.
    /// </summary>
    public bool allowChangeName => userInfoStorage.cityName.Length == 0;
    public int cityLevel => cityLevelProvider.currentCityLevel;
    public IEnumerable<string> supportedCurrencies => currencyRepository.GetSupportedCurrencies();
    /// <summary>
    /// Without a statistics window this counts as watched, so that no marker points to something
    /// that can't be opened.
    /// </summary>
    public bool statisticsWatched => statisticsDisplay?.statisticsWatched ?? true;

    /// <summary>
    /// Needs the services, so Builder calls it only after setting them. An override has to call
    /// this base method, or changes of level and amounts no longer reach the screen.
    /// </summary>
    public virtual void Initialize()
    {
        Listen(() => cityLevelProvider.OnCityLevelChanged += TellLevel, () => cityLevelProvider.OnCityLevelChanged -= TellLevel);
        Listen(
            () => currencyRepository.OnCurrencyAmountChanged += TellAmount,
            () => currencyRepository.OnCurrencyAmountChanged -= TellAmount
        );
    }

    public int GetCurrencyAmount(string currencyId) => currencyRepository.GetCurrencyAmount(currencyId);

    /// <summary>
    /// Only coins can be increased from here; a request for any other type of currency is ignored.
    /// </summary>
    public void IncreaseCurrency(string currencyId)
    {
        if (currencyRepository.GetCurrencyType(currencyId) == CurrencyType.Coins)
            coinsController.Activate(currencyId);
    }

    public void TryChangeUserName(Action? attemptCallback) => messageDialog.ShowMessageId("default/ID_CITY_NAME_CANNOT_CHANGE", null);

    public void SetCityName(string newName)
    {
        newName = newName.Trim();
        if (newName.Length == 0 || !allowChangeName)
        {
            // The text field still holds what was typed, so the settled name is told again to
            // replace it. A name of blanks alone ends up here too, as trimming leaves nothing of
            // it.
            TellName();
            return;
        }
        questionDialog.ShowQuestion(
            string.Format(CultureInfo.InvariantCulture, gameInterpreter.Translate("default/ID_CHANGE_CITY_NAME_QUESTION"), newName),
            yes =>
            {
                // Nothing is stored yet at a yes: the name counts only once the request has
                // succeeded. A no puts the settled name back into the field.
                if (yes)
                    changeCityNameRequest.Perform(newName, success => FinishNaming(newName, success));
                else
                    TellName();
            }
        );
    }

    public void ChangeCityCrest() => messageDialog.ShowMessageId("default/ID_COMING_SOON", null);

    /// <summary>
    /// Runs whenever the main screen comes to the foreground again, by way of the view's
    /// OnFocusReceived.
    /// </summary>
    public void PrepareForUserInput() => inventoriesSaleHandler.ShowInventoriesExtraSale(null);

    public void ShowPvpRank() => pvpRanksDisplay?.Show();

    public void ShowStatistics() => statisticsDisplay?.Show();

    protected override void Released() => OnReleased?.Invoke();

    private void FinishNaming(string newName, bool success)
    {
        if (!success)
        {
            messageDialog.ShowMessageId("default/ID_CANNOT_CHANGE_CITY_NAME", TellName);
            return;
        }
        // Has to come before TellName, which reads the name back from the storage. The view then
        // gets the new name with allowChange false, and swaps the pencil for the lock.
        userInfoStorage.cityName = newName;
        TellName();
    }

    private void TellName() => OnCityNameChanged?.Invoke(cityName, allowChangeName);

    private void TellLevel(int level)
    {
        audioPlayer.PlaySound("city_level_up");
        OnCityLevelChanged?.Invoke(level);
    }

    /// <summary>
    /// A sound needs both a gain and playSound, but the event goes out in either case. The sound's
    /// name is built from the currency's id, so a new currency needs a sound named to match.
    /// </summary>
    private void TellAmount(string currencyId, int oldAmount, int newAmount, bool playSound)
    {
        if (newAmount > oldAmount && playSound)
            audioPlayer.PlaySound("get_" + currencyId);
        OnCurrencyAmountChanged?.Invoke(currencyId, oldAmount, newAmount);
    }

    /// <summary>Gives a model what all main screens need.</summary>
    public abstract class Builder<T>
        where T : MetagameModel
    {
        /// <summary>Takes the model's parts from the container and builds it.</summary>
        public T Build(IGameServicesProvider services)
        {
            // The new model is unusable until the services below are set; its fields are null up
            // to then.
            T model = InstantiateModel();
            model.cityLevelProvider = services.Require<ICityLevelProvider>();
            model.currencyRepository = services.Require<ICurrencyRepository>();
            model.messageDialog = services.Require<IMessageDialog>();
            model.questionDialog = services.Require<IQuestionDialog>();
            model.gameInterpreter = services.Require<IInterpreter>();
            model.audioPlayer = services.Require<IAudioPlayer>();
            model.userInfoStorage = services.Require<IUserInfoStorage>();
            model.changeCityNameRequest = services.Require<IChangeCityNameRequest>();
            model.coinsController = services.Require<ICoinsController>();
            model.inventoriesSaleHandler = services.Require<IInventoriesSaleHandler>();
            model.pvpRanksDisplay = services.Get<IPvpRanksDisplay>();
            model.statisticsDisplay = services.Get<IUserStatisticsDisplay>();
            model.Initialize();
            // Comes last, so that the provider receives a model that already listens to its
            // services.
            services.Require<ICityNameChangingProvider>().SetMetagameModel(model);
            return model;
        }

        protected abstract T InstantiateModel();
    }
}
