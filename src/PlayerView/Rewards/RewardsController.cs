/*
 * Connects a rewards model to its window: activation fills and opens it, deactivation empties and
 * closes it, and taking the rewards applies them in the model. The window is loaded through
 * KeptView when first needed.
 */
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

public sealed class RewardsController : ObjectUnderProfiler
{
    private readonly IRewardsModel model;
    private readonly KeptView<IRewardsView> window;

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
    private void Show() => window.Use(Fill, Connect, missing: model.ApplyRewards);

    private void Connect(IRewardsView loaded)
    {
        // Must be connected before Open, because CardReward raises OnTakeRewards from within Open.
        loaded.OnTakeRewards += model.ApplyRewards;
        // A view that knows where rewards fly from, such as CardReward, supplies the model with
        // the effect parameters.
        if (loaded is IApplyRewardEffectParametersProvider effects)
            model.SetRewardEffectParametersProvider(effects);
    }

    private void Fill(IRewardsView shown)
    {
        shown.FillWithTitleId(model.achievedTitleid);
        shown.FillWithNote(model.achievedNote);
        shown.FillWith(model.achievedRewards);
        shown.Open();
    }

    private void Hide()
    {
        window.view?.FillWith(null); // it may not have opened yet
        window.view?.Close();
    }
}
