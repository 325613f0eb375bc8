using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Events.Rewards;

public delegate void GameEventsPendingRewardsAppliedDelegate();

/// <summary>
/// Gives the player the rewards that he has earned in events that are over, and hasn't taken. He reads of each event's end, and then sees
/// what it brings.
/// </summary>
public interface IGameEventsPendingRewardsPresenter
{
    /// <param name="appliedCallback">Called at once when nothing waits, else when the last window has closed.</param>
    void ApplyRewards(GameEventsPendingRewardsAppliedDelegate? appliedCallback);
}

/// <param name="servicesProvider">Used to find the reward window each time, since it is a new one after each battle.</param>
public sealed class GameEventsPendingRewardsPresenter(
    IGameEventsPendingRewardsQueue rewardsQueue,
    IInterpreter interpreter,
    IMessageDialog messageDialog,
    IGameServicesProvider servicesProvider
) : ObjectUnderProfiler, IGameEventsPendingRewardsPresenter
{
    private GameEventsPendingRewardsAppliedDelegate? waiting;
    private IRewardsModel? window;
    private bool isShown;

    public void ApplyRewards(GameEventsPendingRewardsAppliedDelegate? appliedCallback)
    {
        IRewardsModel rewards = servicesProvider.Require<IRewardsModel>();
        if (rewards != window)
            (window, waiting, isShown) = (rewards, null, false); // whoever waited before the last battle is gone
        waiting += appliedCallback;
        if (!isShown) // the same isn't handed out twice
            PresentNext(rewards);
    }

    private void PresentNext(IRewardsModel rewards)
    {
        if (rewards != window)
            return;
        isShown = false;
        if (rewardsQueue.Pop() is not { } reward)
        {
            GameEventsPendingRewardsAppliedDelegate? applied = waiting;
            waiting = null;
            applied?.Invoke();
            return;
        }
        // If another message takes the place of this one, nothing is lost: it comes again with the next call.
        messageDialog.ShowMessage(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("game_events/ID_GAME_EVENT_FINISHED"),
                interpreter.Translate(reward.eventNameId)
            ),
            () =>
            {
                if (isShown)
                    return;
                isShown = true;
                rewards.ActivateFor(reward.content, Placement.None, reward.eventNameId, granted: rewardsQueue.Dequeue, closed: () =>
                    PresentNext(rewards)
                );
            }
        );
    }
}

public sealed class GameEventsPendingRewardsAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IGameEventsPendingRewardsPresenter presenter
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => presenter.ApplyRewards(OnEventShown);
}
