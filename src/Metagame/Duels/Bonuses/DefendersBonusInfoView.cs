/*
 * Fills the window of a single bonus and passes on the wish to upgrade it. FillWith derives from
 * the current level, the next level and the price which texts are visible, and ShowPrice spreads
 * the price over a fixed row of currency items. The view buys nothing itself: a click only raises
 * OnUpgradeButtonClicked, and FillWith has to be called again to show the outcome.
 */
using System.Globalization;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.PlayerView.Money;

namespace Viruzurive.Metagame.Duels.Bonuses;

public interface IDefendersBonusInfoView
{
    event Action? OnUpgradeButtonClicked;

    /// <param name="secondsLeft">The seconds until the month ends, and with it what was bought.</param>
    void FillWith(IDefendersBonusInfo info, int secondsLeft);
    void Open();
}

/// <summary>The window of one bonus, and how it gets better.</summary>
public sealed class DefendersBonusInfoView : Widget, IDefendersBonusInfoView
{
    /// <summary>The name of the button that buys the next level.</summary>
    public const string UpgradeName = "GetBonus";

    /// <summary>The name of the cross that closes the window.</summary>
    public const string CloseName = "CloseBonus";

    private const int Day = 86400;

    public event Action? OnUpgradeButtonClicked;

    public required DefendersBonusSign sign { get; init; }
    public required Label nameLabel { get; init; }
    public required LocalizedText nameWithLevelLabel { get; init; }
    public required Label descriptionLabel { get; init; }
    public required LocalizedText nextLevelLabel { get; init; }
    public required SceneObject unlockBonusLabel { get; init; }
    public required LocalizedText rankLimitLabel { get; init; }
    public required SceneObject upgradeCompletedLabel { get; init; }
    public required Button upgradeButton { get; init; }

    /// <summary>The text of the button that buys the bonus's next level.</summary>
    public required LocalizedText buttonLabel { get; init; }
    public required LocalizedText daysLabel { get; init; }
    public required CurrencyItem[] currencyItems { get; init; }

    public void FillWith(IDefendersBonusInfo info, int secondsLeft)
    {
        // An info that lacks either half leaves the window as it was.
        if (info is not { shortInfo: { } bonus, upgradeInfo: { } upgrade })
            return;
        sign.Show(bonus);
        descriptionLabel.text = bonus.description;
        // A rank below 1 stands for no limit, so the line is hidden.
        rankLimitLabel.sceneObject.active = upgrade.nextLevelRank >= 1;
        rankLimitLabel.SetParameter("RANK", upgrade.nextLevelRank.ToString(CultureInfo.InvariantCulture));
        // Level 0 is not owned yet. Equal levels mean that nothing is left to buy: with current 3
        // and next 3 only the completed text shows, with 0 and 1 the bonus can be unlocked, and
        // with 1 and 2 it can be upgraded.
        bool isOwned = upgrade.currentLevel >= 1,
            isLast = upgrade.currentLevel == upgrade.nextLevel;
        (nameLabel.sceneObject.active, nameWithLevelLabel.sceneObject.active, nameLabel.text) = (!isOwned, isOwned, bonus.name);
        nameWithLevelLabel.ShowNameWithLevel(bonus, upgrade);
        upgradeCompletedLabel.active = isLast;
        // This label and the next one exclude each other through isOwned, and a free upgrade hides
        // both.
        unlockBonusLabel.active = !isLast && !isOwned && !upgrade.upgradeIsFree;
        nextLevelLabel.sceneObject.active = !isLast && isOwned && !upgrade.upgradeIsFree;
        nextLevelLabel.SetParameter("LEVEL", upgrade.nextLevel.ToString(CultureInfo.InvariantCulture));
        buttonLabel.key = isOwned ? "pvp/ID_BONUS_UPGRADE" : "pvp/ID_BONUS_UNLOCK";
        upgradeButton.sceneObject.active = upgrade.canUpgrade;
        ShowPrice(upgrade.upgradePrice ?? []);
        daysLabel.sceneObject.active = upgrade.upgradePrice is { Count: > 0 };
        // Rounds up to whole days, so the last day counts until it is over: 1 second gives 1,
        // 86400 give 1, 86401 give 2, and 0 gives 0.
        daysLabel.SetParameter("DAYS", ((secondsLeft + Day - 1) / Day).ToString(CultureInfo.InvariantCulture));
    }

    public void UpgradeButtonClicked() => OnUpgradeButtonClicked?.Invoke();

    private void ShowPrice(IReadOnlyList<DefendersBonusPrice> price)
    {
        // Items beyond the price are hidden, and prices beyond the items are not shown. With two
        // prices and three items, the third item disappears.
        for (int i = 0; i < currencyItems.Length; i++)
        {
            currencyItems[i].sceneObject.active = i < price.Count;
            if (i >= price.Count)
                continue;
            currencyItems[i].SetIcon(price[i].sprite);
            currencyItems[i].amount.ShowPrice(price[i].currency, price[i].amount);
        }
        // Hides the whole row when there is no price. This needs at least one currency item, and
        // all items must share that parent.
        currencyItems[0].transform.parent!.sceneObject.active = price.Count > 0;
    }
}
