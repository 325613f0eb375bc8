using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>Heroes' health in the tower: a hero is either in full health or out until the run ends.</summary>
public sealed class TowerHeroesHealthProvider(
    IHeroesRepository heroesRepository,
    HeroPropertiesHelper propertiesHelper,
    ITowerStorage towerStorage
) : MaxHeroesHealthProvider(heroesRepository, propertiesHelper)
{
    public override int GetHeroHealth(string heroId) => towerStorage.GetKilledHeroes().Contains(heroId) ? 0 : GetHeroMaxHealth(heroId);
}
