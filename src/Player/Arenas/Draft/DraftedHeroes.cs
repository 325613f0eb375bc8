using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>
/// Heroes as they were before anybody taught them anything, and in nothing but their own clothes: so nobody has an advantage in the arena.
/// </summary>
public static class DraftedHeroes
{
    /// <param name="heroesRepository">Those whom the player knows, with all that they have become.</param>
    public static IHeroesRepository Create(
        IEnumerable<string> heroesIds,
        IHeroesRepository heroesRepository,
        IHeroesConfig records,
        IHeroCommandsRepository commands,
        IHeroesStorage storage
    )
    {
        HeroesRepository drafted = new(storage);
        foreach (IHero known in heroesIds.Select(heroesRepository.GetHeroBy).OfType<IHero>())
        {
            Hero hero = new BotHero.Builder()
                .With(known.avatarResource, known.miniAvatarResource)
                .With(records.GetHeroConfigBy(known.id))
                .With(commands)
                .With(known.heroRace)
                .With(known.heroClass)
                .With(known.heroKindred)
                .Build();
            hero.currentLevel = Math.Max(hero.currentLevel, 1); // whoever has joined nobody yet fights as a beginner
            drafted.AddHero(hero);
        }
        return drafted;
    }
}
