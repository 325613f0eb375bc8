/*
 * Fills a fixed number of slots with different items, drawn by weight from the config, and gives
 * them to the player. Each draw leaves out the items already taken, so the config needs at least
 * as many different items with a positive selectionProbability as there are slots. ContentInfo
 * tells what may lie inside without drawing anything.
 */
using Viruzurive.Core.Device;

namespace Viruzurive.Player.Chests;

/// <summary>Holds equipment, never the same thing twice.</summary>
public sealed class SimpleLootbox(ISimpleLootboxConfig lootboxConfig, ILootboxItemFactory lootboxItemFactory, IRandom<int> random)
    : ObjectUnderProfiler,
        ILootbox
{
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
        // Given only after all slots are filled: if a draw throws, the player hasn't got half a
        // chest.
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
        // With probabilities 50, 30 and 20, a draw of 60 passes the first item and stops at the
        // second, where the sum is 80. An item with 0 doesn't raise the sum, so it can't be
        // chosen.
        int drawn = random.Range(0, left.Sum(item => item.selectionProbability)),
            sum = 0;
        foreach (ILootboxItemConfig item in left)
            if ((sum += item.selectionProbability) > drawn)
                return lootboxItemFactory.CreateItem(item);
        throw new ArgumentException($"Cannot select enough items for lootbox {id}.");
    }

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

        /// <summary>
        /// Compares the id only, and the first match counts; for an unknown id both amounts become
        /// 0.
        /// </summary>
        private ILootboxItemConfig? Find(string itemId) => config.possibleItems.FirstOrDefault(item => item.id == itemId);
    }
}
