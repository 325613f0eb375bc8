using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Chests;

/// <summary>What the player reads about a chest before it is opened.</summary>
public interface ILootboxInfo
{
    /// <summary>The chest's id; none when the texts describe a whole type of chests.</summary>
    string? lootboxId { get; }
    LootboxType lootboxType { get; }
    string lootboxNameId { get; }
    ILootboxResource lootboxResource { get; }
    int slotsTotal { get; }

    /// <summary>How many copies of ordinary items the chest may hold; none when it can't hold any.</summary>
    string? ordinaryItemsInfo { get; }
    string? rareItemsInfo { get; }
    string? epicItemsInfo { get; }
    string? mythicalItemsInfo { get; }
    int price { get; }
    string priceCurrency { get; }
    Sprite? priceIcon { get; }
    bool forPaidLootbox { get; }
    bool forPendingLootbox { get; }
    string? chestContentTextDescription { get; }
    bool canBeOpened { get; }

    /// <summary>The key of the text on the button that opens the chest.</summary>
    string openActionId { get; }
    string? entityId { get; }
}

public interface ILootboxOpenStateProvider
{
    bool LootboxReady(string lootboxId);

    /// <returns>None where there is nothing to do but to open it.</returns>
    string? GetActionId(string lootboxId);
}

public interface ILootboxesInfoRepository
{
    ILootboxInfo GetPendingTypeInfo(LootboxType type);
    ILootboxInfo GetPendingChestInfo(string lootboxId, ILootboxOpenStateProvider openStateProvider);
    ILootboxInfo GetPaidChestInfo(IPremiumChestInfo chestInfo);
    ILootboxInfo GetChestInfo(string lootboxId);
    ILootboxInfo GetVipLootboxInfo(string lootboxId, int price, string priceCurrency, Sprite? priceIcon, string entityId);
    ILootboxInfo GetChestInfoWithoutButtons(string lootboxId);
}

/// <summary>Describes all chests. The texts are made while the game loads, so that windows needn't wait for them.</summary>
public sealed class LootboxesInfoRepository : ObjectUnderProfiler, ILootboxesInfoRepository
{
    private readonly Dictionary<string, LootboxInfo> lootboxesInfo = new(StringComparer.Ordinal);
    private readonly Dictionary<LootboxType, LootboxInfo> typesInfo = [];

    public void AddLootbox(LootboxInfo info) => lootboxesInfo.Add(info.lootboxId!, info);

    public void AddLootboxType(LootboxInfo info) => typesInfo.Add(info.lootboxType, info);

    public ILootboxInfo GetPendingTypeInfo(LootboxType type) => typesInfo[type] with { forPendingLootbox = true };

    public ILootboxInfo GetPendingChestInfo(string lootboxId, ILootboxOpenStateProvider openStateProvider) =>
        Find(lootboxId) with
        {
            forPendingLootbox = true,
            openStateProvider = openStateProvider,
        };

    public ILootboxInfo GetPaidChestInfo(IPremiumChestInfo chestInfo) =>
        lootboxesInfo[chestInfo.id] with
        {
            price = chestInfo.price,
            priceCurrency = chestInfo.priceCurrency,
            priceIcon = chestInfo.priceIcon,
            forPaidLootbox = true,
        };

    public ILootboxInfo GetChestInfo(string lootboxId) => Find(lootboxId);

    public ILootboxInfo GetVipLootboxInfo(string lootboxId, int price, string priceCurrency, Sprite? priceIcon, string entityId) =>
        Find(lootboxId) with
        {
            price = price,
            priceCurrency = priceCurrency,
            priceIcon = priceIcon,
            forPaidLootbox = true,
            entityId = entityId,
        };

    public ILootboxInfo GetChestInfoWithoutButtons(string lootboxId) => Find(lootboxId) with { isOnlyRead = true };

    // What a mystic chest turns into is only shown to players who are buying one.
    private LootboxInfo Find(string lootboxId) => lootboxesInfo[lootboxId] with { chestContentTextDescription = null };

    public sealed record LootboxInfo(
        string? lootboxId,
        LootboxType lootboxType,
        string lootboxNameId,
        ILootboxResource lootboxResource,
        int slotsTotal,
        RarityTexts texts
    ) : ILootboxInfo
    {
        public string? ordinaryItemsInfo => texts[InventoryRarity.Ordinary];
        public string? rareItemsInfo => texts[InventoryRarity.Rare];
        public string? epicItemsInfo => texts[InventoryRarity.Epic];
        public string? mythicalItemsInfo => texts[InventoryRarity.Mythical];
        public int price { get; init; }
        public string priceCurrency { get; init; } = "";
        public Sprite? priceIcon { get; init; }
        public bool forPaidLootbox { get; init; }
        public bool forPendingLootbox { get; init; }
        public string? chestContentTextDescription { get; init; }
        public string? entityId { get; init; }
        public ILootboxOpenStateProvider? openStateProvider { private get; init; }
        public bool isOnlyRead { private get; init; }
        public bool canBeOpened => !isOnlyRead && openStateProvider?.LootboxReady(lootboxId!) != false;
        public string openActionId => openStateProvider?.GetActionId(lootboxId!) ?? "lootboxes/ID_OPEN";
    }
}
