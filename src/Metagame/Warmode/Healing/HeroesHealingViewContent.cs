/*
 * Supplies the healing dialog with its data: the wounded heroes, the price of healing them and
 * whether anybody still needs it. The provider makes a new Content for each request, and the
 * receiver has to release it. Content subscribes to the health provider when it is made and passes
 * on the changes that concern its own heroes. Price and need are worked out at each read, so a
 * reader gets the present state and not that of the opening.
 */
using Viruzurive.BattleScene;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Warmode.Healing;

/// <summary>Told when a wounded hero's health changes, with the share that he has now.</summary>
public delegate void DamagedHeroHealthChangedDelegate(string heroId, float healthPercent);
public delegate void DamagedHeroHealthRestoreTimeChangedDelegate(string heroId, int timeLeft);

/// <summary>The wounded whom the dialog shows, and what it costs to have them well.</summary>
public interface IHeroesHealingViewContent : IReleasable
{
    event DamagedHeroHealthChangedDelegate OnDamagedHeroHealthChanged;
    event DamagedHeroHealthRestoreTimeChangedDelegate OnDamagedHeroHealthRestoreTimeChanged;

    /// <summary>
    /// Valid indexes for GetDamagedHeroAt run from 0 to one less than this.
    /// </summary>
    int damagedHeroesTotal { get; }
    DamagedHeroInfo GetDamagedHeroAt(int index);

    /// <summary>The price of healing everybody now. It falls while the heroes recover by themselves.</summary>
    DamagedHeroesHealPrice healPrice { get; }

    /// <summary>Whether there still is somebody to heal.</summary>
    bool isAnybodyHurt { get; }
    /// <summary>
    /// Does nothing for an id that belongs to none of the wounded.
    /// </summary>
    void ShowHeroInfo(string heroId, Alignment infoViewScreenAlignment);
    void HideHeroInfo();
}

/// <param name="healthPercent">The share of his health that the hero has, from 0 to 1.</param>
public sealed record DamagedHeroInfo(string id, IHeroResource avatar, float healthPercent);

/// <param name="currencyIcon">The currency's index among the icons that texts can show.</param>
public readonly record struct DamagedHeroesHealPrice(int amount, string currency, int currencyIcon);

public interface IHeroesHealingViewContentProvider
{
    IHeroesHealingViewContent GetViewContentFor(IReadOnlyList<IHero> heroes);
}

public sealed class HeroesHealingViewContentProvider(
    IHeroesHealthProvider healthProvider,
    IHeroInfoDisplay heroInfoDisplay,
    ICurrencyRepository currencyRepository
) : ObjectUnderProfiler, IHeroesHealingViewContentProvider
{
    public IHeroesHealingViewContent GetViewContentFor(IReadOnlyList<IHero> heroes) =>
        new Content(heroes, healthProvider, heroInfoDisplay, currencyRepository);

    private sealed class Content : ListeningObject, IHeroesHealingViewContent
    {
        /// <summary>
        /// The list is kept as it was given, not copied. Its heroes and their order must stay the
        /// same while the dialog is open, since portraits are filled by index.
        /// </summary>
        private readonly IReadOnlyList<IHero> damagedHeroes;
        private readonly IHeroesHealthProvider healthProvider;
        private readonly IHeroInfoDisplay heroInfoDisplay;
        private readonly ICurrencyRepository currencyRepository;

        public Content(
            IReadOnlyList<IHero> damagedHeroes,
            IHeroesHealthProvider healthProvider,
            IHeroInfoDisplay heroInfoDisplay,
            ICurrencyRepository currencyRepository
        )
        {
            this.damagedHeroes = damagedHeroes;
            this.healthProvider = healthProvider;
            this.heroInfoDisplay = heroInfoDisplay;
            this.currencyRepository = currencyRepository;
            // Each subscription is given together with its undoing. A method group makes an equal
            // delegate each time, so "-=" finds what "+=" has added.
            Listen(() => healthProvider.OnHeroHealthChanged += HealthChanged, () => healthProvider.OnHeroHealthChanged -= HealthChanged);
            Listen(
                () => healthProvider.OnHeroHealthRestoreTimeChanged += RestoreTimeChanged,
                () => healthProvider.OnHeroHealthRestoreTimeChanged -= RestoreTimeChanged
            );
        }

        public event DamagedHeroHealthChangedDelegate? OnDamagedHeroHealthChanged;
        public event DamagedHeroHealthRestoreTimeChangedDelegate? OnDamagedHeroHealthRestoreTimeChanged;

        public int damagedHeroesTotal => damagedHeroes.Count;

        /// <summary>
        /// Takes the first currency of the bill; further ones aren't shown. Without a bill, or with
        /// one that names no currency, the result is the default: amount 0 and a null currency, so
        /// look at the amount before using the currency.
        /// </summary>
        public DamagedHeroesHealPrice healPrice =>
            healthProvider.GetHeroesHealPrice(damagedHeroes.Select(hero => hero.HealthId())) is { } bill
            && bill.currenciesNames.FirstOrDefault() is { } currency
                ? new(bill.GetCurrencyAmount(currency), currency, currencyRepository.GetCurrencyTextIcon(currency))
                : default;

        /// <summary>
        /// Asks the provider about each hero until one can be healed; with no heroes it is false.
        /// </summary>
        public bool isAnybodyHurt => damagedHeroes.Any(hero => healthProvider.CanHealHero(hero.HealthId()));

        public DamagedHeroInfo GetDamagedHeroAt(int index)
        {
            IHero hero = damagedHeroes[index];
            // The id given out is HealthId, the same that both events send, so that the view can
            // match a change to its portrait. The share is that of this moment; later ones come
            // through OnDamagedHeroHealthChanged.
            return new(hero.HealthId(), hero.miniAvatarResource, ShareOf(hero.HealthId(), healthProvider.GetHeroHealth(hero.HealthId())));
        }

        public void ShowHeroInfo(string heroId, Alignment infoViewScreenAlignment)
        {
            if (Find(heroId) is { } hero)
                heroInfoDisplay.ShowShortInfo(
                    new(
                        hero,
                        healthProvider,
                        showInventoryInfo: true,
                        heroIsMercenary: false,
                        allowSkinsChange: false,
                        infoViewScreenAlignment,
                        singleMode: false,
                        rerollAvailable: false,
                        levelUpAvailable: false
                    )
                );
        }

        public void HideHeroInfo() => heroInfoDisplay.HideShortInfo();

        /// <summary>
        /// The provider reports any hero's health, so strangers are dropped here. The id that came
        /// in may be the hero's own or that of skinOfHero, and what goes out is HealthId, by which
        /// the view has named the portrait.
        /// </summary>
        private void HealthChanged(string heroId, int health)
        {
            if (Find(heroId) is { } hero)
                OnDamagedHeroHealthChanged?.Invoke(hero.HealthId(), ShareOf(heroId, health));
        }

        /// <summary>
        /// Filters and translates the id as HealthChanged does, and passes the time on unchanged.
        /// </summary>
        private void RestoreTimeChanged(string heroId, int timeLeft)
        {
            if (Find(heroId) is { } hero)
                OnDamagedHeroHealthRestoreTimeChanged?.Invoke(hero.HealthId(), timeLeft);
        }

        /// <summary>
        /// A hero answers to two ids: one with id "b" and skinOfHero "a" is found by either. If
        /// several fit, the first in the list is taken.
        /// </summary>
        private IHero? Find(string heroId) => damagedHeroes.FirstOrDefault(hero => hero.id == heroId || hero.skinOfHero == heroId);

        /// <summary>
        /// The cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give 0. The
        /// maximum has to be above 0 for the share to mean anything.
        /// </summary>
        private float ShareOf(string heroId, int health) => health / (float)healthProvider.GetHeroMaxHealth(heroId);
    }
}
