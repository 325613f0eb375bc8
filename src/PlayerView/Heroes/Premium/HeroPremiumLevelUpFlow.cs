/*
 * Runs the purchase of several hero levels, from the player's request to the taking of the levels.
 * HeroPremiumLevelUpFlow listens for requests, lets the access validator refuse a hero at his
 * highest level, and hands the others to the action. The action first settles levels already
 * earned, then asks the attempts provider to sell a pack, and turns the bought number into
 * experience. The steps are chained by callbacks, and most ways of stopping early simply end the
 * chain. A caller therefore can't count on the completed callback after a refusal or a failed
 * payment.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Heroes.LevelUp;

namespace Viruzurive.PlayerView.Heroes.Premium;

public interface IHeroPremiumLevelUpAccessValidator
{
    void ValidateAccessGrantedFor(IHero hero, Action<bool> completedCallback);
}

public interface IHeroPremiumLevelUpAction
{
    void ExecuteFor(IHero hero, Action completedCallback);
}

public interface IHeroPremiumLevelUpAttemptsProvider
{
    /// <param name="resultCallback">Gets the number of levels that the player has bought. It isn't called when he buys none.</param>
    void RequestLevelUpAttemptsFor(IHero hero, Action<int>? resultCallback);
}

/// <summary>Sells several levels at once, with a gift for each. The player opens it from the hero's card.</summary>
public sealed class HeroPremiumLevelUpFlow : ObjectUnderProfiler, IReleasable
{
    private readonly IHeroPremiumLevelUpRequestProvider requestProvider;
    private readonly IHeroPremiumLevelUpAccessValidator accessValidator;
    private readonly IHeroPremiumLevelUpAction levelUpAction;

    public HeroPremiumLevelUpFlow(
        IHeroPremiumLevelUpRequestProvider requestProvider,
        IHeroPremiumLevelUpAccessValidator accessValidator,
        IHeroPremiumLevelUpAction levelUpAction
    )
    {
        (this.requestProvider, this.accessValidator, this.levelUpAction) = (requestProvider, accessValidator, levelUpAction);
        // The flow works from construction until Release, which must remove this same handler so
        // that the request provider no longer calls or holds the flow.
        requestProvider.OnHeroPremiumLevelUpRequestPerformed += TryPerformHeroPremiumLevelUp;
    }

    public void Release() => requestProvider.OnHeroPremiumLevelUpRequestPerformed -= TryPerformHeroPremiumLevelUp;

    /// <summary>
    /// When access is refused, completedCallback isn't called.
    /// </summary>
    private void TryPerformHeroPremiumLevelUp(IHero hero, Action completedCallback) =>
        accessValidator.ValidateAccessGrantedFor(hero, granted =>
        {
            if (granted)
                levelUpAction.ExecuteFor(hero, completedCallback);
        });
}

public sealed class HeroPremiumLevelUpAccessValidator(IMessageDialog messageDialog, IInterpreter interpreter)
    : ObjectUnderProfiler,
        IHeroPremiumLevelUpAccessValidator
{
    public void ValidateAccessGrantedFor(IHero hero, Action<bool> completedCallback)
    {
        // With a levelMax of 30, a hero at 29 passes at once, while one at 30 gets the message,
        // and the refusal is reported from the message's own callback.
        if (hero.currentLevel < hero.levelMax)
            completedCallback(true);
        else
            messageDialog.ShowMessage(
                interpreter
                    .Translate("default/ID_HERO_MAX_LEVEL_ACHIEVED")
                    .Replace("{0}", hero.levelMax.ToString(CultureInfo.InvariantCulture)),
                () => completedCallback(false)
            );
    }
}

/// <summary>Gives the experience that the levels need. The player then takes them one by one.</summary>
public sealed class HeroPremiumLevelUpAction(
    IHeroPremiumLevelUpAttemptsProvider attemptsProvider,
    IHeroesLevelUpController levelUpController,
    IHeroLevelsConfig levelsConfig
) : ObjectUnderProfiler, IHeroPremiumLevelUpAction
{
    public void ExecuteFor(IHero hero, Action completedCallback)
    {
        if (hero.currentLevel == hero.achievedLevel)
            Sell(hero, completedCallback);
        else
            levelUpController.TakeLevels(() =>
            {
                // Levels that the hero has already earned are taken first: the player doesn't pay for those.
                completedCallback();
                // On this path completedCallback can run twice for one request: once after the
                // earned levels and once more after the bought ones. It must bear being repeated.
                Sell(hero, completedCallback);
            });
    }

    private void Sell(IHero hero, Action completedCallback) => attemptsProvider.RequestLevelUpAttemptsFor(hero, attempts =>
        {
            if (attempts <= 0)
                return;
            // The level is read here, after any earned levels were taken. A hero now at level 5
            // who buys 3 gets the least experience of level 8. The value is set, not added to what
            // he had, and it must be set before TakeLevels.
            hero.experience = levelsConfig.GetMinLevelPoints(hero.currentLevel + attempts);
            levelUpController.TakeLevels(completedCallback);
        });
}

public sealed class HeroPremiumLevelUpAttemptsProvider(
    IHeroPremiumLevelUpAttemptsPackSelector attemptsPackSelector,
    IHeroPremiumLevelUpAttemptsPackValidator packsValidator,
    IInGamePaymentTransaction paymentTransaction
) : ObjectUnderProfiler, IHeroPremiumLevelUpAttemptsProvider
{
    /// <summary>
    /// A pack is checked before any money is taken. If it doesn't fit, nothing here closes the
    /// selector, so it is closed only on the way to a payment.
    /// </summary>
    public void RequestLevelUpAttemptsFor(IHero hero, Action<int>? resultCallback) =>
        attemptsPackSelector.Show(hero, pack => packsValidator.ValidatePackCanBeApplied(hero, pack, fits =>
            {
                if (fits)
                    TryPurchaseAttemptsPack(pack, resultCallback);
            }));

    private void TryPurchaseAttemptsPack(HeroPremiumLevelUpAttemptPackSettings pack, Action<int>? resultCallback)
    {
        attemptsPackSelector.Close();
        paymentTransaction.PerformPayment(new SimpleInGamePayment(UniversalBill.Of(pack.priceCurrency, pack.priceCurrencyAmount)), result =>
        {
            // A failed payment ends the request silently, in keeping with the interface's promise
            // that the callback isn't called when nothing is bought.
            if (result.success)
                resultCallback?.Invoke(pack.attemptsTotal);
        });
    }
}

/// <summary>Remembers whether the player has ever bought a level.</summary>
public sealed class HeroPremiumLevelUpAttemptsProviderWithActivationSave(
    IHeroPremiumLevelUpAttemptsProvider defaultProvider,
    IHeroesPremiumFeaturesStorage storage
) : ObjectUnderProfiler, IHeroPremiumLevelUpAttemptsProvider
{
    /// <summary>
    /// Wraps another provider and passes its result on unchanged. The flag is stored before the
    /// callback runs, so code that reacts to the purchase already sees it set. A result of zero or
    /// less leaves the flag as it was.
    /// </summary>
    public void RequestLevelUpAttemptsFor(IHero hero, Action<int>? resultCallback) =>
        defaultProvider.RequestLevelUpAttemptsFor(hero, attempts =>
        {
            if (attempts > 0)
                storage.premiumLevelUpUsed = true;
            resultCallback?.Invoke(attempts);
        });
}
