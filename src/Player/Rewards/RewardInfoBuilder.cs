/*
 * Translates a reward into rows for the screen, without changing the reward. BuildFor turns the
 * purpose into an icon purpose once and then adds currencies, chests, equipment, heroes and game
 * event objects, in this order, which is also the order of the rows. Each Add method looks up
 * names, pictures and descriptions in its repository and passes them to RewardInfo. Currencies,
 * chests and event objects get an icon tag for texts, while equipment and heroes have none and get
 * words instead.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Rewards;

/// <param name="gameEventsObjectsRepository">
/// The objects of game events, which a reward may hold; none in parts of the game without events.
/// </param>
public sealed class RewardInfoBuilder(
    ICurrencyRepository currencyRepository,
    ILootboxesSpritesProvider lootboxesSpritesProvider,
    IInventoryRepository inventoryRepository,
    IHeroesRepository heroesRepository,
    IGameEventsObjectsRepository? gameEventsObjectsRepository,
    IInterpreter interpreter
) : ObjectUnderProfiler, IRewardInfoBuilder
{
    public IRewardInfo BuildFor(IReward reward, RewardInfoPurpose rewardInfoPurpose)
    {
        if (reward is null)
            throw new ArgumentException("Reward cannot be null.");
        IconPurpose icon = GetIconPurpose(rewardInfoPurpose);
        RewardInfo info = new();
        if (reward.income is not null)
            AddIncome(info, reward.income, icon);
        if (reward.lootboxes is not null)
            AddLootboxes(info, reward.lootboxes, icon);
        // A missing part makes the comparison with null false, so this loop and the two below need
        // no null check of their own.
        for (int i = 0; i < reward.inventories?.inventoriesTotal; i++)
            AddInventory(info, reward.inventories.GetInventoryIdAt(i), reward.inventories.GetInventoryAmountAt(i));
        for (int i = 0; i < reward.heroes?.heroesTotal; i++)
            AddHero(info, reward.heroes.GetHeroIdAt(i), reward.heroes.GetHeroLevelAt(i));
        for (int i = 0; i < reward.gameEventsObjects?.objectsTotal; i++)
            AddObject(info, reward.gameEventsObjects.GetObjectAt(i), icon);
        return info;
    }

    /// <summary>
    /// Purposes that aren't listed, Default among them, get the default icons, so a new
    /// RewardInfoPurpose needs a line here to get its own pictures.
    /// </summary>
    private static IconPurpose GetIconPurpose(RewardInfoPurpose purpose) =>
        purpose switch
        {
            RewardInfoPurpose.Quests => IconPurpose.QuestsReward,
            RewardInfoPurpose.TowerLadder => IconPurpose.TowerLadderReward,
            RewardInfoPurpose.TowerEnd => IconPurpose.TowerEndReward,
            RewardInfoPurpose.Achievement => IconPurpose.AchievementReward,
            RewardInfoPurpose.Warmode => IconPurpose.Victory,
            RewardInfoPurpose.PvpRank => IconPurpose.PvpRank,
            _ => IconPurpose.Default,
        };

    private void AddIncome(RewardInfo info, IIncome income, IconPurpose icon)
    {
        foreach (string currency in income.currenciesMix)
        {
            // The row and the name use the id from IdOf, but the amount has to be asked with the
            // key from currenciesMix, as that is what the income lists.
            string id = currencyRepository.IdOf(currency);
            info.SetRewardData(
                id,
                currencyRepository.GetCurrencyLocalizationNameId(id),
                currencyRepository.GetCurrencySprite(currency, icon),
                income.GetCurrencyAmount(currency),
                interpreter.Translate(currencyRepository.GetCurrencyDescription(currency)),
                TagOf("currencies", currencyRepository.GetCurrencyTextIcon(currency))
            );
        }
    }

    private void AddLootboxes(RewardInfo info, ILootboxesPresent lootboxes, IconPurpose icon)
    {
        // The list has one entry for each chest, but the screen shows one row for each id with its
        // count: X, Y, X gives X with 2 and then Y with 1. The details come from the first chest
        // with that id.
        HashSet<string> shown = [];
        for (int i = 0; i < lootboxes.lootboxesTotal; i++)
        {
            string id = lootboxes.GetLootboxIdAt(i);
            LootboxType type = lootboxes.GetLootboxTypeAt(i);
            if (shown.Add(id))
                info.SetRewardData(
                    id,
                    lootboxes.GetLootboxNameIdAt(i),
                    lootboxesSpritesProvider.GetLootboxSprite(type, icon),
                    lootboxes.GetLootboxesAmountWithId(id),
                    interpreter.Translate(lootboxes.GetLootboxDescriptionAt(i)),
                    lootboxesSpritesProvider.GetLootboxTextSprite(type)
                );
        }
    }

    private void AddInventory(RewardInfo info, string id, int amount)
    {
        // Unknown equipment stops the whole build here, while RewardBuilder only leaves it out.
        // Rewards read from texts have passed that check already; those put together from ready
        // parts have not.
        IInventory inventory = inventoryRepository.GetInventory(id) ?? throw new ArgumentException($"There is no equipment {id}.");
        info.SetRewardData(
            id,
            inventory.nameId,
            inventory.renderResource.GetInventorySprite(),
            amount,
            interpreter.Translate(inventory.storyId),
            "",
            words: amount > 1
                ? string.Create(CultureInfo.InvariantCulture, $"{amount} × {interpreter.Translate(inventory.nameId)}")
                : interpreter.Translate(inventory.nameId)
        );
    }

    private void AddHero(RewardInfo info, string id, int level)
    {
        // As with equipment, an unknown hero throws instead of being left out.
        IHero hero = heroesRepository.GetHeroBy(id) ?? throw new ArgumentException($"There is no hero {id}.");
        // The level takes the place of the amount, so a hero of level 3 has the amount 3 in its
        // row. There is no sprite; the avatar is given as a picture path. The words use the short
        // name, or the full one if the short one is empty, and don't name the level.
        info.SetRewardData(
            id,
            hero.nameId,
            null,
            level,
            interpreter.Translate(hero.descriptionId),
            "",
            hero.avatarResource.picturePath,
            interpreter.Translate(hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId)
        );
    }

    private void AddObject(RewardInfo info, string id, IconPurpose icon)
    {
        // Without the repository there is nothing to look the object up in, so it gets no row and
        // rewardsTotal is smaller than the number of things in the reward.
        if (gameEventsObjectsRepository is null)
            return;
        // Objects have no count in a reward, so each gets the amount 1, and an object listed twice
        // gets two rows. Name and description go into the tooltip without the interpreter, unlike
        // the tooltips of the other rows.
        info.SetRewardData(
            id,
            gameEventsObjectsRepository.GetObjectLocalizationNameId(id),
            gameEventsObjectsRepository.GetObjectsIcon(id, icon),
            1,
            $"{gameEventsObjectsRepository.GetObjectName(id)}<br><br>{gameEventsObjectsRepository.GetObjectDescription(id)}",
            TagOf("geo", gameEventsObjectsRepository.GetObjectTextIcon(id))
        );
    }

    /// <summary>
    /// Names a sprite sheet and the place of the icon in it: "geo" and 3 give a sprite tag for the
    /// sheet geo with the index 3.
    /// </summary>
    private static string TagOf(string sheet, int index) =>
        string.Create(CultureInfo.InvariantCulture, $"<sprite=\"{sheet}\" index={index}>");
}
