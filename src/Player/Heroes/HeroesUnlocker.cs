namespace Viruzurive.Player.Heroes;

/// <summary>Gives heroes to the player.</summary>
public interface IHeroesUnlocker
{
    /// <summary>Raised when a hero has been unlocked. The argument is his id.</summary>
    event Action<string> OnHeroUnlocked;

    void Unlock(string heroId, int level);
}

/// <summary>Sets a hero to a level, whatever he had.</summary>
public sealed class HeroesUnlocker(IHeroesRepository heroesRepository, IHeroLevelsConfig levelsConfig)
    : ObjectUnderProfiler,
        IHeroesUnlocker
{
    public event Action<string>? OnHeroUnlocked;

    public void Unlock(string heroId, int level)
    {
        switch (heroesRepository.GetHeroBy(heroId))
        {
            case null:
                return;
            case UserHeroSkin skin:
                skin.Unlock();
                break;
            case { } hero:
                hero.currentLevel = level;
                hero.experience = levelsConfig.GetMinLevelPoints(level);
                break;
        }
        OnHeroUnlocked?.Invoke(heroId);
    }
}

/// <summary>
/// Gives heroes as gifts. One who has already reached the level stays as he is; any other also gets the stats for the levels that he skips.
/// </summary>
public sealed class GivenHeroesUnlocker(IHeroesUnlocker unlocker, IHeroesRepository heroesRepository) : ObjectUnderProfiler, IHeroesUnlocker
{
    public event Action<string>? OnHeroUnlocked
    {
        add => unlocker.OnHeroUnlocked += value;
        remove => unlocker.OnHeroUnlocked -= value;
    }

    public void Unlock(string heroId, int level)
    {
        UserHero? hero = heroesRepository.GetHeroBy(heroId) is not UserHeroSkin and UserHero own ? own : null;
        if (hero is { unlocked: true } && hero.achievedLevel >= level)
            return;
        int learned = Math.Max(1, hero?.currentLevel ?? 0);
        if (hero is not null)
            HeroGift.Teach(hero, level - learned);
        unlocker.Unlock(heroId, level);
    }
}

/// <summary>Gives skins to the player. It doesn't give heroes.</summary>
public sealed class HeroesSkinsUnlocker(IHeroesRepository heroesRepository) : ObjectUnderProfiler, IHeroesUnlocker
{
    public event Action<string>? OnHeroUnlocked;

    public void Unlock(string heroId, int level)
    {
        if (heroesRepository.GetHeroBy(heroId) is not UserHeroSkin skin)
            return;
        skin.Unlock();
        OnHeroUnlocked?.Invoke(heroId);
    }
}
