using Viruzurive.Player.Money;

namespace Viruzurive.Player.Heroes.Equipment;

/// <summary>Counts what the player could do with his heroes: meet a new one, put on unused equipment, or improve what is worn.</summary>
public static class HeroErrands
{
    /// <summary>Each kind counts as one errand, however many wait.</summary>
    public static int Count(IHeroesRepository heroes, IInventoryRepository things, ICurrencyRepository purse)
    {
        IHero[] ours = [.. heroes.unlockedUserHeroes];
        IInventory[] owned =
        [
            .. things.availableInventories.Select(things.GetInventory).OfType<IInventory>().Where(static thing => thing.received),
        ];
        return (
            (bool[])
                [
                    heroes.unwatchedHeroesTotal > 0,
                    owned.Any(thing => thing.userId.Length == 0 && ours.Any(hero => HasRoomFor(hero, thing))),
                    owned.Any(thing => thing.userId.Length > 0 && thing.CanBeImproved(things, purse)),
                ]
        ).Count(static waits => waits);
    }

    public static bool CanBeImproved(this IInventory thing, IInventoryRepository things, ICurrencyRepository purse) =>
        things.CanUpgradeInventory(thing.id) && (thing.nextLevelPrice is not { } price || purse.CanPayBill(price));

    public static bool FindsSomethingToWear(this IHero hero, IInventoryRepository things) =>
        things.SelectInventories(new Unworn(hero)).Count > 0;

    private static bool HasRoomFor(IHero hero, IInventory thing) => hero.FindRoomFor(thing) is not null;

    private sealed class Unworn(IHero hero) : IInventoryFilter
    {
        public bool Satisfy(IInventory thing) => thing.userId.Length == 0 && HasRoomFor(hero, thing);
    }
}
