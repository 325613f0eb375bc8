/*
 * Brings up a hero's short card and lets the player change from it to the full card. Activate asks
 * the kept window for its view, and once that is there, Show fills it from the model, follows the
 * hero's health and opens it. The stored parameters and the full card's controller last until the
 * view reports that it has closed. Because the view may arrive later than the call, a flag tells
 * whether the card is still wanted.
 */
using Viruzurive.BattleScene;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <summary>The place of the short card, and what the full card may do if the player changes to it.</summary>
public readonly record struct ShortHeroInfoDisplayParameters(
    IHero hero,
    IHeroesHealthProvider healthProvider,
    bool showInventoryInfo,
    bool heroIsMercenary,
    bool allowSkinsChange,
    Alignment screenSide,
    bool singleMode,
    bool rerollAvailable,
    bool levelUpAvailable
);

public interface IHeroShortInfoController
{
    /// <param name="fullInfoController">The full card that the player can change to, if any.</param>
    void Activate(ShortHeroInfoDisplayParameters parameters, IHeroFullInfoController? fullInfoController);
    void Deactivate();
}

public sealed class HeroShortInfoController(IHeroShortInfoModel model, IHeroShortInfoViewLoader viewLoader)
    : ObjectUnderProfiler,
        IHeroShortInfoController
{
    /// <summary>
    /// Set by Show and emptied when the view closes; while it is null, a request for the full card
    /// does nothing.
    /// </summary>
    private ShortHeroInfoDisplayParameters? active;
    private IHeroFullInfoController? fullInfoController;
    private readonly KeptView<IHeroShortInfoView> window = new(viewLoader.LoadView);
    private readonly FollowedHealth health = new();
    private bool wanted;

    public void Activate(ShortHeroInfoDisplayParameters parameters, IHeroFullInfoController? fullInfoController)
    {
        wanted = true;
        window.Use(
            shown =>
            {
                // The player may have let go of the hero while the window was loading.
                if (wanted)
                    Show(shown, parameters, fullInfoController);
            },
            Connect
        );
    }

    public void Deactivate()
    {
        // The flag stops a card whose view is still loading, and Close handles one that is already
        // there; neither would do for both cases.
        wanted = false;
        window.view?.Close();
    }

    private void Connect(IHeroShortInfoView loaded)
    {
        loaded.OnMoreInfoRequired += ShowFullInfo;
        loaded.OnViewClosed += () =>
        {
            (active, fullInfoController) = (null, null);
            health.End();
        };
    }

    private void Show(IHeroShortInfoView shown, ShortHeroInfoDisplayParameters parameters, IHeroFullInfoController? fullInfoController)
    {
        (active, this.fullInfoController) = (parameters, fullInfoController);
        // The order matters: Align measures the card's height and can only switch the "more"
        // button off, so the content and the button must be set before it. Open comes last, when
        // the card has its place.
        shown.FillWith(
            model.GetShortHeroInfo(parameters.hero, parameters.healthProvider, parameters.showInventoryInfo),
            fullInfoController is not null
        );
        health.Begin(parameters.hero, parameters.healthProvider, shown.ShowHealth);
        shown.Align(parameters.screenSide);
        shown.Open(parameters.singleMode);
    }

    private void ShowFullInfo()
    {
        // Both fields are copied to locals first, since closing the view raises OnViewClosed,
        // which empties them before the full card is activated.
        if (active is not { } shown || fullInfoController is not { } controller)
            return;
        window.view!.Close();
        controller.Activate(
            new(
                shown.hero,
                shown.healthProvider,
                shown.showInventoryInfo,
                shown.heroIsMercenary,
                shown.allowSkinsChange,
                shown.singleMode,
                shown.rerollAvailable,
                shown.levelUpAvailable
            ),
            this
        );
    }
}
