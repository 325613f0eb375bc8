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

    /// <returns>Whether this is the run that the counter has last counted for.</returns>
    bool Continues(int activationOrderNumber);

    /// <param name="activationOrderNumber">The number of the event's run. For another run than the last, counting begins at 0.</param>
    void Activate(int activationOrderNumber);
    void SetInitialValue();

    /// <summary>Counts on for the next row of prizes: what went beyond the last one isn't lost.</summary>
    void CarryOver();
    void SetLimit(int limit);
    void Deactivate();
}

/// <param name="taskId">The id of the event's task.</param>
public abstract class GameEventTaskCounter(string taskId, IGameEventTasksCountersStorage storage) : ListeningObject, IGameEventTaskCounter
{
    private int maxValue;

    // It goes beyond the limit until the player has taken his prizes.
    private int total => storage.GetCounterValue(taskId);

    public event GameEventTaskCounterResetDelegate? OnReset;
    public event GameEventTaskCounterIncreasedDelegate? OnIncreased;

    public string taskId { get; } = taskId;
    public int currentValue => maxValue == 0 ? total : Math.Min(total, maxValue);

    public bool Continues(int activationOrderNumber) => activationOrderNumber == storage.GetCounterActivationsTotal(taskId);

    public void Activate(int activationOrderNumber)
    {
        if (!Continues(activationOrderNumber))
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

    public void CarryOver() => storage.SetCounterValue(taskId, Math.Max(0, total - maxValue));

    public void SetLimit(int limit) => maxValue = limit;

    public void Deactivate() => StopListening();

    /// <summary>
    /// Subscribes to what is counted. Use <see cref="ListeningObject.Listen"/>, which holds for as long as the event runs.
    /// </summary>
    protected abstract void SubscribeToEvents();

    protected void IncreaseCounter(int amount)
    {
        storage.SetCounterValue(taskId, (int)Math.Min((long)total + amount, int.MaxValue));
        OnIncreased?.Invoke();
    }
}
