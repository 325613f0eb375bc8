using Viruzurive.Metagame.Pass.Guild;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Pass.Rewards;

/// <summary>Gives the rewards of this season.</summary>
public interface IBattlePassRewardPresenter
{
    /// <summary>
    /// Gives the reward, or says why it can't be taken yet. If the guild's pass or the next stage is missing, it is offered for sale.
    /// </summary>
    void TryPresentReward(BattlePassRow row, int rewardStage);

    /// <summary>Withdraws the reward that is being shown, if the player hasn't taken it yet.</summary>
    void CancelRewardPresentation();
}

public sealed class BattlePassRewardPresenter : ListeningObject, IBattlePassRewardPresenter
{
    private readonly IBattlePassSeason season;
    private readonly IBattlePassRewardsInfo rewards;
    private readonly IGuildPassSeller guildPassSeller;
    private readonly IBattlePassStageManualUnlocker stageUnlocker;
    private readonly IMessageDialog messageDialog;
    private readonly IAudioPlayer audioPlayer;
    private readonly IRewardsModel rewardsModel;
    private IReward? shown;

    public BattlePassRewardPresenter(
        IBattlePassSeason season,
        IBattlePassRewardsInfo rewards,
        IGuildPassSeller guildPassSeller,
        IBattlePassStageManualUnlocker stageUnlocker,
        IMessageDialog messageDialog,
        IAudioPlayer audioPlayer,
        IRewardsModel rewardsModel
    )
    {
        (this.season, this.rewards) = (season, rewards);
        (this.guildPassSeller, this.stageUnlocker) = (guildPassSeller, stageUnlocker);
        (this.messageDialog, this.audioPlayer) = (messageDialog, audioPlayer);
        this.rewardsModel = rewardsModel;
        Listen(() => season.OnStarted += SeasonStarted, () => season.OnStarted -= SeasonStarted);
    }

    public void TryPresentReward(BattlePassRow row, int rewardStage)
    {
        BattlePassRewardStateInfo state = rewards.GetReward(row, rewardStage);
        if (state.reward is null)
            return;
        if (!state.rewardUnlocked)
            guildPassSeller.Show();
        else if (state.rewardAchieved)
            messageDialog.ShowMessageId("guild/ID_REWARD_TAKEN", closedCallback: null);
        else if (state.rewardReady)
            Present(state.reward.content, row, rewardStage);
        else if (!rewards.StageReady(rewardStage - 1))
            messageDialog.ShowMessageId("guild/ID_PREVIOUS_LEVEL_NOT_ACHIEVED", closedCallback: null);
        else
            stageUnlocker.TryUnlockStage(() =>
            {
                int paidIn = season.no;
                audioPlayer.PlaySound("store_purchase");
                messageDialog.ShowMessageId("guild/ID_LEVEL_UNLOCKED_CONGRATULATION", () =>
                {
                    if (season.no == paidIn) // otherwise it waits among what the last season owes him
                        TryPresentReward(row, rewardStage);
                });
            });
    }

    public void CancelRewardPresentation()
    {
        if (shown is not null)
            rewardsModel.Deactivate(shown);
        shown = null;
    }

    // The reward that is shown already belongs to the pending rewards of the last season.
    private void SeasonStarted(int seasonNo) => CancelRewardPresentation();

    private void Present(IReward reward, BattlePassRow row, int rewardStage)
    {
        if (shown is not null)
            return; // a double click asks twice
        shown = reward;
        rewardsModel.ActivateFor(
            reward,
            Placement.None,
            "guild/ID_BATTLE_PASS_REWARD",
            granted: () => rewards.SetTaken(row, rewardStage),
            closed: () => shown = null
        );
    }
}
