/*
 * Decides at each start of the town which unheard feature to announce. After the main tutorial,
 * Look offers the names from Find to FirstTimes.Tell; before that it can only tell "nothing
 * conquered", and only to the owner of exactly one province. Find is a lazy iterator, so the order
 * of its yields is the priority, and a later condition is worked out only if the earlier names
 * were refused.
 */
using Viruzurive.Metagame.Lessons.Everywhere;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Messages;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Messages.Talks;

namespace Viruzurive.Metagame.Lessons.InTown;

/// <summary>
/// Looks for features that the player hasn't heard of whenever he is free to act in the town, and announces one at a time.
/// </summary>
public sealed class TownFirstTimes : ListeningObject
{
    /// <summary>
    /// Three heroes or fewer don't count as a new hero, even if their pages weren't watched; the
    /// fourth does.
    /// </summary>
    private const int HeroesOfTheBeginning = 3;

    public TownFirstTimes(IGameServicesProvider services)
    {
        ICityBuilderStatusProvider city = services.Require<ICityBuilderStatusProvider>();
        Listen(() => city.OnStarted += Look, () => city.OnStarted -= Look);

        void Look()
        {
            FirstTimes times = services.Require<FirstTimes>();
            // Any calls Tell for one name after the other and stops at the first that returns
            // true, which keeps it to one announcement. The result is discarded because only this
            // effect is wanted.
            if (services.Require<ITutorialStorage>().mainTutorialCompleted)
                _ = Find(services).Any(times.Tell);
            else if (services.Require<IProvincesProvider>().GetUserProvinces().Count() == 1)
                times.Tell("nothing conquered");
        }
    }

    /// <summary>
    /// Lists all features that can be announced now, the most important first, whether the player has heard of them or not.
    /// </summary>
    public static IEnumerable<string> Find(IGameServicesProvider services)
    {
        bool hasBoard = services.Require<ICityBuildingStructure>().Offers(CityBuilderAction.Quest);
        if (hasBoard && LastWords.IsWarOver(services.Require<IComicsStorage>()))
            yield return "war over";
        IHeroesRepository roster = services.Require<IHeroesRepository>();
        // Entries with a skinOfHero are left out, so they don't count towards the number of heroes
        // below.
        IHero[] heroes = [.. roster.unlockedUserHeroes.Where(hero => hero.skinOfHero.Length == 0)];
        IHeroesMaxLevelsProvider limits = services.Require<IHeroesMaxLevelsProvider>();
        IInventoryRepository equipment = services.Require<IInventoryRepository>();
        // Keeps only items that exist and were received. The "!" after GetInventory further down
        // relies on this.
        string[] bag = [.. equipment.availableInventories.Where(id => equipment.GetInventory(id) is { received: true })];
        ICurrencyRepository purse = services.Require<ICurrencyRepository>();
        IResourcesStorageCapacityProvider store = services.Require<IResourcesStorageCapacityProvider>();
        if (heroes.Length > HeroesOfTheBeginning && heroes.Any(hero => !roster.HeroesInfoWatched(hero.id)))
            yield return "new hero";
        // Holds only while no received item has a user. All is also true for an empty bag, so the
        // second condition has to find something that a hero can wear.
        if (bag.All(id => equipment.GetInventory(id)!.userId.Length == 0) && heroes.Any(hero => hero.FindsSomethingToWear(equipment)))
            yield return "equipment";
        if (bag.Any(equipment.CanUpgradeInventory))
            yield return "better equipment";
        if (heroes.Any(hero => hero.currentLevel >= limits.GetHeroMaxLevel(hero.id)))
            yield return "highest level";
        // One currency is enough, and reaching the limit exactly counts: 500 of 500 is full.
        if (purse.GetSupportedCurrencies().Any(id => purse.GetCurrencyAmount(id) >= store.GetGlobalResourceLimit(id)))
            yield return "full store";
    }
}
