using Viruzurive.Core.Pictures;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

/// <summary>Where any feature lets the player take a reward.</summary>
public interface IRewardsModel
{
    event Action OnActivated;
    event Action OnDeactivated;
    event Action OnRewardsApplied;

    void SetRewardEffectParametersProvider(IApplyRewardEffectParametersProvider provider);

    /// <param name="doubleAdsPlacement">None gives the reward without an offer to double it.</param>
    /// <param name="titleId">Empty for the usual one.</param>
    void ActivateFor(IReward reward, Placement doubleAdsPlacement, string titleId);
    void ActivateFor(IIncome income, Placement doubleAdsPlacement, string titleId);
    void Deactivate();
    IRewardInfo? achievedRewards { get; }
    string achievedTitleid { get; }
    void ApplyRewards();
}

public sealed class RewardsModel(IRewardBuilder rewardBuilder, IRewardInfoBuilder rewardInfoBuilder, IDoubleRewardsModel doubleRewardsModel, IAudioPlayer audioPlayer)
    : ObjectUnderProfiler, IRewardsModel
{
    private IReward? rewards;
    private Placement doubleAdsPlacement;
    private IApplyRewardEffectParametersProvider rewardApplyEffectParameters = new RewardApplyWithoutEffectsParametersConfig();

    public event Action? OnActivated;
    public event Action? OnDeactivated;
    public event Action? OnRewardsApplied;

    public IRewardInfo? achievedRewards => rewards is null ? null : rewardInfoBuilder.BuildFor(rewards, RewardInfoPurpose.TowerEnd);
    public string achievedTitleid { get; private set; } = "";

    public void SetRewardEffectParametersProvider(IApplyRewardEffectParametersProvider provider) => rewardApplyEffectParameters = provider;

    public void ActivateFor(IReward reward, Placement doubleAdsPlacement, string titleId)
    {
        (rewards, this.doubleAdsPlacement, achievedTitleid) = (reward, doubleAdsPlacement, titleId);
        audioPlayer.PlaySound("battle_ui_win_rewards_open");
        OnActivated?.Invoke();
    }

    public void ActivateFor(IIncome income, Placement doubleAdsPlacement, string titleId) =>
        ActivateFor(rewardBuilder.BuildFrom(income, null, null, null, null), doubleAdsPlacement, titleId);

    public void Deactivate() => OnDeactivated?.Invoke();

    public void ApplyRewards()
    {
        IReward taken = rewards ?? throw new InvalidOperationException("Rewards have been already applied.");
        if (doubleAdsPlacement == Placement.None) RewardsDoubled(taken);
        else doubleRewardsModel.DoubleRewards(taken, Placement.TowerReward, RewardsDoubled);
        // Whoever heard that it was taken may have brought the next one already.
        if (rewards == taken) rewards = null;
    }

    private void RewardsDoubled(IReward reward)
    {
        reward.Apply(rewardApplyEffectParameters, ignoreLimits: true, _ => RewardApplied(), _ => Deactivate());
        RewardApplied();
    }

    private void RewardApplied() => OnRewardsApplied?.Invoke();
}
