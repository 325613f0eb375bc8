using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>Up there one is either well or out until the climb ends.</summary>
public sealed class TowerHeroesHealthProvider(
    IHeroesRepository heroesRepository,
    HeroPropertiesHelper propertiesHelper,
    ITowerStorage towerStorage
) : MaxHeroesHealthProvider(heroesRepository, propertiesHelper)
{
    public override int GetHeroHealth(string heroId) => towerStorage.GetKilledHeroes().Contains(heroId) ? 0 : GetHeroMaxHealth(heroId);
}
