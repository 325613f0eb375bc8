using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

public enum BonusRewardWatchedResult
{
    /// <summary>The player declined the offer.</summary>
    RequestCancelled = 0,
    AdCancelled = 1,
    AdWatched = 2,
}

/// <summary>Offers a film for a gift.</summary>
public interface IBonusReward
{
    bool rewardAvailable { get; }
    void ShowAd(Action<BonusRewardWatchedResult>? adWatchedCallback);
}

/// <summary>Offers a film for a random gift. The gift is drawn beforehand, so that the question can name it.</summary>
public sealed class BonusReward(
    IAdsController adsController,
    IMessageDialog messageDialog,
    IQuestionDialog questionDialog,
    IInterpreter interpreter,
    IRewardsRepository rewardsRepository,
    IRewardInfoBuilder rewardInfoBuilder,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IBonusReward
{
    private IReward reward = rewardsRepository.SelectReward();

    public bool rewardAvailable => adsController.IsRewardAdLoaded(Placement.Telescope) && adsController.rewardsAdsAvailable;

    public void ShowAd(Action<BonusRewardWatchedResult>? adWatchedCallback)
    {
        if (!adsController.IsRewardAdLoaded(Placement.Telescope))
        {
            Grant(interpreter.Translate("default/ID_NO_NEED_WATCH_AD"), adWatchedCallback);
            return;
        }
        string gift = rewardInfoBuilder.BuildFor(reward, RewardInfoPurpose.Default).GetRewardsTextList();
        questionDialog.ShowQuestion(Fill("default/ID_WATCH_AD_FOR_REWARD", gift), yes =>
        {
            if (yes)
                adsController.ShowRewardedAd(Placement.Telescope, End);
            else
                adWatchedCallback?.Invoke(BonusRewardWatchedResult.RequestCancelled);
        });

        void End(bool watched)
        {
            if (watched)
                Grant(Fill("default/ID_CONGRATULATION_YOUR_REWARD", gift), adWatchedCallback);
            else
                adWatchedCallback?.Invoke(BonusRewardWatchedResult.AdCancelled);
        }
    }

    private void Grant(string message, Action<BonusRewardWatchedResult>? adWatchedCallback)
    {
        // The reward is given before the message appears, so that closing the game there neither loses nor repeats it. If the stores are
        // full, the player reads that first: a second message at the same time would hide it.
        reward.Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: false, null, _ =>
            messageDialog.ShowMessage(message, null)
        );
        audioPlayer.PlaySound("store_purchase");
        adWatchedCallback?.Invoke(BonusRewardWatchedResult.AdWatched);
        reward = rewardsRepository.SelectReward();
    }

    private string Fill(string key, string gift) => string.Format(CultureInfo.InvariantCulture, interpreter.Translate(key), gift);
}
