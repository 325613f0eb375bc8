using System.Globalization;
using Viruzurive.Common.Texts;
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

/// <param name="price">What another task costs, in gold.</param>
public sealed class ChangeTaskUiCommandHandler(IAdventureTask task, IQuestionDialog questions, int price)
    : ObjectUnderProfiler,
        IAdventureUiCommandHandler
{
    public void Perform() =>
        questions.ShowWarning(
            string.Format(CultureInfo.InvariantCulture, Localization.Loc("adventures/ID_CHANGE_QUESTION"), price),
            agreed =>
            {
                if (agreed && task is { hasGoal: true, hasHero: false })
                    task.SelectGoal();
            }
        );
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
