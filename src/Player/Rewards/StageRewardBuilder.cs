using Viruzurive.Common.Texts;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Rewards;

/// <summary>The reward of one stage, such as a stage of the pass. It holds a single kind of item.</summary>
/// <param name="id">The id of the currency, chest, item or hero that the player gets.</param>
/// <param name="picturePath">
/// The path of a picture that is shown in place of the sprite. It is in memory only while somebody sees it.
/// </param>
public sealed record StageReward(string id, string nameId, Sprite? sprite, int amount, IReward content, string? picturePath = null)
{
    /// <summary>The reward's name in the player's language.</summary>
    public string Name() => Localization.Loc(nameId);
}

/// <summary>Builds the rewards of stages. Each method returns none when there is no such thing.</summary>
public interface IStageRewardBuilder
{
    /// <param name="currency">Its name or its id.</param>
    StageReward? BuildCurrency(string currency, int amount);
    StageReward? BuildLootboxes(string lootboxId, int amount);
    StageReward? BuildInventories(string inventoryId, int amount);
    StageReward? BuildHero(string heroId);
}

/// <param name="heroesRepository">With all heroes that there are.</param>
public sealed class StageRewardBuilder(
    IRewardBuilder rewardBuilder,
    ICurrencyRepository currencyRepository,
    ILootboxesRepository lootboxesRepository,
    ILootboxesSpritesProvider lootboxesSpritesProvider,
    IInventoryRepository inventoryRepository,
    IHeroesRepository heroesRepository
) : ObjectUnderProfiler, IStageRewardBuilder
{
    private const IconPurpose Icon = IconPurpose.TowerEndReward;

    public StageReward? BuildCurrency(string currency, int amount)
    {
        string id = currencyRepository.IdOf(currency);
        if (!currencyRepository.GetSupportedCurrencies().Contains(id))
            return null;
        UniversalIncome income = UniversalIncome.Of(id, amount);
        return new(
            id,
            currencyRepository.GetCurrencyLocalizationNameId(id),
            currencyRepository.GetCurrencySprite(id, Icon),
            amount,
            rewardBuilder.BuildFrom(income, null, null, null, null)
        );
    }

    public StageReward? BuildLootboxes(string lootboxId, int amount)
    {
        if (!lootboxesRepository.availableLootboxes.Contains(lootboxId))
            return null;
        ILootbox lootbox = lootboxesRepository.GetLootbox(lootboxId);
        LootboxPresent present = new();
        for (int i = 0; i < amount; i++)
            present.AddLootbox(lootbox);
        return new(
            lootbox.id,
            lootbox.nameId,
            lootboxesSpritesProvider.GetLootboxSprite(lootbox.type, Icon),
            amount,
            rewardBuilder.BuildFrom(null, present, null, null, null)
        );
    }

    public StageReward? BuildInventories(string inventoryId, int amount)
    {
        if (inventoryRepository.GetInventory(inventoryId) is not { } inventory)
            return null;
        InventoriesPresent present = new();
        present.AddInventory(inventory.id, amount);
        return new(
            inventory.id,
            inventory.nameId,
            inventory.renderResource.GetInventorySprite(),
            amount,
            rewardBuilder.BuildFrom(null, null, present, null, null)
        );
    }

    public StageReward? BuildHero(string heroId)
    {
        if (heroesRepository.GetHeroBy(heroId) is not { } hero)
            return null;
        HeroesPresent present = new();
        present.AddHero(heroId, 1);
        return new(heroId, hero.nameId, null, 1, rewardBuilder.BuildFrom(null, null, null, present, null), hero.avatarResource.picturePath);
    }
}
