/*
 * Turns reward texts into a Reward and a reward back into text. RewardText does the parsing; the
 * builder then checks each id against the repositories, draws one chest of each group and merges
 * the parts of all texts into one reward. Entries with unknown ids or unreadable numbers are
 * logged and left out, while a text that can't be parsed at all makes the whole call fail.
 * Serialize writes the form that RewardText reads, so its keys and the parser's must change
 * together.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Player.Rewards;

public interface IRewardBuilder
{
    /// <summary>One reward of several texts. Its chests are drawn now, not when it is granted.</summary>
    IReward BuildFrom(IEnumerable<string?> parameters);
    IReward BuildFrom(
        IIncome? income,
        ILootboxesPresent? lootboxes,
        IInventoriesPresent? inventories,
        IHeroesPresent? heroes,
        IGameEventObjectsPresent? objectsPresent
    );

    /// <summary>Writes a reward as a text that gives the same one when it is read.</summary>
    string Serialize(IReward reward);
}

public sealed class RewardBuilder(
    IResourcesCollectorProvider resourcesCollectorProvider,
    ICurrencyRepository currencyRepository,
    ILootboxesRepository lootboxesRepository,
    IInventoryRepository inventoryRepository,
    IHeroesUnlocker heroesUnlocker,
    IHeroesRepository heroesRepository,
    IRandom<int> random
) : ObjectUnderProfiler, IRewardBuilder
{
    public IReward BuildFrom(IEnumerable<string?> parameters)
    {
        UniversalIncome? income = null;
        LootboxPresent? lootboxes = null;
        InventoriesPresent? inventories = null;
        HeroesPresent? heroes = null;
        foreach (string? parameter in parameters)
        {
            // Null and empty texts add nothing; if there are no others, the reward has only null
            // parts.
            if (string.IsNullOrEmpty(parameter))
                continue;
            RewardText text = RewardText.Parse(parameter);
            foreach (string fault in text.faults)
                Miss(fault);
            // Each part is created when a text first names it and then shared by the later texts:
            // gold 50 in one and gold 20 in another give 70. Parts that no text names stay null.
            if (text.currency is not null)
                AddCurrencies(income ??= new(), text.currency);
            if (text.lootboxes is not null)
                AddLootboxes(lootboxes ??= new(), text.lootboxes);
            if (text.inventories is not null)
                AddInventories(inventories ??= new(), text.inventories);
            if (text.heroes is not null)
            {
                heroes ??= new();
                foreach (RewardText.Entry hero in text.heroes)
                    if (heroesRepository.GetHeroBy(hero.id) is not null)
                        heroes.AddHero(hero.id, hero.number);
                    else
                        Miss($"there is no hero \"{hero.id}\"");
            }
        }
        return BuildFrom(income, lootboxes, inventories, heroes, null);
    }

    /// <summary>
    /// The collector is read from its provider now and kept by the reward, so a later change of
    /// currentResourcesCollector doesn't reach rewards that are already built.
    /// </summary>
    public IReward BuildFrom(
        IIncome? income,
        ILootboxesPresent? lootboxes,
        IInventoriesPresent? inventories,
        IHeroesPresent? heroes,
        IGameEventObjectsPresent? objectsPresent
    ) =>
        new Reward(resourcesCollectorProvider.currentResourcesCollector, lootboxesRepository, inventoryRepository, heroesUnlocker)
        {
            income = income,
            lootboxes = lootboxes,
            inventories = inventories,
            heroes = heroes,
            gameEventsObjects = objectsPresent,
        };

    // Profiles hold such texts, so every quote stays where it is.
    public string Serialize(IReward reward)
    {
        // Null and empty parts are skipped, so a reward without any gives a pair of empty braces.
        // Game event objects aren't written, as RewardText has no key for them and would throw on
        // it.
        List<string> parts = [];
        if (reward.income is { } income && income.currenciesMix.Any())
            parts.Add(
                $"'currency':{{{string.Join(',', income.currenciesMix.Select(id => $"'{id}':{Write(income.GetCurrencyAmount(id))}"))}}}"
            );
        // Each chest becomes a group of its own with the probability 100. It was drawn when the
        // reward was built, and with a single candidate in the group, reading the text can't swap
        // it for another chest.
        if (reward.lootboxes is { lootboxesTotal: > 0 } lootboxes)
            parts.Add(
                $"'lootboxes':[{Join(lootboxes.lootboxesTotal, i => $"{{'chests':[{{'id':'{lootboxes.GetLootboxIdAt(i)}','probability':100}}]}}")}]"
            );
        if (reward.inventories is { inventoriesTotal: > 0 } inventories)
            parts.Add(
                $"inventories:[{Join(inventories.inventoriesTotal, i => $$"""{"id": "{{inventories.GetInventoryIdAt(i)}}", "amount": {{Write(inventories.GetInventoryAmountAt(i))}}}""")}]"
            );
        if (reward.heroes is { heroesTotal: > 0 } heroes)
            parts.Add(
                $"heroes:[{Join(heroes.heroesTotal, i => $$"""{"id": "{{heroes.GetHeroIdAt(i)}}", "level": {{Write(heroes.GetHeroLevelAt(i))}}}""")}]"
            );
        return $"{{{string.Join(',', parts)}}}";
    }

    private void AddCurrencies(UniversalIncome income, List<RewardText.Entry> entries)
    {
        foreach ((string key, int amount) in entries)
        {
            // The text may use a key that differs from the id. The amount is added to what the id
            // already has, so two keys that lead to the same id add up instead of replacing each
            // other.
            string id = currencyRepository.IdOf(key);
            if (currencyRepository.GetSupportedCurrencies().Contains(id))
                income.AddCurrency(id, income.GetCurrencyAmount(id) + amount);
            else
                Miss($"there is no currency \"{key}\"");
        }
    }

    private void AddLootboxes(LootboxPresent lootboxes, List<RewardText.Entry[]> groups)
    {
        foreach (RewardText.Entry[] group in groups)
        {
            // The draw comes before the check: if an unknown chest is drawn, the group gives
            // nothing and no other chest of it is tried.
            string id = SelectLootboxFrom(group);
            if (lootboxesRepository.availableLootboxes.Contains(id))
                lootboxes.AddLootbox(lootboxesRepository.GetLootbox(id));
            else
                Miss($"there is no chest \"{id}\"");
        }
    }

    private void AddInventories(InventoriesPresent inventories, List<RewardText.Entry> entries)
    {
        foreach ((string id, int amount) in entries)
            if (inventoryRepository.GetInventory(id) is not null)
                inventories.AddInventory(id, amount);
            else
                Miss($"there is no equipment \"{id}\"");
    }

    /// <summary>
    /// The number of a chest is its weight in the draw. An entry without an id, such as a default
    /// Entry, raises an exception that ends BuildFrom, whereas unknown ids are only logged.
    /// </summary>
    private string SelectLootboxFrom(RewardText.Entry[] chests) =>
        random.Draw(chests, static chest => chest.number).id ?? throw new ArgumentException("Cannot select lootbox for reward.");

    // Logs a part that can't be read. The player still gets the rest of the reward.
    private static void Miss(string fault) => Log.Error($"RewardBuilder.BuildFrom ~ left out of a reward: {fault}");

    /// <summary>
    /// The parser reads numbers with the invariant culture, so they are written with it too,
    /// whatever the language of the device.
    /// </summary>
    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static string Join(int total, Func<int, string> write) => string.Join(',', Enumerable.Range(0, total).Select(write));
}
