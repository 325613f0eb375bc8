/*
 * Keeps two numbers for each task id; a setter replaces the number saved before.
 */
namespace Viruzurive.Player.Events;

public interface IGameEventTasksCountersStorage
{
    void SetCounterValue(string taskId, int value);
    int GetCounterValue(string taskId);
    void SetCounterActivationsTotal(string taskId, int value);
    int GetCounterActivationsTotal(string taskId);
}
