/*
 * Finds what is new to the player when the town starts, and names it through FirstTimes. The
 * constructor subscribes Look to OnStarted, so the state is read anew at each start. Once the main
 * tutorial is completed, Look goes by the names that Find yields; until then a player with exactly
 * one province is told "nothing conquered".
 */
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Economy.Collecting;
using Viruzurive.Game.Metagame.Equipment;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Messages.Comics;
using Viruzurive.Game.Metagame.Tutorial.Everywhere;
using Viruzurive.Game.Metagame.Warmode.Chapters;
using Viruzurive.Game.Metagame.Warmode.Provinces;

namespace Viruzurive.Game.Metagame.Tutorial.InTown;

/// <summary>Looks round whenever the town is the player's, and tells one thing at a time that he hasn't heard of.</summary>
public sealed class TownFirstTimes : ListeningObject
{
    /// <summary>
    /// Three unlocked heroes are no news; a fourth one makes "new hero" come up.
    /// </summary>
    private const int HeroesOfTheBeginning = 3;

    public TownFirstTimes(IGameServicesProvider services)
    {
        ICityBuilderStatusProvider city = services.Require<ICityBuilderStatusProvider>();
        Listen(() => city.OnStarted += Look, () => city.OnStarted -= Look);

        void Look()
        {
            // Required at each start and not in the constructor, so FirstTimes need only be
            // registered by the time the town starts.
            FirstTimes times = services.Require<FirstTimes>();
            if (services.Require<ITutorialStorage>().mainTutorialCompleted) _ = Find(services).Any(times.Tell);
            else if (services.Require<IProvincesProvider>().GetUserProvinces().Count() == 1) times.Tell("nothing conquered");
        }
    }

    /// <summary>
    /// Yields names lazily, in order of importance. Code after a yield runs only when the next name
    /// is asked for, so a caller that stops at "war over" never touches the services below it.
    /// </summary>
    private static IEnumerable<string> Find(IGameServicesProvider services)
    {
        if (LastWords.IsWarOver(services.Require<IComicsStorage>())) yield return "war over";
        IHero[] heroes = [.. services.Require<IHeroesRepository>().unlockedUserHeroes];
        IHeroesMaxLevelsProvider limits = services.Require<IHeroesMaxLevelsProvider>();
        IInventoryRepository equipment = services.Require<IInventoryRepository>();
        // Keeps only ids whose item exists and has been received; the pattern also drops a null
        // item.
        string[] bag = [.. equipment.availableInventories.Where(id => equipment.GetInventory(id) is { received: true })];
        ICurrencyRepository purse = services.Require<ICurrencyRepository>();
        IResourcesStorageCapacityProvider store = services.Require<IResourcesStorageCapacityProvider>();
        if (heroes.Length > HeroesOfTheBeginning) yield return "new hero";
        if (bag.Length > 0) yield return "equipment";
        if (bag.Any(equipment.CanUpgradeInventory)) yield return "better equipment";
        if (heroes.Any(hero => hero.currentLevel >= limits.GetHeroMaxLevel(hero.id))) yield return "highest level";
        // One currency at its limit is enough: 500 of 500 counts, 499 doesn't.
        if (purse.GetSupportedCurrencies().Any(id => purse.GetCurrencyAmount(id) >= store.GetGlobalResourceLimit(id))) yield return "full store";
    }
}
