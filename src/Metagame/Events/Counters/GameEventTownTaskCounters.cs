/*
 * Counts what the player does outside battle towards the tasks of game events: opening lootboxes,
 * finding inventory and spending on an event. Each counter listens to one source while its event
 * runs and passes an amount to IncreaseCounter, which stores the new total and raises OnIncreased.
 * No kind of battle is checked here.
 */
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Metagame.Events.Counters;

public sealed class GameEventOpenLootboxesTaskCounter(string taskId, ILootboxStatistics statistics, IGameEventTasksCountersStorage storage)
    : GameEventTaskCounter(taskId, storage)
{
    protected override void SubscribeToEvents() =>
        Listen(() => statistics.OnLootboxStatisticsChanged += LootboxOpened, () => statistics.OnLootboxStatisticsChanged -= LootboxOpened);

    /// <summary>
    /// The notification carries no amount, so each one adds exactly 1.
    /// </summary>
    private void LootboxOpened() => IncreaseCounter(1);
}

/// <param name="desiredRarity">The rarity that counts; null for any.</param>
public sealed class GameEventFindInventoryTaskCounter(
    string taskId,
    InventoryRarity? desiredRarity,
    IInventoryRepository inventoryRepository,
    IGameEventTasksCountersStorage storage
) : GameEventTaskCounter(taskId, storage)
{
    protected override void SubscribeToEvents() =>
        Listen(
            () => inventoryRepository.OnInventoryEntitiesFound += InventoryEntitiesFound,
            () => inventoryRepository.OnInventoryEntitiesFound -= InventoryEntitiesFound
        );

    private void InventoryEntitiesFound(IInventory inventory, int amount)
    {
        // The whole amount counts, not the find: five pieces of the wanted rarity found at once
        // add 5.
        if (desiredRarity is null || inventory.rarity == desiredRarity)
            IncreaseCounter(amount);
    }
}

/// <summary>Counts the things or the money that the player gives for the event itself.</summary>
public sealed class GameEventSpendGameEntitiesTaskCounter(
    string taskId,
    IGameEventEntitiesSpentEventsHandler eventsHandler,
    IGameEventTasksCountersStorage storage
) : GameEventTaskCounter(taskId, storage)
{
    /// <summary>
    /// IncreaseCounter is subscribed directly, so the number that the event reports is added
    /// unfiltered.
    /// </summary>
    protected override void SubscribeToEvents() =>
        Listen(
            () => eventsHandler.OnGameEventEntitySpent += IncreaseCounter,
            () => eventsHandler.OnGameEventEntitySpent -= IncreaseCounter
        );
}
