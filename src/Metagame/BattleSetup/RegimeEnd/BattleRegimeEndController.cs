using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.BattleSetup.RegimeEnd;

/// <summary>What is shown at the end of a run from floor to floor, or from wave to wave.</summary>
public interface IBattleRegimeEndModel
{
    event Action OnRewardsApplied;

    /// <summary>The number of the floor or wave that was reached; below 0 there is nothing to show.</summary>
    int achievedLevelNo { get; }
    string headerLocalizationKey { get; }
    string reachedLocalizationKey { get; }
    bool isBestResult { get; }

    /// <summary>Whether the player first reads why the run is over.</summary>
    bool showEndRegimeMessage { get; }
    bool isRewardReady { get; }

    /// <summary>Why the run is over, in the player's language.</summary>
    string endRegimeMessage { get; }
    void ShowRewards();
}

public interface IBattleRegimeEndController
{
    event Action OnDisposed;

    bool isRewardReady { get; }

    /// <param name="rewardsApplied">Called once, when the player has taken everything.</param>
    void Activate(Action? rewardsApplied);
}

/// <summary>Shows how far the player has come, then what he has won. A message waits until no window is open.</summary>
public sealed class BattleRegimeEndController(
    IBattleRegimeEndModel model,
    IBattleRegimeEndViewProvider viewProvider,
    IAudioPlayer audioPlayer,
    IMessageDialog messageDialog,
    IWidgetsStatusProvider widgetsStatusProvider
) : ObjectUnderProfiler, IBattleRegimeEndController
{
    private readonly QuietMoment quietMoment = new(widgetsStatusProvider, messageDialog);
    private IBattleRegimeEndView? view;
    private Action? pending;

    public event Action? OnDisposed;

    public bool isRewardReady => model.isRewardReady;

    public void Activate(Action? rewardsApplied)
    {
        pending = rewardsApplied;
        if (model.showEndRegimeMessage)
            quietMoment.Await(() => messageDialog.ShowMessage(model.endRegimeMessage, RequestView));
        else
            RequestView();
    }

    private void RequestView()
    {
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
        if (shown is null)
        {
            model.ShowRewards();
            return;
        }
        shown.OnTakeRewards += TakeRewards;
        shown.SetLastCompletedLevel(model.achievedLevelNo);
        shown.SetHeader(model.headerLocalizationKey);
        shown.SetReachedLabel(model.reachedLocalizationKey);
        shown.SetBestResultLabelActive(model.isBestResult);
        shown.Open();
        audioPlayer.PlaySound("battle_ui_win");
    }

    private void TakeRewards()
    {
        view!.OnTakeRewards -= TakeRewards;
        model.ShowRewards();
    }

    private void Finish()
    {
        Action? callback = pending;
        pending = null;
        callback?.Invoke();
    }
}
