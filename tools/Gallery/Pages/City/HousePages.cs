/*
 * Opens the window of one building in a finished town and brings it into the state to be shown.
 * HousePage waits for the town, unlocks six heroes, calls the Prepare hook and only then activates
 * the building's action. Subclasses pass a house and an action, store data in Prepare, or click on
 * in Play once the window is open. TelescopePage goes its own way from TownPage: it turns on a
 * sign and points the camera at the building.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.City.Healing;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.City.Telescope;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Gallery.Pages.City;

/// <summary>The window that a house of a growing town opens.</summary>
public abstract class HousePage(string house, CityBuilderAction action) : TownPage(95)
{
    /// <summary>
    /// "Barrack" gives "house-barrack". Two pages for one house would share a name, so one of them
    /// must override this.
    /// </summary>
    public override string name => "house-" + house.ToLowerInvariant();

    protected override void Play(Stage stage)
    {
        // The base call returns once the town is active, and the services are fetched from its
        // runner after that.
        base.Play(stage);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        IHeroesUnlocker heroes = services.Require<IHeroesUnlocker>();
        foreach (string hero in (string[])["ALDOUS", "GRUSHA", "WREN", "MOSSBACK", "IRIAM", "ORLEN"])
            heroes.Unlock(hero, 1);
        // Must come before the action, so that the window finds the stored data when it opens.
        Prepare(services);
        services.Require<ICityBuilderActionActivator>().ActivateAction(action, house);
        stage.Run(1.2f);
    }

    protected virtual void Prepare(IGameServicesProvider services) { }
}

public sealed class ChampionsHousePage() : HousePage("Barrack", CityBuilderAction.Heroes);

public sealed class FeatHousePage() : HousePage("Elf", CityBuilderAction.Heroes);

public sealed class StatuePage() : HousePage("StatueChampions", CityBuilderAction.HeroesLevels);

public sealed class NewsPage() : HousePage("Obelisk", CityBuilderAction.Obelisk)
{
    /// <summary>
    /// ObeliskPage opens the same house and keeps the derived name, so this page needs another.
    /// </summary>
    public override string name => "news";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        // The marker only leads to the thing to click, which is its parent.
        stage.Click(stage.world.scenes.Find<ObeliskView>()!.unreadNewsMarker.transform.parent!.sceneObject.rectangle.worldMiddle);
        stage.Run(1);
    }
}

public sealed class ObeliskPage() : HousePage("Obelisk", CityBuilderAction.Obelisk)
{
    protected override void Prepare(IGameServicesProvider services)
    {
        IUserStatistics statistics = services.Require<IUserStatistics>();
        statistics.grabProvincesTotal = 5;
        statistics.armiesDefeated = 2;
        statistics.killedHeroesTotal = 31;
        statistics.heroesUpgradesTotal = 15;
    }
}

/// <summary>The telescope with the sign for a trailer that can be watched.</summary>
public sealed class TelescopePage() : TownPage(215)
{
    public override string name => "house-telescope";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        // The search includes inactive objects, as the view need not be active at this moment.
        stage.world.scenes.Find<TelescopeView>(inactiveToo: true)!.ShowAdAvailableNotification();
        services.Require<CityBuilderCamera>().LookAt(services.Require<ICityBuildingView>("Telescope").position);
        stage.Run(.2f);
    }
}

public sealed class TotemPage() : HousePage("Water", CityBuilderAction.Totem);

public sealed class TavernPage() : HousePage("Tavern", CityBuilderAction.Quest);

public sealed class HealerPage() : HousePage("Heal", CityBuilderAction.Healing)
{
    protected override void Prepare(IGameServicesProvider services)
    {
        IWarmodeStorage storage = services.Require<IWarmodeStorage>();
        foreach ((string hero, int health) in ((string, int)[])[("ALDOUS", 12), ("GRUSHA", 3), ("WREN", 25), ("ORLEN", 8)])
            storage.SetHeroHealth(hero, health);
        // Resumed after the healths are stored, so that healing starts from the wounded heroes.
        services.Require<IHealingProcessor>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).Resume();
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        // Picks the second panel and throws if there are fewer than two, so Prepare has to leave
        // at least two heroes wounded.
        stage.world.scenes.FindAll<DamagedHeroPanel>().ElementAt(1).Click();
        stage.Run(.2f);
    }
}
