using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures;

/// <summary>
/// Leads from one adventure to the next: an offer, the hero's journey, his reward, and a pause before the next offer. The current state
/// follows from what is saved.
/// </summary>
public sealed class Adventure : ObjectUnderProfiler, IAdventure
{
    private readonly IAdventureTask task;
    private readonly IAdventureScheduler scheduler;
    private readonly IAdventureGameTimeSynchronizer timeSynchronizer;

    public event AdventureTimeChangedDelegate? OnTimeChanged;
    public event AdventureStateChangedDelegate? OnStateChanged;

    public Adventure(IAdventureTask task, IAdventureScheduler scheduler, IAdventureGameTimeSynchronizer timeSynchronizer)
    {
        (this.task, this.scheduler, this.timeSynchronizer) = (task, scheduler, timeSynchronizer);
        scheduler.OnTimeTillStateEndChanged += CountDown;
        task.OnGoalChanged += Offer;
        task.OnHeroSelected += _ =>
        {
            scheduler.Stop();
            scheduler.WaitForAdventureCompletion(task.goalDuration);
            OnStateChanged?.Invoke(AdventureState.InProgress);
        };
        task.OnFinished += reason =>
        {
            if (reason == AdventureTaskFinishedReason.TimeElapsed)
                return; // what comes after a lapsed offer is laid out already
            scheduler.Stop();
            scheduler.WaitForNextAdventure();
            OnStateChanged?.Invoke(AdventureState.NotActive);
        };
    }

    public AdventureState state =>
        task.completed ? AdventureState.Completed
        : task.hasHero ? AdventureState.InProgress
        : task.hasGoal ? AdventureState.WaitingForHero
        : AdventureState.NotActive;

    private void CountDown(int secondsTillStateEnd)
    {
        if (secondsTillStateEnd <= 0 && task.hasHero)
        {
            scheduler.Stop();
            task.Complete();
            OnStateChanged?.Invoke(AdventureState.Completed);
        }
        else if (secondsTillStateEnd <= 0)
            GoOnWithoutHero();
        if (secondsTillStateEnd >= 0)
            OnTimeChanged?.Invoke(secondsTillStateEnd);
    }

    private void GoOnWithoutHero()
    {
        AdventureState next = timeSynchronizer.RewindTime(state);
        if (task.hasGoal)
            task.Complete();
        if (next == AdventureState.WaitingForHero)
        {
            task.SelectGoal();
            return;
        }
        scheduler.WaitForNextAdventure();
        OnStateChanged?.Invoke(AdventureState.NotActive);
    }

    // A free offer keeps the time that is already running for it; one that was paid for gets the full time.
    private void Offer(Viruzurive.Metagame.Adventures.Goals.IAdventureTaskGoal goal, AdventureTaskGoalChangedReason reason)
    {
        if (reason == AdventureTaskGoalChangedReason.PaidSwitch)
            scheduler.Stop();
        scheduler.WaitForAdventureAutoEnd();
        OnStateChanged?.Invoke(AdventureState.WaitingForHero);
    }
}
