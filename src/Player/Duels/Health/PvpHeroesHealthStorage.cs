using Viruzurive.Player.Heroes;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Player.Duels.Health;

/// <summary>Saves the heroes' health before and after duels. A hero and his skins share the same health.</summary>
public interface IPvpHeroesHealthStorage
{
    void SetHeroHealth(string heroId, int health);

    /// <returns>The hero's health; -1 for a hero who is well.</returns>
    int GetHeroHealth(string heroId);
}

public sealed class PvpHeroesHealthStorage(IClock clock, IHeroesRepository heroesRepository, IWarmodeStorage warmodeStorage)
    : ObjectUnderProfiler,
        IPvpHeroesHealthStorage
{
    public int GetHeroHealth(string heroId) => warmodeStorage.GetHeroHealth(BodyOf(heroId));

    public void SetHeroHealth(string heroId, int health)
    {
        string body = BodyOf(heroId);
        warmodeStorage.SetHeroHealth(body, health);
        warmodeStorage.SetHeroHealUpdateTime(body, clock.gameTime);
        warmodeStorage.SetHeroHealStartTime(body, clock.gameTime);
    }

    private string BodyOf(string heroId) =>
        heroesRepository.GetHeroBy(heroId) is { skinOfHero.Length: > 0 } coat ? coat.skinOfHero : heroId;
}
