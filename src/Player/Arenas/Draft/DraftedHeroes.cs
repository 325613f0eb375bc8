using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>Creates the heroes of a draft at their first level and without equipment, so that no player has an advantage.</summary>
public static class DraftedHeroes
{
    /// <param name="heroesRepository">The player's own heroes, with their levels and equipment.</param>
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
