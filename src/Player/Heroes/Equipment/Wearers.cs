namespace Viruzurive.Player.Heroes.Equipment;

/// <summary>Finds out who could wear a thing.</summary>
public static class Wearers
{
    /// <returns>The free place for a thing that the hero could put on at once.</returns>
    public static int? FindRoomFor(this IHero hero, IInventory thing)
    {
        if (thing.CanAttachTo(hero))
            for (int slot = 0; slot < hero.inventorySlotsTotal; slot++)
                if (hero.GetSlotTypeAt(slot) == thing.type && hero.IsSlotUnlockedAt(slot) && hero.GetInventoryAt(slot) is null)
                    return slot;
        return null;
    }
}
