/*
 * Keeps two separate numbers for each task id: the counter's value and the total of its
 * activations.
 */
namespace Viruzurive.Game.Metagame.Events.GameEvents;

public interface IGameEventTasksCountersStorage
{
    void SetCounterValue(string taskId, int value);
    int GetCounterValue(string taskId);
    void SetCounterActivationsTotal(string taskId, int value);
    int GetCounterActivationsTotal(string taskId);
}
