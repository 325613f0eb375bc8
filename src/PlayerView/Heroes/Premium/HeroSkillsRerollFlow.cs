/*
 * Lets a player pay to choose a hero's gifts again. The flow receives the request, the access
 * validator turns away heroes who are still at their lowest level, and the action charges the
 * price, resets the hero and starts the choice of gifts. The payment asks for confirmation before
 * it charges. A stored flag, skillsRerollUsed, links the price provider with the payment wrapper:
 * while it is unset the price is zero, and the first successful payment sets it. Declining or
 * failing to pay ends the chain without a callback.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Heroes.LevelUp;

namespace Viruzurive.PlayerView.Heroes.Premium;

public interface IHeroSkillsRerollAccessValidator
{
    void ValidateAccessGrantedFor(IHero hero, Action<bool> completedCallback);
}

public interface IHeroSkillsRerollAction
{
    void ExecuteFor(IHero hero, Action completedCallback);
}

public interface IHeroSkillsRerollPayment
{
    /// <param name="completedCallback">Only called when the price has been paid.</param>
    void Perform(Action<bool> completedCallback);
}

/// <summary>Takes back a hero's gifts and lets the player choose them again. The player opens it from the hero's card.</summary>
public sealed class HeroSkillsRerollFlow : ObjectUnderProfiler, IReleasable
{
    private readonly IHeroSkillsRerollAccessValidator accessValidator;
    private readonly IHeroSkillsRerollAction rerollAction;
    private readonly IHeroSkillRerollRequestProvider requestProvider;

    public HeroSkillsRerollFlow(
        IHeroSkillsRerollAccessValidator accessValidator,
        IHeroSkillsRerollAction rerollAction,
        IHeroSkillRerollRequestProvider requestProvider
    )
    {
        (this.accessValidator, this.rerollAction, this.requestProvider) = (accessValidator, rerollAction, requestProvider);
        // Requests are handled from construction on; Release must be called to detach this handler
        // again.
        requestProvider.OnHeroSkillRerollRequestPerformed += RunFor;
    }

    public void Release() => requestProvider.OnHeroSkillRerollRequestPerformed -= RunFor;

    private void RunFor(IHero hero, Action completedCallback) => accessValidator.ValidateAccessGrantedFor(hero, granted =>
        {
            if (granted)
                rerollAction.ExecuteFor(hero, completedCallback);
        });
}

public sealed class HeroSkillsRerollAccessValidator(IMessageDialog messageDialog) : ObjectUnderProfiler, IHeroSkillsRerollAccessValidator
{
    public void ValidateAccessGrantedFor(IHero hero, Action<bool> completedCallback)
    {
        // A hero at levelMin has gained no level, so there would be nothing to choose again. With
        // a levelMin of 1, level 2 is the first that passes.
        if (hero.currentLevel > hero.levelMin)
            completedCallback(true);
        else
            messageDialog.ShowMessageId("default/ID_HERO_HAS_DEFAULT_LEVEL_NOTIFICATION", () => completedCallback(false));
    }
}

public sealed class HeroSkillsRerollAction(
    IHeroSkillsRerollPayment payment,
    IHeroesLevelUpController levelUpController,
    HeroDefaultStateSetter defaultStateSetter
) : ObjectUnderProfiler, IHeroSkillsRerollAction
{
    /// <summary>
    /// The order matters: payment comes first, so an unpaid request changes nothing on the hero,
    /// and the reset comes before TakeLevels, so that the choice starts from the stored number of
    /// levels to choose again.
    /// </summary>
    public void ExecuteFor(IHero hero, Action completedCallback) =>
        payment.Perform(paid =>
        {
            if (!paid)
                return;
            defaultStateSetter.SetDefaultStateFor(hero);
            levelUpController.TakeLevels(completedCallback);
        });
}

public sealed class HeroSkillsRerollPayment(
    IHeroSkillsRerollPaymentConfirmation confirmation,
    HeroSkillsRerollPriceProvider priceProvider,
    IInGamePaymentTransaction transaction
) : ObjectUnderProfiler, IHeroSkillsRerollPayment
{
    /// <summary>
    /// The price is asked for twice, once for the question and once for the charge. The wrapper
    /// sets the flag only after a successful payment, so it doesn't change the price between the
    /// two.
    /// </summary>
    public void Perform(Action<bool> completedCallback) => confirmation.Show(priceProvider.GetHeroSkillsRerollPrice(), accepted =>
        {
            if (accepted)
                transaction.PerformPayment(new SimpleInGamePayment(priceProvider.GetHeroSkillsRerollPrice()), result =>
                {
                    if (result.success)
                        completedCallback(true);
                });
        });
}

/// <summary>Makes the first new choice of gifts free. The player pays for all later ones.</summary>
public sealed class HeroSkillsRerollPaymentWithFreePriceDisable(
    IHeroSkillsRerollPayment defaultPayment,
    IHeroesPremiumFeaturesStorage featureStorage
) : ObjectUnderProfiler, IHeroSkillsRerollPayment
{
    public void Perform(Action<bool> completedCallback) =>
        defaultPayment.Perform(paid =>
        {
            // Set after the payment has gone through, so the free choice isn't used up when the
            // player declines. It is set before the callback, so a price asked for from there on
            // is the full one.
            if (paid)
                featureStorage.skillsRerollUsed = true;
            completedCallback(paid);
        });
}

public sealed class HeroSkillsRerollPriceProvider(IBill defaultPrice, IHeroesPremiumFeaturesStorage featureStorage) : ObjectUnderProfiler
{
    /// <summary>
    /// The free price is still a bill, with amount 0 in the first currency of the default price. It
    /// therefore passes through the same confirmation and payment as a paid one. The default price
    /// must name at least one currency, or First throws.
    /// </summary>
    public IBill GetHeroSkillsRerollPrice() =>
        featureStorage.skillsRerollUsed ? defaultPrice : UniversalBill.Of(defaultPrice.currenciesNames.First(), 0);
}

public interface IHeroSkillsRerollPaymentConfirmation
{
    void Show(IBill rerollPrice, Action<bool> acceptedCallback);
}

public sealed class HeroSkillsRerollPaymentConfirmation(
    IQuestionDialog questionDialog,
    IInterpreter interpreter,
    ICurrencyRepository currencyRepository
) : ObjectUnderProfiler, IHeroSkillsRerollPaymentConfirmation
{
    public void Show(IBill rerollPrice, Action<bool> acceptedCallback)
    {
        // Only the first currency is read, so the question would not mention further currencies in
        // the bill.
        string currency = rerollPrice.currenciesNames.First();
        int amount = rerollPrice.GetCurrencyAmount(currency);
        // An amount of 0 selects the text for the free choice, which has no placeholders filled
        // in. Otherwise {0} becomes the currency's text icon and {1} the amount.
        questionDialog.ShowQuestion(
            amount == 0
                ? interpreter.Translate("default/ID_REROLL_HERO_SKILLS_FREE_CONFIRMATION")
                : interpreter
                    .Translate("default/ID_REROLL_HERO_SKILLS_CONFIRMATION")
                    .Replace("{0}", currencyRepository.GetCurrencyTextIcon(currency).ToString(CultureInfo.InvariantCulture))
                    .Replace("{1}", amount.ToString(CultureInfo.InvariantCulture)),
            acceptedCallback
        );
    }
}

/// <summary>
/// Takes back the gifts that the player has chosen, and stores how many he may choose again. For a skin, this changes the hero who wears
/// it.
/// </summary>
public sealed class HeroDefaultStateSetter(IHeroesStorage heroesStorage, IHeroesConfig heroesConfig) : ObjectUnderProfiler
{
    /// <summary>
    /// Resets the stored attributes to their configured values and leaves the hero's level alone;
    /// the levels above levelMin become choices to make again.
    /// </summary>
    public void SetDefaultStateFor(IHero hero)
    {
        // An empty skinOfHero means that the hero is no skin and goes by his own id. For a skin,
        // both the config and the stored values are those of the hero named there.
        string id = hero.skinOfHero.Length > 0 ? hero.skinOfHero : hero.id;
        IHeroConfig config = heroesConfig.GetHeroConfigBy(id);
        // One choice for each level gained: level 7 with a levelMin of 1 gives 6.
        heroesStorage.SetRerollLevelsTotal(id, hero.currentLevel - hero.levelMin);
        heroesStorage.SetHeroDexterity(id, config.GetDexterity());
        heroesStorage.SetHeroIntelligence(id, config.GetIntelligence());
        heroesStorage.SetHeroLuck(id, config.GetLuck());
        heroesStorage.SetHeroMight(id, config.GetMight());
        heroesStorage.SetHeroRegeneration(id, config.GetRegeneration());
        heroesStorage.SetHeroVitality(id, config.GetVitality());
        HeroGift.Teach(hero, hero.levelMin - 1); // what he could when he came is no choice of the player's
    }
}
