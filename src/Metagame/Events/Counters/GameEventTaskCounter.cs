using Viruzurive.Player.Events;

namespace Viruzurive.Metagame.Events.Counters;

public delegate void GameEventTaskCounterResetDelegate();

public delegate void GameEventTaskCounterIncreasedDelegate();

/// <summary>Counts what the player has done for the task of a game event.</summary>
public interface IGameEventTaskCounter : IReleasable
{
    event GameEventTaskCounterResetDelegate OnReset;
    event GameEventTaskCounterIncreasedDelegate OnIncreased;

    string taskId { get; }
    int currentValue { get; }

    /// <param name="activationOrderNumber">The number of the event's run. For another run than the last, counting begins at 0.</param>
    void Activate(int activationOrderNumber);
    void SetInitialValue();
    void SetLimit(int limit);
    void Deactivate();
}

/// <param name="taskId">The id of the event's task.</param>
public abstract class GameEventTaskCounter(string taskId, IGameEventTasksCountersStorage storage) : ListeningObject, IGameEventTaskCounter
{
    private int maxValue;

    public event GameEventTaskCounterResetDelegate? OnReset;
    public event GameEventTaskCounterIncreasedDelegate? OnIncreased;

    public string taskId { get; } = taskId;
    public int currentValue => storage.GetCounterValue(taskId);

    public void Activate(int activationOrderNumber)
    {
        if (activationOrderNumber != storage.GetCounterActivationsTotal(taskId))
        {
            SetInitialValue();
            storage.SetCounterActivationsTotal(taskId, activationOrderNumber);
            OnReset?.Invoke();
        }
        // After a long absence, a new run may begin although the end of the last one was never noticed. So the old listeners are removed
        // first.
        StopListening();
        SubscribeToEvents();
    }

    public void SetInitialValue() => storage.SetCounterValue(taskId, 0);

    public void SetLimit(int limit) => maxValue = limit;

    public void Deactivate() => StopListening();

    /// <summary>
    /// Subscribes to what is counted. Use <see cref="ListeningObject.Listen"/>, which holds for as long as the event runs.
    /// </summary>
    protected abstract void SubscribeToEvents();

    protected void IncreaseCounter(int amount)
    {
        storage.SetCounterValue(taskId, (int)Math.Min((long)currentValue + amount, maxValue));
        OnIncreased?.Invoke();
    }
}
