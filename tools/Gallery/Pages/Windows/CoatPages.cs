/*
 * Shows coats in the windows where a player sees, gets or wears them, and in a battle. The window
 * pages override Play: they ask a service to show something, then let a second pass so that it is
 * fully there. A coat is looked up like a hero, by its own id in the extended heroes repository.
 * CoatInBattlePage instead changes the game's state and starts an attack.
 */
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Campaign;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Equipment.Skins.Window;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A hero with the coats that he has, and those that wait for him.</summary>
public sealed class CoatsPage() : PursePage("coats")
{
    protected override void Play(Stage stage)
    {
        services.Require<IHeroSkinSelector>().ShowFor("WREN", null);
        stage.Run(1);
    }
}

/// <summary>A single coat, and how the player gets it.</summary>
public abstract class CoatPage(string pageName) : PursePage(pageName)
{
    /// <summary>
    /// The id must exist in the extended heroes repository, since Play passes the hero found there
    /// straight to the window.
    /// </summary>
    protected abstract string coat { get; }

    protected override void Play(Stage stage)
    {
        services
            .Require<IHeroSkinViewController>()
            .Show(services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetHeroBy(coat)!);
        stage.Run(1);
    }
}

public sealed class BoughtCoatPage() : CoatPage("coat")
{
    protected override string coat => "GRUSHA_AT_THE_BALL";
}

public sealed class FreeCoatPage() : CoatPage("coat-free")
{
    protected override string coat => "WREN_ON_LEAVE";
}

public sealed class CoatToBuildPage() : CoatPage("coat-build")
{
    protected override string coat => "MOSSBACK_IN_BLOOM";
}

public sealed class CoatToFightForPage() : CoatPage("coat-duels")
{
    protected override string coat => "VELL_ON_HIS_ROUNDS";
}

/// <summary>The card of a hero who wears a coat.</summary>
public class WornCoatPage(string pageName) : PursePage(pageName)
{
    /// <summary>
    /// Names the plain page, while LevelPacksPage passes its own name through the other
    /// constructor.
    /// </summary>
    public WornCoatPage()
        : this("coat-worn") { }

    protected override void Play(Stage stage)
    {
        IHeroesRepository heroes = services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        services
            .Require<IHeroInfoDisplay>()
            .ShowFullInfo(
                new(
                    heroes.GetHeroBy("WREN_ON_LEAVE")!,
                    services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
                    showInventoryInfo: true,
                    allowSkinsChange: true,
                    rerollAvailable: true,
                    levelUpAvailable: true
                )
            );
        stage.Run(1);
    }
}

/// <summary>The window in which a hero's levels can be bought, for one who is near his limit.</summary>
public sealed class LevelPacksPage() : WornCoatPage("hero-levels")
{
    protected override void Play(Stage stage)
    {
        // Level and experience are set together, to 5 and the points for level 5, so that they
        // agree. This comes before base.Play, which opens the card; the button clicked afterwards
        // is on that card.
        IHero wren = services.Require<IHeroesRepository>().GetHeroBy("WREN")!;
        (wren.experience, wren.currentLevel) = (wren.GetPointsForLevel(5), 5);
        base.Play(stage);
        stage.Click("default/ID_HERO_LEVEL_UP");
        stage.Run(1);
    }
}

/// <summary>A battle with heroes who wear coats.</summary>
public sealed class CoatInBattlePage : AttackPage
{
    public override string name => "coat-in-battle";

    protected override void Go(Stage stage)
    {
        IHeroesRepository heroes = services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        // Each coat is unlocked before it is put on. Its skinOfHero names the hero whose active
        // skin it becomes, so the list needs only the ids of coats.
        foreach (string coat in (string[])["WREN_ON_LEAVE", "ALDOUS_AT_THE_STOVE"])
        {
            services.Require<IHeroesUnlocker>(SubsystemIdentity.HERO_SKINS_REPOSITORY).Unlock(coat, 1);
            heroes.SetActiveSkin(heroes.GetHeroBy(coat)!.skinOfHero, coat);
        }
        // The team is emptied before the three are added, so that heroes already in it neither
        // take up places nor join the battle.
        WarmodeAttackModel attack = services.Require<WarmodeAttackModel>();
        foreach (string hero in attack.GetAttackTeam())
            attack.RemoveHeroFromAttackTeam(hero);
        foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN"])
            attack.TryAddHeroToAttackTeam(hero);
        attack.StartBattle();
        stage.Run(.6f);
        // The button is clicked only if it came up after StartBattle, so the page gets on with or
        // without that step.
        if (stage.FindButtons("boosters/ID_START").Any())
            stage.Click("boosters/ID_START");
        // The battle takes an unknown time to load, so the page waits until its context has a
        // control and only then lets three seconds of it run.
        RunUntil(stage, static () => SceneManager.Context?.control is not null);
        stage.Run(3);
    }
}
