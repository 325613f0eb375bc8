/*
 * Prepares the texts that describe each chest and each type of chest, and registers them for later
 * use. The chests come from ILootboxesRepository, which has to be registered before this runs.
 * CreateRepository makes one pass over them, writing a description for each chest and widening a
 * common one for its type. The types are written after that pass. Translation happens here, while
 * loading, with the interpreter registered at that time.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Chests;

public sealed class LootboxesInfoLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(CreateRepository(), GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private LootboxesInfoRepository CreateRepository()
    {
        ILootboxesRepository lootboxes = servicesProvider.Require<ILootboxesRepository>();
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        IInventoriesContainer inventories = servicesProvider.Require<IInventoriesContainer>();
        LootboxesInfoRepository repository = new();
        OrderedDictionary<LootboxType, (int Slots, RarityTexts Texts)> types = [];
        foreach (ILootbox lootbox in lootboxes.availableLootboxes.Select(lootboxes.GetLootbox))
        {
            ILootboxContentInfo content = lootbox.contentInfo;
            (int slots, RarityTexts ofType) = types.TryGetValue(lootbox.type, out (int, RarityTexts) known) ? known : (0, new());
            // The type takes the largest number of places among its chests: 3 and then 5 gives 5.
            // ofType stays the same object through the pass, so the widening below reaches the
            // stored entry.
            types[lootbox.type] = (Math.Max(slots, content.itemsSlotsTotal), ofType);
            RarityTexts texts = new();
            foreach (string id in content.possibleInventoriesIds)
            {
                // An id without equipment is left out of the texts and doesn't stop the loading.
                if (inventories.GetInventory(id) is not { } item)
                    continue;
                texts.Widen(item.rarity, content.GetMinItemsAmount(id), content.GetMaxItemsAmount(id));
                ofType.Widen(item.rarity, content.GetMinItemsAmount(id), content.GetMaxItemsAmount(id));
            }
            repository.AddLootbox(
                new(
                    lootbox.id,
                    lootbox.type,
                    lootbox.nameId,
                    lootboxes.GetLootboxResource(lootbox.type),
                    content.itemsSlotsTotal,
                    texts.Write(interpreter)
                )
                {
                    chestContentTextDescription = Describe(content, lootboxes, interpreter),
                }
            );
        }
        // The ranges of a type are complete only after all chests were read. A type that no chest
        // has gets no entry.
        foreach ((LootboxType type, (int slots, RarityTexts texts)) in types)
            repository.AddLootboxType(
                new(null, type, lootboxes.GetLootboxTypeNameId(type), lootboxes.GetLootboxResource(type), slots, texts.Write(interpreter))
            );
        return repository;
    }

    /// <summary>
    /// Runs for every chest, not only for mystic ones. The translated sentence gets four arguments
    /// in this order: the quoted chest names joined by commas, the least amount, the greatest
    /// amount, and the currency's name.
    /// </summary>
    private string Describe(ILootboxContentInfo content, ILootboxesRepository lootboxes, IInterpreter interpreter)
    {
        string quoted = interpreter.Translate("lootboxes/ID_QUOTED");
        IEnumerable<string> chests = content.possibleChestsIds.Select(id =>
            string.Format(CultureInfo.InvariantCulture, quoted, interpreter.Translate(lootboxes.GetLootbox(id).nameId))
        );
        string currency = interpreter.Translate(
            servicesProvider.Require<ICurrencyRepository>().GetCurrencyLocalizationNameId(content.currencyId)
        );
        return string.Format(
            CultureInfo.InvariantCulture,
            interpreter.Translate("lootboxes/ID_MYSTIC_CHEST_REWARD"),
            string.Join(", ", chests),
            content.minCurrencyAmount,
            content.maxCurrencyAmount,
            currency
        );
    }
}
