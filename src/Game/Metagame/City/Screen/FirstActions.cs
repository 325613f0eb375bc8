/*
 * Gives the town's builder controller the actions that open other windows. AddTo looks up each
 * target among the services and wraps its opening method in a Door, which pairs a
 * CityBuilderAction with a delegate, while the tower controller is added as it is. The heroes'
 * door leads to ShowHeroes, which opens the list of unlocked heroes and, from the id chosen there,
 * the full card.
 */
using Viruzurive.Game.Metagame.City.Buildings;
using Viruzurive.Game.Metagame.City.Tower;
using Viruzurive.Game.Metagame.Economy.Stores;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.Cards;
using Viruzurive.Game.Metagame.Heroes.Health;
using Viruzurive.Game.Metagame.Heroes.List;
using Viruzurive.Game.Metagame.Products.Chests;

namespace Viruzurive.Game.Metagame.City.Screen;

/// <summary>Leads to the windows that stand already, until each house has a door of its own.</summary>
internal static class FirstActions
{
    public static void AddTo(IGameServicesProvider services)
    {
        CityBuilderController city = services.Require<CityBuilderController>();
        // Conquest and the builder itself are required. The actions below are left out when their
        // service is null, so those services must be registered before AddTo runs.
        city.AddSupportedAction(new Door(CityBuilderAction.Conquest, services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime));
        if (services.Get<IResourcesController>() is { } stores) city.AddSupportedAction(new Door(CityBuilderAction.Store, stores.Activate));
        if (services.Get<IChestsShopController>() is { } chests) city.AddSupportedAction(new Door(CityBuilderAction.Shop, chests.Activate));
        if (services.Get<TowerActionController>() is { } tower) city.AddSupportedAction(tower);
        // The list is of no use without the cards, so both must be there. The repositories are
        // looked up only when the door is opened.
        if (services.Get<IHeroesList>() is { } list && services.Get<IHeroInfoDisplay>() is { } cards) city.AddSupportedAction(new Door(CityBuilderAction.Heroes, () => ShowHeroes(services, list, cards)));
    }

    /// <summary>All who have joined, and the card of whom the player chooses.</summary>
    public static void ShowHeroes(IGameServicesProvider services, IHeroesList list, IHeroInfoDisplay cards)
    {
        IHeroesRepository roster = services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        IHeroesHealthProvider health = services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        // The list hands back just an id, so the card asks the roster for the skin that hero wears
        // at the moment of the choice.
        list.Activate("ui/main_menu_heroes", new UnlockedHeroes(), health, id => cards.ShowFullInfo(
            new(roster.GetActiveSkin(id)!, health, showInventoryInfo: true, heroIsMercenary: false, allowSkinsChange: true, singleMode: false, rerollAvailable: true, levelUpAvailable: true)));
    }

    private sealed class UnlockedHeroes : IHeroesFilter
    {
        public IEnumerable<string> Select(IHeroesRepository heroesRepository) => heroesRepository.unlockedUserHeroes.Select(static hero => hero.id);
    }

    private sealed class Door(CityBuilderAction action, Action open) : ICityBuilderActionController
    {
        public CityBuilderAction action { get; } = action;
        /// <summary>
        /// The source name is ignored: the window opens the same way from wherever it is called.
        /// </summary>
        public void ShowView(string sourceName) => open();
    }
}
