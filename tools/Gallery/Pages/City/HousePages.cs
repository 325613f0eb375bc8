using Viruzurive.Engine.Stages;
using Viruzurive.Game.Metagame.City.Buildings;
using Viruzurive.Game.Metagame.City.Screen;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.Health;
using Viruzurive.Game.Metagame.Quests.Statistics;
using Viruzurive.Game.Metagame.Warmode;
using Viruzurive.Game.Start;

namespace Viruzurive.Gallery.Pages.City;

/// <summary>What a house of a growing town opens.</summary>
public abstract class HousePage(string house, CityBuilderAction action, int level = 95) : TownPage(level)
{
    public override string name => "house-" + house.ToLowerInvariant();

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        IHeroesUnlocker heroes = services.Require<IHeroesUnlocker>();
        foreach (string hero in (string[])["ALDOUS", "GRUSHA", "WREN", "MOSSBACK", "IRIAM", "ORLEN"]) heroes.Unlock(hero, 1);
        Prepare(services);
        services.Require<ICityBuilderActionActivator>().ActivateAction(action, house);
        stage.Run(1.2f);
    }

    protected virtual void Prepare(IGameServicesProvider services)
    {
    }
}

public sealed class ChampionsHousePage() : HousePage("Barrack", CityBuilderAction.Heroes);

public sealed class FeatHousePage() : HousePage("Elf", CityBuilderAction.Heroes);

public sealed class StatuePage() : HousePage("StatueChampions", CityBuilderAction.HeroesLevels);

public sealed class ObeliskPage() : HousePage("Obelisk", CityBuilderAction.Obelisk)
{
    protected override void Prepare(IGameServicesProvider services)
    {
        IUserStatistics statistics = services.Require<IUserStatistics>();
        (statistics.grabProvincesTotal, statistics.armiesDefeated, statistics.killedHeroesTotal, statistics.heroesUpgradesTotal) = (5, 2, 31, 15);
    }
}

public sealed class TelescopePage() : HousePage("Telescope", CityBuilderAction.Telescope, level: 215);

public sealed class TavernPage() : HousePage("Tavern", CityBuilderAction.Quest);

public sealed class HealerPage() : HousePage("Heal", CityBuilderAction.Healing)
{
    protected override void Prepare(IGameServicesProvider services)
    {
        IWarmodeStorage storage = services.Require<IWarmodeStorage>();
        foreach ((string hero, int health) in ((string, int)[])[("ALDOUS", 12), ("GRUSHA", 3), ("WREN", 25), ("ORLEN", 8)]) storage.SetHeroHealth(hero, health);
        services.Require<IHealingProcessor>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).Resume();
    }
}
