using Viruzurive.Core.Pictures;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

/// <summary>
/// Hands out rewards for all features of the game. Several rewards are shown one after another, in the order in which they were asked for.
/// </summary>
public interface IRewardsModel
{
    event Action OnActivated;
    event Action OnDeactivated;

    void SetRewardEffectParametersProvider(IApplyRewardEffectParametersProvider provider);

    /// <param name="doubleAdsPlacement">The kind of film that doubles the reward; none for no such offer.</param>
    /// <param name="titleId">The key of the title; empty for the usual one.</param>
    /// <param name="granted">
    /// Called once, in the frame in which the player gets the reward. Changes that the caller makes here are saved together with it.
    /// </param>
    /// <param name="closed">Called once, when the reward's window has closed.</param>
    /// <param name="note">A remark for the player about the reward, in his language.</param>
    void ActivateFor(
        IReward reward,
        Placement doubleAdsPlacement,
        string titleId,
        Action? granted = null,
        Action? closed = null,
        string note = ""
    );
    void ActivateFor(IIncome income, Placement doubleAdsPlacement, string titleId, Action? granted = null, Action? closed = null);

    /// <summary>
    /// Withdraws a reward that is shown or waiting, unless the player already has it. Its callbacks are no longer called.
    /// </summary>
    void Deactivate(IReward reward);
    IRewardInfo? achievedRewards { get; }
    string achievedTitleid { get; }
    string achievedNote { get; }

    /// <summary>Gives the player the rewards that are shown.</summary>
    void ApplyRewards();
}

public sealed class RewardsModel(
    IRewardBuilder rewardBuilder,
    IRewardInfoBuilder rewardInfoBuilder,
    IDoubleRewardsModel doubleRewardsModel,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IRewardsModel
{
    private readonly List<Request> requests = [];
    private IApplyRewardEffectParametersProvider rewardApplyEffectParameters = new RewardApplyWithoutEffectsParametersConfig();

    public event Action? OnActivated;
    public event Action? OnDeactivated;

    private Request? shown => requests.Count > 0 && requests[0].isShown ? requests[0] : null;

    public IRewardInfo? achievedRewards =>
        shown is { isTaken: false } request ? rewardInfoBuilder.BuildFor(request.reward, RewardInfoPurpose.TowerEnd) : null;
    public string achievedTitleid => shown?.titleId ?? "";
    public string achievedNote => shown?.note ?? "";

    public void SetRewardEffectParametersProvider(IApplyRewardEffectParametersProvider provider) => rewardApplyEffectParameters = provider;

    public void ActivateFor(
        IReward reward,
        Placement doubleAdsPlacement,
        string titleId,
        Action? granted = null,
        Action? closed = null,
        string note = ""
    )
    {
        requests.Add(new(reward, doubleAdsPlacement, titleId, note) { granted = granted, closed = closed });
        ShowNext();
    }

    public void ActivateFor(IIncome income, Placement doubleAdsPlacement, string titleId, Action? granted = null, Action? closed = null) =>
        ActivateFor(rewardBuilder.BuildFrom(income, null, null, null, null), doubleAdsPlacement, titleId, granted, closed);

    public void Deactivate(IReward reward)
    {
        if (requests.Find(request => request.reward == reward) is not { isTaken: false } request)
            return;
        request.closed = null;
        if (request.isShown)
            Close(request);
        else
            requests.Remove(request);
    }

    public void ApplyRewards()
    {
        if (shown is not { isTaken: false } request)
            throw new InvalidOperationException("Rewards have been already applied.");
        request.isTaken = true;
        if (request.doubleAdsPlacement == Placement.None)
            RewardsDoubled(request, request.reward);
        else
            doubleRewardsModel.DoubleRewards(request.reward, Placement.TowerReward, reward => RewardsDoubled(request, reward));
    }

    private void RewardsDoubled(Request request, IReward reward)
    {
        reward.Apply(
            rewardApplyEffectParameters,
            ignoreLimits: true,
            _ => RewardApplied(request),
            _ =>
            {
                RewardApplied(request); // what flies may land before the purse has answered
                Close(request);
            }
        );
        RewardApplied(request);
    }

    private static void RewardApplied(Request request)
    {
        Action? granted = request.granted;
        request.granted = null;
        granted?.Invoke();
    }

    private void Close(Request request)
    {
        if (!requests.Remove(request))
            return;
        OnDeactivated?.Invoke();
        request.closed?.Invoke();
        ShowNext();
    }

    private void ShowNext()
    {
        if (requests.Count == 0 || requests[0].isShown)
            return;
        requests[0].isShown = true;
        audioPlayer.PlaySound("battle_ui_win_rewards_open");
        OnActivated?.Invoke();
    }

    private sealed record Request(IReward reward, Placement doubleAdsPlacement, string titleId, string note)
    {
        public Action? granted { get; set; }
        public Action? closed { get; set; }
        public bool isShown { get; set; }
        public bool isTaken { get; set; }
    }
}
