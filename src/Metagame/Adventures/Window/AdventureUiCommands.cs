/*
 * Turns a choice made in the adventure's window into one call on the adventure's objects.
 * AdventureUiLoadingOperation builds one handler for each AdventureUiCommand and puts them into a
 * dictionary, so that the window needs a command and Perform, not the task, the interrupter or the
 * rewards. The handlers add no check of their own: whether a command is possible is left to the
 * object that gets the call.
 */
using Viruzurive.Metagame.Adventures.Participants;

namespace Viruzurive.Metagame.Adventures.Window;

/// <summary>The commands that the player can give in the adventure's window.</summary>
public enum AdventureUiCommand
{
    SelectHero = 0,
    ChangeTask = 1,
    InterruptTak = 2,
    ClaimReward = 3,
}

public interface IAdventureUiCommandHandler
{
    void Perform();
}

public sealed class SelectHeroUiCommandHandler(IAdventureTask task) : ObjectUnderProfiler, IAdventureUiCommandHandler
{
    public void Perform() => task.SelectHero();
}

public sealed class ChangeTaskUiCommandHandler(IAdventureTask task) : ObjectUnderProfiler, IAdventureUiCommandHandler
{
    /// <summary>
    /// Changing the task goes to SelectGoal, on the same task object from which
    /// SelectHeroUiCommandHandler asks for a hero.
    /// </summary>
    public void Perform() => task.SelectGoal();
}

public sealed class InterruptTaskUiCommandHandler(IAdventureTaskInterrupter interrupter) : ObjectUnderProfiler, IAdventureUiCommandHandler
{
    public void Perform() => interrupter.InterruptTask();
}

public sealed class ClaimRewardUiCommandHandler(IAdventureTaskRewardPresenter rewardPresenter)
    : ObjectUnderProfiler,
        IAdventureUiCommandHandler
{
    public void Perform() => rewardPresenter.ApplyReward();
}
