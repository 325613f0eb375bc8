/*
 * Keeps the state of counted tasks as entries of a user data section, under keys built from the
 * task's id. CounterDrivenTask raises the started flag and then stores the counter's value as the
 * starting point. ReceiveUniqueInventoriesTask adds a flag for each inventory found.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Quests;

/// <summary>The state of counted tasks. Quests and achievements keep theirs apart.</summary>
public interface ITasksStorage
{
    void SetTaskCounterInitialValue(string taskId, int value);
    int GetTaskCounterInitialValue(string taskId);
    void StartTask(string taskId);
    bool IsTaskStarted(string taskId);
    void FinishTask(string taskId);
    bool IsInventoryJustFound(string taskId, string inventoryId);
    void SetInventoryJustFound(string taskId, string inventoryId);
    void ClearInventoryJustFound(string taskId, string inventoryId);
}

/// <summary>A section that keeps the state of counted tasks beside its own.</summary>
public abstract class TasksStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk, string uniqueId)
    : UserDataStorage(data, disk, uniqueId),
        ITasksStorage
{
    public void SetTaskCounterInitialValue(string taskId, int value) => SetInt("TCIV_" + taskId, value);

    public int GetTaskCounterInitialValue(string taskId) => GetInt("TCIV_" + taskId);

    public void StartTask(string taskId) => SetFlag("STR_" + taskId, true);

    public bool IsTaskStarted(string taskId) => GetNumericFlag("STR_" + taskId);

    /// <summary>
    /// The initial value stays behind. It isn't read while the flag is down, and the next start
    /// overwrites it.
    /// </summary>
    public void FinishTask(string taskId) => SetFlag("STR_" + taskId, false);

    public bool IsInventoryJustFound(string taskId, string inventoryId) => GetFlag(FoundKey(taskId, inventoryId));

    public void SetInventoryJustFound(string taskId, string inventoryId) => SetFlag(FoundKey(taskId, inventoryId), true);

    public void ClearInventoryJustFound(string taskId, string inventoryId) => SetFlag(FoundKey(taskId, inventoryId), false);

    /// <summary>
    /// Task "q7" and inventory "sword" give "q7_RUIT_sword_U". With another format, flags already
    /// stored would no longer be found.
    /// </summary>
    private static string FoundKey(string taskId, string inventoryId) => $"{taskId}_RUIT_{inventoryId}_U";
}
