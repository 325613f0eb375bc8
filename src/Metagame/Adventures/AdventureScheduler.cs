/*
 * Counts down one phase at a time by comparing the game clock with an end time kept in storage, so
 * a phase goes on after a restart. The WaitFor methods save a new end time through Begin, which
 * does nothing unless Stop was called before. StartAdventureTimer picks up a saved phase. Ticks go
 * on with 0 or less after the end until a listener calls Stop or lays out a new phase.
 */
using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures;

public delegate void TimeTillAdventureStateEndChangedDelegate(int secondsTillStateEnd);

/// <summary>Counts down the time of one phase. To start another phase, stop the current one first.</summary>
public interface IAdventureScheduler
{
    /// <summary>Raised with the seconds that are left; 0 or less once the phase has ended.</summary>
    event TimeTillAdventureStateEndChangedDelegate OnTimeTillStateEndChanged;

    void Stop();
    void WaitForAdventureAutoEnd();
    void WaitForNextAdventure();
    void WaitForAdventureCompletion(int adventureDuration);

    /// <summary>The seconds until the phase ends, never less than zero.</summary>
    int secondsTillAdventureStateEnd { get; }
    int autoEndDuration { get; }
    int cooldownBetweenAdventures { get; }
}

public interface IAdventureSchedulerStarter
{
    void StartAdventureTimer();
}

public sealed class AdventureScheduler(IClock clock, IAdventuresTimeConfig timeConfig, IAdventureSchedulerStorage storage)
    : ObjectUnderProfiler,
        IAdventureScheduler,
        IAdventureSchedulerStarter,
        IReleasable
{
    /// <summary>
    /// Differs from 0, which AdventureGameTimeSynchronizer takes for a first start: with 0 the
    /// timer may run, and its first tick leads to the first offer.
    /// </summary>
    private const int Stopped = -1;

    private bool listens;
    private SecondHand secondHand;

    public event TimeTillAdventureStateEndChangedDelegate? OnTimeTillStateEndChanged;

    /// <summary>
    /// When stopped, the difference is negative and becomes 0.
    /// </summary>
    public int secondsTillAdventureStateEnd => Math.Max(0, storage.adventureStateEndTime - clock.gameTime);
    public int autoEndDuration => timeConfig.autoEndDuration;
    public int cooldownBetweenAdventures => timeConfig.cooldownBetweenAdventures;

    public void StartAdventureTimer()
    {
        if (storage.adventureStateEndTime != Stopped)
            Listen(true);
    }

    public void Stop()
    {
        storage.adventureStateEndTime = Stopped;
        Listen(false);
    }

    public void WaitForAdventureAutoEnd() => Begin(autoEndDuration);

    public void WaitForNextAdventure() => Begin(cooldownBetweenAdventures);

    public void WaitForAdventureCompletion(int adventureDuration) => Begin(adventureDuration);

    public void Release() => Listen(false);

    private void Begin(int seconds)
    {
        // A running phase keeps its end. Adventure relies on this when an offer follows
        // RewindTime, which has already saved the right end time.
        if (storage.adventureStateEndTime != Stopped)
            return;
        storage.adventureStateEndTime = clock.gameTime + seconds;
        Listen(true);
    }

    private void Listen(bool wanted)
    {
        // Prevents a second subscription, which would raise every tick twice.
        if (listens == wanted)
            return;
        (listens, secondHand) = (wanted, default);
        if (wanted)
            clock.OnGameTimeChanged += Tick;
        else
            clock.OnGameTimeChanged -= Tick;
    }

    private void Tick(int gameTime)
    {
        // A handler removed while the clock's event is being raised is still called in that round,
        // so listens is checked as well.
        if (!listens || !secondHand.MovesTo(gameTime))
            return;
        OnTimeTillStateEndChanged?.Invoke(storage.adventureStateEndTime - gameTime);
    }
}
