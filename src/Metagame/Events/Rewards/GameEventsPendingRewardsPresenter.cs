using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Events.Rewards;

public delegate void GameEventsPendingRewardsAppliedDelegate();

/// <summary>Gives the player the rewards that he has earned in events that are over, and hasn't taken.</summary>
public interface IGameEventsPendingRewardsPresenter
{
    /// <param name="appliedCallback">Called at once when nothing waits, else when the window has closed.</param>
    void ApplyRewards(GameEventsPendingRewardsAppliedDelegate? appliedCallback);
}

/// <param name="servicesProvider">Used to find the reward window each time, since it is a new one after each battle.</param>
public sealed class GameEventsPendingRewardsPresenter(
    IGameEventsPendingRewardsQueue rewardsQueue,
    IInterpreter interpreter,
    IGameServicesProvider servicesProvider
) : ObjectUnderProfiler, IGameEventsPendingRewardsPresenter
{
    private GameEventsPendingRewardsAppliedDelegate? waiting;
    private IRewardsModel? shownIn;

    public void ApplyRewards(GameEventsPendingRewardsAppliedDelegate? appliedCallback)
    {
        IRewardsModel rewards = servicesProvider.Require<IRewardsModel>();
        if (rewards == shownIn)
        {
            waiting += appliedCallback; // the same isn't handed out twice
            return;
        }
        if (rewardsQueue.Pop() is not { } reward)
        {
            appliedCallback?.Invoke();
            return;
        }
        (shownIn, waiting) = (rewards, appliedCallback);
        (string header, string note) = reward.eventsNamesIds is [string only]
            ? (only, "game_events/ID_GAME_EVENT_FINISHED")
            : ("game_events/ID_TITLE", "game_events/ID_GAME_EVENTS_FINISHED");
        string names = string.Join(", ", reward.eventsNamesIds.Select(interpreter.Translate));
        rewards.ActivateFor(
            reward.content,
            Placement.None,
            header,
            granted: rewardsQueue.Dequeue,
            closed: Closed,
            note: string.Format(CultureInfo.InvariantCulture, interpreter.Translate(note), names)
        );
    }

    private void Closed()
    {
        GameEventsPendingRewardsAppliedDelegate? applied = waiting;
        (shownIn, waiting) = (null, null);
        applied?.Invoke();
    }
}

public sealed class GameEventsPendingRewardsAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IGameEventsPendingRewardsPresenter presenter
) : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.CanWait;

    protected override void RunEvent() => presenter.ApplyRewards(OnEventShown);
}
