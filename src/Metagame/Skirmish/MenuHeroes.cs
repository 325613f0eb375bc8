/*
 * Opens the heroes' list with an instance of itself as the filter, whose Select returns the ids of
 * the unlocked heroes, and lets a chosen id lead to that hero's full card.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>Lists all heroes who have joined and opens their cards, in a game without a town.</summary>
internal sealed class MenuHeroes : IHeroesFilter
{
    public static void Show(IGameServicesProvider services, IHeroesList list, IHeroInfoDisplay cards)
    {
        IHeroesRepository roster = services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        IHeroesHealthProvider health = services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        // The list and the card get the same health provider, so both read one source. The skin is
        // looked up when a hero is chosen, and is taken to exist for that id.
        list.Activate("ui/main_menu_heroes", new MenuHeroes(), health, id =>
            cards.ShowFullInfo(
                new(
                    roster.GetActiveSkin(id)!,
                    health,
                    showInventoryInfo: true,
                    allowSkinsChange: true,
                    rerollAvailable: true,
                    levelUpAvailable: true
                )
            )
        );
    }

    public IEnumerable<string> Select(IHeroesRepository heroesRepository) =>
        heroesRepository.unlockedUserHeroes.Select(static hero => hero.id);
}
