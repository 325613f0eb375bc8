/*
 * Counts the use of spells by element and in total, with one shared event.
 */
namespace Viruzurive.Player.Statistics;

public interface ISpellsStatistics
{
    event Action OnSpellsStatisticsChanged;

    int fireSpellsUsageTotal { get; set; }
    int spellsUsedTotal { get; set; }
    int earthSpellsUsageTotal { get; set; }
    int airSpellsUsageTotal { get; set; }
    int waterSpellsUsageTotal { get; set; }
}
