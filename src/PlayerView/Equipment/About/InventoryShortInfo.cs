using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Equipment.About;

/// <summary>A thing at a glance, as a list shows it.</summary>
public interface IInventoryShortInfo
{
    string inventoryId { get; }
    IInventoryResource inventoryResource { get; }
    int inventoryLevel { get; }
    int inventoryMaxLevel { get; }

    /// <summary>The copies that the player has, and the number that the next level takes.</summary>
    string gradeProgressText { get; }

    /// <summary>The share of the needed copies that the player has: more than 1 when he has more than the next level takes.</summary>
    float gradeProgressAmount { get; }
    int upgradePrice { get; }
    int upgradeResourceIcon { get; }

    /// <summary>The currency of the next level's price; empty at the last level.</summary>
    string upgradeCurrency { get; }
    bool canUpgrade { get; }
    bool canEquiped { get; }
    bool inventoryInfoWatched { get; }
    bool inUse { get; }

    /// <summary>The portrait of the hero who wears the thing. None when nobody does, or when the hero no longer exists.</summary>
    IHeroResource? heroAvatar { get; }
    string name { get; }

    /// <summary>The thing's bonuses, and how they differ from those of what the hero wears now.</summary>
    string summary { get; }
}

public sealed record InventoryShortInfo(
    string inventoryId,
    IInventoryResource inventoryResource,
    int inventoryLevel,
    int inventoryMaxLevel,
    string gradeProgressText,
    float gradeProgressAmount,
    int upgradePrice,
    int upgradeResourceIcon,
    string upgradeCurrency,
    bool canUpgrade,
    bool canEquiped,
    bool inventoryInfoWatched,
    bool inUse,
    IHeroResource? heroAvatar,
    string name,
    string summary
) : IInventoryShortInfo
{
    public sealed class Builder
    {
        private IInventory inventory = null!;
        private ICurrencyRepository currencyRepository = null!;
        private IInterpreter interpreter = null!;
        private IHeroesRepository heroesRepository = null!;
        private bool allowEquiped;
        private string? summary;

        public Builder With(IInventory inventory) => Set(this.inventory = inventory);

        public Builder With(ICurrencyRepository repository) => Set(currencyRepository = repository);

        public Builder With(IInterpreter interpreter) => Set(this.interpreter = interpreter);

        public Builder With(bool allowEquiped) => Set(this.allowEquiped = allowEquiped);

        public Builder With(IHeroesRepository repository) => Set(heroesRepository = repository);

        /// <param name="summary">The text to show; none for the thing's own bonuses.</param>
        public Builder WithSummary(string? summary) => Set(this.summary = summary);

        public InventoryShortInfo Build()
        {
            bool isLast = inventory.currentLevel >= inventory.levelsTotal;
            string? currency = inventory.nextLevelPrice?.currenciesNames.FirstOrDefault();
            bool inUse = inventory.userId.Length > 0;
            return new(
                inventory.id,
                inventory.renderResource,
                inventory.currentLevel,
                inventory.levelsTotal,
                isLast
                    ? interpreter.Translate("default/ID_MAX_GRADE_ACHIEVED")
                    : string.Create(CultureInfo.InvariantCulture, $"{inventory.quantity} / {inventory.nextLevelAmount}"),
                isLast ? 1 : inventory.quantity / (float)inventory.nextLevelAmount,
                currency is null ? 0 : inventory.nextLevelPrice!.GetCurrencyAmount(currency),
                currency is null ? 0 : currencyRepository.GetCurrencyTextIcon(currency),
                currency ?? "",
                !isLast && inventory.quantity >= inventory.nextLevelAmount,
                allowEquiped,
                inventory.infoWatched,
                inUse,
                inUse ? heroesRepository.GetHeroBy(inventory.userId)?.miniAvatarResource : null,
                interpreter.Translate(inventory.nameId),
                summary ?? inventory.GetSummary(null)
            );
        }

        private Builder Set<T>(T _) => this;
    }
}
