/*
 * Carries one adventure from goal to reward. Goal and hero live in goalProvider and participant,
 * and the completed flag in storage; AdventureTask combines them and raises events that Adventure
 * turns into phases. The usual path is SelectGoal, SelectHero, Complete when the time is up, then
 * ApplyReward, which ends in Finish. Finish clears hero and goal before it raises OnFinished, so
 * listeners that ask for the state see the task empty.
 */
using Viruzurive.Metagame.Adventures.Goals;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.Adventures;

public enum AdventureTaskFinishedReason
{
    GoalNotSelected = 0,
    TimeElapsed = 1,
    FullyCompleted = 2,
    PaidInterruption = 3,
}

public enum AdventureTaskGoalChangedReason
{
    NewAdventureStarted = 0,
    PaidSwitch = 1,
}

public delegate void AdventureTaskGoalChangedDelegate(IAdventureTaskGoal goal, AdventureTaskGoalChangedReason reason);
public delegate void AdventureTaskHeroSelectedDelegate(IHero hero);
public delegate void AdventureTaskFinishedDelegate(AdventureTaskFinishedReason reason);

/// <summary>The task of the current adventure: what there is to do, which hero does it, and whether it is done.</summary>
public interface IAdventureTask
{
    event AdventureTaskGoalChangedDelegate OnGoalChanged;
    event AdventureTaskHeroSelectedDelegate OnHeroSelected;
    event AdventureTaskFinishedDelegate OnFinished;

    bool hasHero { get; }
    bool hasGoal { get; }

    /// <summary>Chooses a goal. When there is one already, another one costs something.</summary>
    void SelectGoal();

    /// <summary>The seconds that the hero is away.</summary>
    int goalDuration { get; }
    bool completed { get; }
    void Complete();
    void SelectHero();
}

public interface IAdventureTaskRewardPresenter
{
    void ApplyReward();
}

/// <summary>
/// Holds no state of its own: hasHero, hasGoal and completed are read from the participant, the
/// provider and the storage each time.
/// </summary>
public sealed class AdventureTask : ObjectUnderProfiler, IAdventureTask, IAdventureTaskRewardPresenter
{
    private readonly IAdventureParticipant participant;
    private readonly IAdventureTaskGoalProvider goalProvider;
    private readonly IAdventureTaskStorage storage;

    public event AdventureTaskGoalChangedDelegate? OnGoalChanged;
    public event AdventureTaskHeroSelectedDelegate? OnHeroSelected;
    public event AdventureTaskFinishedDelegate? OnFinished;

    public AdventureTask(IAdventureParticipant participant, IAdventureTaskGoalProvider goalProvider, IAdventureTaskStorage storage)
    {
        (this.participant, this.goalProvider, this.storage) = (participant, goalProvider, storage);
        participant.OnSelected += hero =>
        {
            if (hasGoal)
                OnHeroSelected?.Invoke(hero);
            else
                participant.Clear(); // the offer has lapsed while the player was choosing
        };
    }

    public bool hasHero => participant.selected;
    public bool hasGoal => goalProvider.currentGoal is not null;
    public int goalDuration => goalProvider.currentGoal?.duration ?? 0;
    public bool completed => storage.adventureTaskCompleted;

    public void SelectGoal()
    {
        // Settled before UpdateGoal, since by the time of the callback hasGoal may already speak
        // of the new goal.
        AdventureTaskGoalChangedReason reason = hasGoal
            ? AdventureTaskGoalChangedReason.PaidSwitch
            : AdventureTaskGoalChangedReason.NewAdventureStarted;
        goalProvider.UpdateGoal(reason, goal =>
        {
            // Without a goal Adventure hears OnFinished and begins a pause, after which another
            // attempt follows.
            if (goal is null)
                OnFinished?.Invoke(AdventureTaskFinishedReason.GoalNotSelected);
            else
                OnGoalChanged?.Invoke(goal, reason);
        });
    }

    public void SelectHero()
    {
        if (goalProvider.currentGoal is { } goal)
            participant.SelectHero(goal.restrictions);
    }

    /// <summary>
    /// Has two outcomes. An offer without a hero ends at once as TimeElapsed; with a hero only the
    /// flag is set, and hero and goal stay until ApplyReward. Adventure calls it without a hero
    /// only if there is a goal.
    /// </summary>
    public void Complete()
    {
        if (hasGoal && !hasHero)
            Finish(AdventureTaskFinishedReason.TimeElapsed);
        else
            storage.adventureTaskCompleted = true;
    }

    public void ApplyReward()
    {
        if (!hasHero || goalProvider.currentGoal is not { } goal)
            return;
        // Read before the flag is cleared below, or a finished journey would count as
        // PaidInterruption.
        AdventureTaskFinishedReason reason = completed
            ? AdventureTaskFinishedReason.FullyCompleted
            : AdventureTaskFinishedReason.PaidInterruption;
        storage.adventureTaskCompleted = false;
        // Finish waits for the callback, because it clears the hero who is receiving the
        // experience.
        participant.AddExperience(goal.reward, () => Finish(reason));
    }

    /// <summary>
    /// Drops a hero or a goal that the game's content no longer has. Otherwise nothing could be claimed, and no other adventure would ever
    /// come.
    /// </summary>
    public void DropWhatCannotEnd()
    {
        // Two cases are in order: a hero with his goal, and no hero with nothing completed, which
        // is an offer or a pause. What remains is a hero without a goal, or a completed task
        // without a hero.
        if (hasHero && hasGoal || !hasHero && !completed)
            return;
        // If the flag stayed, Adventure would go on reporting Completed, whatever Finish clears.
        storage.adventureTaskCompleted = false;
        Finish(AdventureTaskFinishedReason.GoalNotSelected);
    }

    private void Finish(AdventureTaskFinishedReason reason)
    {
        participant.Clear();
        goalProvider.ClearGoal();
        OnFinished?.Invoke(reason);
    }
}
