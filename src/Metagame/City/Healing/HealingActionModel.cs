/*
 * Works out who is wounded and what healing costs, and carries the healing out once it is paid
 * for. No health or price is kept here: both are read anew from the health provider at each call.
 * HealHero and HealAll meet in Pay, which heals only in the callback of the payment. Between
 * StartHandleHealthChanges and StopHandleHealthChanges, the provider's changes are passed on as
 * events with the current price added.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.City.Healing;

/// <param name="healthFraction">The share of his health that the hero has, from 0 to 1.</param>
public delegate void HealingHeroHealthChangedDelegate(string heroId, float healthFraction, int healPrice);
public delegate void HealingHeroRestoreTimeChangedDelegate(string heroId, int timeLeft, int healPrice);

/// <summary>Knows the wounded heroes, and the prices for healing them at once.</summary>
public interface IHealingActionModel
{
    event HealingHeroHealthChangedDelegate? OnHeroHealthChanged;
    event HealingHeroRestoreTimeChangedDelegate? OnHeroHealthRestoreTimeChanged;

    /// <summary>Starts reporting changes of health; before this call no event is raised.</summary>
    void StartHandleHealthChanges();
    void StopHandleHealthChanges();
    IEnumerable<IHero> GetDamagedHeroes();
    Sprite? GetHeroHealCurrencySprite();

    /// <returns>The price for healing the hero at once; 0 when it is free.</returns>
    int GetHeroHealPrice(string heroId);

    /// <summary>The health that a hero gains with one step of healing.</summary>
    int GetHealAmount();
    float GetHeroHealthFraction(string heroId);
    void HealHero(string heroId);

    /// <returns>The price for healing all heroes at once; null when nobody is wounded.</returns>
    HealAllPrice? GetHealAllPrice();
    void HealAll();
}

/// <param name="amount">The amount; 0 when it is free.</param>
/// <param name="currencyIcon">The number of the currency's icon among the pictures in texts.</param>
public sealed record HealAllPrice(string currency, int amount, int currencyIcon);

public sealed class HealingActionModel(
    ICurrencyRepository currencyRepository,
    IHeroesRepository heroesRepository,
    IHeroesHealthProvider healthProvider,
    IInGamePaymentTransaction paymentTransaction,
    IAnalyticsTracker analyticsTracker,
    IAudioPlayer audioPlayer,
    IHeroHealConfig config
) : ListeningObject, IHealingActionModel
{
    public event HealingHeroHealthChangedDelegate? OnHeroHealthChanged;
    public event HealingHeroRestoreTimeChangedDelegate? OnHeroHealthRestoreTimeChanged;

    public void StartHandleHealthChanges()
    {
        // Dropping earlier subscriptions first means that a second call doesn't make each change
        // arrive twice.
        StopListening();
        Listen(() => healthProvider.OnHeroHealthChanged += HealthChanged, () => healthProvider.OnHeroHealthChanged -= HealthChanged);
        Listen(
            () => healthProvider.OnHeroHealthRestoreTimeChanged += RestoreTimeChanged,
            () => healthProvider.OnHeroHealthRestoreTimeChanged -= RestoreTimeChanged
        );
    }

    public void StopHandleHealthChanges() => StopListening();

    public IEnumerable<IHero> GetDamagedHeroes() => heroesRepository.unlockedUserHeroes.Where(hero => healthProvider.CanHealHero(hero.id));

    public Sprite? GetHeroHealCurrencySprite() =>
        currencyRepository.GetCurrencySprite(config.heroHealPrice.currenciesNames.First(), IconPurpose.SpeedUpIcon);

    public int GetHealAmount() => healthProvider.GetHeroHealAmount("");

    /// <summary>
    /// Dividing by a float keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give
    /// 0.
    /// </summary>
    public float GetHeroHealthFraction(string heroId) =>
        healthProvider.GetHeroHealth(heroId) / (float)healthProvider.GetHeroMaxHealth(heroId);

    /// <summary>
    /// The brackets end the null-conditional chain, so FirstAmount is called even when there is no
    /// payment and the bill is null. Without them the result would be an int? and wouldn't fit the
    /// return type.
    /// </summary>
    public int GetHeroHealPrice(string heroId) => (healthProvider.GetHeroHealPrice(heroId)?.bill).FirstAmount();

    public void HealHero(string heroId)
    {
        // Healing happens only inside Pay, so a hero for whom the provider gives no payment stays
        // as he is.
        if (healthProvider.GetHeroHealPrice(heroId) is { } payment)
            Pay(payment, heroId);
    }

    public HealAllPrice? GetHealAllPrice()
    {
        string[] wounded = [.. GetDamagedHeroes().Select(static hero => hero.id)];
        if (wounded.Length == 0)
            return null;
        // The currency is the first one named in the config, while the amount comes from one bill
        // for all the wounded together.
        string currency = config.heroHealPrice.currenciesNames.First();
        return new(currency, GetBill(wounded).FirstAmount(), currencyRepository.GetCurrencyTextIcon(currency));
    }

    public void HealAll()
    {
        // GetDamagedHeroes runs its query anew at each walk. The array fixes the ids, so the
        // heroes who are billed are the same ones who are healed in the callback.
        string[] wounded = [.. GetDamagedHeroes().Select(static hero => hero.id)];
        if (wounded.Length > 0)
            Pay(new SimpleInGamePayment(GetBill(wounded)), wounded);
    }

    /// <summary>
    /// A missing price becomes an empty bill, so the callers can show an amount or start a payment
    /// without checking for null.
    /// </summary>
    private IBill GetBill(string[] wounded) => healthProvider.GetHeroesHealPrice(wounded) ?? new UniversalBill();

    /// <summary>
    /// A payment without success ends with no healing, sound or tracking. The sound is played once,
    /// however many heroes were healed.
    /// </summary>
    private void Pay(IInGamePayment payment, params string[] wounded) => paymentTransaction.PerformPayment(payment, result =>
        {
            if (!result.success)
                return;
            foreach (string heroId in wounded)
                healthProvider.HealHero(heroId);
            audioPlayer.PlaySound("heal_hero_citybuilder");
            // The pattern matches only amounts above 0: 50 is tracked as spentGold, while a free
            // healing sends no event.
            if (result.spentCurrencies.FirstAmount() is > 0 and int amount)
                analyticsTracker.TrackEvent("Heal", new Dictionary<string, object> { ["spentGold"] = amount });
        });

    /// <summary>
    /// The health passed in is not used; the listeners get a fraction and a price read from the
    /// provider at this moment.
    /// </summary>
    private void HealthChanged(string heroId, int health) =>
        OnHeroHealthChanged?.Invoke(heroId, GetHeroHealthFraction(heroId), GetHeroHealPrice(heroId));

    private void RestoreTimeChanged(string heroId, int timeLeft) =>
        OnHeroHealthRestoreTimeChanged?.Invoke(heroId, timeLeft, GetHeroHealPrice(heroId));
}
