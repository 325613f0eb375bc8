using Viruzurive.Player.Heroes;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Duels.Heroes;

/// <summary>One of the player's heroes, or one of their coats, as the teams show him.</summary>
public interface IPvpHeroInfo
{
    string id { get; }

    /// <summary>The id of the hero to whom the coat belongs; for a hero himself, his own id.</summary>
    string skinId { get; }
    IHeroResource avatar { get; }
    bool unlockedForPvp { get; }
    string nameId { get; }
    int level { get; }
}

/// <summary>The player's heroes, as the lobby sees them.</summary>
public interface IPvpHeroesRepository
{
    event HeroHealthChangedDelegate OnHeroHealthChanged;

    IEnumerable<IPvpHeroInfo> availableHeroesInfo { get; }
    IHero? GetHeroBy(string heroId);
}

public sealed class PvpHeroesRepository(IHeroesRepository heroesRepository, IPvpHeroesHealthInfoProvider healthInfoProvider)
    : ObjectUnderProfiler,
        IPvpHeroesRepository
{
    public event HeroHealthChangedDelegate OnHeroHealthChanged
    {
        add => healthInfoProvider.OnHeroHealthChanged += value;
        remove => healthInfoProvider.OnHeroHealthChanged -= value;
    }

    public IEnumerable<IPvpHeroInfo> availableHeroesInfo => [.. heroesRepository.unlockedUserHeroes.Select(Describe)];

    public IHero? GetHeroBy(string heroId) => heroesRepository.GetHeroBy(heroId);

    // A skin's own name is long, so its hero's name is shown instead.
    private PvpHeroInfo Describe(IHero hero)
    {
        IHero body = hero.skinOfHero.Length > 0 && heroesRepository.GetHeroBy(hero.skinOfHero) is { } wearer ? wearer : hero;
        return new(
            hero.id,
            body.id,
            hero.miniAvatarResource,
            hero.unlocked,
            body.shortNameId.Length > 0 ? body.shortNameId : body.nameId,
            hero.currentLevel
        );
    }

    public sealed record PvpHeroInfo(string id, string skinId, IHeroResource avatar, bool unlockedForPvp, string nameId, int level)
        : IPvpHeroInfo;
}
