/*
 * Lets the player take one of the offered passives and hands its id to the caller of Activate.
 * Activate fills the strip of passives that the run already has, has the base class show the
 * offer, and opens the window last, once it is filled. Fill and ShowInfo turn ids into passives
 * through the repository, and Choose ends the round.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;

namespace Viruzurive.Metagame.Arenas.Draft;

public interface IChoosePassiveController
{
    /// <param name="OnUserChoosedPassive">Called once, with the id of the chosen passive.</param>
    void Activate(Action<string> OnUserChoosedPassive);
}

public sealed class ChoosePassiveController(
    ChoosePassiveView view,
    ChoosePassiveModel model,
    DraftRun run,
    IColliseumPassivesRepository passives,
    IArenaModeEventConfig eventConfig,
    IInfoWidget infoWidget
) : DraftOfferController(view, model, eventConfig, infoWidget), IChoosePassiveController
{
    private Action<string>? OnUserChoosedPassive;

    public void Activate(Action<string> OnUserChoosedPassive)
    {
        this.OnUserChoosedPassive = OnUserChoosedPassive;
        view.SetChoosedPassives(Find(run.passivesIds));
        ShowOffer();
        view.Open();
    }

    protected override void Fill(IReadOnlyList<string> offer) => view.SetPassives(Find(offer));

    protected override void ShowInfo(string id)
    {
        IColliseumPassive asked = passives.GetPassiveById(id);
        this.infoWidget.ShowWithText(Localization.Loc(asked.nameId), asked.description);
    }

    protected override void Choose(string id)
    {
        // Closed before the callback runs, since the callback may go straight on to the next
        // question or wave.
        view.Close();
        OnUserChoosedPassive?.Invoke(id);
    }

    private IColliseumPassive[] Find(IReadOnlyList<string> ids) => [.. ids.Select(passives.GetPassiveById)];
}
