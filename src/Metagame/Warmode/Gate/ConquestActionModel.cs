using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Warmode.Armies;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Metagame.Warmode.Gate;

/// <summary>Lets the spell book report that it has news.</summary>
public interface ISpellBookNotification
{
    void SpellbookActivitiesChanged();
}

/// <summary>Counts, for the town, what is waiting on the map. The number only grows until the player leaves the town.</summary>
public sealed class ConquestActionModel : ListeningObject, IConquestActionModel, ISpellBookNotification
{
    private readonly IProvincesIncomeChangeHandler provincesIncomeChangeHandler;
    private readonly IWarmodeRegimeStarter warmodeRegimeStarter;
    private readonly IWarmodeStorage warmodeStorage;
    private readonly IClock clock;
    private readonly IHouseNews houseNews;
    private readonly IAudioPlayer audioPlayer;
    private readonly ISpellBookModel spellBookModel;
    private readonly IConnectionStateHandler connectionStateHandler;
    private readonly Glances glances;

    // Counts as one, however many provinces are full: one click collects everything.
    private bool isSomethingFull;
    private bool waitingForPendingArmy;
    private SecondHand secondHand;

    /// <param name="adventure">None where adventures aren't loaded.</param>
    public ConquestActionModel(
        IProvincesIncomeChangeHandler provincesIncomeChangeHandler,
        IArmiesSpawner armiesSpawner,
        IWarmodeRegimeStarter warmodeRegimeStarter,
        IWarmodeStorage warmodeStorage,
        IProvincesProvider provincesProvider,
        IAdventure? adventure,
        IClock clock,
        IHouseNews houseNews,
        IAudioPlayer audioPlayer,
        ISpellBookModel spellBookModel,
        IConnectionStateHandler connectionStateHandler,
        Glances glances
    )
    {
        this.provincesIncomeChangeHandler = provincesIncomeChangeHandler;
        this.warmodeRegimeStarter = warmodeRegimeStarter;
        this.warmodeStorage = warmodeStorage;
        this.clock = clock;
        this.houseNews = houseNews;
        this.audioPlayer = audioPlayer;
        this.spellBookModel = spellBookModel;
        this.connectionStateHandler = connectionStateHandler;
        this.glances = glances;
        Listen(
            () => provincesIncomeChangeHandler.OnProvinceIncomeChanged += IncomeChanged,
            () => provincesIncomeChangeHandler.OnProvinceIncomeChanged -= IncomeChanged
        );
        Listen(() => armiesSpawner.OnNewArmySpawned += WaitForArmy, () => armiesSpawner.OnNewArmySpawned -= WaitForArmy);
        if (adventure is not null)
            Listen(() => adventure.OnStateChanged += AdventureStateChanged, () => adventure.OnStateChanged -= AdventureStateChanged);
        isSomethingFull = provincesProvider.availableProvincesIds.Any(provincesIncomeChangeHandler.MaxIncomeAchieved);
        pendingEventsTotal = (isSomethingFull ? 1 : 0) + (adventure?.state == AdventureState.Completed ? 1 : 0);
        if (warmodeStorage.GetPendingSpawnedArmy() is not null)
            WaitForArmy();
    }

    public event Action? OnEventsAmountChanged;

    public int pendingEventsTotal { get; private set; }
    public int spellbookEventsTotal => Math.Min(1, glances.CountNew(CityBuilderAction.Totem, spellBookModel.GetSpellbookActivities())); // one purse pays for them all

    public void StartWarmodeRegime()
    {
        if (connectionStateHandler.gameConnectToServer)
            warmodeRegimeStarter.StartWarmodeRegime();
        else
            connectionStateHandler.HandleServerUnavailable();
    }

    public void SpellbookActivitiesChanged() => OnEventsAmountChanged?.Invoke();

    protected override void Released() => clock.OnGameTimeChanged -= GameTimeChanged;

    private void IncomeChanged(int provinceId, IIncome income)
    {
        if (isSomethingFull || !provincesIncomeChangeHandler.MaxIncomeAchieved(provinceId))
            return;
        isSomethingFull = true;
        AddEvent();
    }

    private void AdventureStateChanged(AdventureState state)
    {
        if (state == AdventureState.Completed)
            AddEvent();
    }

    private void AddEvent()
    {
        pendingEventsTotal++;
        OnEventsAmountChanged?.Invoke();
    }

    private void WaitForArmy()
    {
        if (waitingForPendingArmy)
            return;
        waitingForPendingArmy = true;
        clock.OnGameTimeChanged += GameTimeChanged;
    }

    private void GameTimeChanged(int now)
    {
        if (!secondHand.MovesTo(now))
            return;
        if (warmodeStorage.GetPendingSpawnedArmyTime() >= now)
            return;
        clock.OnGameTimeChanged -= GameTimeChanged;
        waitingForPendingArmy = false;
        houseNews.Announce(CityBuilderAction.Conquest);
        audioPlayer.PlaySound("enemy_appear_notification");
        AddEvent();
    }
}
