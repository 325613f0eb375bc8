using Viruzurive.Player.Money;

namespace Viruzurive.Player.Heroes.Equipment;

/// <summary>Counts what the player could do with his heroes: put on unused equipment, or improve what is worn.</summary>
public static class HeroErrands
{
    /// <returns>How many things wait, and of how many kinds their errands are: however much lies about to be worn, it is one errand.</returns>
    public static (int Things, int Kinds) Count(IHeroesRepository heroes, IInventoryRepository things, ICurrencyRepository purse)
    {
        IHero[] ours = [.. heroes.unlockedUserHeroes];
        IInventory[] owned =
        [
            .. things.availableInventories.Select(things.GetInventory).OfType<IInventory>().Where(static thing => thing.received),
        ];
        int unworn = owned.Count(thing => thing.userId.Length == 0 && ours.Any(hero => HasRoomFor(hero, thing))),
            improvable = owned.Count(thing => thing.userId.Length > 0 && thing.CanBeImproved(things, purse));
        return (unworn + improvable, Math.Min(1, unworn) + Math.Min(1, improvable));
    }

    public static bool CanBeImproved(this IInventory thing, IInventoryRepository things, ICurrencyRepository purse) =>
        things.CanUpgradeInventory(thing.id) && (thing.nextLevelPrice is not { } price || purse.CanPayBill(price));

    /// <summary>Finds a hero for each thing that lies about. He alone is called for it, whoever else could wear it.</summary>
    public static IReadOnlySet<string> FindWearers(IHeroesRepository heroes, IInventoryRepository things) =>
        things
            .availableInventories.Select(things.GetInventory)
            .OfType<IInventory>()
            .Where(static thing => thing.received)
            .Select(thing => thing.FindWearer(heroes)?.id)
            .OfType<string>()
            .ToHashSet();

    public static bool FindsSomethingToWear(this IHero hero, IInventoryRepository things) =>
        things.SelectInventories(new Unworn(hero)).Count > 0;

    private static bool HasRoomFor(IHero hero, IInventory thing) => hero.FindRoomFor(thing) is not null;

    private sealed class Unworn(IHero hero) : IInventoryFilter
    {
        public bool Satisfy(IInventory thing) => thing.userId.Length == 0 && HasRoomFor(hero, thing);
    }
}
