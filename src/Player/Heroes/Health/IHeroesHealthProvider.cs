using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Player.Heroes.Health;

/// <summary>How heroes feel between battles.</summary>
public interface IHeroesHealthProvider
{
    event Action<string>? OnHeroHealStarted;
    event Action<string, int>? OnHeroHealthChanged;

    /// <summary>Raised with a hero's id and the seconds until he is fully healed.</summary>
    event Action<string, int>? OnHeroHealthRestoreTimeChanged;

    int GetHeroHealth(string heroId);
    int GetHeroMaxHealth(string heroId);
    void HealHero(string heroId);

    /// <returns>None when there is nothing to pay.</returns>
    IInGamePayment? GetHeroHealPrice(string heroId);
    IBill? GetHeroesHealPrice(IEnumerable<string> heroesIds);
    bool CanHealHero(string heroId);

    /// <summary>What one step of healing gives.</summary>
    int GetHeroHealAmount(string heroId);

    /// <returns>Seconds until everybody is well.</returns>
    int GetHealEndTime();
}

/// <summary>For places where heroes are always in full health.</summary>
public class MaxHeroesHealthProvider(IHeroesRepository heroesRepository, HeroPropertiesHelper propertiesHelper)
    : ObjectUnderProfiler,
        IHeroesHealthProvider,
        IReleasable
{
    public event Action<string>? OnHeroHealStarted
    {
        add { }
        remove { }
    }

    public event Action<string, int>? OnHeroHealthChanged
    {
        add { }
        remove { }
    }

    public event Action<string, int>? OnHeroHealthRestoreTimeChanged
    {
        add { }
        remove { }
    }

    /// <summary>Whether what the heroes wear counts.</summary>
    protected virtual bool allowInventoryUse => true;

    public virtual int GetHeroHealth(string heroId) => GetHeroMaxHealth(heroId);

    public int GetHeroMaxHealth(string heroId)
    {
        IHero? hero = heroesRepository.GetHeroBy(heroId);
        if (hero is { skinOfHero.Length: > 0 })
            hero = heroesRepository.GetHeroBy(hero.skinOfHero);
        return hero is null ? 0 : propertiesHelper.Vitality(hero.GetVitality(allowInventoryUse));
    }

    public void HealHero(string heroId) { }

    public IInGamePayment? GetHeroHealPrice(string heroId) => null;

    public IBill? GetHeroesHealPrice(IEnumerable<string> heroesIds) => null;

    public bool CanHealHero(string heroId) => false;

    public int GetHeroHealAmount(string heroId) => 0;

    public int GetHealEndTime() => 0;

    public void Release() { }
}
