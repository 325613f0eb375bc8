using Viruzurive.Core.Pictures;
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

public interface IRewardsView
{
    event Action OnTakeRewards;

    void Open();
    void FillWith(IRewardInfo? info);
    void Close();
    void FillWithTitleId(string? titleid);
}

public interface IRewardsViewLoader
{
    void LoadView(Action<IRewardsView?> loadedCallback);
}

/// <summary>Shows what the player gets, and from where it flies.</summary>
public sealed class RewardsView : Widget, IRewardsView, IApplyRewardEffectParametersProvider
{
    private bool isTaken = true;

    public event Action? OnTakeRewards;

    public required ScrollRewardView rewardView { get; init; }

    public void FillWith(IRewardInfo? info)
    {
        isTaken = false;
        rewardView.reward = info;
    }

    public void FillWithTitleId(string? titleid) => rewardView.SetTitleId(titleid);
    public IRewardItemEffectsParametersConfig? GetItemApplyEffectConfig(string itemId) => rewardView.GetItemConfig(itemId);

    /// <summary>Once for each filling: a double click takes no more than a single one, and a closing window still hears clicks.</summary>
    public void TakeRewardsButtonClicked()
    {
        if (isTaken) return;
        isTaken = true;
        OnTakeRewards?.Invoke();
    }

    public override void GoBack() => TakeRewardsButtonClicked();

    /// <summary>One reward may follow the other while this window is on its way out.</summary>
    public override void Open() => WhenFree(base.Open);
}

public sealed class RewardsViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IRewardsView>(location, servicesProvider, GameData.Metagame), IRewardsViewLoader;
