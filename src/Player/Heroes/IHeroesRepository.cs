namespace Viruzurive.Player.Heroes;

public interface IHeroesLevelProvider
{
    event Action<IHero>? OnHeroLevelChanged;

    /// <summary>The levels of all heroes who have joined the player.</summary>
    IEnumerable<int> heroesLevels { get; }
}

/// <summary>Gives access to the game's heroes. Ids may be written in upper or lower case.</summary>
public interface IHeroesRepository : IHeroesLevelProvider
{
    /// <summary>Raised with the hero and the skin that he now wears.</summary>
    event Action<IHero, IHero>? OnHeroSkinChanged;

    IHero? GetHeroBy(string heroId);

    /// <summary>Those who have joined the player.</summary>
    IEnumerable<IHero> unlockedUserHeroes { get; }

    /// <summary>All who may ever join.</summary>
    IEnumerable<IHero> userHeroes { get; }

    /// <summary>The number of heroes who have joined, but whose card the player hasn't opened yet.</summary>
    int unwatchedHeroesTotal { get; }
    bool HeroesInfoWatched(string heroId);
    IHero? GetFirstHeroByCharacterId(string characterId);

    /// <param name="activeSkinId">The id of one of the hero's skins, or his own id for none.</param>
    void SetActiveSkin(string baseHeroId, string activeSkinId);
    IHero? GetActiveSkin(string baseHeroId);
}
