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

/// <summary>What the window shows.</summary>
public sealed record BattlePassInfo(IBattlePassSeason season, IBattlePassVictimsCounter victims, IBattlePassRewardsInfo rewards, IGuildPassActivationState guildPass);

/// <summary>The guild's cloakroom. What an earlier season owes comes first, then the results of the duels.</summary>
public sealed class BattlePass(
    BattlePassInfo info, IBattlePassPendingRewards pendingRewards, IPvpChampionship pvpChampionship, IBattlePassRewardPresenter rewardPresenter, IGuildPassSeller guildPassSeller,
    ViewLoader<BattlePassView> viewLoader) : ObjectUnderProfiler, IBattlePass
{
    private BattlePassView? view;

    public void Show() => pendingRewards.Apply(() => pvpChampionship.SyncResults(() =>
    {
        if (view is not null) Open(view);
        else viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view is null) Connect(loaded);
            Open(view = loaded);
        });
    }));

    private void Connect(BattlePassView loaded)
    {
        loaded.OnTakeReward += rewardPresenter.TryPresentReward;
        loaded.OnViewClosed += rewardPresenter.CancelRewardPresentation;
        loaded.OnBuyGuildPass += guildPassSeller.Show;
    }

    private void Open(BattlePassView shown)
    {
        shown.FillWith(info);
        shown.Open();
    }
}
