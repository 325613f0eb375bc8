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
    void FillWithNote(string note);
}

public interface IRewardsViewLoader
{
    void LoadView(Action<IRewardsView?> loadedCallback);
}

/// <summary>Shows what the player gets, and from where it flies.</summary>
public sealed class RewardsView : Widget, IRewardsView, IApplyRewardEffectParametersProvider
{
    private bool isTaken = true;
    private IRewardInfo? info;
    private string? titleId;
    private string saidAbout = "";

    public event Action? OnTakeRewards;

    public required ScrollRewardView rewardView { get; init; }
    public required Label note { get; init; }

    public void FillWith(IRewardInfo? info) => this.info = info;

    public void FillWithTitleId(string? titleid) => titleId = titleid;

    public void FillWithNote(string note) => saidAbout = note;

    public IRewardItemEffectsParametersConfig? GetItemApplyEffectConfig(string itemId) => rewardView.GetItemConfig(itemId);

    /// <summary>
    /// Gives the player the reward. This works once for each reward: further clicks, also on a closing window, are ignored.
    /// </summary>
    public void TakeRewardsButtonClicked()
    {
        if (isTaken)
            return;
        isTaken = true;
        OnTakeRewards?.Invoke();
    }

    public override void GoBack() => TakeRewardsButtonClicked();

    /// <summary>
    /// Opens the window once it is free: the next reward may come while the window still closes with the last one. If that one has been
    /// withdrawn by then, there is nothing to show.
    /// </summary>
    public override void Open() =>
        WhenFree(() =>
        {
            if (info is null)
                return;
            rewardView.SetTitleId(titleId);
            rewardView.reward = info;
            note.text = saidAbout;
            note.sceneObject.active = saidAbout.Length > 0;
            isTaken = false;
            base.Open();
        });
}

public sealed class RewardsViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IRewardsView>(location, servicesProvider, GameData.Metagame),
        IRewardsViewLoader;
