using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Chests;

/// <summary>What was in a chest. The player has the things already.</summary>
public interface IOpenedLootbox
{
    LootboxType type { get; }
    IEnumerable<ILootboxItemInfo> items { get; }

    /// <summary>The money in the chest, which the caller still has to pay out as a reward.</summary>
    IIncome? income { get; }
}

public enum LootboxItemType
{
    Inventory = 0,
}

public interface ILootboxItemInfo
{
    LootboxItemType type { get; }
    string id { get; }
    int receivedAmount { get; }
    ILootboxItemRenderer itemRenderer { get; }
}

public sealed class OpenedLootbox(LootboxType type, IEnumerable<ILootboxItemInfo> items, IIncome? income)
    : ObjectUnderProfiler,
        IOpenedLootbox
{
    public OpenedLootbox(LootboxType type, IEnumerable<ILootboxItem> items, IIncome? income)
        : this(type, [.. items.Select(item => new LootboxItemInfo(item.type, item.id, item.amount, item.lootboxItemPortrait))], income) { }

    public LootboxType type { get; } = type;
    public IEnumerable<ILootboxItemInfo> items { get; } = items;
    public IIncome? income { get; } = income;

    public sealed record LootboxItemInfo(LootboxItemType type, string id, int receivedAmount, ILootboxItemRenderer itemRenderer)
        : ILootboxItemInfo;
}
