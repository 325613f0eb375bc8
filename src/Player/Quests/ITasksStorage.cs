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
