/*
 * Sells the next level of a bonus. The price provider looks one level above the player's current
 * one in the config and gives its price, either as a bill to pay or as a list for windows. The
 * improver takes that bill through a payment transaction, and raises the level only after the
 * payment has succeeded.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Player.Duels.Bonuses;

public interface IDefendersBonusLevelUpPriceProvider
{
    /// <returns>None when there is no next level.</returns>
    IBill? GetBonusLevelUpPrice(string bonusId);

    /// <returns>The price of the next level, as windows show it; empty when it is free.</returns>
    IReadOnlyList<DefendersBonusPrice>? GetBonusLevelUpPriceInfo(string bonusId);
}

/// <param name="currency">The currency's name.</param>
public sealed record DefendersBonusPrice(string currency, Sprite? sprite, int amount);

public sealed class DefendersBonusLevelUpPriceProvider(
    IDefendersBonusesConfig config,
    IDefendersBonusLevelProvider levelProvider,
    ICurrencyRepository currencyRepository
) : ObjectUnderProfiler, IDefendersBonusLevelUpPriceProvider
{
    public IBill? GetBonusLevelUpPrice(string bonusId)
    {
        // With three levels in the config, a player at level 2 gets the price of level 3; at level
        // 3 the next would be 4, so there is none. An unknown id gives none either.
        int next = levelProvider.GetBonusCurrentLevel(bonusId) + 1;
        return config.All().FirstOrDefault(bonus => bonus.id == bonusId) is { } bonus && next <= bonus.upgradeLevelsTotal
            ? bonus.GetLevelSettings(next).unlockPrice
            : null;
    }

    /// <summary>
    /// Keeps "no price" and "free" apart: a missing bill stays null, while a bill without
    /// currencies becomes an empty list. "wood:80;ore:5" becomes two entries.
    /// </summary>
    public IReadOnlyList<DefendersBonusPrice>? GetBonusLevelUpPriceInfo(string bonusId) =>
        GetBonusLevelUpPrice(bonusId) is not { } price
            ? null
            :
            [
                .. price.currenciesNames.Select(currency => new DefendersBonusPrice(
                    currency,
                    currencyRepository.GetCurrencySprite(currency, IconPurpose.BuildingPrice),
                    price.GetCurrencyAmount(currency)
                )),
            ];
}

public delegate void DefendersBonusUpgradedDelegate(string bonusId);

public interface IDefendersBonusImprover
{
    /// <param name="upgradedCallback">Only called when it is paid.</param>
    void UpgradeBonus(string bonusId, DefendersBonusUpgradedDelegate upgradedCallback);
}

public sealed class DefendersBonusImprover(
    IInGamePaymentTransaction paymentTransaction,
    IDefendersBonusLevelUp levelUp,
    IDefendersBonusLevelUpPriceProvider priceProvider
) : ObjectUnderProfiler, IDefendersBonusImprover
{
    public void UpgradeBonus(string bonusId, DefendersBonusUpgradedDelegate upgradedCallback)
    {
        // Without a price nothing is paid and the callback isn't called. A free level has an empty
        // bill and still goes through the transaction.
        if (priceProvider.GetBonusLevelUpPrice(bonusId) is not { } price)
            return;
        paymentTransaction.PerformPayment(new SimpleInGamePayment(price), result =>
        {
            if (!result.success)
                return;
            // Raised before the callback, so that the callback already finds the new level.
            levelUp.IncreaseBonusLevel(bonusId);
            upgradedCallback(bonusId);
        });
    }
}
