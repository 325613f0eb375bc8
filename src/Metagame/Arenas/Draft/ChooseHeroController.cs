/*
 * Leads the player through the draft of his team, one hero after another. Activate stores two
 * callbacks and starts a loop: TryStartPick shows an offer, Choose reports the chosen hero, and
 * TryStartPick looks again whether the team is complete. The controller does not change the team
 * itself; it reads the run, which the callback for a chosen hero has to update. Once the team is
 * complete the window closes and the other callback is called.
 */
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Arenas.Draft;

public interface IChooseHeroController
{
    /// <param name="OnChooseHeroViewClosed">Called when the team is complete.</param>
    /// <param name="OnHeroChoosed">Called with the id of each hero that the player chooses, to take him into the team.</param>
    void Activate(Action OnChooseHeroViewClosed, Action<string> OnHeroChoosed);
}

public sealed class ChooseHeroController : DraftOfferController, IChooseHeroController
{
    private readonly ChooseHeroView view;
    private readonly DraftRun run;
    private readonly IHeroesRepository draftedHeroes;
    private readonly IHeroesHealthProvider healthProvider;
    private readonly IHeroInfoDisplay heroInfoDisplay;
    /// <summary>
    /// Set by Activate and cleared just before it is called, so one activation leads to one call at
    /// most.
    /// </summary>
    private Action? OnChooseHeroViewClosed;
    private Action<string>? OnHeroChoosed;

    /// <param name="draftedHeroes">All heroes of the event, with the values that they have in this draft.</param>
    public ChooseHeroController(
        ChooseHeroView view,
        ChooseHeroModel model,
        DraftRun run,
        IHeroesRepository draftedHeroes,
        IHeroesHealthProvider healthProvider,
        IHeroInfoDisplay heroInfoDisplay,
        IArenaModeEventConfig eventConfig,
        IInfoWidget infoWidget
    )
        : base(view, model, eventConfig, infoWidget)
    {
        (this.view, this.run, this.draftedHeroes) = (view, run, draftedHeroes);
        (this.healthProvider, this.heroInfoDisplay) = (healthProvider, heroInfoDisplay);
    }

    public void Activate(Action OnChooseHeroViewClosed, Action<string> OnHeroChoosed)
    {
        (this.OnChooseHeroViewClosed, this.OnHeroChoosed) = (OnChooseHeroViewClosed, OnHeroChoosed);
        // If the team is complete already, as it may be in a resumed run, no offer is shown and
        // the closing callback is called within Activate.
        TryStartPick();
    }

    protected override void Fill(IReadOnlyList<string> offer)
    {
        // Ids are turned into heroes through the drafted repository, which gives the values of
        // this draft. It must know each offered and each chosen id.
        view.FillWithHeroes([.. offer.Select(id => draftedHeroes.GetHeroBy(id)!)]);
        view.ShowTeam([.. run.userHeroesIds.Select(id => draftedHeroes.GetHeroBy(id)!)]);
    }

    protected override void ShowInfo(string id) => heroInfoDisplay.ShowFullInfo(new(draftedHeroes.GetHeroBy(id)!, healthProvider));

    protected override void Choose(string id)
    {
        // The callback has to put the hero into the run before it returns, for the next line reads
        // the run again. If the team were updated later, another pick would start on the old
        // state.
        OnHeroChoosed?.Invoke(id);
        TryStartPick();
    }

    private void TryStartPick()
    {
        if (!run.isTeamComplete)
        {
            // The offer is prepared before the window opens, and this happens anew for each place
            // in the team.
            ShowOffer();
            view.Open();
            return;
        }
        view.Close();
        // The callback is taken out of the field before the call. If it activates this controller
        // again, the new callback stays; clearing the field afterwards would wipe it out.
        Action? closed = OnChooseHeroViewClosed;
        OnChooseHeroViewClosed = null;
        closed?.Invoke();
    }
}
