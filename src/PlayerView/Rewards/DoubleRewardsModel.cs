/*
 * Offers to double a reward for watching a film. DoubleRewards asks the player, shows the film and
 * hands the reward to the callback, doubled or unchanged. Paying it out is left to the caller.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.PlayerView.Rewards;

public sealed class DoubleRewardsModel(
    IAdsController adsController,
    IRewardInfoBuilder rewardInfoBuilder,
    IQuestionDialog questionDialog,
    IMessageDialog messageDialog,
    IInterpreter interpreter,
    IResourcesCollector resourcesCollector,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IDoubleRewardsModel
{
    private const int Times = 2;

    /// <summary>
    /// Declining, breaking off the film or having no offer at all passes the reward on unchanged,
    /// so the caller can continue in the same way each time.
    /// </summary>
    public void DoubleRewards(IReward reward, Placement placement, Action<IReward>? doubledCallback)
    {
        if (!CanOffer(reward, placement))
        {
            doubledCallback?.Invoke(reward);
            return;
        }
        string question = string.Format(
            CultureInfo.InvariantCulture,
            interpreter.Translate("default/ID_DOUBLE_REWARD_QUESTION"),
            rewardInfoBuilder.BuildFor(reward, RewardInfoPurpose.Default).GetRewardsTextList()
        );
        questionDialog.ShowQuestion(question, yes =>
        {
            if (yes)
                adsController.ShowRewardedAd(placement, watched => Finish(reward, watched, doubledCallback));
            else
                doubledCallback?.Invoke(reward);
        });
    }

    /// <summary>
    /// The doubled income must fit into the stores in full: an income of 300 needs room for 600. A
    /// reward without income skips this check.
    /// </summary>
    private bool CanOffer(IReward reward, Placement placement) =>
        adsController.rewardsAdsAvailable
        && adsController.IsRewardAdLoaded(placement)
        && (reward.income is null || resourcesCollector.CanFullyCollect(UniversalIncome.Multiply(reward.income, Times)));

    private void Finish(IReward reward, bool watched, Action<IReward>? doubledCallback)
    {
        if (!watched)
        {
            doubledCallback?.Invoke(reward);
            return;
        }
        // Changes the reward object itself, so the caller's own reference is doubled too. The
        // callback follows when the message is closed.
        reward.Multiply(Times);
        messageDialog.ShowMessageId("default/ID_DOUBLE_REWARD_CONGRATULATION", () => doubledCallback?.Invoke(reward));
        audioPlayer.PlaySound("store_purchase");
    }
}
