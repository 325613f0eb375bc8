/*
 * Holds the parts of one reward, hands them to the player and can multiply them beforehand. Apply
 * gives chests, equipment and heroes straight to the repositories and the unlocker and clears each
 * part, then passes the income to the resources collector, whose answer decides what remains.
 * Rejected resources stay as the new income, so a later Apply tries only those. The callbacks get
 * isGranted, which is worked out from the parts that are still set.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Player.Rewards;

public sealed class Reward(
    IResourcesCollector resourcesCollector,
    ILootboxesRepository lootboxesRepository,
    IInventoryRepository inventoryRepository,
    IHeroesUnlocker unlocker
) : ObjectUnderProfiler, IReward
{
    public IIncome? income { get; set; }
    public ILootboxesPresent? lootboxes { get; set; }
    public IInventoriesPresent? inventories { get; set; }
    public IHeroesPresent? heroes { get; set; }
    public IGameEventObjectsPresent? gameEventsObjects { get; set; }

    /// <summary>
    /// Game event objects don't count, since Apply doesn't hand them out. A part that is empty but
    /// not null counts as left, so Apply has to set each part to null.
    /// </summary>
    private bool isGranted => income is null && lootboxes is null && inventories is null && heroes is null;

    public void Apply(
        IApplyRewardEffectParametersProvider? effectsConfig,
        bool ignoreLimits,
        Action<bool>? appliedCallback,
        Action<bool>? endVisualizingCallback
    )
    {
        // Without lootboxes the comparison with null is false and the loop doesn't run; the two
        // loops below rely on the same.
        for (int i = 0; i < lootboxes?.lootboxesTotal; i++)
            lootboxesRepository.AddPendingLootbox(lootboxes.GetLootboxIdAt(i));
        lootboxes = null;
        for (int i = 0; i < inventories?.inventoriesTotal; i++)
            inventoryRepository.IncreaseInventoryQuantity(inventories.GetInventoryIdAt(i), inventories.GetInventoryAmountAt(i));
        inventories = null;
        for (int i = 0; i < heroes?.heroesTotal; i++)
            unlocker.Unlock(heroes.GetHeroIdAt(i), heroes.GetHeroLevelAt(i));
        heroes = null;
        // With nothing to collect the collector isn't asked, so both callbacks have to be called
        // here.
        if (income is null || !income.currenciesMix.Any())
        {
            income = null;
            appliedCallback?.Invoke(true);
            endVisualizingCallback?.Invoke(true);
            return;
        }
        // Kept apart because Answer replaces income, while Settle must reach the income that was
        // handed in.
        IIncome paid = income;
        bool isSettled = false;
        resourcesCollector.CollectResources(
            paid,
            ignoreLimits,
            EffectsOf(paid, effectsConfig),
            result => Answer(result, appliedCallback),
            result => Answer(result, endVisualizingCallback)
        );

        void Answer(IResourcesCollectionResult result, Action<bool>? callback)
        {
            // Either callback may come first. Only the first one updates the reward, so that what is already granted doesn't come back.
            if (!isSettled)
            {
                isSettled = true;
                (paid as IOwedIncome)?.Settle(result.acceptedResources);
                // If 20 of 50 gold are rejected, those 20 become the income and isGranted is
                // false; if nothing is rejected, income becomes null.
                income = result.rejectedResources.currenciesMix.Any() ? result.rejectedResources : null;
            }
            callback?.Invoke(isGranted);
        }
    }

    public void Multiply(int multiplier)
    {
        if (income is not null)
            income = UniversalIncome.Multiply(income, multiplier);
        if (lootboxes is not null)
        {
            // An entry has no amount, so each chest is fetched once per copy: X, Y times 2 becomes
            // X, X, Y, Y.
            LootboxPresent more = new();
            for (int i = 0; i < lootboxes.lootboxesTotal; i++)
            for (int copy = 0; copy < multiplier; copy++)
                more.AddLootbox(lootboxesRepository.GetLootbox(lootboxes.GetLootboxIdAt(i)));
            lootboxes = more;
        }
        if (inventories is not null)
        {
            InventoriesPresent more = new();
            // The check on the multiplier gives an empty list for 0 or less, instead of entries
            // without a positive amount.
            for (int i = 0; multiplier > 0 && i < inventories.inventoriesTotal; i++)
                more.AddInventory(inventories.GetInventoryIdAt(i), inventories.GetInventoryAmountAt(i) * multiplier);
            inventories = more;
        }
    }

    private static ResourceCollectionEffectConfig EffectsOf(IIncome income, IApplyRewardEffectParametersProvider? effectsConfig)
    {
        ResourceCollectionEffectConfig effects = new();
        foreach (string currency in income.currenciesMix)
            if (effectsConfig?.GetItemApplyEffectConfig(currency) is { } effect)
                effects.AddParameters(currency, effect.animationSprite, effect.animationOrigin, effect.animationScale);
        return effects;
    }
}
