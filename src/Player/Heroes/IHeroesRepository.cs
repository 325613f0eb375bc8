namespace Viruzurive.Player.Heroes;

public interface IHeroesLevelProvider
{
    event Action<IHero>? OnHeroLevelChanged;

    /// <summary>The levels of all heroes who have joined the player.</summary>
    IEnumerable<int> heroesLevels { get; }
}

/// <summary>Who there is. Ids may be written in any case.</summary>
public interface IHeroesRepository : IHeroesLevelProvider
{
    /// <summary>With the hero, and the coat that he wears now.</summary>
    event Action<IHero, IHero>? OnHeroSkinChanged;

    IHero? GetHeroBy(string heroId);

    /// <summary>Those who have joined the player.</summary>
    IEnumerable<IHero> unlockedUserHeroes { get; }

    /// <summary>All who may ever join.</summary>
    IEnumerable<IHero> userHeroes { get; }

    /// <summary>How many have joined whose card nobody has opened yet.</summary>
    int unwatchedHeroesTotal { get; }
    bool HeroesInfoWatched(string heroId);
    IHero? GetFirstHeroByCharacterId(string characterId);

    /// <param name="activeSkinId">One of his coats, or himself.</param>
    void SetActiveSkin(string baseHeroId, string activeSkinId);
    IHero? GetActiveSkin(string baseHeroId);
}
