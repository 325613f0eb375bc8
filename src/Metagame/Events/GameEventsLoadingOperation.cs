/*
 * Builds the game events from their configuration while the game loads, and registers the services
 * around them. For each event it makes the payments, the counter, the progress with its bars and
 * the task that joins them, then puts the event into the repository and adds its reminders. An
 * event whose objects nobody can find, or for which there is no counter, is left out while the
 * others go on. The presenter of pending rewards, the marker and the analytics follow after the
 * loop, as they work on the finished repository.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Events.Counters;
using Viruzurive.Metagame.Events.Progress;
using Viruzurive.Metagame.Events.Rewards;
using Viruzurive.Player.City;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.Metagame.Events;

/// <summary>Makes all game events. They go on counting during battles.</summary>
public sealed class GameEventsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// All events are made in one go before the first yield, and the progress indicator moves by
    /// this operation's share only when they are done.
    /// </summary>
    public override IEnumerator Perform()
    {
        LoadGameEventsData();
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private void LoadGameEventsData()
    {
        // The configuration must exist, as a null would throw at its first use just below.
        IGameEventsConfig config = Get<IConfigsRepository>().GetConfig<IGameEventsConfig>("")!;
        IStageRewardBuilder rewardBuilder = Get<IStageRewardBuilder>();
        // Made before the loop because the reminders of every event need it.
        GameEventsModeUnlockCondition unlockCondition = new(config.gameEventsUnlockCityLevel, Get<ICityLevelProvider>());
        Register(unlockCondition);
        GameEventRewardPresenter rewardPresenter = new(Get<IMessageDialog>(), servicesProvider);
        GameEventsRepository repository = new();
        for (int i = 0; i < config.gameEventsTotal; i++)
        {
            IGameEventParams settings = config.GetGameEventConfigAt(i);
            // Only payments with objects need this test. Without anything to find, the player
            // could never pay, so the event is logged and skipped before anything is made for it.
            if (
                settings.expensesType == GameEventExpensesType.Objects
                && !Get<IGameEventsObjectsRepository>().CanBeFound(settings.eventParam, settings.eventId)
            )
            {
                Log.Error(
                    $"GameEventsLoadingOperation ~ an event is left out, nobody finds what it wants [{settings.eventId}, {settings.eventParam}]"
                );
                continue;
            }
            // Made before the counter, because a counter of spending needs it. The task below gets
            // the same instance, so what the player pays through the task is what that counter is
            // given to watch.
            IGameEventExpenses? expenses = CreateGameEventExpenses(settings.expensesType, settings.expensesAmount, settings.eventParam);
            // No counter means that the type is unknown, or that it is about spending and has no
            // payments. Such an event is skipped without a log entry.
            if (CreateTaskCounter(settings, expenses) is not { } counter)
                continue;
            GameEventProgress progress = new([.. CreateBars(settings, rewardBuilder)], counter, Get<IGameEventProgressStorage>());
            GameEvent evt = new(
                settings,
                Get<IClock>(),
                new GameEventTask(progress, rewardPresenter, settings.nameId, expenses),
                new(settings.backgroundSpriteName, settings.foregroundSpriteName)
            );
            repository.AddEvent(evt);
            AddReminders(evt, settings, unlockCondition);
        }
        // Registered only after the loop, when it holds all the events.
        Register(repository);
        Register(
            new GameEventsPendingRewardsPresenter(
                new GameEventsPendingRewardsQueue(repository, Get<IRewardBuilder>()),
                Get<IInterpreter>(),
                Get<IMessageDialog>(),
                servicesProvider
            )
        );
        Register(new GameEventsNotificationMarker(repository));
        // The analytics objects are made only to listen and nobody here keeps them, so they are
        // handed to the provider under the RELEASABLE identity.
        servicesProvider.Register(
            new GameEventDetailsWatchedAnalyticsEvent(repository, Get<IAnalyticsTracker>()),
            SubsystemIdentity.RELEASABLE,
            GameData.Common
        );
        servicesProvider.Register(
            new GameEventRewardTakenAnalyticsEvent(repository, Get<IGameEventProgressStorage>(), Get<IAnalyticsTracker>()),
            SubsystemIdentity.RELEASABLE,
            GameData.Common
        );
    }

    private static IEnumerable<IGameEventProgressBar> CreateBars(IGameEventParams settings, IStageRewardBuilder rewardBuilder)
    {
        // The index in the configuration becomes the bar's id. GameEventTask compares these ids to
        // tell which bars are still locked, so the order in the configuration is the order of
        // play.
        for (int bar = 0; bar < settings.progressBarsTotal; bar++)
        {
            IGameEventProgressBarParams stages = settings.GetProgressBarConfigAt(bar);
            yield return new GameEventProgressBar(
                bar,
                [
                    .. Enumerable
                        .Range(0, stages.stagesTotal)
                        .Select(stage => new GameEventProgressBarStage(stages.GetStageConfigAt(stage), rewardBuilder)),
                ]
            );
        }
    }

    /// <summary>
    /// Null for every other type, which GameEventTask takes to mean that nothing is paid.
    /// </summary>
    private IGameEventExpenses? CreateGameEventExpenses(GameEventExpensesType expensesType, int expensesAmount, string expensesEntityId) =>
        expensesType switch
        {
            GameEventExpensesType.Objects => new GameEventObjectsExpenses(
                Get<IGameEventsObjectsRepository>(),
                expensesEntityId,
                expensesAmount,
                Get<IMessageDialog>()
            ),
            GameEventExpensesType.Resources => new GameEventResourcesExpenses(
                Get<ICurrencyRepository>(),
                expensesEntityId,
                expensesAmount,
                Get<IMessageDialog>()
            ),
            _ => null,
        };

    private IGameEventTaskCounter? CreateTaskCounter(IGameEventParams settings, IGameEventExpenses? expenses)
    {
        (string id, string param, IReadOnlyList<string> regimes) = (settings.eventId, settings.eventParam, settings.supportedRegimes);
        // Both services are required for every type, even for those whose counter doesn't use
        // battles.
        IBattleEventsProvider battles = Get<IBattleEventsProvider>();
        IGameEventTasksCountersStorage storage = Get<IGameEventTasksCountersStorage>();
        // Only the counters that watch battles receive the supported regimes; those for chests,
        // spending and inventories get none. The condition on expenses holds for both spending
        // types: SpendResources without payments falls through to the last case and gives null,
        // and the event is left out.
        return settings.eventTaskType switch
        {
            GameEventType.KillEnemyWithKindred => new GameEventKillHeroesOfKindredTaskCounter(id, param, battles, regimes, storage),
            GameEventType.KillEnemyWithRace => new GameEventKillHeroesOfRaceTaskCounter(id, param, battles, regimes, storage),
            GameEventType.CauseDamage => new GameEventCauseDamageTaskCounter(id, battles, regimes, storage),
            GameEventType.UseHeroWithKindred => new GameEventUseHeroesOfKindredTaskCounter(id, param, battles, regimes, storage),
            GameEventType.UseHeroWithRace => new GameEventUseHeroesOfRaceTaskCounter(id, param, battles, regimes, storage),
            GameEventType.OpenLootboxes => new GameEventOpenLootboxesTaskCounter(id, Get<ILootboxStatistics>(), storage),
            GameEventType.SpendResources or GameEventType.SpendObject when expenses is not null =>
                new GameEventSpendGameEntitiesTaskCounter(id, expenses, storage),
            GameEventType.UseSpell => new GameEventUseSpellBookSpellTaskCounter(id, param, battles, regimes, storage),
            GameEventType.CollectInventories => new GameEventFindInventoryTaskCounter(
                id,
                ToInventoryRarity(param),
                Get<IInventoryRepository>(),
                storage
            ),
            _ => null,
        };
    }

    /// <summary>
    /// The match is exact and in upper case: "RARE" gives Rare, while "rare", like any other text,
    /// gives null.
    /// </summary>
    private static InventoryRarity? ToInventoryRarity(string rarity) =>
        rarity switch
        {
            "ORDINARY" => InventoryRarity.Ordinary,
            "RARE" => InventoryRarity.Rare,
            "EPIC" => InventoryRarity.Epic,
            "MYTHICAL" => InventoryRarity.Mythical,
            _ => null,
        };

    private void AddReminders(IGameEvent evt, IGameEventParams settings, IGameEventsModeUnlockCondition unlockCondition)
    {
        // Asked for with Get, not Require, because the scheduler is optional: without one the
        // event simply has no reminders.
        if (servicesProvider.Get<INotificationScheduler>() is null)
            return;
        // The texts are translated here, once, and the reminders keep them as finished strings.
        IInterpreter interpreter = Get<IInterpreter>();
        servicesProvider.AddReminders(
            GameData.Common,
            new GameEventStartNotification(evt, unlockCondition, interpreter.Translate(settings.openNotificationId), Get<IClock>()),
            new GameEventCloseNotification(evt, unlockCondition, interpreter.Translate(settings.closeNotificationId), Get<IClock>())
        );
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();

    private void Register<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Common);
}
