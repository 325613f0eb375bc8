/*
 * Registers the chests by id, keeps the queue of those waiting to be opened, opens them, and holds
 * the sprites, resources and name keys for each chest type. AddLootboxData has to come first for a
 * chest, because the queue stores only ids and a chest is looked up in the dictionary. A waiting
 * chest is recorded twice, as an entry of the list and in the number in the storage, so whatever
 * changes one must change the other. OpenLootbox by type leads to OpenPendingLootbox, which takes
 * the chest off both and passes it to OpenLootbox by id.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Player.Chests;

/// <summary>Keeps the player's unopened chests. The profile saves their numbers; their order lasts only until the game is closed.</summary>
public sealed class LootboxesRepository(ILootboxesStorage lootboxesStorage, ILootboxStatistics lootboxStatistics)
    : ObjectUnderProfiler,
        ILootboxesRepository,
        ILootboxesSpritesProvider
{
    private readonly OrderedDictionary<string, ILootbox> lootboxes = new(StringComparer.Ordinal);
    private readonly List<string> pendingLootboxes = [];
    private readonly Dictionary<LootboxType, string> textSprites = [],
        typeNamesIds = [];
    private readonly Dictionary<(LootboxType, IconPurpose), Sprite?> sprites = [];
    private readonly Dictionary<LootboxType, ILootboxResource> resources = [];

    public event Action? OnPendingLootboxAdded;

    public IEnumerable<string> availableLootboxes => lootboxes.Keys;
    public int pendingLootboxesTotal => pendingLootboxes.Count;

    public void AddLootboxData(ILootbox lootbox)
    {
        lootboxes.Add(lootbox.id, lootbox);
        // With 3 saved, the id goes into the list three times, behind the chests registered
        // earlier. The saved number is only read here.
        for (int waiting = lootboxesStorage.GetPendingLootboxesTotal(lootbox.id); waiting > 0; waiting--)
            pendingLootboxes.Add(lootbox.id);
    }

    public void SetLootboxTextSprite(LootboxType type, string atlasName, int spriteIndex) =>
        textSprites[type] = $"<sprite=\"{atlasName}\" index={spriteIndex}>";

    public void SetLootboxSprite(LootboxType type, IconPurpose purpose, Sprite? sprite) => sprites[(type, purpose)] = sprite;

    public void SetLootboxResource(LootboxType type, ILootboxResource resource) => resources[type] = resource;

    public void SetLootboxTypeNameId(LootboxType type, string nameId) => typeNamesIds[type] = nameId;

    public ILootbox GetLootbox(string lootboxId) => lootboxes[lootboxId];

    public ILootbox GetPendingLootboxAt(int index) => lootboxes[pendingLootboxes[index]];

    public void AddPendingLootbox(string lootboxId)
    {
        lootboxesStorage.SetPendingLootboxesTotal(lootboxId, lootboxesStorage.GetPendingLootboxesTotal(lootboxId) + 1);
        pendingLootboxes.Add(lootboxId);
        OnPendingLootboxAdded?.Invoke();
    }

    public IOpenedLootbox? OpenLootbox(LootboxType type)
    {
        // The first match is the one opened: OpenPendingLootbox removes the first entry with this
        // id, and an earlier one would have been found here.
        int index = pendingLootboxes.FindIndex(id => lootboxes[id].type == type);
        return index < 0 ? null : OpenPendingLootbox(pendingLootboxes[index]);
    }

    public IOpenedLootbox? OpenPendingLootbox(string lootboxId)
    {
        // With no such chest waiting nothing is written, so the saved number isn't lowered for a
        // chest the list doesn't hold.
        if (!pendingLootboxes.Remove(lootboxId))
            return null;
        lootboxesStorage.SetPendingLootboxesTotal(lootboxId, lootboxesStorage.GetPendingLootboxesTotal(lootboxId) - 1);
        return OpenLootbox(lootboxId);
    }

    /// <summary>
    /// Leaves the waiting chests alone, so that a mystic chest can open its inner one through here;
    /// both are then counted in the statistics.
    /// </summary>
    public IOpenedLootbox OpenLootbox(string lootboxId)
    {
        IOpenedLootbox opened = lootboxes[lootboxId].Open();
        lootboxStatistics.chestsOpened++;
        return opened;
    }

    public ILootboxResource GetLootboxResource(LootboxType type) => resources[type];

    public string GetLootboxTypeNameId(LootboxType type) => typeNamesIds[type];

    /// <summary>
    /// Unlike the other getters for a type, this one answers a missing entry with null instead of
    /// an exception.
    /// </summary>
    public Sprite? GetLootboxSprite(LootboxType type, IconPurpose purpose) => sprites.GetValueOrDefault((type, purpose));

    public string GetLootboxTextSprite(LootboxType type) =>
        textSprites.TryGetValue(type, out string? tag) ? tag : throw new ArgumentException($"Unknown lootbox type {type}.");
}
