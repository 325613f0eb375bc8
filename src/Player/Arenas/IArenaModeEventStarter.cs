namespace Viruzurive.Player.Arenas;

/// <summary>Leads the player into an event of one mode.</summary>
public interface IArenaModeEventStarter
{
    /// <summary>A new run has begun.</summary>
    event Action OnArenaModeEventStarted;

    /// <summary>Begins a run, or goes on with the one under way.</summary>
    /// <param name="OnEventLaunched">Called when the player is on his way into battle.</param>
    void StartRegimeTry(IArenaModeEvent modeEvent, Action? OnEventLaunched);
}

/// <summary>What is the same in all modes: the run is kept first, then the mode opens.</summary>
public abstract class ArenaModeEventStarter(IArenaModeStorage storage, IClock clock) : ObjectUnderProfiler, IArenaModeEventStarter
{
    public event Action? OnArenaModeEventStarted;

    public virtual void StartRegimeTry(IArenaModeEvent modeEvent, Action? OnEventLaunched)
    {
        if (!storage.GetHasSaves(modeEvent.id))
        {
            storage.SetCurrentWave(modeEvent.id, 0);
            storage.SetLastGameTime(modeEvent.id, clock.gameTime);
            OnArenaModeEventStarted?.Invoke();
        }
        Enter(modeEvent, OnEventLaunched);
    }

    protected abstract void Enter(IArenaModeEvent modeEvent, Action? OnEventLaunched);
}
