/*
 * Keeps the player's counters as texts in an IStatisticsStorage and raises one event for each
 * group of them. Settable properties read through Get and write through Set under a fixed key,
 * while the methods for races, kindreds and currencies build the key from a prefix and their
 * argument. No number is cached here, so a read goes to the storage every time. Set writes before
 * it calls the subscribers, who therefore already read the new value.
 */
using System.Globalization;

namespace Viruzurive.Player.Statistics;

/// <summary>All counters over the player's whole life. A change is told after every write, also of an equal value.</summary>
public interface IUserStatistics
    : IElementsStatistics,
        IProvincesStatistics,
        ISpellsStatistics,
        IBattleStatistics,
        IHeroesStatistics,
        ICurrenciesStatistics,
        ILootboxStatistics,
        ITowerStatistics,
        IDailyBonusStatistics,
        ISpellBookStatistics;

/// <summary>
/// The keys are stored in the profile. A renamed key makes its counter start again from 0, and a
/// key used twice would merge two counters.
/// </summary>
public sealed class UserStatistics(IStatisticsStorage storage) : IUserStatistics
{
    /// <summary>
    /// Covers gathered and spent elements alike and doesn't tell which counter changed, so
    /// subscribers have to read those they show.
    /// </summary>
    public event Action? OnElementsStatisticsChanged;
    public event Action? OnProvincesStatisticsChanged;
    public event Action? OnSpellsStatisticsChanged;
    /// <summary>
    /// Raised by the battle properties and also by the two methods that count wins by race and
    /// kindred.
    /// </summary>
    public event Action? OnBattleStatisticsChanged;
    public event Action? OnHeroesStatisticsChanges;
    /// <summary>
    /// No property stands behind this event; AddCurrencySavedUpAmount raises it.
    /// </summary>
    public event Action? OnCurrenciesStatisticsChanged;
    public event Action? OnLootboxStatisticsChanged;
    public event Action? OnTowerStatisticsChanged;
    public event Action? OnDailyBonusStatisticsChanged;
    public event Action? OnSpellBookStatisticsChanged;

    public int fireElementsGatheredTotal
    {
        get => Get("GFE");
        set => Set("GFE", value, OnElementsStatisticsChanged);
    }
    public int earthElementsGatheredTotal
    {
        get => Get("GEE");
        set => Set("GEE", value, OnElementsStatisticsChanged);
    }
    public int airElementsGatheredTotal
    {
        get => Get("GAE");
        set => Set("GAE", value, OnElementsStatisticsChanged);
    }
    public int waterElementsGatheredTotal
    {
        get => Get("GWE");
        set => Set("GWE", value, OnElementsStatisticsChanged);
    }
    /// <summary>
    /// Summed from the four counters on each read and never stored, so it can't drift from them.
    /// With 3 water, 2 air, 0 fire and 1 earth it gives 6. Their setters raise
    /// OnElementsStatisticsChanged, which thus announces this sum too.
    /// </summary>
    public int allElementsGatheredTotal =>
        waterElementsGatheredTotal + airElementsGatheredTotal + fireElementsGatheredTotal + earthElementsGatheredTotal;
    public int fireElementsSpentTotal
    {
        get => Get("SFE");
        set => Set("SFE", value, OnElementsStatisticsChanged);
    }
    public int earthElementsSpentTotal
    {
        get => Get("SEE");
        set => Set("SEE", value, OnElementsStatisticsChanged);
    }
    public int airElementsSpentTotal
    {
        get => Get("SAE");
        set => Set("SAE", value, OnElementsStatisticsChanged);
    }
    public int waterElementsSpentTotal
    {
        get => Get("SWE");
        set => Set("SWE", value, OnElementsStatisticsChanged);
    }
    /// <summary>
    /// Computed like the gathered total, from the four spent counters. The spell book's spending
    /// has separate keys and isn't part of it.
    /// </summary>
    public int allElementsSpentTotal => waterElementsSpentTotal + airElementsSpentTotal + fireElementsSpentTotal + earthElementsSpentTotal;

    public int grabProvincesTotal
    {
        get => Get("GP");
        set => Set("GP", value, OnProvincesStatisticsChanged);
    }

    public int fireSpellsUsageTotal
    {
        get => Get("FSU");
        set => Set("FSU", value, OnSpellsStatisticsChanged);
    }
    /// <summary>
    /// Stored by itself, not summed: setting fireSpellsUsageTotal from 4 to 5 leaves this number as
    /// it was, so whoever counts a spell updates both.
    /// </summary>
    public int spellsUsedTotal
    {
        get => Get("SU");
        set => Set("SU", value, OnSpellsStatisticsChanged);
    }
    public int earthSpellsUsageTotal
    {
        get => Get("ESU");
        set => Set("ESU", value, OnSpellsStatisticsChanged);
    }
    public int airSpellsUsageTotal
    {
        get => Get("ASU");
        set => Set("ASU", value, OnSpellsStatisticsChanged);
    }
    public int waterSpellsUsageTotal
    {
        get => Get("WSU");
        set => Set("WSU", value, OnSpellsStatisticsChanged);
    }

    public int killedHeroesTotal
    {
        get => Get("KH");
        set => Set("KH", value, OnBattleStatisticsChanged);
    }
    public int causedDamage
    {
        get => Get("CD");
        set => Set("CD", value, OnBattleStatisticsChanged);
    }
    public int restoredAlliesXP
    {
        get => Get("RX");
        set => Set("RX", value, OnBattleStatisticsChanged);
    }
    public int armiesDefeated
    {
        get => Get("AD");
        set => Set("AD", value, OnBattleStatisticsChanged);
    }

    public int heroesUpgradesTotal
    {
        get => Get("HU");
        set => Set("HU", value, OnHeroesStatisticsChanges);
    }
    public int chestsOpened
    {
        get => Get("CO");
        set => Set("CO", value, OnLootboxStatisticsChanged);
    }
    public int stepsCompleted
    {
        get => Get("SC");
        set => Set("SC", value, OnTowerStatisticsChanged);
    }
    public int bonusesTaken
    {
        get => Get("BT");
        set => Set("BT", value, OnDailyBonusStatisticsChanged);
    }

    public int spellBookSpellsWithEarthElementTotal
    {
        get => Get("USE");
        set => Set("USE", value, OnSpellBookStatisticsChanged);
    }
    public int spellBookSpellsWithAirElementTotal
    {
        get => Get("USA");
        set => Set("USA", value, OnSpellBookStatisticsChanged);
    }
    public int spellBookSpellsWithWaterElementTotal
    {
        get => Get("USW");
        set => Set("USW", value, OnSpellBookStatisticsChanged);
    }
    public int spellBookSpellsWithFireElementTotal
    {
        get => Get("USF");
        set => Set("USF", value, OnSpellBookStatisticsChanged);
    }
    /// <summary>
    /// The key is also the beginning of "USE", "USA", "USW" and "USF", but keys are compared whole,
    /// so the counters stay apart.
    /// </summary>
    public int spellBookSpellsTotal
    {
        get => Get("US");
        set => Set("US", value, OnSpellBookStatisticsChanged);
    }
    /// <summary>
    /// The key differs from "SEE" of earthElementsSpentTotal only in the order of its letters; they
    /// are two independent counters.
    /// </summary>
    public int spellBookEarthElementsSpendTotal
    {
        get => Get("EES");
        set => Set("EES", value, OnSpellBookStatisticsChanged);
    }
    public int spellBookAirElementsSpendTotal
    {
        get => Get("AES");
        set => Set("AES", value, OnSpellBookStatisticsChanged);
    }
    public int spellBookWaterElementsSpendTotal
    {
        get => Get("WES");
        set => Set("WES", value, OnSpellBookStatisticsChanged);
    }
    public int spellBookFireElementsSpendTotal
    {
        get => Get("FES");
        set => Set("FES", value, OnSpellBookStatisticsChanged);
    }
    /// <summary>
    /// Unlike allElementsSpentTotal this total has a key and a setter. It changes only when it is
    /// set, not when one of the four element counters does.
    /// </summary>
    public int spellBookAllElementsSpendTotal
    {
        get => Get("ES");
        set => Set("ES", value, OnSpellBookStatisticsChanged);
    }
    public int upgradedSpellBookSpellsTotal
    {
        get => Get("UPS");
        set => Set("UPS", value, OnSpellBookStatisticsChanged);
    }
    public int unlockedSpellBookSpellsTotal
    {
        get => Get("UNS");
        set => Set("UNS", value, OnSpellBookStatisticsChanged);
    }

    /// <summary>
    /// The first win of a race finds no key, reads 0 and writes "1" under "BWR_" plus the race; the
    /// next one writes "2". The race must be spelled the same each time, including case, or a
    /// second counter begins.
    /// </summary>
    public void IncreaseBattlesWonWithHeroRace(string race) =>
        Set("BWR_" + race, GetBattlesWonWithRace(race) + 1, OnBattleStatisticsChanged);

    public int GetBattlesWonWithRace(string race) => Get("BWR_" + race);

    /// <summary>
    /// Its own prefix keeps a kindred apart from a race of the same name.
    /// </summary>
    public void IncreaseBattlesWonWithHeroKindred(string kindred) =>
        Set("BWK_" + kindred, GetBattlesWonWithKindred(kindred) + 1, OnBattleStatisticsChanged);

    public int GetBattlesWonWithKindred(string kindred) => Get("BWK_" + kindred);

    /// <summary>
    /// Adds to what is stored: with "40" saved, an amount of 5 writes "45". A negative amount
    /// lowers the counter, and 0 still raises the event.
    /// </summary>
    public void AddCurrencySavedUpAmount(string currencyName, int amount) =>
        Set("SUC_" + currencyName, GetCurrencySavedUpAmount(currencyName) + amount, OnCurrenciesStatisticsChanged);

    public int GetCurrencySavedUpAmount(string currencyName) => Get("SUC_" + currencyName);

    /// <summary>
    /// An absent key gives "0". A text that is no integer, or one beyond the range of int, also
    /// reads as 0 instead of throwing, and the next increase then overwrites it.
    /// </summary>
    private int Get(string key) =>
        int.TryParse(storage.GetStatisticsValue(key, "0"), CultureInfo.InvariantCulture, out int value) ? value : 0;

    /// <summary>
    /// The caller passes the event's current delegate, which is null when nobody has subscribed. It
    /// is taken before the write, so a handler added during the write isn't called this time.
    /// </summary>
    private void Set(string key, int value, Action? changed)
    {
        // The invariant culture here matches the one in Get, so a negative number reads back
        // whatever the device's language is.
        storage.SetStatisticsValue(key, value.ToString(CultureInfo.InvariantCulture));
        changed?.Invoke();
    }
}
