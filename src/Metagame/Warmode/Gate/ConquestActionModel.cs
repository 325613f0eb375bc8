/*
 * Keeps the count of events waiting on the map and starts the war mode from the town. The
 * constructor counts full provinces and an adventure that wants attention, then events from
 * income, adventures and armies add to the count through AddEvent. A spawned army is waited for on
 * the clock until its time has passed, then it is counted and its warning is queued as news.
 * Listeners of OnEventsAmountChanged read both totals anew.
 */
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Warmode.Armies;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Metagame.Warmode.Gate;

/// <summary>Lets the spell book report that it has news.</summary>
public interface ISpellBookNotification
{
    void SpellbookActivitiesChanged();
}

/// <summary>Counts, for the town, what is waiting on the map. The number only grows until the player leaves the town.</summary>
public sealed class ConquestActionModel : ListeningObject, IConquestActionModel, IEnemyArmyAppearanceNotification, ISpellBookNotification
{
    private readonly IProvincesIncomeChangeHandler provincesIncomeChangeHandler;
    private readonly IWarmodeRegimeStarter warmodeRegimeStarter;
    private readonly IWarmodeStorage warmodeStorage;
    private readonly IClock clock;
    private readonly NewsQueue news;
    private readonly IMessageDialog messageDialog;
    private readonly IAudioPlayer audioPlayer;
    private readonly ISpellBookModel spellBookModel;
    private readonly IConnectionStateHandler connectionStateHandler;

    // A province with a full currency still reports what grows in it, and counts once.
    private readonly HashSet<int> fullProvinces;
    /// <summary>
    /// True exactly while GameTimeChanged is attached by WaitForArmy, so that a second army doesn't
    /// attach it twice.
    /// </summary>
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
        NewsQueue news,
        IMessageDialog messageDialog,
        IAudioPlayer audioPlayer,
        ISpellBookModel spellBookModel,
        IConnectionStateHandler connectionStateHandler
    )
    {
        this.provincesIncomeChangeHandler = provincesIncomeChangeHandler;
        this.warmodeRegimeStarter = warmodeRegimeStarter;
        this.warmodeStorage = warmodeStorage;
        this.clock = clock;
        this.news = news;
        this.messageDialog = messageDialog;
        this.audioPlayer = audioPlayer;
        this.spellBookModel = spellBookModel;
        this.connectionStateHandler = connectionStateHandler;
        Listen(
            () => provincesIncomeChangeHandler.OnProvinceIncomeChanged += IncomeChanged,
            () => provincesIncomeChangeHandler.OnProvinceIncomeChanged -= IncomeChanged
        );
        Listen(() => armiesSpawner.OnNewArmySpawned += WaitForArmy, () => armiesSpawner.OnNewArmySpawned -= WaitForArmy);
        if (adventure is not null)
            Listen(() => adventure.OnStateChanged += AdventureStateChanged, () => adventure.OnStateChanged -= AdventureStateChanged);
        // The set is filled here so that provinces already full aren't counted again at their next
        // report. Three full provinces and a completed adventure make a total of 4.
        fullProvinces = [.. provincesProvider.availableProvincesIds.Where(provincesIncomeChangeHandler.MaxIncomeAchieved)];
        pendingEventsTotal = fullProvinces.Count + (adventure is not null && WantsAttention(adventure.state) ? 1 : 0);
    }

    public event Action? OnEventsAmountChanged;

    public int pendingEventsTotal { get; private set; }
    /// <summary>
    /// Asked from the spell book at each read, so unlike the pending count it isn't stored here.
    /// </summary>
    public int spellbookEventsTotal => spellBookModel.GetSpellbookActivities();

    /// <summary>
    /// The comparison is strict: an army due at 100 hasn't come at 100, but has at 101.
    /// GameTimeChanged draws the line at the same place.
    /// </summary>
    private bool hasArmyCome =>
        warmodeStorage.GetPendingSpawnedArmy() is not null && warmodeStorage.GetPendingSpawnedArmyTime() < clock.gameTime;

    /// <summary>
    /// Without a connection the war mode isn't started, and the connection handler deals with it
    /// instead.
    /// </summary>
    public void StartWarmodeRegime()
    {
        if (connectionStateHandler.gameConnectToServer)
            warmodeRegimeStarter.StartWarmodeRegime();
        else
            connectionStateHandler.HandleServerUnavailable();
    }

    /// <summary>
    /// No count changes here. The event just makes listeners read spellbookEventsTotal again.
    /// </summary>
    public void SpellbookActivitiesChanged() => OnEventsAmountChanged?.Invoke();

    /// <summary>
    /// An army that has come is counted and announced now; one still on its way is waited for. With
    /// no warning to show, closedCallback runs at once, so the caller can go on in every case. Each
    /// call with an army that has come adds to the count.
    /// </summary>
    public void ShowArmyAppearedNotification(Action? closedCallback)
    {
        if (hasArmyCome)
            AddEvent();
        else if (warmodeStorage.GetPendingSpawnedArmy() is not null)
            WaitForArmy();
        ShowArmyWarning(closedCallback);
    }

    /// <summary>
    /// WaitForArmy attaches this handler without Listen, so it has to be removed by hand. Removing
    /// it when it isn't attached does nothing.
    /// </summary>
    protected override void Released() => clock.OnGameTimeChanged -= GameTimeChanged;

    private static bool WantsAttention(AdventureState state) => state is AdventureState.WaitingForHero or AdventureState.Completed;

    private void IncomeChanged(int provinceId, IIncome income)
    {
        // Add returns false for a province already in the set. Ids aren't taken out, so one that
        // is emptied and fills up again isn't counted twice.
        if (provincesIncomeChangeHandler.MaxIncomeAchieved(provinceId) && fullProvinces.Add(provinceId))
            AddEvent();
    }

    private void AdventureStateChanged(AdventureState state)
    {
        if (WantsAttention(state))
            AddEvent();
    }

    private void AddEvent()
    {
        pendingEventsTotal++;
        OnEventsAmountChanged?.Invoke();
    }

    /// <summary>
    /// If it is already waiting, nothing more is needed: the army's time is read from storage at
    /// each check, so a changed time is noticed.
    /// </summary>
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
        // Cleared along with the handler, so that the next army to spawn can be waited for.
        waitingForPendingArmy = false;
        news.Add(ShowArmyWarning);
        AddEvent();
    }

    private void ShowArmyWarning(Action? closedCallback)
    {
        // Asked again because the news queue may call this later than the army was noticed. If
        // there is no such army then, the callback still has to run, or whoever waits for it would
        // be stuck.
        if (!hasArmyCome)
        {
            closedCallback?.Invoke();
            return;
        }
        messageDialog.ShowMessageId("default/ID_ENEMY_ARMY_APPEARED", closedCallback);
        audioPlayer.PlaySound("enemy_appear_notification");
    }
}
