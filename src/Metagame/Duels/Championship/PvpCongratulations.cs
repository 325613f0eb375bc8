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
    )
    {
        IReward reward = rewardBuilder.BuildFrom([rewardConfig]);
        if (reward is { income: null, lootboxes: null, inventories: null, heroes: null })
        {
            grantedCallback();
            Show(rankLocalizationNameId, finishedCallback);
            return;
        }
        audioPlayer.PlaySound("battle_ui_win");
        rewardsModel.ActivateFor(
            reward,
            Placement.None,
            "pvp/ID_SEASON_START_REWARD",
            grantedCallback,
            () => finishedCallback(),
            DescribePlace(rankLocalizationNameId)
        );
    }

    public void Show(string rankLocalizationNameId, NewRankCongratulationFinishedDelegate finishedCallback)
    {
        audioPlayer.PlaySound("battle_ui_win");
        messageDialog.ShowMessage(DescribePlace(rankLocalizationNameId), () => finishedCallback());
    }

    private string DescribePlace(string rankLocalizationNameId) =>
        string.Format(
            CultureInfo.InvariantCulture,
            interpreter.Translate("pvp/ID_NEW_RANK_CONGRATULATION"),
            interpreter.Translate(rankLocalizationNameId)
        );
}

/// <summary>Says that a month has begun, in the window with its present if there is one.</summary>
public sealed class NewPvpSeasonStartCongratulation(
    IMessageDialog messageDialog,
    IPvpSeasonStartRewardProvider rewardProvider,
    IRewardsModel rewardsModel,
    IInterpreter interpreter
) : ObjectUnderProfiler, INewPvpSeasonStartCongratulation
{
    public event NewSeasonCongratulationShownDelegate? OnShown;

    public void ShowFor(int seasonNo, NewSeasonCongratulationFinishedDelegate finishedCallback)
    {
        const string News = "pvp/ID_NEW_SEASON_STARTED_CONGRATULATION";
        if (rewardProvider.GetReward() is { } reward)
            rewardsModel.ActivateFor(
                reward,
                Placement.None,
                "pvp/ID_SEASON_START_REWARD",
                rewardProvider.Settle,
                () => finishedCallback(),
                interpreter.Translate(News)
            );
        else
            messageDialog.ShowMessageId(News, () =>
            {
                rewardProvider.Settle();
                finishedCallback();
            });
        OnShown?.Invoke();
    }
}
