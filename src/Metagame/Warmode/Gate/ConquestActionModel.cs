using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Warmode.Armies;
using Viruzurive.Player.Adventures;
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
public sealed class ConquestActionModel : ListeningObject, IConquestActionModel, IEnemyArmyAppearanceNotification, ISpellBookNotification
{
    private readonly IProvincesIncomeChangeHandler provincesIncomeChangeHandler;
    private readonly IWarmodeRegimeStarter warmodeRegimeStarter;
    private readonly IWarmodeStorage warmodeStorage;
    private readonly IClock clock;
    private readonly IWidgetsStatusProvider widgetsStatusProvider;
    private readonly IMessageDialog messageDialog;
    private readonly IAudioPlayer audioPlayer;
    private readonly ISpellBookModel spellBookModel;
    private readonly IConnectionStateHandler connectionStateHandler;

    // A province with a full currency still reports what grows in it, and counts once.
    private readonly HashSet<int> fullProvinces;
    private bool waitingForPendingArmy;
    private bool needShowArmyWarning;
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
        IWidgetsStatusProvider widgetsStatusProvider,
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
        this.widgetsStatusProvider = widgetsStatusProvider;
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
        Listen(() => widgetsStatusProvider.OnWidgetBecameTop += BecameTop, () => widgetsStatusProvider.OnWidgetBecameTop -= BecameTop);
        fullProvinces = [.. provincesProvider.availableProvincesIds.Where(provincesIncomeChangeHandler.MaxIncomeAchieved)];
        pendingEventsTotal = fullProvinces.Count + (adventure is not null && WantsAttention(adventure.state) ? 1 : 0);
    }

    public event Action? OnEventsAmountChanged;

    public int pendingEventsTotal { get; private set; }
    public int spellbookEventsTotal => spellBookModel.GetSpellbookActivities();

    public void StartWarmodeRegime()
    {
        if (connectionStateHandler.gameConnectToServer)
            warmodeRegimeStarter.StartWarmodeRegime();
        else
            connectionStateHandler.HandleServerUnavailable();
    }

    public void SpellbookActivitiesChanged() => OnEventsAmountChanged?.Invoke();

    public void ShowArmyAppearedNotification(Action? closedCallback)
    {
        if (warmodeStorage.GetPendingSpawnedArmy() is not null)
        {
            if (warmodeStorage.GetPendingSpawnedArmyTime() < clock.gameTime)
            {
                AddEvent();
                ShowArmyWarning(closedCallback);
                return;
            }
            WaitForArmy();
        }
        closedCallback?.Invoke();
    }

    protected override void Released() => clock.OnGameTimeChanged -= GameTimeChanged;

    private static bool WantsAttention(AdventureState state) => state is AdventureState.WaitingForHero or AdventureState.Completed;

    private void IncomeChanged(int provinceId, IIncome income)
    {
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
        if (widgetsStatusProvider.topWidget is CityBuilderView)
            ShowArmyWarning(closedCallback: null);
        else
            needShowArmyWarning = true;
        AddEvent();
    }

    private void BecameTop(IWidget widget)
    {
        if (needShowArmyWarning && widget is CityBuilderView)
            ShowArmyWarning(closedCallback: null);
    }

    private void ShowArmyWarning(Action? closedCallback)
    {
        needShowArmyWarning = false;
        messageDialog.ShowMessageId("default/ID_ENEMY_ARMY_APPEARED", closedCallback);
        audioPlayer.PlaySound("enemy_appear_notification");
    }
}
