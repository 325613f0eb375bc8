/*
 * Settable count of completed steps; listeners of the change event read the count themselves.
 */
namespace Viruzurive.Game.Metagame.Quests.Statistics;

public interface ITowerStatistics
{
    event Action OnTowerStatisticsChanged;

    int stepsCompleted { get; set; }
}
