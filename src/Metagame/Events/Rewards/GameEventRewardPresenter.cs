using Viruzurive.Player.Ads;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Events.Rewards;

/// <param name="servicesProvider">Used to find the reward window each time, since it is a new one after each battle.</param>
public sealed class GameEventRewardPresenter(IMessageDialog messageDialog, IGameServicesProvider servicesProvider)
    : ObjectUnderProfiler,
        IGameEventRewardPresenter
{
    private IRewardsModel? shownIn;

    public void ShowRewardLocked() => messageDialog.ShowMessageId("game_events/ID_GAME_EVENTS_REWARD_LOCKED", closedCallback: null);

    public void ShowRewardNotAchieved() =>
        messageDialog.ShowMessageId("game_events/ID_GAME_EVENTS_REWARD_NOT_ACHIEVED", closedCallback: null);

    public void ShowRewardAlreadyTaken() => messageDialog.ShowMessageId("game_events/ID_GAME_EVENTS_REWARD_TAKEN", closedCallback: null);

    public void ApplyReward(IReward reward, string congratulationHeader, GameEventRewardAppliedDelegate appliedCallback)
    {
        IRewardsModel rewards = servicesProvider.Require<IRewardsModel>();
        if (rewards == shownIn)
            return; // a double click asks for the same one twice
        shownIn = rewards;
        rewards.ActivateFor(reward, Placement.None, congratulationHeader, granted: appliedCallback.Invoke, closed: () => shownIn = null);
    }
}
