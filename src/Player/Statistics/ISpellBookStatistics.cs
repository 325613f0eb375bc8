/*
 * Counts the spell book's spells, upgrades, unlocks and spent elements, with one event shared by
 * the counters.
 */
namespace Viruzurive.Player.Statistics;

public interface ISpellBookStatistics
{
    event Action OnSpellBookStatisticsChanged;

    int spellBookSpellsWithEarthElementTotal { get; set; }
    int spellBookSpellsWithAirElementTotal { get; set; }
    int spellBookSpellsWithWaterElementTotal { get; set; }
    int spellBookSpellsWithFireElementTotal { get; set; }
    int spellBookSpellsTotal { get; set; }
    int spellBookEarthElementsSpendTotal { get; set; }
    int spellBookAirElementsSpendTotal { get; set; }
    int spellBookWaterElementsSpendTotal { get; set; }
    int spellBookFireElementsSpendTotal { get; set; }
    /// <summary>
    /// UserStatistics stores this total under its own key, so setting one of the four element
    /// counters leaves it unchanged.
    /// </summary>
    int spellBookAllElementsSpendTotal { get; set; }
    int upgradedSpellBookSpellsTotal { get; set; }
    int unlockedSpellBookSpellsTotal { get; set; }
}
