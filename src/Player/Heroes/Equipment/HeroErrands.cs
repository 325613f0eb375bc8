namespace Viruzurive.Player.Heroes.Equipment;

/// <summary>Counts what the player could do with his heroes: put on unused equipment, or improve what is worn.</summary>
public static class HeroErrands
{
    /// <summary>Whether a hero could put on something that nobody wears, or improve what he wears.</summary>
    public static bool HasErrand(this IHero hero, IInventoryRepository things) =>
        hero.FindsSomethingToWear(things) || hero.CountImprovable(things) > 0;

    /// <returns>How many of the things that the hero wears could be improved.</returns>
    public static int CountImprovable(this IHero hero, IInventoryRepository things) =>
        Enumerable
            .Range(0, hero.inventorySlotsTotal)
            .Select(hero.GetInventoryAt)
            .Count(worn => worn is not null && things.CanUpgradeInventory(worn.id));

    public static bool FindsSomethingToWear(this IHero hero, IInventoryRepository things) =>
        things.SelectInventories(new Unworn(hero)).Count > 0;

    private static bool HasRoomFor(IHero hero, IInventory thing) => hero.FindRoomFor(thing) is not null;

    private sealed class Unworn(IHero hero) : IInventoryFilter
    {
        public bool Satisfy(IInventory thing) => thing.userId.Length == 0 && HasRoomFor(hero, thing);
    }
}
