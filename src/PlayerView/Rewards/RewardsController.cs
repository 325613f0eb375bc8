using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

public sealed class RewardsController : ObjectUnderProfiler
{
    private readonly IRewardsModel model;
    private readonly IRewardsViewLoader viewLoader;
    private IRewardsView? view;

    private RewardsController(IRewardsModel model, IRewardsViewLoader viewLoader) => (this.model, this.viewLoader) = (model, viewLoader);

    public static RewardsController Create(IRewardsModel model, IRewardsViewLoader viewLoader)
    {
        RewardsController controller = new(model, viewLoader);
        model.OnActivated += controller.Show;
        model.OnDeactivated += controller.Hide;
        return controller;
    }

    private void Show()
    {
        if (view is not null) Fill(view);
        else viewLoader.LoadView(loaded =>
        {
            // Without a window the player gets it all the same, and whoever waits goes on.
            if (loaded is null) model.ApplyRewards();
            else if (view is null) Fill(Take(loaded));
        });
    }

    private IRewardsView Take(IRewardsView loaded)
    {
        view = loaded;
        loaded.OnTakeRewards += UserWantsTakeRewards;
        if (loaded is IApplyRewardEffectParametersProvider effects) model.SetRewardEffectParametersProvider(effects);
        return loaded;
    }

    private void Fill(IRewardsView shown)
    {
        shown.FillWithTitleId(model.achievedTitleid);
        shown.FillWithNote(model.achievedNote);
        shown.FillWith(model.achievedRewards);
        shown.Open();
    }

    private void Hide() => view?.Close();
    private void UserWantsTakeRewards() => model.ApplyRewards();
}
