/*
 * Two displays share one interface and are stacked: PvpHeroesSkinSetsInfoDisplay passes unlocked
 * heroes to the display it wraps and opens the skin window for the others. The lobby uses the
 * pair, while the history uses UnlockedPvpHeroesInfoDisplay alone.
 */
using Viruzurive.BattleScene;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Equipment.Skins.Window;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>Shows who a hero is.</summary>
public interface IPvpHeroesInfoDisplay
{
    void ShowHeroInfo(IHero hero, Alignment infoViewAlignment);
    void HideHeroInfo();
}

/// <summary>
/// The caller chooses the health provider, and so which health the card shows: the lobby passes
/// that of the duels, the history the maximum.
/// </summary>
public sealed class UnlockedPvpHeroesInfoDisplay(IHeroInfoDisplay display, IHeroesHealthProvider healthProvider)
    : ObjectUnderProfiler,
        IPvpHeroesInfoDisplay
{
    /// <summary>
    /// The inventory is shown, but changing coats, rerolling and levelling up are switched off, so
    /// the card only informs.
    /// </summary>
    public void ShowHeroInfo(IHero hero, Alignment infoViewAlignment) =>
        display.ShowShortInfo(
            new(
                hero,
                healthProvider,
                showInventoryInfo: true,
                heroIsMercenary: false,
                allowSkinsChange: false,
                infoViewAlignment,
                singleMode: false,
                rerollAvailable: false,
                levelUpAvailable: false
            )
        );

    public void HideHeroInfo() => display.HideShortInfo();
}

/// <summary>Shows who a hero is. For a coat that the player lacks, it tells how to get it.</summary>
public sealed class PvpHeroesSkinSetsInfoDisplay(
    IHeroSkinViewController heroSkinViewController,
    IPvpHeroesInfoDisplay unlockedHeroesDisplay
) : ObjectUnderProfiler, IPvpHeroesInfoDisplay
{
    public void ShowHeroInfo(IHero hero, Alignment infoViewAlignment)
    {
        if (hero.unlocked)
            unlockedHeroesDisplay.ShowHeroInfo(hero, infoViewAlignment);
        else
            heroSkinViewController.Show(hero);
    }

    /// <summary>
    /// Only the short card is hidden from here. The call is passed on even if the skin window was
    /// shown last.
    /// </summary>
    public void HideHeroInfo() => unlockedHeroesDisplay.HideHeroInfo();
}
