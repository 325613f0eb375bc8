namespace Viruzurive.Player.Heroes.Equipment;

/// <summary>Finds out who could wear a thing.</summary>
public static class Wearers
{
    private const int HighestLevel = 100;

    /// <returns>The free place for a thing that the hero could put on at once.</returns>
    public static int? FindRoomFor(this IHero hero, IInventory thing)
    {
        if (thing.CanAttachTo(hero))
            for (int slot = 0; slot < hero.inventorySlotsTotal; slot++)
                if (hero.GetSlotTypeAt(slot) == thing.type && hero.IsSlotUnlockedAt(slot) && hero.GetInventoryAt(slot) is null)
                    return slot;
        return null;
    }

    /// <summary>Finds the strongest hero who could put the thing on at once; none when somebody wears it already.</summary>
    public static IHero? FindWearer(this IInventory thing, IHeroesRepository heroes) =>
        thing.userId.Length > 0
            ? null
            : heroes
                .unlockedUserHeroes.Where(hero => hero.FindRoomFor(thing) is not null)
                .OrderByDescending(static hero => hero.currentLevel)
                .FirstOrDefault();

    /// <summary>Finds the hero who could wear the thing from the lowest level on; none when one of them could already.</summary>
    public static IHero? FindNextWearer(this IInventory thing, IHeroesRepository heroes) =>
        thing.CanBeWorn(heroes)
            ? null
            : heroes.unlockedUserHeroes.Where(hero => thing.FindWearingLevel(hero) is not null).MinBy(thing.FindWearingLevel);

    /// <summary>Whether one of the player's heroes is of a level at which he could wear the thing.</summary>
    public static bool CanBeWorn(this IInventory thing, IHeroesRepository heroes) =>
        heroes.unlockedUserHeroes.Any(hero => thing.FindWearingLevel(hero) <= hero.currentLevel);

    /// <summary>Finds the level from which the hero could wear the thing; none when he never will.</summary>
    public static int? FindWearingLevel(this IInventory thing, IHero hero)
    {
        int[] opened =
        [
            .. Enumerable
                .Range(0, hero.inventorySlotsTotal)
                .Where(slot => hero.GetSlotTypeAt(slot) == thing.type)
                .Select(hero.GetSlotUnlockedLevelAt),
        ];
        if (opened.Length == 0)
            return null;
        for (int level = Math.Max(1, opened.Min()); level <= HighestLevel; level++)
            if (thing.CanAttachToHeroWith(level, hero.heroRace?.id ?? "", hero.heroClass?.id ?? "", hero.heroKindred?.id ?? ""))
                return level;
        return null;
    }
}
