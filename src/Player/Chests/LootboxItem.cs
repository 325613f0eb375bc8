/*
 * Holds the id, type and number of copies of one drawn thing, while subclasses supply its picture
 * and the way it reaches the player. Making an item only describes it; the handover is left to
 * AddToUser.
 */
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Chests;

/// <summary>Something that was drawn from a chest.</summary>
public interface ILootboxItem
{
    string id { get; }
    LootboxItemType type { get; }

    /// <summary>The number of copies.</summary>
    int amount { get; }
    ILootboxItemRenderer lootboxItemPortrait { get; }
    void AddToUser();
}

public abstract class LootboxItem(string id, LootboxItemType type, int amount) : ObjectUnderProfiler, ILootboxItem
{
    public string id { get; } = id;
    public LootboxItemType type { get; } = type;
    public int amount { get; } = amount;
    public abstract ILootboxItemRenderer lootboxItemPortrait { get; }

    public abstract void AddToUser();
}
