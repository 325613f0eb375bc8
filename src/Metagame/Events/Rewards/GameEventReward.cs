/*
 * Turns a reward's type, id and amount from an event's settings into an object that can be both
 * shown and handed out. There is one builder for each of the three kinds: currency, chests and
 * things. Each looks the id up in its repository, returns null if it is unknown, and otherwise
 * packs the amount into the matching argument of IRewardBuilder.BuildFrom. The result carries the
 * picture and amount for display beside the general reward that is really given.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events.Rewards;

/// <summary>What a stage brings.</summary>
public interface IGameEventReward
{
    GameEventRewardType type { get; }

    /// <summary>Of a currency, a chest or a thing.</summary>
    string id { get; }
    Sprite? sprite { get; }
    int amount { get; }
    IReward ToGeneralReward();
}

/// <summary>
/// The amount is only for display; what the player gets is in generalReward. Nothing here compares
/// the two, so whoever creates the record must use the same number for both.
/// </summary>
public sealed record GameEventReward(GameEventRewardType type, string id, Sprite? sprite, int amount, IReward generalReward) : IGameEventReward
{
    public IReward ToGeneralReward() => generalReward;
}

public interface IGameEventRewardBuilder
{
    /// <summary>
    /// Tells a caller which builder fits a reward's type; BuildRewardFrom itself doesn't check the
    /// type.
    /// </summary>
    GameEventRewardType supportedType { get; }

    /// <returns>None when there is no such thing.</returns>
    IGameEventReward? BuildRewardFrom(string rewardEntityId, int rewardEntityAmount);
}

public sealed class GameEventCoinsRewardBuilder(ICurrencyRepository currencyRepository, IRewardBuilder rewardBuilder) : ObjectUnderProfiler, IGameEventRewardBuilder
{
    public GameEventRewardType supportedType => GameEventRewardType.Coins;

    /// <param name="coinsId">The currency's name.</param>
    public IGameEventReward? BuildRewardFrom(string coinsId, int coinsAmount)
    {
        // The settings name the currency, while the income needs its id. A null or an empty id
        // both end here.
        if (currencyRepository.GetCurrencyId(coinsId) is not { Length: > 0 } id) return null;
        UniversalIncome income = new();
        income.AddCurrency(id, coinsAmount);
        // The sprite is looked up by the name, coinsId, but the reward carries the id that was
        // found for it.
        return new GameEventReward(supportedType, id, currencyRepository.GetCurrencySprite(coinsId, IconPurpose.TowerEndReward), coinsAmount, rewardBuilder.BuildFrom(income, null, null, null, null));
    }
}

public sealed class GameEventLootboxRewardBuilder(ILootboxesRepository lootboxesRepository, ILootboxesSpritesProvider spritesProvider, IRewardBuilder rewardBuilder)
    : ObjectUnderProfiler, IGameEventRewardBuilder
{
    public GameEventRewardType supportedType => GameEventRewardType.Lootbox;

    public IGameEventReward? BuildRewardFrom(string lootboxId, int lootboxesAmount)
    {
        // Checked first, so that GetLootbox is only asked for a chest that is available.
        if (!lootboxesRepository.availableLootboxes.Contains(lootboxId)) return null;
        ILootbox lootbox = lootboxesRepository.GetLootbox(lootboxId);
        LootboxPresent present = new();
        // Chests are added one by one: an amount of 3 adds the same chest three times. With 0 or
        // less nothing is added, though a reward is still returned.
        for (int i = 0; i < lootboxesAmount; i++) present.AddLootbox(lootbox);
        return new GameEventReward(
            supportedType, lootbox.id, spritesProvider.GetLootboxSprite(lootbox.type, IconPurpose.TowerEndReward), lootboxesAmount, rewardBuilder.BuildFrom(null, present, null, null, null));
    }
}

public sealed class GameEventInventoryRewardBuilder(IInventoryRepository inventoryRepository, IRewardBuilder rewardBuilder) : ObjectUnderProfiler, IGameEventRewardBuilder
{
    public GameEventRewardType supportedType => GameEventRewardType.Inventory;

    public IGameEventReward? BuildRewardFrom(string inventoryId, int inventoryAmount)
    {
        if (inventoryRepository.GetInventory(inventoryId) is not { } inventory) return null;
        InventoriesPresent present = new();
        // Unlike chests, things take their whole amount in one call.
        present.AddInventory(inventory.id, inventoryAmount);
        return new GameEventReward(supportedType, inventory.id, inventory.renderResource.GetInventorySprite(), inventoryAmount, rewardBuilder.BuildFrom(null, null, present, null, null));
    }
}
