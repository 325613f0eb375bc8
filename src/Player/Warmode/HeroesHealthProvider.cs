/*
 * Heals the campaign's wounded heroes by the game clock and tells what healing costs and how long
 * it takes. Resume goes through the unlocked heroes, credits the time that has passed and
 * subscribes to the clock; GameTimeChanged then moves each listed hero on until HealHero ends his
 * healing. Health and healing times live in IWarmodeStorage, while damagedHeroes only lists who is
 * healing in the current run. Suspend and Release stop the run but leave the stored times, from
 * which the next Resume goes on.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Player.Warmode;

public interface IHealingDurationController
{
    /// <summary>Limits the time that a hero takes to heal; -1 for no limit.</summary>
    void SetMaxHealDuration(int durationSeconds);
}

public interface IHealingPriceController
{
    void SetHealForFree(bool enabled);
}

public interface IHealingProcessor
{
    /// <summary>
    /// Call it after a hero was wounded too, since only this puts him on the list of those who
    /// heal.
    /// </summary>
    void Resume();
}

/// <summary>
/// Heroes keep what campaign battles did to them, and get well step by step as the clock goes on, also while nobody plays. All of it is in
/// the profile.
/// </summary>
public sealed class HeroesHealthProvider(
    IHeroesRepository heroesRepository,
    IWarmodeStorage storage,
    ICityBuildingsStateStorage cityBuildingsStateStorage,
    IClock clock,
    IHeroHealConfig config,
    HeroPropertiesHelper propertiesHelper,
    IHealingPaymentsFactory paymentsFactory,
    ICityLevelProvider cityLevelProvider,
    int healCheatDisableCityLevel
) : ObjectUnderProfiler, IHeroesHealthProvider, IReleasable, IHealingDurationController, IHealingPriceController, IHealingProcessor
{
    public const string HealBuilding = "Heal";

    /// <summary>
    /// As stored health it means unhurt, as an update time that healing hasn't begun, and as
    /// maxHealDuration no limit.
    /// </summary>
    private const int Unset = -1;

    private readonly List<IHero> damagedHeroes = [];
    private int maxHealDuration = Unset;
    private bool freeHeal;
    private bool running;
    private SecondHand secondHand;

    public event Action<string>? OnHeroHealStarted;
    public event Action<string, int>? OnHeroHealthChanged;
    public event Action<string, int>? OnHeroHealthRestoreTimeChanged;

    /// <summary>Whether heroes recover by themselves, which needs the healers' building.</summary>
    public bool canHeal => cityBuildingsStateStorage.GetGradeFor(HealBuilding) > 0;

    public int GetHeroHealth(string heroId) =>
        storage.GetHeroHealth(heroId) is var health && health == Unset ? GetHeroMaxHealth(heroId) : health;

    public int GetHeroMaxHealth(string heroId) =>
        heroesRepository.GetHeroBy(heroId) is { } hero ? propertiesHelper.Vitality(hero.GetVitality(true)) : 0;

    public bool CanHealHero(string heroId) => GetHeroHealth(heroId) != GetHeroMaxHealth(heroId);

    /// <summary>
    /// The health gained in each healing interval. Below the given city level a share of the hero's
    /// full health is added: with 1000 health, a divisor of 50 and an amount of 10 it is 1000 / 50
    /// + 10 = 30. The .5 rounds to the nearest whole number. An empty id asks for the plain amount.
    /// </summary>
    public int GetHeroHealAmount(string heroId)
    {
        int amount = storage.GetHeroesGeneralHealAmount();
        if (amount < 1)
            amount = config.heroHealRestoreAmount;
        if (heroId.Length == 0 || config.heroesHealCheatMod <= 0 || cityLevelProvider.currentCityLevel >= healCheatDisableCityLevel)
            return amount;
        return (int)(GetHeroMaxHealth(heroId) / config.heroesHealCheatMod + amount + .5f);
    }

    public void HealHero(string heroId)
    {
        StopHealHero(heroId);
        damagedHeroes.RemoveAll(hero => hero.id == heroId);
    }

    /// <summary>
    /// None for a hero whom the repository doesn't know, unless healing is free, when nobody is
    /// looked up.
    /// </summary>
    public IInGamePayment? GetHeroHealPrice(string heroId) =>
        freeHeal ? paymentsFactory.CreateFreePayment()
        : heroesRepository.GetHeroBy(heroId) is { } hero ? paymentsFactory.CreatePaidPayment(hero, this, config)
        : null;

    public IBill GetHeroesHealPrice(IEnumerable<string> heroesIds)
    {
        UniversalBill sum = new();
        foreach (string heroId in heroesIds)
            if (GetHeroHealPrice(heroId)?.bill is { } bill)
                foreach (string currency in bill.currenciesNames)
                    sum.AddCurrency(currency, sum.GetCurrencyAmount(currency) + bill.GetCurrencyAmount(currency));
        return sum;
    }

    /// <summary>
    /// Gives seconds, not a moment: the longest time that a listed hero still needs. The appended 0
    /// is the answer when nobody is healing, where Max alone would throw.
    /// </summary>
    public int GetHealEndTime() => damagedHeroes.Select(hero => GetHeroHealEndTime(hero.id) - clock.gameTime).Append(0).Max();

    public void Resume()
    {
        if (!canHeal)
            return;
        // Makes repeated calls harmless: without it the handlers would be subscribed twice and
        // heroes listed twice.
        Suspend();
        running = true;
        secondHand.MovesTo(clock.gameTime);
        clock.OnGameTimeChanged += GameTimeChanged;
        heroesRepository.OnHeroLevelChanged += HeroLevelChanged;
        foreach (IHero hero in heroesRepository.unlockedUserHeroes)
        {
            if (storage.GetHeroHealth(hero.id) == Unset)
                continue;
            // His healing ended while nobody was counting, so he is marked unhurt and doesn't join
            // the list.
            if (clock.gameTime >= GetHeroHealEndTime(hero.id))
            {
                StopHealHero(hero.id);
                continue;
            }
            // Credits the intervals that passed since the last step, before listeners hear that he
            // is healing.
            TakeSteps(hero.id);
            damagedHeroes.Add(hero);
            OnHeroHealStarted?.Invoke(hero.id);
        }
    }

    public void Suspend()
    {
        damagedHeroes.Clear();
        if (!running)
            return;
        running = false;
        clock.OnGameTimeChanged -= GameTimeChanged;
        heroesRepository.OnHeroLevelChanged -= HeroLevelChanged;
    }

    public void SetMaxHealDuration(int durationSeconds) => maxHealDuration = durationSeconds;

    public void SetHealForFree(bool enabled) => freeHeal = enabled;

    public void Release() => Suspend();

    private void GameTimeChanged(int newTime)
    {
        if (!secondHand.MovesTo(newTime))
            return;
        // Goes through a copy, because HealHero removes heroes from the list during the loop.
        foreach (IHero hero in damagedHeroes.ToArray())
        {
            int left = GetHeroHealEndTime(hero.id) - newTime;
            OnHeroHealthRestoreTimeChanged?.Invoke(hero.id, left);
            if (left < 1)
                HealHero(hero.id);
            else if (TakeSteps(hero.id))
                OnHeroHealthChanged?.Invoke(hero.id, storage.GetHeroHealth(hero.id));
        }
    }

    /// <summary>Turns the time since the last step into health.</summary>
    private bool TakeSteps(string heroId)
    {
        // Only whole intervals count: 150 seconds at an interval of 60 give 2 steps. The sum needs
        // no upper limit, as both callers first make sure that the projected health is still below
        // the maximum.
        int steps = GetDurationOfHeal(heroId) / config.heroHealInterval;
        if (steps == 0)
            return false;
        storage.SetHeroHealth(heroId, storage.GetHeroHealth(heroId) + steps * GetHeroHealAmount(heroId));
        storage.SetHeroHealUpdateTime(heroId, clock.gameTime);
        return true;
    }

    /// <summary>The seconds since the last healing step. The first call starts the hero's clock.</summary>
    private int GetDurationOfHeal(string heroId)
    {
        int updated = storage.GetHeroHealUpdateTime(heroId);
        // Writes to the storage, so even asking for the end time starts the healing of a hero who
        // was just wounded.
        if (updated == Unset)
        {
            updated = clock.gameTime;
            storage.SetHeroHealStartTime(heroId, updated);
            storage.SetHeroHealUpdateTime(heroId, updated);
        }
        int until = clock.gameTime;
        // Time after the start plus the limit doesn't count: with a start at 1000 and a limit of
        // 300, nothing after 1300 does. The Max below gives 0 once the last step lies past that
        // point.
        if (maxHealDuration != Unset)
            until = Math.Min(until, storage.GetHeroHealStartTime(heroId) + maxHealDuration);
        return Math.Max(0, until - updated);
    }

    /// <summary>
    /// Projects the health to now, with parts of intervals, and adds the time for the rest. With
    /// 100 full health, 40 stored, 10 for each 60 seconds and 90 seconds gone, the projection is
    /// 55, and the missing 45 take 270 seconds more.
    /// </summary>
    private int GetHeroHealEndTime(string heroId)
    {
        double amount = GetHeroHealAmount(heroId),
            max = GetHeroMaxHealth(heroId);
        double projected = (double)GetDurationOfHeal(heroId) / config.heroHealInterval * amount + GetHeroHealth(heroId);
        return projected >= max ? clock.gameTime : (int)((max - projected) / amount * config.heroHealInterval + clock.gameTime);
    }

    private void StopHealHero(string heroId)
    {
        // Unset health reads as full, and the unset update time lets the next wound start a new
        // clock.
        storage.SetHeroHealth(heroId, Unset);
        storage.SetHeroHealUpdateTime(heroId, Unset);
        OnHeroHealthChanged?.Invoke(heroId, GetHeroMaxHealth(heroId));
        OnHeroHealthRestoreTimeChanged?.Invoke(heroId, 0);
    }

    /// <summary>A hero who gains a level is fully healed.</summary>
    private void HeroLevelChanged(IHero hero)
    {
        if (damagedHeroes.Contains(hero))
            HealHero(hero.id);
        // Builds the list anew, since the stored state of the heroes may have changed.
        Resume();
    }
}
