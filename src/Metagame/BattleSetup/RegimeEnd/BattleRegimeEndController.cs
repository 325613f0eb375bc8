using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.BattleSetup.RegimeEnd;

/// <summary>What is shown at the end of a run from floor to floor, or from wave to wave.</summary>
public interface IBattleRegimeEndModel
{
    event Action OnRewardsApplied;

    /// <summary>The number of the floor or wave that was reached; below 0 there is nothing to show.</summary>
    int achievedLevelNo { get; }
    string reachedLocalizationKey { get; }
    bool isBestResult { get; }
    bool isRewardReady { get; }

    /// <param name="view">The window that shows the rewards; null for the common one.</param>
    void ShowRewards(IRewardsView? view = null);
}

public interface IBattleRegimeEndController
{
    event Action OnDisposed;

    bool isRewardReady { get; }

    /// <param name="rewardsApplied">Called once, when the player has taken everything.</param>
    void Activate(Action? rewardsApplied);
}

/// <summary>Shows how far the player has come, together with what he has won.</summary>
public sealed class BattleRegimeEndController(
    IBattleRegimeEndModel model,
    IBattleRegimeEndViewProvider viewProvider,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IBattleRegimeEndController
{
    private IBattleRegimeEndView? view;
    private Action? pending;

    public event Action? OnDisposed;

    public bool isRewardReady => model.isRewardReady;

    public void Activate(Action? rewardsApplied)
    {
        pending = rewardsApplied;
        if (view is not null)
            Show(view);
        else
            viewProvider.RequestViewInstance(loaded =>
            {
                model.OnRewardsApplied -= Finish;
                model.OnRewardsApplied += Finish;
                view = loaded;
                if (loaded is not null)
                    loaded.OnDisposed += () => OnDisposed?.Invoke();
                Show(loaded);
            });
    }

    /// <param name="shown">The window; null when it can't be loaded. The player gets his rewards all the same.</param>
    private void Show(IBattleRegimeEndView? shown)
    {
        if (model.achievedLevelNo < 0)
        {
            Finish();
            return;
        }
        shown?.SetLastCompletedLevel(model.achievedLevelNo);
        shown?.SetReachedLabel(model.reachedLocalizationKey);
        shown?.SetBestResultLabelActive(model.isBestResult);
        if (shown is not null)
            audioPlayer.PlaySound("battle_ui_win");
        model.ShowRewards(shown);
    }

    private void Finish()
    {
        Action? callback = pending;
        pending = null;
        callback?.Invoke();
    }
}
