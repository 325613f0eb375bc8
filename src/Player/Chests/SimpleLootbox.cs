using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Player.Chests;

/// <summary>
/// Holds equipment, never the same thing twice. Every other thing, the first among them, is one that the player can still use, as long as there is
/// any: nobody opens a chest only to sell what is in it. One of his heroes can wear that soon, and the rest before too long.
/// </summary>
/// <param name="inventories">What the player has, by which use is judged; without it everything is of use.</param>
/// <param name="canBeWornWithin">Whether one of his heroes can wear a thing within so many levels; without it anybody can.</param>
public sealed class SimpleLootbox(
    ISimpleLootboxConfig lootboxConfig,
    ILootboxItemFactory lootboxItemFactory,
    IRandom<int> random,
    IInventoriesContainer? inventories = null,
    Func<IInventory, int, bool>? canBeWornWithin = null
) : ObjectUnderProfiler, ILootbox
{
    private const int Soon = 2,
        BeforeLong = 7; // levels

    public string id => lootboxConfig.id;
    public LootboxType type => lootboxConfig.type;
    public string nameId => lootboxConfig.nameId;
    public string descriptionId => lootboxConfig.descriptionId;
    public ILootboxContentInfo contentInfo { get; } = new ContentInfo(lootboxConfig);

    public IOpenedLootbox Open()
    {
        List<ILootboxItem> items = [];
        while (items.Count < lootboxConfig.itemsSlotsTotal)
            items.Add(SelectRandomItem(items));
        foreach (ILootboxItem item in items)
            item.AddToUser();
        return new OpenedLootbox(type, items, income: null);
    }

    private ILootboxItem SelectRandomItem(List<ILootboxItem> taken)
    {
        ILootboxItemConfig[] left =
        [
            .. lootboxConfig.possibleItems.Where(item => !taken.Exists(drawn => drawn.type == item.type && drawn.id == item.id)),
        ];
        if (taken.Count % 2 == 0)
        {
            ILootboxItemConfig[] useful = [.. left.Where(item => item.selectionProbability > 0 && IsOfUse(item))];
            if (useful.Length > 0)
                left = useful;
        }
        ILootboxItemConfig[] wearable =
        [
            .. left.Where(item => item.selectionProbability > 0 && CanBeWornWithin(taken.Count % 2 == 0 ? Soon : BeforeLong, item)),
        ];
        if (wearable.Length > 0)
            left = wearable;
        int drawn = random.Range(0, left.Sum(item => item.selectionProbability)),
            sum = 0;
        foreach (ILootboxItemConfig item in left)
            if ((sum += item.selectionProbability) > drawn)
                return lootboxItemFactory.CreateItem(item);
        throw new ArgumentException($"Cannot select enough items for lootbox {id}.");
    }

    private bool IsOfUse(ILootboxItemConfig item) => inventories?.GetInventory(item.id)?.IsOfUse() != false;

    private bool CanBeWornWithin(int levels, ILootboxItemConfig item) =>
        canBeWornWithin is null || inventories?.GetInventory(item.id) is not { } thing || canBeWornWithin(thing, levels);

    public sealed class ContentInfo(ISimpleLootboxConfig config) : ObjectUnderProfiler, ILootboxContentInfo
    {
        public int itemsSlotsTotal => config.itemsSlotsTotal;
        public IEnumerable<string> possibleInventoriesIds =>
            config.possibleItems.Where(item => item.type == LootboxItemType.Inventory).Select(item => item.id);
        public IEnumerable<string> possibleChestsIds => [];
        public string currencyId => "";
        public int minCurrencyAmount => 0;
        public int maxCurrencyAmount => 0;

        public int GetMinItemsAmount(string itemId) => Find(itemId)?.minCopiesNumber ?? 0;

        public int GetMaxItemsAmount(string itemId) => Find(itemId)?.maxCopiesNumber ?? 0;

        private ILootboxItemConfig? Find(string itemId) => config.possibleItems.FirstOrDefault(item => item.id == itemId);
    }
}
