/*
 * Counts the distinct inventories found while the task runs, with one stored flag for each pair of
 * task and inventory. Count builds the counter that the base class reads and follows. Mark sets
 * the flag at a find and then calls the base's handler, and Finish lowers the flags for the next
 * run.
 */
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Player.Quests.Tasks;

/// <summary>Counts each thing once, however many copies of it are found.</summary>
public sealed class ReceiveUniqueInventoriesTask(
    string id,
    string title,
    string description,
    int goalValue,
    ITasksStorage storage,
    IInventoryRepository inventories
) : CounterDrivenTask(id, title, description, goalValue, storage, Count(id, storage, inventories))
{
    public override void Finish()
    {
        base.Finish();
        foreach (string inventory in inventories.availableInventories)
            taskStorage.ClearInventoryJustFound(this.id, inventory);
    }

    private static TaskCounter Count(string id, ITasksStorage storage, IInventoryRepository inventories)
    {
        Action? changed = null;
        return new(
            () => inventories.availableInventories.Count(inventory => storage.IsInventoryJustFound(id, inventory)),
            follower =>
            {
                changed = follower;
                inventories.OnInventoryEntitiesFound += Mark;
            },
            _ => inventories.OnInventoryEntitiesFound -= Mark
        );

        void Mark(IInventory found, int amount)
        {
            if (!storage.IsTaskStarted(id))
                return;
            if (!storage.IsInventoryJustFound(id, found.id))
                storage.SetInventoryJustFound(id, found.id);
            // Comes after the flag is set, because the handler reads the count at once. Another
            // copy leaves the count unchanged but still reports progress.
            changed?.Invoke();
        }
    }
}
