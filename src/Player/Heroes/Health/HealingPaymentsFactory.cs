/*
 * Makes the payments for healing a hero: a free one with an empty bill, and a paid one whose price
 * is worked out from the missing health whenever the bill is read. The paid payment supplies a
 * view content for display, which takes its amount from that bill and turns health changes into
 * OnPaymentChanged. The view content listens to the health provider from its construction on, so
 * whoever obtains it must release it.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Player.Heroes.Health;

/// <summary>What it costs to have a hero well at once.</summary>
public interface IHealingPaymentsFactory
{
    IInGamePayment CreateFreePayment();
    IInGamePayment CreatePaidPayment(IHero hero, IHeroesHealthProvider heroesHealthProvider, IHeroHealConfig config);
}

public sealed class HealingPaymentsFactory(ICurrencyRepository currencyRepository, IInterpreter interpreter, IAdsStorage adsStorage)
    : ObjectUnderProfiler,
        IHealingPaymentsFactory
{
    public IInGamePayment CreateFreePayment() => new SimpleInGamePayment(new UniversalBill());

    public IInGamePayment CreatePaidPayment(IHero hero, IHeroesHealthProvider heroesHealthProvider, IHeroHealConfig config) =>
        new HealHeroPayment(
            heroesHealthProvider,
            hero,
            config,
            currencyRepository.GetCurrencySprite(config.heroHealPrice.currenciesNames.First(), IconPurpose.BuyRequestPrice),
            interpreter,
            adsStorage
        );

    /// <summary>The payment for healing one hero. Its price falls while the hero recovers.</summary>
    private sealed class HealHeroPayment(
        IHeroesHealthProvider healthProvider,
        IHero hero,
        IHeroHealConfig config,
        Sprite? healCurrencySprite,
        IInterpreter interpreter,
        IAdsStorage adsStorage
    ) : ObjectUnderProfiler, IInGamePayment
    {
        /// <summary>
        /// Only the first currency of the configured price is charged.
        /// </summary>
        public IBill bill => UniversalBill.Of(config.heroHealPrice.currenciesNames.First(), GetPrice());

        public bool hasViewContent => true;
        public Placement adsPlacement => Placement.HealHero;
        /// <summary>
        /// Each read makes a new subscribed object, so read it once, keep it and release that same
        /// one. Whether ads are offered is fixed at that moment.
        /// </summary>
        public IInGamePaymentViewContent viewContent =>
            new ViewContent(
                healthProvider,
                this,
                interpreter.Translate("default/ID_HEAL_HERO"),
                healCurrencySprite,
                adsStorage.heroesHealingAdsAvailable
            );

        public bool SupportMethod(InGamePaymentMethodType type) => type is InGamePaymentMethodType.Paid or InGamePaymentMethodType.Ads;

        private int GetPrice()
        {
            // Whole division leaves out a part step: with 100 maximum health, 35 left and 10
            // healed at a time, 65 / 10 gives 6 steps. The heal amount must not be 0.
            int steps =
                (healthProvider.GetHeroMaxHealth(hero.id) - healthProvider.GetHeroHealth(hero.id))
                / healthProvider.GetHeroHealAmount(hero.id);
            // Adding .5 before the cast rounds a positive price to the nearest whole number. Six
            // steps at 3 each, less a discount of 0.5 for each of 4 levels, make 18 - 2 + 0.5 =
            // 16.5, so 16.
            int price = (int)(steps * config.heroHealPrice.FirstAmount() - config.heroHealDiscount * hero.currentLevel + .5f);
            // Prices of 1 and below become 0. This also catches negative results, which arise when
            // a high level's discount exceeds the cost of the steps.
            return price < 2 ? 0 : price;
        }
    }

    private sealed class ViewContent : ObjectUnderProfiler, IInGamePaymentViewContent
    {
        private readonly IHeroesHealthProvider healthProvider;
        private readonly HealHeroPayment payment;

        public ViewContent(
            IHeroesHealthProvider healthProvider,
            HealHeroPayment payment,
            string paymentDescription,
            Sprite? currencyIcon,
            bool adsMethodSupported
        )
        {
            (this.healthProvider, this.payment) = (healthProvider, payment);
            (this.paymentDescription, this.currencyIcon, this.adsMethodSupported) = (paymentDescription, currencyIcon, adsMethodSupported);
            // From here on the provider holds a reference to this object until Release is called.
            healthProvider.OnHeroHealthChanged += HealthChanged;
        }

        public event PaymentInfoChangedDelegate? OnPaymentChanged;

        public string paymentDescription { get; }
        public int currencyAmount => payment.bill.GetCurrencyAmount(currency);
        public string currency => payment.bill.currenciesNames.First();
        public Sprite? currencyIcon { get; }
        public bool adsMethodSupported { get; }
        public bool dynamicMessageText => false;

        public void Release() => healthProvider.OnHeroHealthChanged -= HealthChanged;

        /// <summary>
        /// Runs for a change in any hero's health. The event carries no price, so listeners read
        /// currencyAmount again, which calculates it afresh.
        /// </summary>
        private void HealthChanged(string heroId, int health) => OnPaymentChanged?.Invoke();
    }
}
