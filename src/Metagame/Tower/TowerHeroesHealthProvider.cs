using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>Up there one is either well or out until the climb ends.</summary>
public sealed class TowerHeroesHealthProvider(IHeroesRepository heroesRepository, HeroPropertiesHelper propertiesHelper, ITowerStorage towerStorage)
    : ObjectUnderProfiler, IHeroesHealthProvider, IReleasable
{
    public event Action<string>? OnHeroHealStarted { add { } remove { } }
    public event Action<string, int>? OnHeroHealthChanged { add { } remove { } }
    public event Action<string, int>? OnHeroHealthRestoreTimeChanged { add { } remove { } }

    public int GetHeroHealth(string heroId) => towerStorage.GetKilledHeroes().Contains(heroId) ? 0 : GetHeroMaxHealth(heroId);
    public int GetHeroMaxHealth(string heroId) => heroesRepository.GetHeroBy(heroId) is { } hero ? propertiesHelper.Vitality(hero.GetVitality(true)) : 0;

    public void HealHero(string heroId)
    {
    }

    public IInGamePayment? GetHeroHealPrice(string heroId) => null;
    public IBill? GetHeroesHealPrice(IEnumerable<string> heroesIds) => null;
    public bool CanHealHero(string heroId) => false;
    public int GetHeroHealAmount(string heroId) => 0;
    public int GetHealEndTime() => 0;

    public void Release()
    {
    }
}
