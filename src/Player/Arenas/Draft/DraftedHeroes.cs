using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>Heroes as they were before anybody taught them anything, and in nothing but their own clothes: in a draft all players are equal.</summary>
public static class DraftedHeroes
{
    /// <param name="heroesRepository">Those whom the player knows, with all that they have become.</param>
    public static IHeroesRepository Create(IColliseumEventConfig eventConfig, IHeroesRepository heroesRepository, IHeroesConfig records, IHeroCommandsRepository commands, IHeroesStorage storage)
    {
        HeroesRepository drafted = new(storage);
        foreach (IHero hero in eventConfig.heroes.Select(hero => heroesRepository.GetHeroBy(hero.id)).OfType<IHero>())
            drafted.AddHero(new BotHero.Builder().With(hero.avatarResource, hero.miniAvatarResource).With(records.GetHeroConfigBy(hero.id)).With(commands)
                .With(hero.heroRace).With(hero.heroClass).With(hero.heroKindred).Build());
        return drafted;
    }
}
