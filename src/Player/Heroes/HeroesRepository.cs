/*
 * Finds heroes by id or character and reports changes of their level and skin. HeroesRepository
 * holds one roster, while HeroesCombinedRepository holds no heroes and asks several rosters in
 * turn. A level change enters through HeroLevelChanged of a roster and is passed on by the
 * combined repository. Skins are chosen in the combined one, which keeps the choice in
 * IHeroesStorage.
 */
namespace Viruzurive.Player.Heroes;

/// <summary>The heroes in the order of the configuration. Skins are separate heroes here: it doesn't know who wears which.</summary>
public sealed class HeroesRepository(IHeroesStorage heroesStorage) : ObjectUnderProfiler, IHeroesRepository
{
    /// <summary>
    /// Enumeration follows the order of adding, which decides the order of userHeroes and which
    /// hero GetFirstHeroByCharacterId finds.
    /// </summary>
    private readonly OrderedDictionary<string, IHero> heroes = new(StringComparer.Ordinal);

    public event Action<IHero>? OnHeroLevelChanged;

    /// <summary>This event is never raised, because this repository doesn't know which skins the heroes wear.</summary>
    public event Action<IHero, IHero>? OnHeroSkinChanged
    {
        add { }
        remove { }
    }

    public IEnumerable<IHero> userHeroes => heroes.Values.Where(hero => !hero.isBot);
    /// <summary>
    /// Evaluated anew at each enumeration, so a hero who rises from level 0 to 1 appears without
    /// any update here.
    /// </summary>
    public IEnumerable<IHero> unlockedUserHeroes => userHeroes.Where(hero => hero.currentLevel > 0);
    public IEnumerable<int> heroesLevels => unlockedUserHeroes.Select(hero => hero.currentLevel);
    public int unwatchedHeroesTotal => unlockedUserHeroes.Count(hero => !HeroesInfoWatched(hero.id));

    /// <summary>
    /// The id must already be in upper case, because GetHeroBy raises what it looks for and the
    /// keys compare exactly. Adding an id twice throws an ArgumentException.
    /// </summary>
    public void AddHero(IHero hero) => heroes.Add(hero.id, hero);

    public IHero? GetHeroBy(string heroId) => heroes.GetValueOrDefault(heroId.ToUpperInvariant());

    public bool HeroesInfoWatched(string heroId) => heroesStorage.GetHeroInfoWatched(heroId);

    public IHero? GetFirstHeroByCharacterId(string characterId) => heroes.Values.FirstOrDefault(hero => hero.character == characterId);

    public void SetActiveSkin(string baseHeroId, string activeSkinId) { }

    public IHero? GetActiveSkin(string baseHeroId) => GetHeroBy(baseHeroId);

    /// <summary>
    /// The repository doesn't watch its heroes, so whoever changes a level has to call this for the
    /// listeners to learn of it.
    /// </summary>
    public void HeroLevelChanged(IHero hero) => OnHeroLevelChanged?.Invoke(hero);
}

/// <summary>Several rosters as one, searched in their order. It alone knows who wears which coat.</summary>
public sealed class HeroesCombinedRepository : ListeningObject, IHeroesRepository
{
    private readonly IHeroesStorage heroesStorage;
    private readonly IHeroesRepository[] repositories;

    public HeroesCombinedRepository(IHeroesStorage heroesStorage, IHeroesRepository[] repositories)
    {
        (this.heroesStorage, this.repositories) = (heroesStorage, repositories);
        // Each subscription is handed over together with its undoing, and each pair captures its
        // own repository.
        foreach (IHeroesRepository repository in repositories)
            Listen(() => repository.OnHeroLevelChanged += TellLevel, () => repository.OnHeroLevelChanged -= TellLevel);
    }

    public event Action<IHero>? OnHeroLevelChanged;
    public event Action<IHero, IHero>? OnHeroSkinChanged;

    /// <summary>
    /// Rosters aren't compared with one another: a hero who is in two of them comes twice here,
    /// though GetHeroBy finds the first.
    /// </summary>
    public IEnumerable<IHero> unlockedUserHeroes => repositories.SelectMany(repository => repository.unlockedUserHeroes);
    public IEnumerable<IHero> userHeroes => repositories.SelectMany(repository => repository.userHeroes);
    public IEnumerable<int> heroesLevels => repositories.SelectMany(repository => repository.heroesLevels);
    public int unwatchedHeroesTotal => repositories.Sum(repository => repository.unwatchedHeroesTotal);

    public IHero? GetHeroBy(string heroId) =>
        repositories.Select(repository => repository.GetHeroBy(heroId)).FirstOrDefault(hero => hero is not null);

    /// <summary>
    /// Asks the first roster alone. A HeroesRepository answers from its storage by id, even for a
    /// hero whom it doesn't hold. Without rosters the answer is false.
    /// </summary>
    public bool HeroesInfoWatched(string heroId) => repositories.Length > 0 && repositories[0].HeroesInfoWatched(heroId);

    public IHero? GetFirstHeroByCharacterId(string characterId) =>
        repositories.Select(repository => repository.GetFirstHeroByCharacterId(characterId)).FirstOrDefault(hero => hero is not null);

    public void SetActiveSkin(string baseHeroId, string activeSkinId)
    {
        // Saved before the event, so a listener that calls GetActiveSkin already gets the new
        // coat. The choice is saved even when either id is unknown, but then nobody is told.
        heroesStorage.SetActiveSkin(baseHeroId, activeSkinId);
        if (GetHeroBy(baseHeroId) is { } hero && GetHeroBy(activeSkinId) is { } skin)
            OnHeroSkinChanged?.Invoke(hero, skin);
    }

    /// <returns>The hero himself also when his coat no longer exists.</returns>
    public IHero? GetActiveSkin(string baseHeroId) => GetHeroBy(heroesStorage.GetActiveSkin(baseHeroId)) ?? GetHeroBy(baseHeroId);

    /// <summary>
    /// A named method, so that unsubscribing removes the same handler that was added.
    /// </summary>
    private void TellLevel(IHero hero) => OnHeroLevelChanged?.Invoke(hero);
}
