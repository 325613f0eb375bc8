using Viruzurive.Common.Texts;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Pass;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Pass.Rewards;

/// <summary>Brings the player what he has left lying in a season that is over.</summary>
public interface IBattlePassPendingRewards
{
    /// <param name="appliedCallback">Called at once when nothing waits, else when the window has closed.</param>
    void Apply(Action appliedCallback);
}

public sealed class BattlePassPendingRewards(
    IBattlePassPendingRewardsStorage rewardsStorage,
    IBattlePassPendingRewardsConverter rewardConverter,
    IRewardsModel rewardsModel
) : ObjectUnderProfiler, IBattlePassPendingRewards
{
    private Action? waiting;

    public void Apply(Action appliedCallback)
    {
        if (waiting is not null)
        {
            waiting += appliedCallback; // the same isn't handed out twice
            return;
        }
        if (rewardsStorage.pendingRewardsInfo is not { } waits || rewardConverter.ToGeneralReward(waits) is not { } reward)
        {
            rewardsStorage.Clear(); // nothing is left of what it once was
            appliedCallback();
            return;
        }
        waiting = appliedCallback;
        rewardsModel.ActivateFor(
            reward,
            Placement.None,
            "guild/ID_BATTLE_PASS_REWARD",
            granted: rewardsStorage.Clear,
            closed: () =>
            {
                Action applied = waiting;
                waiting = null;
                applied();
            },
            note: Localization.Loc("guild/ID_LAST_SEASON_REWARD")
        );
    }
}

public sealed class BattlePassPendingRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IBattlePassPendingRewards rewards)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => rewards.Apply(OnEventShown);
}
