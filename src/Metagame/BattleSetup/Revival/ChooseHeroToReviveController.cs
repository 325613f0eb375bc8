/*
 * Joins the window for choosing a fallen hero to the model that sells the revival. Activate fills
 * and opens the window, a click on a hero changes the selection in view and model, and the button
 * makes the model take payment. When the model reports success, the window closes and the caller
 * gets the hero's id. The stored callback also marks an open offer: Activate sets it and
 * HeroRevived clears it.
 */
namespace Viruzurive.Metagame.BattleSetup.Revival;

public interface IChooseHeroToReviveController
{
    /// <param name="OnUnitToReviveChosen">
    /// Called with the hero whose revival was paid for; not when the window is closed without one.
    /// </param>
    void Activate(IEnumerable<string> deadUnitsIds, Action<string> OnUnitToReviveChosen);
}

public sealed class ChooseHeroToReviveController : ObjectUnderProfiler, IChooseHeroToReviveController
{
    private readonly IChooseHeroToReviveView view;
    private readonly IChooseHeroToReviveModel model;
    private Action<string>? OnUnitToReviveChosen;

    public ChooseHeroToReviveController(IChooseHeroToReviveView view, IChooseHeroToReviveModel model)
    {
        (this.view, this.model) = (view, model);
        view.OnHeroClicked += Select;
        // A second press while the window closes is ignored.
        view.OnReviveButtonClicked += () =>
        {
            if (OnUnitToReviveChosen is not null)
                model.PayForRevive();
        };
        model.OnHeroRevived += HeroRevived;
    }

    public void Activate(IEnumerable<string> deadUnitsIds, Action<string> OnUnitToReviveChosen)
    {
        this.OnUnitToReviveChosen = OnUnitToReviveChosen;
        string[] fallen = [.. deadUnitsIds];
        view.FillWithHeroes(model.GetHeroesToRevive(fallen));
        // The first hero is selected beforehand, so the button has somebody to revive without a
        // click. The list must therefore hold at least one id.
        Select(fallen[0]);
        view.SetPrice(model.GetPriceInfo());
        view.Open();
    }

    private void Select(string heroId)
    {
        view.SetHeroSelected(heroId);
        model.SaveSelectedHero(heroId);
    }

    private void HeroRevived()
    {
        view.Close();
        Action<string>? chosen = OnUnitToReviveChosen;
        // Cleared before the call, so that a callback which calls Activate again doesn't lose its
        // new callback.
        OnUnitToReviveChosen = null;
        chosen?.Invoke(model.selectedHeroName);
    }
}
