/*
 * Announces a better rank or a new month in a dialog, then hands over the reward that belongs to
 * it. Both classes run through callbacks: the dialog calls back, the reward is looked up at that
 * point, and either the rewards model takes over or the reward step is skipped. Both paths lead to
 * the finished callback, so the caller can go on with its own sequence.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Duels.Championship;

/// <summary>Congratulates the player on a better rank and hands over its reward.</summary>
public sealed class NewPvpRankCongratulation(
    IMessageDialog messageDialog,
    IRewardsModel rewardsModel,
    IRewardBuilder rewardBuilder,
    IInterpreter interpreter,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, INewPvpRankCongratulation
{
    public void ShowWithReward(
        string rankLocalizationNameId,
        string rewardConfig,
        Action grantedCallback,
        NewRankCongratulationFinishedDelegate finishedCallback
    ) => Show(rankLocalizationNameId, () =>
        {
            IReward reward = rewardBuilder.BuildFrom([rewardConfig]);
            // A reward counts as empty when income, lootboxes, inventories and heroes are all
            // null. A single filled part is enough to go to the rewards model.
            if (reward is not { income: null, lootboxes: null, inventories: null, heroes: null })
            {
                // Both callbacks now belong to the rewards model, so the return must stay: falling
                // through would grant and finish a second time.
                rewardsModel.ActivateFor(reward, Placement.None, rankLocalizationNameId, grantedCallback, () => finishedCallback());
                return;
            }
            // With nothing to hand over the caller still gets both calls, granting before
            // finishing.
            grantedCallback();
            finishedCallback();
        });

    public void Show(string rankLocalizationNameId, NewRankCongratulationFinishedDelegate finishedCallback)
    {
        audioPlayer.PlaySound("battle_ui_win");
        messageDialog.ShowNews(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("pvp/ID_NEW_RANK_CONGRATULATION"),
                interpreter.Translate(rankLocalizationNameId)
            ),
            () => finishedCallback()
        );
    }
}

/// <summary>Says that a month has begun, then hands over its present if there is one.</summary>
public sealed class NewPvpSeasonStartCongratulation(
    IMessageDialog messageDialog,
    IPvpSeasonStartRewardProvider rewardProvider,
    IRewardsModel rewardsModel
) : ObjectUnderProfiler, INewPvpSeasonStartCongratulation
{
    public event NewSeasonCongratulationShownDelegate? OnShown;

    public void ShowFor(int seasonNo, NewSeasonCongratulationFinishedDelegate finishedCallback)
    {
        messageDialog.ShowMessageId("pvp/ID_NEW_SEASON_STARTED_CONGRATULATION", () =>
        {
            if (rewardProvider.GetReward() is { } reward)
            {
                // Settle goes along as the granted callback, so the rewards model decides when the
                // present is settled. Without a present it is called directly below.
                rewardsModel.ActivateFor(reward, Placement.None, "pvp/ID_SEASON_START_REWARD", rewardProvider.Settle, () =>
                    finishedCallback()
                );
                return;
            }
            rewardProvider.Settle();
            finishedCallback();
        });
        // Raised as soon as the message has been requested, without waiting for the present.
        OnShown?.Invoke();
    }
}
