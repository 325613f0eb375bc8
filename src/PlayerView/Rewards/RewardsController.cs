using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

public sealed class RewardsController : ObjectUnderProfiler
{
    private readonly IRewardsModel model;
    private readonly KeptView<IRewardsView> window;
    private IRewardsView? shown;

    private RewardsController(IRewardsModel model, IRewardsViewLoader viewLoader) =>
        (this.model, window) = (model, new(viewLoader.LoadView));

    public static RewardsController Create(IRewardsModel model, IRewardsViewLoader viewLoader)
    {
        RewardsController controller = new(model, viewLoader);
        model.OnActivated += controller.Show;
        model.OnDeactivated += controller.Hide;
        return controller;
    }

    // If the window can't be loaded, the player still gets the reward and the callbacks are called.
    private void Show()
    {
        if (model.achievedView is { } own)
            Fill(own);
        else
            window.Use(Fill, missing: model.ApplyRewards);
    }

    private void Fill(IRewardsView filled)
    {
        shown = filled;
        filled.OnTakeRewards -= model.ApplyRewards;
        filled.OnTakeRewards += model.ApplyRewards;
        if (filled is IApplyRewardEffectParametersProvider effects)
            model.SetRewardEffectParametersProvider(effects);
        filled.FillWithTitleId(model.achievedTitleid);
        filled.FillWithNote(model.achievedNote);
        filled.FillWith(model.achievedRewards);
        filled.Open();
    }

    private void Hide() => shown?.Close();
}
