using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.BattleSetup.RegimeEnd;

/// <summary>What one way of fighting from floor to floor, or from wave to wave, has to say at its end.</summary>
public interface IBattleRegimeEndModel
{
    event Action OnRewardsApplied;

    /// <summary>Below 0 there is nothing to show.</summary>
    int achievedLevelNo { get; }
    string headerLocalizationKey { get; }
    string reachedLocalizationKey { get; }
    bool isBestResult { get; }
    bool showEndRegimeMessage { get; }
    bool isRewardReady { get; }

    /// <summary>Already in the player's language.</summary>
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

/// <summary>Shows how far the player has come, and hands over to what he has won.</summary>
public sealed class BattleRegimeEndController(
    IBattleRegimeEndModel model,
    IBattleRegimeEndViewProvider viewProvider,
    IAudioPlayer audioPlayer,
    IMessageDialog messageDialog,
    IWidgetsStatusProvider widgetsStatusProvider
) : ObjectUnderProfiler, IBattleRegimeEndController
{
    private IBattleRegimeEndView? view;
    private Action? pending;

    public event Action? OnDisposed;

    public bool isRewardReady => model.isRewardReady;

    public void Activate(Action? rewardsApplied)
    {
        pending = rewardsApplied;
        if (!model.showEndRegimeMessage)
            RequestView();
        else if (widgetsStatusProvider.topWidget is IMetagameView)
            ShowMessage();
        else
            widgetsStatusProvider.OnWidgetBecameTop += ShowMessageOver;
    }

    private void ShowMessageOver(IWidget widget)
    {
        if (widget is not IMetagameView)
            return;
        widgetsStatusProvider.OnWidgetBecameTop -= ShowMessageOver;
        ShowMessage();
    }

    private void ShowMessage() => messageDialog.ShowMessage(model.endRegimeMessage, RequestView);

    private void RequestView()
    {
        if (view is not null)
            Show(view);
        else
            viewProvider.RequestViewInstance(loaded =>
            {
                model.OnRewardsApplied -= Finish;
                model.OnRewardsApplied += Finish;
                if (loaded is null)
                {
                    // The player gets his rewards even if the window can't be loaded.
                    if (model.achievedLevelNo < 0)
                        Finish();
                    else
                        model.ShowRewards();
                    return;
                }
                view = loaded;
                loaded.OnDisposed += () => OnDisposed?.Invoke();
                Show(loaded);
            });
    }

    private void Show(IBattleRegimeEndView shown)
    {
        if (model.achievedLevelNo < 0)
        {
            Finish();
            return;
        }
        shown.OnTakeRewards -= TakeRewards;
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
