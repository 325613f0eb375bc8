/*
 * Opens the battle pass window once two earlier matters are settled. Show passes each stage the
 * next one as a callback: pending rewards, then the championship's results, then the window. The
 * window's events go to the reward presenter and the guild pass seller.
 */
using Viruzurive.Metagame.Pass.Guild;
using Viruzurive.Metagame.Pass.Rewards;
using Viruzurive.Metagame.Pass.Window;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Pass;

namespace Viruzurive.Metagame.Pass;

public interface IBattlePass
{
    void Show();
}

/// <summary>The data that the pass's window shows.</summary>
public sealed record BattlePassInfo(
    IBattlePassSeason season,
    IBattlePassVictimsCounter victims,
    IBattlePassRewardsInfo rewards,
    IGuildPassActivationState guildPass
);

/// <summary>Opens the season's pass. Rewards of an earlier season come first, then the results of the duels.</summary>
public sealed class BattlePass(
    BattlePassInfo info,
    IBattlePassPendingRewards pendingRewards,
    IPvpChampionship pvpChampionship,
    IBattlePassRewardPresenter rewardPresenter,
    IGuildPassSeller guildPassSeller,
    ViewLoader<BattlePassView> viewLoader
) : ObjectUnderProfiler, IBattlePass
{
    private readonly KeptView<BattlePassView> window = new(viewLoader.LoadView);

    public void Show() => pendingRewards.Apply(() => pvpChampionship.SyncResults(() => window.Use(Open, Connect)));

    /// <summary>
    /// Kept apart from Open, because attaching these handlers at every opening would make one tap
    /// act several times.
    /// </summary>
    private void Connect(BattlePassView loaded)
    {
        loaded.OnTakeReward += rewardPresenter.TryPresentReward;
        loaded.OnViewClosed += rewardPresenter.CancelRewardPresentation;
        loaded.OnBuyGuildPass += guildPassSeller.Show;
    }

    private void Open(BattlePassView shown)
    {
        // The data is filled in before opening, so the window starts with the current state.
        shown.FillWith(info);
        shown.Open();
    }
}
