/*
 * Picks what to show when a hero's skin is looked at. ShowFor sends a locked hero to the skin
 * window's controller if one is set, and otherwise opens the hero's short info card.
 * SetSkinViewController supplies that controller and its OnReleased event takes it away again, so
 * the display works both before the window's controller exists and after it is gone.
 */
using Viruzurive.BattleScene;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.PlayerView.Equipment.Skins.Window;

public interface IHeroSkinInfoDisplay
{
    void ShowFor(IHero hero);
    void SetSkinViewController(IHeroSkinViewController controller);
}

/// <summary>Shows the hero's card for a skin that the player has, and the ways to earn it for one that he lacks.</summary>
public sealed class HeroSkinInfoDisplay(IHeroShortInfoController heroShortInfo, IHeroesHealthProvider healthProvider)
    : ObjectUnderProfiler,
        IHeroSkinInfoDisplay
{
    private IHeroSkinViewController? heroSkinViewController;

    public void SetSkinViewController(IHeroSkinViewController controller)
    {
        heroSkinViewController = controller;
        controller.OnReleased += ClearControllerReference;
    }

    public void ShowFor(IHero hero)
    {
        if (!hero.unlocked && heroSkinViewController is not null)
            heroSkinViewController.Show(hero);
        else
            heroShortInfo.Activate(
                new(
                    hero,
                    healthProvider,
                    showInventoryInfo: true,
                    heroIsMercenary: false,
                    allowSkinsChange: false,
                    Alignment.Center,
                    singleMode: false,
                    rerollAvailable: false,
                    levelUpAvailable: false
                ),
                null
            );
    }

    private void ClearControllerReference()
    {
        // Unsubscribing needs the reference, so it comes before the field is cleared. From then on
        // ShowFor falls back to the card for locked heroes too.
        if (heroSkinViewController is not null)
            heroSkinViewController.OnReleased -= ClearControllerReference;
        heroSkinViewController = null;
    }
}
