/*
 * Opening draws one inner chest by weight, opens it through the repository and returns its items
 * with a drawn amount of money. The storage keeps a counter of openings for this chest and, for
 * each inner chest, the counter's value when it last came; their difference raises the weight. The
 * money is only noted as owed here, and the debt goes down when the OwedBonus is settled or
 * everything owed is paid.
 */
using Viruzurive.Core.Device;

namespace Viruzurive.Player.Chests;

/// <summary>
/// A chest that turns into another one, with some money beside it. The longer a chest hasn't come, the likelier it is. Its things are given
/// at once; the money is noted in the profile until it is paid.
/// </summary>
public sealed class MysticLootbox(
    IMysticLootboxConfig lootboxConfig,
    ILootboxesRepository lootboxesRepository,
    IMysticLootboxesStorage mysticLootboxesStorage,
    IRandom<float> random
) : ObjectUnderProfiler, ILootbox
{
    public string id => lootboxConfig.id;
    public LootboxType type => lootboxConfig.type;
    public string nameId => lootboxConfig.nameId;
    public string descriptionId => lootboxConfig.descriptionId;
    public ILootboxContentInfo contentInfo { get; } = new ContentInfo(lootboxConfig);

    public IOpenedLootbox Open()
    {
        IOpenedLootbox opened = lootboxesRepository.OpenLootbox(SelectLootbox());
        // The cast drops the fraction: a draw of 12.9 gives 12.
        int bonus = (int)random.Range(lootboxConfig.currencyMinAmount, lootboxConfig.currencyMaxAmount);
        return new OpenedLootbox(opened.type, opened.items, OwedBonus.Note(lootboxConfig.bonusCurrencyId, bonus, mysticLootboxesStorage));
    }

    private string SelectLootbox()
    {
        // With basicWeight 10, additionalWeight 5, 4 openings before and the chest last seen at 2,
        // the weight is 10 + 5 * 2 = 20. Chests without a positive weight are left out, so Select
        // can't fall back on one of them.
        int openedBefore = mysticLootboxesStorage.GetMysticLootboxOpenedTimes(id);
        (string Id, float Weight)[] chests =
        [
            .. lootboxConfig
                .possibleItems.Select(chest =>
                    (
                        chest.id,
                        chest.basicWeight
                            + chest.additionalWeight * (openedBefore - mysticLootboxesStorage.GetMysticChestOpenedAt(id, chest.id))
                    )
                )
                .Where(chest => chest.Item2 > 0),
        ];
        if (chests.Length == 0)
            throw new ArgumentException($"Cannot select random chest for mystic lootbox {id}.");
        string selected = Select(chests);
        mysticLootboxesStorage.SetMysticLootboxOpenedTimes(id, openedBefore + 1);
        // The chest gets the same number as the counter, so at the next opening their difference
        // is 0 and its weight is back at basicWeight.
        mysticLootboxesStorage.SetMysticChestOpenedAt(id, selected, openedBefore + 1);
        return selected;
    }

    private string Select((string Id, float Weight)[] chests)
    {
        float drawn = random.Range(0, chests.Sum(chest => chest.Weight)),
            sum = 0;
        // With weights 10, 20 and 5, a draw of 12 passes the first chest and stops at the second,
        // where the sum is 30.
        foreach ((string chest, float weight) in chests)
            if ((sum += weight) > drawn)
                return chest;
        return chests[^1].Id; // the sum itself can be drawn too
    }

    public sealed class ContentInfo(IMysticLootboxConfig config) : ObjectUnderProfiler, ILootboxContentInfo
    {
        public int itemsSlotsTotal => 0;
        public IEnumerable<string> possibleInventoriesIds => [];
        public IEnumerable<string> possibleChestsIds => config.possibleItems.Select(chest => chest.id);
        public string currencyId => config.bonusCurrencyId;
        public int minCurrencyAmount => config.currencyMinAmount;
        public int maxCurrencyAmount => config.currencyMaxAmount;

        public int GetMinItemsAmount(string itemId) => 0;

        public int GetMaxItemsAmount(string itemId) => 0;
    }
}
