using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Duels.Opponents;

/// <summary>The enemy heroes of a duel.</summary>
public interface IPvpBattleEnemyHeroesContainer
{
    IReadOnlyList<string> enemyHeroesIds { get; }

    /// <summary>Adds a copy of one of the player's own heroes.</summary>
    void AddEnemyHero(string heroId);

    /// <summary>Adds another player's hero. One that this version of the game doesn't have is left out.</summary>
    void AddEnemyHero(IPvpOpponentHeroData data);
}

public interface IPvpOpponentHeroesBuilder
{
    /// <returns>A hero to be shown only; none when this version of the game doesn't have him.</returns>
    IHero? BuildHeroFrom(IPvpOpponentHeroData data);
}

/// <summary>The player's heroes and those of somebody else, whose ids end differently. It serves one battle.</summary>
public sealed class PvpBattleHeroesRepository(
    IHeroesRepository userHeroesRepository,
    IPvpOpponentHeroesFactory heroesFactory,
    string enemyHeroIdSuffix
) : ObjectUnderProfiler, IHeroesRepository, IPvpBattleEnemyHeroesContainer, IPvpOpponentHeroesBuilder
{
    private readonly List<IHero> enemyHeroes = new(3);

    public event Action<IHero, IHero>? OnHeroSkinChanged
    {
        add => userHeroesRepository.OnHeroSkinChanged += value;
        remove => userHeroesRepository.OnHeroSkinChanged -= value;
    }

    public event Action<IHero>? OnHeroLevelChanged
    {
        add => userHeroesRepository.OnHeroLevelChanged += value;
        remove => userHeroesRepository.OnHeroLevelChanged -= value;
    }

    public IReadOnlyList<string> enemyHeroesIds => [.. enemyHeroes.Select(static hero => hero.id)];
    public IEnumerable<IHero> unlockedUserHeroes => userHeroesRepository.unlockedUserHeroes;
    public IEnumerable<IHero> userHeroes => userHeroesRepository.userHeroes;
    public int unwatchedHeroesTotal => userHeroesRepository.unwatchedHeroesTotal;
    public IEnumerable<int> heroesLevels => userHeroesRepository.heroesLevels;

    public void AddEnemyHero(string heroId) => AddEnemyHero(heroId, null);

    public void AddEnemyHero(IPvpOpponentHeroData data) => AddEnemyHero(data.heroId, data);

    public IHero? BuildHeroFrom(IPvpOpponentHeroData data) =>
        userHeroesRepository.GetHeroBy(data.heroId) is { } common ? heroesFactory.CreateHero(data.heroId, data, common) : null;

    public IHero? GetHeroBy(string heroId) => enemyHeroes.Find(hero => hero.id == heroId) ?? userHeroesRepository.GetHeroBy(heroId);

    public bool HeroesInfoWatched(string heroId) => userHeroesRepository.HeroesInfoWatched(heroId);

    public IHero? GetFirstHeroByCharacterId(string characterId) => userHeroesRepository.GetFirstHeroByCharacterId(characterId);

    public void SetActiveSkin(string baseHeroId, string activeSkinId) => userHeroesRepository.SetActiveSkin(baseHeroId, activeSkinId);

    public IHero? GetActiveSkin(string baseHeroId) => userHeroesRepository.GetActiveSkin(baseHeroId);

    private void AddEnemyHero(string heroId, IPvpOpponentHeroData? data)
    {
        if (userHeroesRepository.GetHeroBy(heroId) is { } common)
            enemyHeroes.Add(heroesFactory.CreateHero($"{heroId}:{enemyHeroIdSuffix}", data, common));
        else
            Log.Info($"PvpBattleHeroesRepository.AddEnemyHero ~ nobody knows [{heroId}]");
    }
}
