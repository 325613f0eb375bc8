/*
 * Counts the elements gathered and spent, separately for four kinds. The sums over all kinds have
 * no setter, so an implementation has to supply them itself.
 */
namespace Viruzurive.Player.Statistics;

public interface IElementsStatistics
{
    event Action OnElementsStatisticsChanged;

    int fireElementsGatheredTotal { get; set; }
    int earthElementsGatheredTotal { get; set; }
    int airElementsGatheredTotal { get; set; }
    int waterElementsGatheredTotal { get; set; }
    int allElementsGatheredTotal { get; }
    int fireElementsSpentTotal { get; set; }
    int earthElementsSpentTotal { get; set; }
    int airElementsSpentTotal { get; set; }
    int waterElementsSpentTotal { get; set; }
    int allElementsSpentTotal { get; }
}
